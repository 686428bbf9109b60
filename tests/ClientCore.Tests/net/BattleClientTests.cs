/*
 * Runs a BattleClient against a RawServer on the local machine and compares the bytes that arrive.
 * The test framework builds a new instance per test, so each has its own connection, and
 * ManualTime moves just when a test advances it. Requests checks what is sent; the other test
 * checks how silence and a ping change isOffline.
 */
namespace ClientCore.Tests;

public sealed class BattleClientTests : IDisposable
{
    private readonly RawServer server = new();
    private readonly ManualTime time = new();
    private readonly BattleClient client;

    public BattleClientTests()
    {
        client = new BattleClient("127.0.0.1", server.Port, time);
        server.Accept();
        // Connecting finishes in the background, so a test must not send before this wait is over.
        RawServer.Until(() => !client.isOffline());
    }

    public void Dispose()
    {
        client.close();
        server.Dispose();
    }

    [Fact]
    public void Requests()
    {
        AssertSent("01 07000000 03000000 'abc'", client.login("abc", 7));
        AssertSent("01 07000000 00000000", client.login("", 7));
        AssertSent("02", client.gameLoaded());
        AssertSent("03 0000803f 00000040 000040c0", client.actorMoveTo(1, 2, -3));
        AssertSent("04", client.actorStopMove());
        AssertSent("05 02000000 0000803f 00000040 000040c0", client.actorCastSkill(2, 1, 2, -3));
        // The actor travels as one byte: 0x34 fits, while 0x134 at the end is refused and not cut
        // to 34.
        AssertSent("06 34", client.changeActor(0x34));
        AssertSent("07 05000000", client.runeUse(5));
        AssertSent("08 03000000 'abc' 00*4", client.exitGame("abc", 7));
        AssertSent("09 05000000", client.switchActor(5));
        AssertSent("0a 05000000", client.changeCtrlHero(5));
        Assert.False(client.changeActor(0x134));
    }

    [Fact]
    public void ASilentServerIsOfflineUntilItsNextPing()
    {
        // After 11 without a message the client counts as offline. The ping 00 brings it back and
        // is answered with two zero bytes.
        time.Advance(11);
        client.update();
        Assert.True(client.isOffline());

        server.SendMessage("22 01");
        server.SendMessage("00");
        RawServer.Until(() =>
        {
            client.update();
            return !client.isOffline();
        });
        Assert.Equal([0, 0], server.Receive());
    }

    /// <summary>
    /// The request is an argument, so it has been made before this method runs; Receive then takes
    /// the next message. Calls must therefore stay in sending order.
    /// </summary>
    private void AssertSent(string bytes, bool sent)
    {
        Assert.True(sent);
        Assert.Equal(Convert.ToHexString(Golden.Bytes(bytes)), Convert.ToHexString(server.Receive()));
    }
}
