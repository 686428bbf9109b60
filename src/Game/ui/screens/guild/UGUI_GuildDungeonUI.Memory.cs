namespace Game;

// Where the way out leads.
public partial class UGUI_GuildDungeonUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The way out leads back to the guild, not to the main screen.</summary>
        public bool mIsNeedToOpenGuildUI = true;
    }
}
