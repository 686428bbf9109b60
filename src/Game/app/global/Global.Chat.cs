using ClientCore;

namespace Game;

/// <summary>Chat and invitations.</summary>
public static partial class Global
{
    private sealed partial class PlayerValues
    {
        /// <summary>The lobby page that an accepted invitation leads to.</summary>
        public ChatChainToPvPBattleTeam mChatChainToPvPBattleTeam;

        /// <summary>The team for a real-time battle that the player is in; −1 for none.</summary>
        public int mPvPTeamIndex = -1;

        /// <summary>The game of each team whose invitation was accepted and not answered yet.</summary>
        public Dictionary<int, int> mTeamIndexAndGameID = [];

        public bool mCurShowFriendInvitationJionToGuild;

        /// <summary>Invitations to guilds by the friend who sent them.</summary>
        public OrderedDictionary<string, ChatTypes.WorldTypeNormalMsgJoinGuildInvitation> mFriendNameAndGuildName = [];

        public List<ChatInfo> chatSystemInfoList = [];
        public List<ChatInfo> chatWorldInfoList = [];
        public List<ChatInfo> chatGuildInfoList = [];
        public List<ChatInfo> chatPrivateInfoList = [];
    }
}
