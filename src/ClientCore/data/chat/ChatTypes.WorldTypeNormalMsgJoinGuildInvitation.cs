/*
 * Holds the guild id and name of an invitation, both fixed at construction.
 */
namespace ClientCore;

public static partial class ChatTypes
{
    public sealed class WorldTypeNormalMsgJoinGuildInvitation(string guildUUID, string guildName) : WorldTypeNormalMsgInfo
    {
        public string GuildUUID => guildUUID;
        public string GuildName => guildName;
    }
}
