/*
 * Exercises guild life from the member's side: donating, claiming reward boxes, buying in the
 * guild shop and the donations other members make by themselves. Clients send requests through
 * run.Ask, which hands back the matching answer, and the tests compare it with the player state
 * the world holds, reached through Of. Some situations are set by writing that state directly, so
 * later numbers build on earlier steps and the order within a test matters.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World.Tests;

/// <summary>What members do for their guild, and what they get for it.</summary>
public sealed class GuildWorkTests : MemberTests
{
    [Fact]
    public void WhatOneMemberGivesOpensBoxesForAll()
    {
        var (anna, ben) = (SignIn("anna"), SignIn("ben"));
        // Without a guild the donation is refused, so this has to come before Found.
        Assert.Equal(Result.R_UserHaveNotGuild, Donate(anna, 1));
        Join(ben, Found(anna, "Givers"));
        GuildDonationInfo? seenByBen = null;
        ben.OnGetGuildDonationInfo += (_, info) => seenByBen = info;
        var isTold = false;
        ben.OnNotifyClaimDonationReward += () => isTold = true;

        Assert.Equal(Result.R_Failed, Donate(anna, 4));
        var gems = Of("anna").State.Player.Gems;
        Assert.Equal(Result.R_Ok, Donate(anna, 3));
        Assert.Equal((gems - 100, 700), (Of("anna").State.Player.Gems, Of("anna").State.Player.GuildContribution));
        // One donation uses up the day: even another kind is turned down afterwards.
        Assert.Equal(Result.R_GuildDonationCompleted, Donate(anna, 1));
        // Both events reach Ben without a request of his own, so the test must wait for them.
        // UserDonationIndex 0 shows that Anna's donation raises the guild's total but leaves Ben's
        // own turn unused.
        run.Until(() => isTold && seenByBen is { TodayContribution: 60, UserDonationIndex: 0 });
        Assert.Equal([GuildRewardStatus.GAS_CANCLAIM, GuildRewardStatus.GAS_INVALID, GuildRewardStatus.GAS_INVALID], seenByBen!.RewardStatus);
        var guild = See(ben);
        Assert.Equal((1, 60, 1), (guild.GuildLevel, guild.GuildExp, Of("anna").Done(Deed.Donations)));

        var gold = Of("ben").State.Player.Gold;
        Assert.Equal(Result.R_Ok, Claim(ben, 1));
        Assert.Equal(Result.R_GuildDonationRewardClaimed, Claim(ben, 1));
        // Box 2 is not reached yet and box 9 does not exist; both get the same answer, and neither
        // pays, as the gold check below shows.
        Assert.Equal(Result.R_GuildDoantionRewardInvalid, Claim(ben, 2));
        Assert.Equal(Result.R_GuildDoantionRewardInvalid, Claim(ben, 9));
        Assert.Equal(gold + 3000, Of("ben").State.Player.Gold);
        Of("ben").State.Player.Gold = 4999;
        Assert.Equal(Result.R_GoldLack, Donate(ben, 1));

        // What a level doesn't need counts for the next one.
        run.World.Guilds.Of(Of("ben").State.Player.UUID)!.Experience = 470;
        // Kind 3 brought 60 experience above, so 470 becomes 530; level 2 takes 500 of it and 30
        // stay.
        Assert.Equal(Result.R_Ok, Donate(ben, 3));
        guild = See(ben);
        Assert.Equal((2, 30), (guild.GuildLevel, guild.GuildExp));

        run.World.Commands.Run("next-day");
        var info = run.Ask<S2C_GetGuildDonationInfo>(anna, anna.getGuildDonationInfo).Info!;
        Assert.Equal((0, 0), (info.UserDonationIndex, See(anna).Members[0].TodayContribution));
        Assert.DoesNotContain(GuildRewardStatus.GAS_CLAIMED, info.RewardStatus);
    }

    [Fact]
    public void TheLevelOfAGuildOpensTheGoodsOfItsShop()
    {
        var client = SignIn("me");
        Of("me").State.Player.GuildContribution = 10_000;
        var shop = run.Ask<S2C_GetGuildCommodities>(client, client.getGuildCommodities).Info;
        Assert.Equal((12, 1, 10_000), (shop.Commodities.Count, shop.RemainFreeRefreshCount, shop.OwnValue));
        // Positions in this list are also the indexes that buyCommodity expects, so the list must
        // not be filtered or sorted before a purchase.
        var (open, closed) = (shop.Commodities.FindIndex(static a => a.LevelLimitation == 1), shop.Commodities.FindIndex(static a => a.LevelLimitation > 1));
        // There is plenty of contribution here; what is missing is a guild, and that is reported
        // as a lack of level.
        Assert.Equal(SysError.E_NoEnoughLevel, Buy(open));

        Found(client, "Buyers");
        Of("me").State.Player.GuildContribution = 0;
        Assert.Equal(SysError.E_NoEnoughResource, Buy(open));
        Of("me").State.Player.GuildContribution = 10_000;
        // The elements run from left to right: the first purchase empties the offer that the
        // second one finds sold out.
        Assert.Equal([SysError.E_Ok, SysError.E_Soldout, SysError.E_NoEnoughLevel], [Buy(open), Buy(open), Buy(closed)]);
        Assert.Equal(10_000 - ((NReward)shop.Commodities[open].Price).Value, Of("me").State.Player.GuildContribution);

        var gems = Of("me").State.Player.Gems;
        Assert.Equal(SysError.E_Ok, run.Ask<S2C_RefreshCommodities>(client, () => client.refreshCommodities((int)Shop.Type.T_Guild)).Result);
        // The first refresh is paid with the free one, so gems stay and the counter falls from 1
        // to 0.
        Assert.Equal(gems, Of("me").State.Player.Gems);
        Assert.Equal(0, run.Ask<S2C_GetGuildCommodities>(client, client.getGuildCommodities).Info.RemainFreeRefreshCount);

        SysError Buy(int index) => run.Ask<S2C_BuyCommodity>(client, () => client.buyCommodity((int)Shop.Type.T_Guild, index, 1)).Result;
    }

    [Fact]
    public void NeighboursGiveTheirShare()
    {
        var client = SignIn("me");
        var city = run.Ask<S2C_GetGuildList>(client, () => client.getGuildList(1, 1)).Guilds.First(static guild => guild is { GuildLimitLevel: <= 23, GuildType: GuildJoinType.GT_Nomal });
        Join(client, city.GuildUUID);
        run.World.Commands.Run("next-day");
        // Moves the clock forward to 23:00 of the new day, for example by 54,000 seconds from
        // 08:00, so that members have had most of the day to donate.
        run.Time.Advance((TimeSpan.FromHours(23) - run.World.Clock.Now.TimeOfDay).TotalSeconds);
        run.Once();
        var guild = See(client);
        // At least three have given, but not all: the player who just joined has donated nothing.
        Assert.InRange(guild.Members.Count(static member => member.TodayContribution > 0), 3, guild.Members.Count - 1);
        Assert.Equal(guild.GuildTodayExp, guild.Members.Sum(static member => member.TodayContribution));
    }

    /// <summary>
    /// Needs a client who is in a guild; the null check is waived here, so a missing guild would
    /// show up in the caller.
    /// </summary>
    private GuildInfo See(Client client) => run.Ask<S2C_GetMyGuildInfo>(client, client.getMyGuildInfo).Guild!;

    private Result Donate(Client client, int kind) => run.Ask<S2C_Donation>(client, () => client.donation(kind)).Result;

    /// <summary>
    /// Boxes count from 1, while RewardStatus counts from 0: box 1 is RewardStatus[0].
    /// </summary>
    private Result Claim(Client client, int box) => run.Ask<S2C_ClaimGuildDonationReward>(client, () => client.claimGuildDonationReward(box)).Result;
}
