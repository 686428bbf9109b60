using ClientCore;

namespace Game;

/// <summary>Chat and invitations.</summary>
public static partial class Global
{
    /// <summary>The lobby page that an accepted invitation leads to.</summary>
    public static ChatChainToPvPBattleTeam mChatChainToPvPBattleTeam { get => Now.mChatChainToPvPBattleTeam; set => Now.mChatChainToPvPBattleTeam = value; }

    /// <summary>The team for a real-time battle that the player is in; −1 for none.</summary>
    public static int mPvPTeamIndex { get => Now.mPvPTeamIndex; set => Now.mPvPTeamIndex = value; }

    /// <summary>The game of each team whose invitation was accepted and not answered yet.</summary>
    public static Dictionary<int, int> mTeamIndexAndGameID { get => Now.mTeamIndexAndGameID; set => Now.mTeamIndexAndGameID = value; }

    public static bool mCurShowFriendInvitationJionToGuild { get => Now.mCurShowFriendInvitationJionToGuild; set => Now.mCurShowFriendInvitationJionToGuild = value; }

    /// <summary>Invitations to guilds by the friend who sent them.</summary>
    public static OrderedDictionary<string, ChatTypes.WorldTypeNormalMsgJoinGuildInvitation> mFriendNameAndGuildName { get => Now.mFriendNameAndGuildName; set => Now.mFriendNameAndGuildName = value; }

    public static List<ChatInfo> chatSystemInfoList { get => Now.chatSystemInfoList; set => Now.chatSystemInfoList = value; }
    public static List<ChatInfo> chatWorldInfoList { get => Now.chatWorldInfoList; set => Now.chatWorldInfoList = value; }
    public static List<ChatInfo> chatGuildInfoList { get => Now.chatGuildInfoList; set => Now.chatGuildInfoList = value; }
    public static List<ChatInfo> chatPrivateInfoList { get => Now.chatPrivateInfoList; set => Now.chatPrivateInfoList = value; }

    private sealed partial class Values
    {
        public ChatChainToPvPBattleTeam mChatChainToPvPBattleTeam;
        public int mPvPTeamIndex = -1;
        public Dictionary<int, int> mTeamIndexAndGameID = [];
        public bool mCurShowFriendInvitationJionToGuild;
        public OrderedDictionary<string, ChatTypes.WorldTypeNormalMsgJoinGuildInvitation> mFriendNameAndGuildName = [];
        public List<ChatInfo> chatSystemInfoList = [];
        public List<ChatInfo> chatWorldInfoList = [];
        public List<ChatInfo> chatGuildInfoList = [];
        public List<ChatInfo> chatPrivateInfoList = [];
    }
}
