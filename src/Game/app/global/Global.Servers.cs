using ClientCore;
using Engine;

namespace Game;

/// <summary>The game servers and the server of real-time battles.</summary>
public static partial class Global
{
    /// <summary>The hour on the server, from 0 to 23; that of this machine until the server has told its time.</summary>
    public static int ServerHour => serverTimeSuffix.Length == 0
        ? Runtime.Current.Clock.Now.LocalDateTime.Hour
        : serverTimeHour % 12 + (serverTimeSuffix == "PM" ? 12 : 0);

    /// <summary>Follows an hour of the server; nothing where that is the player's own time.</summary>
    public static string ServerZone => !hasServerZone ? "" : serverTimeDST == 0 ? ", PST" : ", PDT";

    /// <summary>Keeps what the server's clock shows.</summary>
    /// <param name="hour">From 0 to 23.</param>
    /// <param name="dst">Not 0 in summer time.</param>
    internal static void SetServerTime(int year, int month, int day, int hour, int minute, int second, int dst)
    {
        (serverTimeYear, serverTimeMonth, serverTimeDay) = (year, month, day);
        (serverTimeMinute, serverTimeSecond, serverTimeDST) = (minute, second, dst);
        serverTimeHour = hour % 12 == 0 ? 12 : hour % 12;
        serverTimeSuffix = hour < 12 ? "AM" : "PM";
        hasServerZone = !Enumerable.Range(-1, 3).Select(static late => Runtime.Current.Clock.Now.LocalDateTime.AddMinutes(late))
            .Any(now => (now.Year, now.Month, now.Day, now.Hour, now.Minute) == (year, month, day, hour, minute));
    }

    private sealed partial class RunValues
    {
        public List<ServerInfo> svrList = [];

        /// <summary>The chosen server.</summary>
        public ServerInfo? curSvrInfo;

        public string svrHostname = "";
        public int svrHostport;

        /// <summary>The servers on which the account has a player, by their id.</summary>
        public Dictionary<int, int> playerCreatedOnWhichServer = [];

        /// <summary>The server's clock as it last told it.</summary>
        public int serverTimeYear;

        public int serverTimeMonth;
        public int serverTimeDay;
        public int serverTimeHour;
        public int serverTimeMinute;
        public int serverTimeSecond;
        public int serverTimeDST;
        public string serverTimeSuffix = "";

        /// <summary>The server's time isn't the player's own, so hours are told with their zone.</summary>
        public bool hasServerZone = true;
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
