using Engine;

namespace Game;

// What the window of the world boss shows when it opens.
public partial class UGUI_HolloksExpulsionUI
{
    /// <summary>Begins with the boss.</summary>
    public static bool OpenBossPage { get => Now.IsBossShown; set => Now.IsBossShown = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsBossShown;
    }
}
