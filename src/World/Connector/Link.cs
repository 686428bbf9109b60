using ClientCore;

namespace World;

/// <summary>The server's end of one connection: serials and compression start anew with it.</summary>
internal sealed class Link(Connection connection)
{
    private readonly Outbox outbox = new(connection);
    private readonly List<ConnectorReply> waiting = [];
    private int serial = 1;
    private int clientSerial;

    public Connection Connection => connection;

    public bool Connected => connection.Connected;

    /// <summary>The session that this connection has signed in to.</summary>
    public Session? Session { get; set; }

    /// <summary>When the last ping went out.</summary>
    public long PingTime { get; set; }

    /// <summary>How many pings have gone out since something was last heard.</summary>
    public int OpenPings { get; set; }

    /// <summary>Sends something with the next <see cref="Flush"/>.</summary>
    public void Send(ConnectorReply message) => waiting.Add(message);

    public void Flush()
    {
        waiting.ForEach(SendNow);
        waiting.Clear();
    }

    /// <summary>Sends what need not wait with the rest.</summary>
    public void SendNow(ConnectorReply message)
    {
        message.Serial = serial++;
        Wire writer = new();
        ConnectorFrames.Replies.Write(writer, message);
        outbox.Send(writer.Written);
    }

    /// <summary>The next request, or null when there is none.</summary>
    /// <exception cref="WireException">What has arrived is not what a client sends next.</exception>
    public ConnectorRequest? Take()
    {
        while (connection.TryTake(out var frame, out var sent))
        {
            if (sent)
                continue;
            OpenPings = 0;
            var request = ConnectorFrames.Read(frame, Session?.ID ?? "");
            if (request.Serial != clientSerial)
                throw new WireException($"The serial is {request.Serial} instead of {clientSerial}.");
            clientSerial++;
            return request;
        }
        return null;
    }

    /// <inheritdoc cref="Connection.End"/>
    public Task End() => connection.End();
}
