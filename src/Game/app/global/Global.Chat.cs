using ClientCore;

namespace Game;

/// <summary>Chat and invitations.</summary>
public static partial class Global
{
    /// <summary>The lobby page that an accepted invitation leads to.</summary>
    public static ChatChainToPvPBattleTeam mChatChainToPvPBattleTeam { get => OfPlayer.mChatChainToPvPBattleTeam; set => OfPlayer.mChatChainToPvPBattleTeam = value; }

    /// <summary>The team for a real-time battle that the player is in; −1 for none.</summary>
    public static int mPvPTeamIndex { get => OfPlayer.mPvPTeamIndex; set => OfPlayer.mPvPTeamIndex = value; }

    /// <summary>The game of each team whose invitation was accepted and not answered yet.</summary>
    public static Dictionary<int, int> mTeamIndexAndGameID { get => OfPlayer.mTeamIndexAndGameID; set => OfPlayer.mTeamIndexAndGameID = value; }

    public static bool mCurShowFriendInvitationJionToGuild { get => OfPlayer.mCurShowFriendInvitationJionToGuild; set => OfPlayer.mCurShowFriendInvitationJionToGuild = value; }

    /// <summary>Invitations to guilds by the friend who sent them.</summary>
    public static OrderedDictionary<string, ChatTypes.WorldTypeNormalMsgJoinGuildInvitation> mFriendNameAndGuildName { get => OfPlayer.mFriendNameAndGuildName; set => OfPlayer.mFriendNameAndGuildName = value; }

    public static List<ChatInfo> chatSystemInfoList { get => OfPlayer.chatSystemInfoList; set => OfPlayer.chatSystemInfoList = value; }
    public static List<ChatInfo> chatWorldInfoList { get => OfPlayer.chatWorldInfoList; set => OfPlayer.chatWorldInfoList = value; }
    public static List<ChatInfo> chatGuildInfoList { get => OfPlayer.chatGuildInfoList; set => OfPlayer.chatGuildInfoList = value; }
    public static List<ChatInfo> chatPrivateInfoList { get => OfPlayer.chatPrivateInfoList; set => OfPlayer.chatPrivateInfoList = value; }

    private sealed partial class PlayerValues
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
