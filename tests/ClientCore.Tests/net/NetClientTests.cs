/*
 * Tests NetClient and Connection over real loopback sockets, with RawServer as the other end. The
 * constructor connects a client and has the server accept it, so a test starts with an open
 * connection, and Dispose closes both. A frame is a two-byte little-endian length, which counts
 * itself, and a payload. Payloads to the client are compressed with a dictionary that lives as
 * long as the connection; those from the client arrive as they were given. Work goes on in the
 * background, so tests poll with RawServer.Until.
 */
using System.Net.Sockets;
using System.Text;

namespace ClientCore.Tests;

public sealed class NetClientTests : IDisposable
{
    private readonly RawServer server = new();
    private readonly NetClient client;

    public NetClientTests()
    {
        client = new NetClient("127.0.0.1&&ipv4", server.Port);
        server.Accept();
        RawServer.Until(() => client.Connected);
    }

    public void Dispose()
    {
        client.close();
        server.Dispose();
    }

    [Fact]
    public void FramesArriveWhole()
    {
        // Sent byte by byte, so the client has to put the frame together from pieces.
        foreach (var b in Golden.Bytes("0c00 061062101103062fff00"))
            server.Send($"{b:x2}");
        // One send holds a frame of length 2, which has no payload and brings no message, then a
        // whole frame, then only the length of the next. The six-byte payload is shorter than the
        // first one for the same text because it builds on the dictionary that the first one left.
        server.Send("0200 0800 104104fff000 0800");
        server.Send("104104fff000");

        Assert.Equal(["abababab", "abababab", "abababab"], [Next(), Next(), Next()]);
    }

    [Fact]
    public void ALargeFrameArrives()
    {
        var message = new byte[40_000];
        // The fixed seed gives the same bytes on each run. Random bytes don't shrink, so the frame
        // is longer than 32,767 and its length needs all 16 bits.
        new Random(1).NextBytes(message);
        server.SendMessage(message);
        RawServer.Until(() => client.recvData()?.AsSpan().SequenceEqual(message) ?? false);
    }

    [Theory]
    [InlineData("0100")]
    [InlineData("0600 10010010")]
    [InlineData("0500 061062")]
    [InlineData("0800 104104fff000")]
    public void WhatIsNoMessageEndsTheConnection(string bytes)
    {
        server.Send(bytes);
        RawServer.Until(() => !client.Connected);
        Assert.Null(client.recvData());
        Assert.False(client.Connecting);
        Assert.False(client.sendData([1]));
    }

    [Fact]
    public void OnlyWhatFitsAFrameIsSent()
    {
        List<int> sent = [];
        client.OnSent += data => sent.Add(data.Length);
        Assert.False(client.sendData([]));
        // With its two bytes of length this would make a frame of 65,535. One byte less, 65,534 in
        // all, is the most that is taken.
        Assert.False(client.sendData(new byte[65_533]));
        Assert.True(client.sendData(new byte[65_532]));
        Assert.True(client.sendData([7]));

        Assert.Equal(65_532, server.Receive().Length);
        Assert.Equal([7], server.Receive());
        RawServer.Until(() => client.recvData() is null && sent.Count == 2);
        Assert.Equal([65_532, 1], sent);
    }

    [Fact]
    public void ALostConnectionStillTellsWhatHasLeft()
    {
        List<byte[]> sent = [];
        client.OnSent += sent.Add;
        byte[] data = [1, 2];
        client.sendData(data);
        // Waits until the data has reached the server, so that it has surely left before the
        // connection is cut.
        server.Receive();
        server.SendMessage("'late'");
        server.Cut();
        RawServer.Until(() => !client.Connected);

        // After the loss the late message is not handed out, but OnSent still reports, once, the
        // very array that was given to sendData.
        Assert.Null(client.recvData());
        client.close();
        Assert.Same(data, Assert.Single(sent));
    }

    [Fact]
    public void ANewConnectionStartsWithAnEmptyDictionary()
    {
        server.SendMessage("'abababab'");
        Assert.Equal("abababab", Next());
        client.reconnect();
        server.Accept();
        // The first frame of FramesArriveWhole again. It reads correctly only if reconnect has
        // dropped the dictionary that the earlier message filled.
        server.Send("0c00 061062101103062fff00");
        Assert.Equal("abababab", Next());
    }

    [Fact]
    public void AFailedAttemptIsRepeatedWhenAskedFor()
    {
        var port = server.Port;
        // With the listener gone, nobody answers at this port and attempts fail.
        server.Dispose();
        var asked = 0;
        using Connection connection = new("127.0.0.1", port, AddressFamily.InterNetwork, () => ++asked < 2);
        RawServer.Until(() => !connection.Connecting);
        Assert.False(connection.Connected);
        Assert.Equal(2, asked);
    }

    [Fact]
    public async Task NobodyWaitsForAnAttemptThatTakesLong()
    {
        var port = server.Port;
        server.Dispose();
        using ManualResetEventSlim isOver = new();
        Connection connection = new("127.0.0.1", port, AddressFamily.InterNetwork, () =>
        {
            // Holds the attempt inside its callback, so Dispose must return without waiting for
            // it. Set lets the blocked thread go afterwards.
            isOver.Wait();
            return false;
        });
        await Task.Run(connection.Dispose).WaitAsync(TimeSpan.FromSeconds(10));
        isOver.Set();
    }

    private string Next()
    {
        byte[]? message = null;
        RawServer.Until(() => (message = client.recvData()) is not null);
        return Encoding.ASCII.GetString(message!);
    }
}
