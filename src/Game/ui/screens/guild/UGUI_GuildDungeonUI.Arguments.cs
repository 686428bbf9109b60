using Engine;

namespace Game;

// Where the way out leads.
public partial class UGUI_GuildDungeonUI
{
    /// <summary>The way out leads back to the guild, not to the main screen.</summary>
    public static bool mIsNeedToOpenGuildUI { get => Now.LeadsToGuild; set => Now.LeadsToGuild = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool LeadsToGuild = true;
    }
}
