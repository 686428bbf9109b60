using ClientCore;
using Engine;

namespace Game;

// The gifts of the VIP levels, and what happens to them.
public partial class UGUI_VIPUI
{
    /// <summary>Raised when diamonds were bought.</summary>
    public static event Action? RechargeGems { add => Gifts.Recharged += value; remove => Gifts.Recharged -= value; }

    /// <summary>Raised when a gift was claimed.</summary>
    public static event Action? GotRewards { add => Gifts.Claimed += value; remove => Gifts.Claimed -= value; }

    /// <summary>One for each level; none before the server has told them.</summary>
    public static List<VipInfo>? vipInfos { get => Gifts.Infos; set => Gifts.Infos = value; }

    /// <summary>Nothing has happened since that may have changed them.</summary>
    public static bool isTheLatestVipRewardsData { get => Gifts.AreFresh; set => Gifts.AreFresh = value; }

    private static GiftState Gifts => Runtime.Current.Single<GiftState>();

    private sealed class GiftState
    {
        public Action? Recharged;
        public Action? Claimed;
        public List<VipInfo>? Infos;
        public bool AreFresh;
    }
}
