namespace Game;

public partial class UGUI_ChallengeDungeonUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The group that the window opens with; −1 for all of them.</summary>
        public int gotoDungeonGroupID = -1;
    }
}
