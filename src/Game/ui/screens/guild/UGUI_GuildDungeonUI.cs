using Engine;

namespace Game;

/// <summary>The dungeon that a guild fights its way through.</summary>
public sealed partial class UGUI_GuildDungeonUI
{
    /// <summary>The way out leads back to the guild, not to the main screen.</summary>
    public static bool mIsNeedToOpenGuildUI { get => Now.LeadsToGuild; set => Now.LeadsToGuild = value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    private sealed class Shared
    {
        public bool LeadsToGuild = true;
    }
}
