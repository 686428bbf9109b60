using ClientCore;
using Engine;

namespace Game;

// What the player hunts for.
public partial class UGUI_HuntingUI
{
    /// <summary>The item and those who may be plundered for it; none before a hunt.</summary>
    public static PillageSystem.PillageInfo? mPillageInfo { get => Now.Hunt; set => Now.Hunt = value; }

    /// <summary>Who of them is attacked.</summary>
    public static int targetIndex { get => Now.Target; set => Now.Target = value; }

    /// <summary>The artifact whose pieces are hunted.</summary>
    public static ItemTemplate? curSelectItem { get => Now.Artifact; set => Now.Artifact = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public PillageSystem.PillageInfo? Hunt;
        public int Target;
        public ItemTemplate? Artifact;

        public Arguments() => GameUpdate.Instance.SignedOut += () => (Hunt, Target, Artifact) = (null, 0, null);
    }
}
