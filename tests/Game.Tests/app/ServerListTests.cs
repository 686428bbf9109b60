/*
 * Runs the coroutines that fetch the server list and the servers an account has players on,
 * against a local web whose replies are set by path. Coroutines belong to a component, so asker
 * serves as their owner, and each finished request raises answers through its callback. Until
 * makes frames until a condition holds, since replies arrive in real time, while Wait moves only
 * the game's clock. The address, version and package name have to be in Global before a request
 * starts.
 */
using Engine;

namespace Game.Tests;

public sealed class ServerListTests : IDisposable
{
    private readonly FakeWeb web = new();
    private readonly Runtime runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
    private readonly Component asker;
    private int answers;

    public ServerListTests()
    {
        (Global.webApiUrl, Global.version, Global.packageName) = (web.Address, "1.2.3", "a b");
        asker = new SceneObject().Add<SecondCounter>();
    }

    public void Dispose()
    {
        runtime.Dispose();
        web.Dispose();
    }

    [Fact]
    public void ServersForThisVersionAreListed()
    {
        // The reply mixes both kinds of line ends, a heading, a line that is no server and one for
        // version 1.0. The last is left out because the game is 1.2.3, while an empty or absent
        // version fits.
        web["svrlists"] = "head\r\n10023\tDawn\thost\t7000\t\t1\t\r\n523\tDusk\thost\t7001\t\t2\t1.2.3\t9\t8\nno server\n7\tOld\thost\t7002\t\t1\t1.0\n";
        asker.Run(Global.loadServerLists(() => answers++));
        Until(() => answers == 1);
        // Without columns of its own the first server takes its ID as base, and 23 as area from
        // 10023; the second states 9 and 8. The last number falls from line to line and is not the
        // position in the list.
        Assert.Equal(
            [(10023, "Dawn", 7000, 1, 10023, 23, 4), (523, "Dusk", 7001, 2, 9, 8, 3)],
            Global.svrList.Select(static s => (s.mServerID, s.mServerName, s.mServerPort, s.mServerState, s.mServerBaseID, s.mServerAreaID, s.mServerIndex)));
        Assert.EndsWith("&ver=1.2.3&platform=0&pn=a%20b", Assert.Single(web.Requests));
    }

    [Fact]
    public void ASilentWebInterfaceIsAskedLessAndLess()
    {
        var first = new SceneObject();
        first.Add<SecondCounter>().Run(Global.loadServerLists(() => answers++));
        // The second caller does not ask beside the first but waits for it, which is why the
        // requests below grow by one at a time.
        asker.Run(Global.loadServerLists(() => answers++));
        for (var expected = 1; expected <= 4; expected++)
        {
            Until(() => web.Requests.Count == expected);

            // One failed answer, then a pause that is twice as long as the one before.
            Wait(1 << expected - 1);
            Assert.InRange(web.Requests.Count, expected, expected + 1);
        }

        // The first one gives up; the other goes on in its place.
        web["svrlists"] = "head\n1\tDawn\thost\t7000\t\t1\t";
        // Destroying the owner ends its coroutine. The waiting caller has to take over, and the
        // single answer is its own.
        first.Destroy();
        Until(() => answers == 1);
        Assert.Single(Global.svrList);
    }

    [Fact]
    public void PlayersOfAnAccountAreKnownByServer()
    {
        // This old entry must be gone afterwards, as a reply replaces what was known. Server IDs
        // may come as text or as numbers.
        Global.playerCreatedOnWhichServer[9] = 1;
        web["check_player_created"] = """{"Servers":["3",12]}""";
        asker.Run(Global.loadPlayerCreatedOnWhichServer("a&b", () => answers++));
        Until(() => answers == 1);
        Assert.Equal([3, 12], Global.playerCreatedOnWhichServer.Keys);
        // With no reply to be had the callback still runs, and the dictionary is left empty rather
        // than with the servers from before.
        web.Forget("check_player_created");
        asker.Run(Global.loadPlayerCreatedOnWhichServer("a&b", () => answers++));
        Until(() => answers == 2);
        Assert.Empty(Global.playerCreatedOnWhichServer);
        Assert.StartsWith("check_player_created?acc=a%26b&r=", web.Requests.First());
    }

    /// <summary>
    /// Stays a tenth short of the given time, so that a pause of that length is not yet over.
    /// </summary>
    private void Wait(double seconds) => runtime.Advance(seconds * 0.9);

    private void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        runtime.Advance();
        return condition();
    }, 20000));
}
