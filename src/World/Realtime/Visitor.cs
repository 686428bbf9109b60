using ClientCore;

namespace World;

/// <summary>A client of the battle server.</summary>
internal sealed class Visitor(Connection connection)
{
    /// <summary>Nobody plays as fast as this; the rest of a step is not read.</summary>
    private const int MostRequests = 20;

    /// <summary>More than that comes only from somebody who means harm.</summary>
    private const int MostHeard = 1000;

    private readonly Outbox outbox = new(connection);

    public Connection Connection => connection;

    public bool Connected => connection.Connected;

    /// <summary>Who it has turned out to be.</summary>
    public Match? Match { get; set; }

    public Fighter? Fighter { get; set; }

    public long PingTime { get; set; }

    /// <summary>When something was last heard.</summary>
    public long HeardTime { get; set; }

    /// <summary>How much has arrived since the last step.</summary>
    public int Heard { get; set; }

    /// <summary>What has arrived, as far as it makes sense; more than a step's share is lost.</summary>
    public IEnumerable<BattleRequest> TakeAll()
    {
        while (connection.TryTake(out var message, out var sent))
        {
            if (sent)
                continue;
            if (++Heard > MostHeard)
            {
                End();
                yield break;
            }
            if (Heard <= MostRequests && Read(message) is { } request)
                yield return request;
        }
    }

    public void Send(ReadOnlySpan<byte> message)
    {
        if (Connected)
            outbox.Send(message);
    }

    /// <inheritdoc cref="Connection.End"/>
    public Task End() => connection.End();

    private static BattleRequest? Read(byte[] message)
    {
        try
        {
            return BattleMessages.Requests.Read(new Wire(message));
        }
        catch (WireException)
        {
            return null;
        }
    }
}
