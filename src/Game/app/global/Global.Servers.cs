using ClientCore;

namespace Game;

/// <summary>The game servers and the server of real-time battles.</summary>
public static partial class Global
{
    public static List<ServerInfo> svrList { get => OfRun.svrList; set => OfRun.svrList = value; }

    /// <summary>The chosen server.</summary>
    public static ServerInfo? curSvrInfo { get => OfRun.curSvrInfo; set => OfRun.curSvrInfo = value; }

    public static string svrHostname { get => OfRun.svrHostname; set => OfRun.svrHostname = value; }
    public static int svrHostport { get => OfRun.svrHostport; set => OfRun.svrHostport = value; }

    /// <summary>The servers on which the account has a player, by their id.</summary>
    public static Dictionary<int, int> playerCreatedOnWhichServer { get => OfRun.playerCreatedOnWhichServer; set => OfRun.playerCreatedOnWhichServer = value; }

    public static string svrBattleHostname { get => OfPlayer.svrBattleHostname; set => OfPlayer.svrBattleHostname = value; }
    public static int svrBattleHostport { get => OfPlayer.svrBattleHostport; set => OfPlayer.svrBattleHostport = value; }
    public static int battleGameIndex { get => OfPlayer.battleGameIndex; set => OfPlayer.battleGameIndex = value; }
    public static int mBattleGameID { get => OfPlayer.mBattleGameID; set => OfPlayer.mBattleGameID = value; }
    public static int mBattleGameMapID { get => OfPlayer.mBattleGameMapID; set => OfPlayer.mBattleGameMapID = value; }

    /// <summary>The server's clock as it last told it.</summary>
    public static int serverTimeYear { get => OfRun.serverTimeYear; set => OfRun.serverTimeYear = value; }

    public static int serverTimeMonth { get => OfRun.serverTimeMonth; set => OfRun.serverTimeMonth = value; }
    public static int serverTimeDay { get => OfRun.serverTimeDay; set => OfRun.serverTimeDay = value; }
    public static int serverTimeHour { get => OfRun.serverTimeHour; set => OfRun.serverTimeHour = value; }
    public static int serverTimeMinute { get => OfRun.serverTimeMinute; set => OfRun.serverTimeMinute = value; }
    public static int serverTimeSecond { get => OfRun.serverTimeSecond; set => OfRun.serverTimeSecond = value; }
    public static int serverTimeDST { get => OfRun.serverTimeDST; set => OfRun.serverTimeDST = value; }
    public static string serverTimeSuffix { get => OfRun.serverTimeSuffix; set => OfRun.serverTimeSuffix = value; }

    private sealed partial class RunValues
    {
        public List<ServerInfo> svrList = [];
        public ServerInfo? curSvrInfo;
        public string svrHostname = "";
        public int svrHostport;
        public Dictionary<int, int> playerCreatedOnWhichServer = [];
        public int serverTimeYear;
        public int serverTimeMonth;
        public int serverTimeDay;
        public int serverTimeHour;
        public int serverTimeMinute;
        public int serverTimeSecond;
        public int serverTimeDST;
        public string serverTimeSuffix = "";
    }

    private sealed partial class PlayerValues
    {
        public string svrBattleHostname = "";
        public int svrBattleHostport;
        public int battleGameIndex;
        public int mBattleGameID;
        public int mBattleGameMapID;
    }
}
