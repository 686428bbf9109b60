using System.Buffers;
using System.Diagnostics;
using ClientCore;

namespace World;

/// <summary>What a server says over one connection, compressed as it leaves.</summary>
internal sealed class Outbox(Connection connection)
{
    /// <summary>In bytes. Whoever is only slow never comes near it: all that a player has is a small part of that.</summary>
    private const int MostOwed = 1 << 24;

    private readonly Compress compression = new();

    public void Send(ReadOnlySpan<byte> message)
    {
        var compressed = ArrayPool<byte>.Shared.Rent(Connection.MaxPayload);
        var length = compression.compress(message, compressed.AsSpan(0, Connection.MaxPayload));
        if (length > 0)
            connection.Send(compressed[..length]);
        ArrayPool<byte>.Shared.Return(compressed);
        if (length > 0 && connection.Owed <= MostOwed || !connection.Connected)
            return;
        Trace.TraceError(length > 0 ? "Somebody who asks and doesn't read was sent away." : $"A frame cannot carry a message of {message.Length} bytes.");
        connection.End();
    }
}
