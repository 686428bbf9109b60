namespace Game;

// The offer that the player's level brought.
public partial class UGUI_LevelTimeLimitUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The server's last answer about it.</summary>
        public string mJsonString = "{}";
    }
}
