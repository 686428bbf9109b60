using ClientCore;

namespace Game;

// What the window of the world boss shows when it opens.
public partial class UGUI_HolloksExpulsionUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>Begins with the boss.</summary>
        public bool OpenBossPage;

        /// <summary>The attempts left.</summary>
        public int remainTimes;

        /// <summary>The event as the server told it last.</summary>
        public HolloksExpulsion.Info? mInfo;
    }
}
