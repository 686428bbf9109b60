/*
 * Holds what an invitation on the world channel points to, either a PvP game and team or a guild.
 * Values are set only through the constructor, and the class itself tells which kind it is.
 */
namespace ClientCore;

public static partial class ChatTypes
{
    /// <summary>An invitation within a normal message on the world channel.</summary>
    public abstract class WorldTypeNormalMsgInfo;

    public sealed class WorldTypeNormalMsgPvPInvitation(int gameID, int teamIndex) : WorldTypeNormalMsgInfo
    {
        public int PvPBattleGameID => gameID;
        public int PvPBattleTeamIndex => teamIndex;
    }

    public sealed class WorldTypeNormalMsgJoinGuildInvitation(string guildUUID, string guildName) : WorldTypeNormalMsgInfo
    {
        public string GuildUUID => guildUUID;
        public string GuildName => guildName;
    }
}
