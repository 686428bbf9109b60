using ClientCore;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>What the player has of all that is given and taken.</summary>
internal static class Purse
{
    /// <summary>How much there is of what a reward or a price is made of; none for what the player has no number of.</summary>
    public static int? CountOf(Reward reward) => reward is IReward item
        ? ClientData.BagData.GetStuffNumInBag(item.ItemType, item.ItemID)
        : reward.Type switch
        {
            AT_Gold => Global.player?.Gold,
            AT_Gems => Global.player?.Gems,
            AT_GemsPurchased => Global.player?.GemsPurchased,
            AT_Vitality => Global.player?.Vitality,
            AT_Experience => Global.player?.Experience,
            AT_Honours => Global.player?.Honours,
            AT_SkillPoint => Global.player?.SkillPoint,
            AT_ArenaPoint => Global.player?.ArenaPoint,
            AT_GuildContribution => Global.player?.GuildContribution,
            AT_ChallengeCoin => Global.player?.EndlessTowerPoint,
            AT_PvPSeasonPoint => Global.player?.PvPSeasonPoint,
            AT_VesmarSearchPoint => Global.player?.VesmarSearchPoint,
            AT_SummitArenaCoin => Global.player?.SummitArenaCoin,
            _ => null,
        };

    public static int AmountOf(Reward reward) => reward is IReward item ? item.ItemNum : (reward as NReward)?.Value ?? 0;

    /// <summary>Offers diamonds or gold to a player who has too few for a price. What else is lacking, the server tells.</summary>
    public static bool CanPay(Reward price)
    {
        if (price.Type is not (AT_Gems or AT_Gold) || CountOf(price) >= AmountOf(price))
            return true;
        if (price.Type == AT_Gems)
            BuyResourcesMessage.Instance.NoEnoughGems(null);
        else
            BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, false, null);
        return false;
    }
}
