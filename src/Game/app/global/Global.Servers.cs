using ClientCore;

namespace Game;

/// <summary>The game servers and the server of real-time battles.</summary>
public static partial class Global
{
    public static List<ServerInfo> svrList { get => Now.svrList; set => Now.svrList = value; }

    /// <summary>The chosen server.</summary>
    public static ServerInfo? curSvrInfo { get => Now.curSvrInfo; set => Now.curSvrInfo = value; }

    public static string svrHostname { get => Now.svrHostname; set => Now.svrHostname = value; }
    public static int svrHostport { get => Now.svrHostport; set => Now.svrHostport = value; }

    /// <summary>The servers on which the account has a player, by their id.</summary>
    public static Dictionary<int, int> playerCreatedOnWhichServer { get => Now.playerCreatedOnWhichServer; set => Now.playerCreatedOnWhichServer = value; }

    public static string svrBattleHostname { get => Now.svrBattleHostname; set => Now.svrBattleHostname = value; }
    public static int svrBattleHostport { get => Now.svrBattleHostport; set => Now.svrBattleHostport = value; }
    public static int battleGameIndex { get => Now.battleGameIndex; set => Now.battleGameIndex = value; }
    public static int mBattleGameID { get => Now.mBattleGameID; set => Now.mBattleGameID = value; }
    public static int mBattleGameMapID { get => Now.mBattleGameMapID; set => Now.mBattleGameMapID = value; }

    /// <summary>The server's clock as it last told it.</summary>
    public static int serverTimeYear { get => Now.serverTimeYear; set => Now.serverTimeYear = value; }

    public static int serverTimeMonth { get => Now.serverTimeMonth; set => Now.serverTimeMonth = value; }
    public static int serverTimeDay { get => Now.serverTimeDay; set => Now.serverTimeDay = value; }
    public static int serverTimeHour { get => Now.serverTimeHour; set => Now.serverTimeHour = value; }
    public static int serverTimeMinute { get => Now.serverTimeMinute; set => Now.serverTimeMinute = value; }
    public static int serverTimeSecond { get => Now.serverTimeSecond; set => Now.serverTimeSecond = value; }
    public static int serverTimeDST { get => Now.serverTimeDST; set => Now.serverTimeDST = value; }
    public static string serverTimeSuffix { get => Now.serverTimeSuffix; set => Now.serverTimeSuffix = value; }

    private sealed partial class Values
    {
        public List<ServerInfo> svrList = [];
        public ServerInfo? curSvrInfo;
        public string svrHostname = "";
        public int svrHostport;
        public Dictionary<int, int> playerCreatedOnWhichServer = [];
        public string svrBattleHostname = "";
        public int svrBattleHostport;
        public int battleGameIndex;
        public int mBattleGameID;
        public int mBattleGameMapID;
        public int serverTimeYear;
        public int serverTimeMonth;
        public int serverTimeDay;
        public int serverTimeHour;
        public int serverTimeMinute;
        public int serverTimeSecond;
        public int serverTimeDST;
        public string serverTimeSuffix = "";
    }
}
