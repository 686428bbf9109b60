using ClientCore;
using Engine;

namespace Game;

// What the player hunts for.
public partial class UGUI_HuntingUI
{
    /// <summary>The item and those who may be plundered for it; none before a hunt.</summary>
    public static PillageSystem.PillageInfo? mPillageInfo { get => Now.Hunt; set => Now.Hunt = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public PillageSystem.PillageInfo? Hunt;

        public Arguments() => GameUpdate.Instance.SignedOut += () => Hunt = null;
    }
}
