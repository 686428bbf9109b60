/*
 * Runs a Client against a RawServer on the local machine and checks the connection itself:
 * greeting, silence, broken frames, failing messages and the numbering of what is sent. Server
 * frames start with a kind byte and a four-byte serial, which the tests count up by hand from 1.
 * Each test has its own server, client and ManualTime, and handles what arrives by calling update
 * through the Update helper.
 */
namespace ClientCore.Tests;

public sealed class ClientTests : IDisposable
{
    /// <summary>
    /// Four zero bytes, the year 07ea = 2026 with its low byte first, then month, day, hour,
    /// minute, second and the daylight saving flag. It must stay a constant, since attributes below
    /// use it.
    /// </summary>
    private const string Clock = "00*4 ea07 0c 1f 17 3b 3a 01";
    private const string Greeting = "00 01000000" + Clock + "00*4";

    private readonly RawServer server = new();
    private readonly ManualTime time = new();
    private readonly Client client;

    public ClientTests()
    {
        client = new Client("127.0.0.1", server.Port, time);
        server.Accept();
        RawServer.Until(() => !client.isOffline());
    }

    public void Dispose()
    {
        client.close();
        server.Dispose();
    }

    [Fact]
    public void OnlyTheGreetingSaysThatTheServerListens()
    {
        List<int> clock = [];
        client.OnServerTime += (year, month, day, hour, minute, second, dst) =>
            clock.AddRange([year, month, day, hour, minute, second, dst]);

        // One byte short of a greeting: the clock is still raised, but isOk stays false until the
        // frame with four closing bytes.
        server.SendMessage($"00 01000000 {Clock} 00*3");
        Update(() => clock.Count > 0);
        Assert.Equal([2026, 12, 31, 23, 59, 58, 1], clock);
        Assert.False(client.isOk());

        server.SendMessage($"00 02000000 {Clock} 00*4");
        Update(client.isOk);
        // Each of the two frames is answered, and the client numbers its answers from 0: the
        // second has 01 after the kind byte.
        Assert.Equal("000000000000000000", Convert.ToHexString(server.Receive()));
        Assert.Equal("000100000000000000", Convert.ToHexString(server.Receive()));
    }

    [Fact]
    public void ASilentServerIsNoticed()
    {
        // The limit lies at 11: 10.9 is still fine. After setPingTimeForQuickReconnect(3) it lies
        // at 4, counted from the last greeting.
        time.Advance(10.9);
        client.update();
        Assert.False(client.isLongPing());
        time.Advance(0.1);
        client.update();
        Assert.True(client.isLongPing());

        server.SendMessage(Greeting);
        Update(() => !client.isLongPing());
        client.setPingTimeForQuickReconnect(3);
        time.Advance(3.9);
        client.update();
        Assert.False(client.isLongPing());
        time.Advance(0.1);
        client.update();
        Assert.True(client.isLongPing());
    }

    /// <summary>
    /// In turn: serial 2 where 1 is due, a clock cut after the year, a length of 9 with two bytes
    /// behind it, and a serial cut short.
    /// </summary>
    [Theory]
    [InlineData("00 02000000" + Clock)]
    [InlineData("00 01000000 00*4 ea07")]
    [InlineData("02 01000000 00*4 09000000 1500")]
    [InlineData("02 01")]
    public void AFrameOutOfStepEndsTheConnection(string frame)
    {
        server.SendMessage(frame);
        Update(client.isOffline);
        Assert.False(client.isConnecting());
    }

    [Fact]
    public void OneBadMessageDoesNotHideTheNext()
    {
        List<object> raised = [];
        // Throws on purpose: a failing handler must not keep later messages from being handled.
        client.OnCreate += _ => throw new InvalidOperationException("A window failed.");
        client.OnNewMailTip += () => raised.Add("mail");
        client.OnRecvProtocol += (protocol, _) => raised.Add(protocol);

        // The bodies are empty, too short or otherwise unusual, yet each frame is well formed, so
        // the connection holds. Kind 09 takes no serial: the mail after it has 6. That mail comes
        // last, so waiting for it means the others have been handled.
        server.SendMessage("02 01000000 00*4 00000000");
        server.SendMessage("02 02000000 00*4 01000000 03");
        server.SendMessage("02 03000000 00*4 02000000 6d01");
        server.SendMessage("02 04000000 00*4 03000000 1600 01");
        server.SendMessage("02 05000000 00*4 03000000 0300 01");
        server.SendMessage("09 00000000");
        server.SendMessage("02 06000000 00*4 02000000 1500");
        Update(() => raised.Contains("mail"));

        Assert.Equal(6, raised.Count(entry => entry is CS2CProtocol.CS2C_Proxy));
        Assert.False(client.isOffline());
    }

    [Fact]
    public void WhatCannotBeSentTakesNoSerial()
    {
        // Without a session no mail can be asked for, and an empty code or session is refused at
        // once.
        Assert.False(client.getMailList());
        Assert.False(client.login("", AuthType.AT_Internal, 1, ""));
        Assert.False(client.relogin("", 1, ""));
        Assert.True(client.login("code", AuthType.AT_Internal, 1, ""));
        server.SendMessage("01 01000000 00*4 01 00000000 03000000 'sid'");
        var session = "";
        client.OnLoginToConnector += (_, _, id) => session = id;
        Update(() => session == "sid");

        // Limits are in bytes: 33 times "é" makes 66.
        Assert.False(client.create(new string('é', 33), 1));
        Assert.False(client.chat(1, new string('x', 32_768)));
        Assert.True(client.getMailList());

        // The login has serial 0 and the mail request 1, so the refused calls in between used
        // none. The session ID from the reply is needed to read the second frame.
        Assert.Equal("0100000000", Convert.ToHexString(server.Receive(), 0, 5));
        var frame = server.Receive();
        Assert.Equal("0301000000", Convert.ToHexString(frame, 0, 5));
        Assert.Equal([11, 0], Assert.IsType<CC2S_Proxy>(ConnectorFrames.Read(frame, "sid")).Message);
    }

    /// <summary>
    /// Runs client.update before each look at the condition, because waiting alone would not handle
    /// what the server sent.
    /// </summary>
    private void Update(Func<bool> happened) => RawServer.Until(() =>
    {
        client.update();
        return happened();
    });
}
