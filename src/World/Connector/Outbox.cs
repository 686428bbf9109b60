using System.Diagnostics;
using ClientCore;

namespace World;

/// <summary>What a server has to say over one connection: compressed as it comes, and sent when it may leave.</summary>
internal sealed class Outbox(Connection connection)
{
    /// <summary>In bytes. Whoever is only slow never comes near it: all that a player has is a small part of that.</summary>
    private const int MostOwed = 1 << 24;

    private readonly Compress compression = new();
    private readonly byte[] compressed = new byte[Connection.MaxPayload];
    private readonly List<byte[]> waiting = [];

    /// <exception cref="WireException">No frame can carry it. The connection is over then.</exception>
    public void Add(ReadOnlySpan<byte> message)
    {
        var length = compression.compress(message, compressed);
        if (length < 0)
        {
            connection.End();
            throw new WireException($"A frame cannot carry a message of {message.Length} bytes.");
        }
        waiting.Add(compressed[..length]);
    }

    public void Flush()
    {
        waiting.ForEach(frame => connection.Send(frame));
        waiting.Clear();
        if (connection.Owed <= MostOwed || !connection.Connected)
            return;
        Trace.TraceError("Somebody who asks and doesn't read was sent away.");
        connection.End();
    }
}
