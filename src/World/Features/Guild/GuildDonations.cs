/*
 * Handles the daily donation to a guild and the boxes that open as the guild's experience of the
 * day grows. Donate charges the player, marks the day, and passes the contribution on to the
 * guild; Claim hands out a box once StatusesIn says it can be had. The day's counters of the
 * player hold both what he has given and which boxes he has emptied, while the progress itself
 * belongs to the guild. Show must be called after the amount has been added to ExperienceToday.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>What members give their guild each day, and the boxes that this opens.</summary>
public sealed class GuildDonations(Resident player) : Feature(player)
{
    /// <summary>
    /// The day's counter holds the number of the chosen kind, counted from 1, so it tells both
    /// whether and what the player has given.
    /// </summary>
    private const string Given = "guild donation";

    private DonationRules Rules => RulesOf(World);

    private string Me => State.Player.UUID;

    private bool CanClaim => World.Guilds.Of(Me) is { } guild && StatusesIn(guild).Contains(GuildRewardStatus.GAS_CANCLAIM);

    /// <summary>
    /// Static, so that Show can read the rules without a player.
    /// </summary>
    public static DonationRules RulesOf(World world) => world.Content.Get<DonationRules>("donations");

    /// <summary>Somebody has contributed something, in whatever way: whoever else is here sees it, and the boxes that it has opened.</summary>
    public static void Show(World world, Guild guild, Guild.Member giver, int amount)
    {
        // Finds a box whose threshold lies between the old and the new total. With a box at 100
        // and a gift of 30, a total of 120 opens it (90 before), but 135 doesn't (105 before), so
        // a box is announced just when it is crossed.
        var opened = RulesOf(world).Boxes.Exists(box => box.Needs <= guild.ExperienceToday && box.Needs > guild.ExperienceToday - amount);
        foreach (var player in world.Guilds.PlayersIn(guild))
        {
            if (opened)
                player.Push(new S2C_NotifyClaimDonationReward());

            // The giver asks, and then sees the bar grow.
            if (player.Seen.Player.UUID != giver.UUID)
                player.Push(player.Feature<GuildDonations>().Describe(guild));
        }
    }

    /// <summary>Reminds the player of boxes that are still to be had.</summary>
    public void Remind()
    {
        if (CanClaim)
            Player.Push(new S2C_NotifyClaimDonationReward());
    }

    private S2C_GetGuildDonationInfo Get(C2S_GetGuildDonationInfo request) =>
        World.Guilds.Of(Me) is { } guild ? Describe(guild) : new S2C_GetGuildDonationInfo { Result = Result.R_UserHaveNotGuild };

    private S2C_Donation Donate(C2S_Donation request)
    {
        var guild = World.Guilds.Of(Me);
        // The client counts from 1. Zero, negative or too large numbers give null here, and so
        // R_Failed below.
        var kind = Rules.Kinds.ElementAtOrDefault(request.DonationIndex - 1);
        // Pay stands last because it takes the price: nobody is charged when an earlier check
        // refuses.
        var result = guild is null ? Result.R_UserHaveNotGuild
            : kind is null ? Result.R_Failed
            : Player.Today(Given) > 0 ? Result.R_GuildDonationCompleted
            : Player.Pay(kind.Price) switch
            {
                SysError.E_Ok => Result.R_Ok,
                SysError.E_NoEnoughGold => Result.R_GoldLack,
                _ => Result.R_GemsLack
            };
        if (result == Result.R_Ok)
        {
            // Counts by the number of the kind, not by one. As nothing was counted before today,
            // kind 2 leaves a 2, which Describe sends back as UserDonationIndex.
            Player.CountToday(Given, request.DonationIndex);
            Player.Count(Deed.Donations);
            Player.Change(AttributeType.AT_GuildContribution, kind!.Member);
            // The two amounts differ: Member is the player's own currency, Guild is what the guild
            // gains.
            World.Guilds.Contribute(guild!, guild!.MemberOf(Me)!, kind.Guild);
            GuildHall.Show(World, guild);
        }

        return new S2C_Donation { Result = result };
    }

    private S2C_ClaimGuildDonationReward Claim(C2S_ClaimGuildDonationReward request)
    {
        var guild = World.Guilds.Of(Me);
        // The statuses come in the order of the boxes, so Index 1 reads the first one.
        var result = guild is null ? Result.R_UserHaveNotGuild
            : StatusesIn(guild).ElementAtOrDefault(request.Index - 1) switch
            {
                GuildRewardStatus.GAS_CANCLAIM => Result.R_Ok,
                GuildRewardStatus.GAS_CLAIMED => Result.R_GuildDonationRewardClaimed,
                _ => Result.R_GuildDoantionRewardInvalid
            };
        if (result != Result.R_Ok)
            return new S2C_ClaimGuildDonationReward { Result = result };
        // This mark turns the status to GAS_CLAIMED, so asking again is refused.
        Player.CountToday(KeyOf(request.Index));
        return new S2C_ClaimGuildDonationReward { Result = result, Rewards = Player.Grant(Rules.Boxes[request.Index - 1].Rewards) };
    }

    /// <summary>
    /// Combines the guild's progress with this player's own marks, so it has to be made separately
    /// for each receiver. A kind needs at least one price, since the first is read without a check.
    /// </summary>
    private S2C_GetGuildDonationInfo Describe(Guild guild) => new()
    {
        Result = Result.R_Ok,
        Info = new GuildDonationInfo
        {
            TodayContribution = guild.ExperienceToday,
            UserDonationIndex = Player.Today(Given),
            RewardStatus = [.. StatusesIn(guild)],
            DonatinDetail =
            [
                .. Rules.Kinds.Select(static (kind, place) => new GuildDonationDetail
                {
                    Index = place + 1,
                    PriceType = kind.Price[0].Type,
                    PriceValue = Resident.AmountOf(kind.Price[0]),
                    AddGuildContribution = kind.Guild,
                    AddPlayerContribution = kind.Member
                })
            ],
            DonationRewardDetail = [.. Rules.Boxes.Select(static (box, place) => new GuildDonationdRewardDetail { Index = place + 1, NeedContribution = box.Needs, Rewards = box.Rewards })]
        }
    };

    /// <summary>Nobody empties a box twice a day, in whatever guild.</summary>
    private IEnumerable<GuildRewardStatus> StatusesIn(Guild guild) => Rules.Boxes.Select((box, place) =>
        Player.Today(KeyOf(place + 1)) > 0 ? GuildRewardStatus.GAS_CLAIMED
        : guild.ExperienceToday >= box.Needs ? GuildRewardStatus.GAS_CANCLAIM
        : GuildRewardStatus.GAS_INVALID);

    /// <summary>
    /// Boxes are counted from 1 here. StatusesIn and Claim must use the same numbers, or a claimed
    /// box would still look open.
    /// </summary>
    private static string KeyOf(int box) => $"guild box {box}";
}
