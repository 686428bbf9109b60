using ClientCore;

namespace Game;

/// <summary>Chat and invitations.</summary>
public static partial class Global
{
    /// <summary>The team for a real-time battle that the player is in; −1 for none.</summary>
    public static int mPvPTeamIndex => LobbyStay.Instance.Team?.TeamIndex ?? -1;

    private sealed partial class PlayerValues
    {
        public bool mCurShowFriendInvitationJionToGuild;

        /// <summary>Invitations to guilds by the friend who sent them.</summary>
        public OrderedDictionary<string, ChatTypes.WorldTypeNormalMsgJoinGuildInvitation> mFriendNameAndGuildName = [];

        public List<ChatInfo> chatSystemInfoList = [];
        public List<ChatInfo> chatWorldInfoList = [];
        public List<ChatInfo> chatGuildInfoList = [];
        public List<ChatInfo> chatPrivateInfoList = [];
    }
}
