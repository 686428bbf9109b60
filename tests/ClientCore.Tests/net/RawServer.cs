/*
 * Plays the game server for a single client at a time, on a loopback port that the system picks.
 * Accept must come before sending or receiving, as it sets the socket. Send puts bytes on the wire
 * untouched, even broken frames, while SendMessage compresses a message and puts its length in
 * front. Receive undoes only the length, because the client's payloads are not compressed.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace ClientCore.Tests;

/// <summary>The other end of a connection, byte by byte.</summary>
public sealed class RawServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private Compress compression = new();
    private Socket? socket;

    public RawServer() => listener.Start();

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Waits on this thread, with a limit, until something is true.</summary>
    public static void Until(Func<bool> happened)
    {
        // The condition is called again and again, so one that takes messages from a client uses
        // them up as it waits.
        if (!SpinWait.SpinUntil(happened, TimeSpan.FromSeconds(60)))
            throw new TimeoutException("It did not happen.");
    }

    /// <summary>Takes the next connection in place of the last one.</summary>
    public void Accept()
    {
        socket?.Dispose();
        socket = listener.AcceptSocket();
        // Sends small pieces at once, without gathering them into larger ones first.
        socket.NoDelay = true;
        // The compression remembers earlier messages, and a new connection starts with an empty
        // dictionary at both ends.
        compression = new Compress();
    }

    public void Send(string bytes) => socket!.Send(Golden.Bytes(bytes));

    public void SendMessage(string bytes) => SendMessage(Golden.Bytes(bytes));

    public void SendMessage(byte[] message)
    {
        var frame = new byte[ushort.MaxValue];
        // The first two bytes stay free for the length, which counts them as well: a payload of 10
        // bytes gives 12.
        var length = compression.compress(message, frame.AsSpan(2)) + 2;
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)length);
        socket!.Send(frame, length, SocketFlags.None);
    }

    /// <summary>The payload of the next frame.</summary>
    public byte[] Receive()
    {
        var payload = new byte[BinaryPrimitives.ReadUInt16LittleEndian(Take(2)) - 2];
        return Take(payload.Length);
    }

    public void Cut() => socket!.Dispose();

    public void Dispose()
    {
        socket?.Dispose();
        listener.Dispose();
    }

    private byte[] Take(int count)
    {
        var bytes = new byte[count];
        for (var at = 0; at < count;)
        {
            var received = socket!.Receive(bytes, at, count - at, SocketFlags.None);
            // Receive may bring fewer bytes than asked for, hence the loop. 0 means that the other
            // side has closed, and without the throw the loop would never end.
            at += received > 0 ? received : throw new EndOfStreamException();
        }
        return bytes;
    }
}
