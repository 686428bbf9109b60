/*
 * Runs Connection over loopback sockets to check that ending connections do not hold up others,
 * and that only the client side logs a connection lost within a frame. Meet supplies a server-side
 * Connection and the raw socket facing it, and Dispose closes those sockets with the listener.
 * OwnLog listens to the process-wide trace output and keeps the lines that come from its own
 * test's flow.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace ClientCore.Tests;

public sealed class ConnectionTests : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<Socket> guests = [];

    public ConnectionTests() => listener.Start();

    public void Dispose()
    {
        guests.ForEach(guest => guest.Dispose());
        listener.Dispose();
    }

    [Fact]
    public async Task OthersAreHeardWhileManyEndWhoDoNotRead()
    {
        (var server, var guest) = Meet();
        var deaf = Enumerable.Range(0, 200).Select(_ => Meet().Server).ToList();
        foreach (var connection in deaf)
        {
            // Nobody reads these payloads and Meet keeps the socket buffers small, so unsent data
            // is still waiting when End is called.
            for (var i = 0; i < 10; i++)
                connection.Send(new byte[Connection.MaxPayload]);
        }
        var ends = deaf.ConvertAll(connection => connection.End());
        Assert.All(deaf, connection => Assert.False(connection.Connected || connection.Send([1])));

        for (var heard = 0; heard < 5; heard++)
        {
            // The length is little-endian and counts its own two bytes: 3, 0 announces a frame of
            // three bytes with the payload 7. TryTake also reports sent frames, hence the check of
            // its second result.
            guest.Send([3, 0, 7]);
            RawServer.Until(() => server.TryTake(out _, out var sent) && !sent);
        }
        // Had an end completed by now, the five frames would not prove that the server is heard
        // while all 200 are still ending.
        Assert.All(ends, end => Assert.False(end.IsCompleted));
        server.Dispose();
        await Task.WhenAll(ends).WaitAsync(TimeSpan.FromSeconds(60));
    }

    [Fact]
    public async Task OnlyWhoLosesAServerWritesThatDown()
    {
        using OwnLog log = new();
        // Read as a frame, 'PO' is the length 0x4F50, or 20304, of which only 24 bytes arrive
        // before the sender closes.
        var question = Encoding.ASCII.GetBytes("POST /debug HTTP/1.1\r\n\r\n");
        (var server, var guest) = Meet();
        guest.Send(question);
        guest.Shutdown(SocketShutdown.Send);
        await Over(server);
        Assert.Empty(log.Lines);

        using Connection client = new("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, AddressFamily.InterNetwork, static () => false);
        using (var accepted = await listener.AcceptSocketAsync())
            accepted.Send(question);
        await Over(client);
        Assert.Equal(["Connection: The other side closed the connection within a frame."], log.Lines);

        static async Task Over(Connection connection)
        {
            RawServer.Until(() => connection is { Connecting: false, Connected: false });
            await connection.End();
        }
    }

    private (Connection Server, Socket Guest) Meet()
    {
        Socket guest = new(SocketType.Stream, ProtocolType.Tcp) { ReceiveBufferSize = 4096 };
        guests.Add(guest);
        guest.Connect(listener.LocalEndpoint);
        var accepted = listener.AcceptSocket();
        accepted.SendBufferSize = 4096;
        return (new Connection(accepted, static () => { }), guest);
    }

    /// <summary>What this test's connections write, while others write beside it.</summary>
    private sealed class OwnLog : TraceListener
    {
        /// <summary>
        /// The value flows into asynchronous work started after this object is made, so connections
        /// must be created after the log. In other tests' flows it is false, which keeps their
        /// lines out.
        /// </summary>
        private readonly AsyncLocal<bool> isOwn = new() { Value = true };

        public OwnLog() => Trace.Listeners.Add(this);

        public ConcurrentQueue<string?> Lines { get; } = [];

        public override void Write(string? message)
        {
        }

        public override void WriteLine(string? message)
        {
            if (isOwn.Value)
                Lines.Enqueue(message);
        }

        /// <summary>
        /// Trace.Listeners is shared by the whole process, so a listener left there would go on
        /// receiving the lines of later tests.
        /// </summary>
        protected override void Dispose(bool disposing) => Trace.Listeners.Remove(this);
    }
}
