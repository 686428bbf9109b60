using System.Net;
using System.Net.Sockets;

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
            for (var i = 0; i < 10; i++)
                connection.Send(new byte[Connection.MaxPayload]);
        }
        var ends = deaf.ConvertAll(connection => connection.End());
        Assert.All(deaf, connection => Assert.False(connection.Connected || connection.Send([1])));

        for (var heard = 0; heard < 5; heard++)
        {
            guest.Send([3, 0, 7]);
            RawServer.Until(() => server.TryTake(out _, out var sent) && !sent);
        }
        Assert.All(ends, end => Assert.False(end.IsCompleted));
        server.Dispose();
        await Task.WhenAll(ends).WaitAsync(TimeSpan.FromSeconds(60));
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
}
