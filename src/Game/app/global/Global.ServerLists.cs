/*
 * Fetches two things from the web interface: the tab-separated list of game servers, and the
 * servers on which an account already has a player. Both loaders are coroutines that yield their
 * request and go on once it is done. loadServerLists repeats its request until one succeeds, then
 * ReadServers and ReadServer turn the text into the entries that replace svrList. isLoadingServers
 * and serverListCount are shared by the whole run and let callers that overlap use one request.
 * The addresses are built on webApiUrl, so it has to be set before either loader runs.
 */
using ClientCore;
using Engine;

namespace Game;

// What the web interface knows of the game servers.
public static partial class Global
{
    /// <summary>
    /// Columns 0 to 6 have to be there, since ReadServers reads fields[6] without a check of its
    /// own. Columns 7 and 8 may be missing.
    /// </summary>
    private const int FewestFields = 7;

    public delegate void PSvrListLoaded();

    /// <summary>
    /// Gets the list of servers, however long that takes. Whoever asks while another one waits for the answer gets the same.
    /// </summary>
    public static IEnumerator<Wait?> loadServerLists(PSvrListLoaded callback)
    {
        var run = OfRun;
        // Tells a waiting caller why its wait ended. If the count went from 3 to 4, a list has
        // arrived and the request is skipped; if only the flag fell, the other load ended without
        // a list and this caller asks for itself.
        var known = run.serverListCount;
        while (run.isLoadingServers && run.serverListCount == known)
            yield return null;
        if (run.serverListCount == known)
        {
            run.isLoadingServers = true;
            try
            {
                var pause = new Backoff();
                while (true)
                {
                    var request = Runtime.Current.Single<Web>().Get(
                        $"{webApiUrl}svrlists?rand={Chance()}&ver={Uri.EscapeDataString(version)}&platform={PlatformNumber}&pn={Uri.EscapeDataString(packageName)}");
                    yield return request;
                    if (request.Error == WebError.None)
                    {
                        svrList = ReadServers(request.Text);
                        break;
                    }

                    Log.Error($"The list of servers: {request.ErrorText}");
                    yield return pause.AfterFailure();
                }

                run.serverListCount++;
            }
            finally
            {
                // Runs also when the coroutine is disposed during a wait, so that the flag doesn't
                // stay set and hold up later callers.
                run.isLoadingServers = false;
            }
        }

        callback();
    }

    /// <summary>Asks on which servers an account has a player.</summary>
    public static IEnumerator<Wait?> loadPlayerCreatedOnWhichServer(string account, Action? callback)
    {
        playerCreatedOnWhichServer.Clear();
        var request = AskForPlayersOf(account);
        yield return request;
        foreach (var server in Json.Parse(request.Text)["Servers"])
        {
            // The 1 only marks that the id is present. Ids of 0 or below are left out, and a
            // repeated id just sets its entry again.
            if (server.Int > 0)
                playerCreatedOnWhichServer[server.Int] = 1;
        }

        callback?.Invoke();
    }

    /// <summary>The answer lists the "Servers" on which the account has a player; "HasAccount" is also true for one that has none yet.</summary>
    internal static WebRequest AskForPlayersOf(string account) =>
        Runtime.Current.Single<Web>().Get($"{webApiUrl}check_player_created?acc={Uri.EscapeDataString(account)}&r={Chance()}");

    private static int PlatformNumber => Runtime.Current.Single<Machine>().Platform == "Android" ? 11 : 0;

    /// <summary>Keeps an answer out of every cache on its way.</summary>
    internal static string Chance() => Runtime.Current.Random.NextSingle().ToText();

    private static List<ServerInfo> ReadServers(string text)
    {
        var servers = new List<ServerInfo>();
        var lines = text.Replace("\r", "").Split('\n');
        // Starts at 1 because the first line is not read as a server.
        for (var i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0)
                continue;
            var fields = lines[i].Split('\t');
            if (ReadServer(fields, lines.Length - 1 - i) is not { } server)
                Log.Warning($"This is no server: {lines[i]}");
            else if (fields[6].Length > 0 && fields[6] != version)
                Log.Info("Game version error");
            else
                servers.Add(server);
        }

        return servers;
    }

    private static ServerInfo? ReadServer(string[] fields, int index)
    {
        if (fields.Length < FewestFields || !int.TryParse(fields[0], out var id) || !int.TryParse(fields[3], out var port) || !int.TryParse(fields[5], out var state))
            return null;
        return new ServerInfo
        {
            mServerIndex = index,
            mServerID = id,
            mServerName = fields[1],
            mServerIP = fields[2],
            mServerPort = port,
            mServerState = state,
            mServerBaseID = Field(7, id),
            mServerAreaID = Field(8, id >= 10000 ? id % 10000 : id % 100),
        };

        // A column that is missing or no number falls back. Without column 8, id 10023 gives area
        // 23 and id 305 gives area 5.
        int Field(int column, int otherwise) => fields.Length > column && int.TryParse(fields[column], out var number) ? number : otherwise;
    }

    private sealed partial class RunValues
    {
        internal bool isLoadingServers;
        internal int serverListCount;
    }
}
