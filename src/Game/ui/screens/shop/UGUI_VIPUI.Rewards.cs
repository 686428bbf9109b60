using Engine;

namespace Game;

// What others hear of this window.
public partial class UGUI_VIPUI
{
    /// <summary>Raised when diamonds were bought.</summary>
    public static event Action? RechargeGems { add => Now.Recharged += value; remove => Now.Recharged -= value; }

    /// <summary>Raised when a gift was claimed.</summary>
    public static event Action? GotRewards { add => Now.Claimed += value; remove => Now.Claimed -= value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    private sealed class Shared
    {
        public Action? Recharged;
        public Action? Claimed;
    }
}
