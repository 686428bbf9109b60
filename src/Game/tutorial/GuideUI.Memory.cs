namespace Game;

// What the player has said once.
public partial class GuideUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The player has skipped something, and meant it.</summary>
        public bool isSkipKnown;
    }
}
