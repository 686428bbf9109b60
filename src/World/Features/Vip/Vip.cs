/*
 * Keeps the VIP level in step with the diamonds a player has bought and sells one gift pack per
 * level. Credit adds to the total and derives the level from it; List and BuyGift show and sell
 * the packs. A level's number is its position in the content list, which also forms the key a
 * purchase is remembered by.
 */
using ClientCore;

namespace World;

/// <summary>Bought diamonds raise a player through the VIP levels. Each level offers a gift pack.</summary>
public sealed class Vip(Resident player) : Feature(player)
{
    /// <summary>
    /// Reordering the entries would change both levels and gift keys.
    /// </summary>
    private List<VipLevel> Levels => World.Content.Get<List<VipLevel>>("vip");

    /// <summary>Counts diamonds that were bought.</summary>
    public void Credit(int gems)
    {
        // Comes first, because the count below reads the new total.
        Player.Change(AttributeType.AT_GemsPurchased, gems);
        // An entry's Experience is what it takes to leave that level, so the last one's is not
        // counted. With 100, 300 and 600, a total of 299 gives level 1 and 300 gives level 2, the
        // highest.
        var reached = Levels.SkipLast(1).Count(level => level.Experience <= State.Player.GemsPurchased);
        var rise = reached - State.Player.VipLevel;
        // The level never falls here, even if the content asks for more than before.
        if (rise <= 0)
            return;
        State.Player.VipLevel = reached;
        // One purchase may pass several levels, so both the rise and the new level are sent.
        Player.Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_VipLevel, Value = rise, AbsValue = reached });
    }

    private S2C_GetAllVipInfo List(C2S_GetAllVipInfo request) => new()
    {
        CurExperience = State.Player.GemsPurchased,
        Infos =
        [
            .. Levels.Select((level, number) => new VipInfo
            {
                CurVipLevel = number,
                NextVipLevel = number + 1,
                Experience = level.Experience,
                Description = level.Description,
                Rewards = level.Rewards,
                Price = level.Price.Sum(Resident.AmountOf),
                OriginPrice = level.OldPrice,
                Got = Player.Bought(GiftOf(number), level) > 0
            })
        ]
    };

    private S2C_GetVipReward BuyGift(C2S_GetVipReward request)
    {
        S2C_GetVipReward reply = new() { VipLevel = request.VipLevel };
        // Negative or too high numbers and levels without rewards end here, before anything is
        // paid.
        if (Levels.ElementAtOrDefault(request.VipLevel) is not { Rewards.Count: > 0 } level)
            return reply;
        // The level is tested before Buy, so a refusal costs nothing.
        reply.Result = State.Player.VipLevel < request.VipLevel
            ? VipInfo.Result.VRR_LevelLimitation
            : Player.Buy(GiftOf(request.VipLevel), level, out reply.Rewards) switch
            {
                SysError.E_Ok => VipInfo.Result.VRR_Ok,
                SysError.E_Soldout => VipInfo.Result.VRR_Got,
                _ => VipInfo.Result.VRR_NoEnoughGems
            };
        // A hero in the pack but not among the rewards given may have come as shards instead. If
        // shards of hero 7 stand first, the client gets index 0 with card 7.
        foreach (var hero in HeroesIn(level.Rewards).Except(HeroesIn(reply.Rewards)))
        {
            if (reply.Rewards.FindIndex(reward => reward is IReward shards && shards.ItemID == CardTemplate.ShardOf(hero)) is >= 0 and var place)
                reply.ConvertedInfos.Add(new Reward.ConvertedInfo { Index = place, CardID = hero });
        }
        return reply;
    }

    /// <summary>
    /// For a card, Value holds the hero's ID.
    /// </summary>
    private static IEnumerable<int> HeroesIn(List<Reward> rewards) =>
        rewards.OfType<NReward>().Where(static reward => reward.Type == AttributeType.AT_Card).Select(static hero => hero.Value);

    /// <summary>
    /// BuyGift and the Got mark in List must share this key.
    /// </summary>
    private static string GiftOf(int level) => $"vip gift {level}";
}
