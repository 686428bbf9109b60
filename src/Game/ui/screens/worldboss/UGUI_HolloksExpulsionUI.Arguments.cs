using ClientCore;
using Engine;

namespace Game;

// What the window of the world boss shows when it opens.
public partial class UGUI_HolloksExpulsionUI
{
    /// <summary>Begins with the boss.</summary>
    public static bool OpenBossPage { get => Now.IsBossShown; set => Now.IsBossShown = value; }

    /// <summary>The event as the server told it last.</summary>
    public static HolloksExpulsion.Info? mInfo { get => Now.Info; set => Now.Info = value; }

    /// <summary>The attempts left.</summary>
    public static int remainTimes { get => Now.RemainTimes; set => Now.RemainTimes = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsBossShown;
        public int RemainTimes;
        public HolloksExpulsion.Info? Info;
    }
}
