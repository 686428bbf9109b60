namespace Game;

public partial class UGUI_ActiveDungeonUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The event whose difficulties were shown last.</summary>
        public int lastEvent;

        /// <summary>How often that can still be won today.</summary>
        public int attemptsLeft;
    }
}
