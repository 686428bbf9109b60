using System.Buffers.Binary;

namespace ClientCore;

/// <summary>
/// The frames between client and connector as bytes: kind, serial, checksum, body. The client's frames bear a hash of
/// their body; those for the game's logic are enciphered as well, with the session ID as the key.
/// </summary>
public static class ConnectorFrames
{
    public static readonly MessageTable<ConnectorRequest, CC2SProtocol> Requests = new();
    public static readonly MessageTable<ConnectorReply, CS2CProtocol> Replies = new();

    private const int SerialAt = 1;
    private const int ChecksumAt = 5;
    private const int BodyAt = 9;

    /// <summary>The finished frame, except for its serial.</summary>
    /// <exception cref="WireException">The request does not fit its layout or a frame, or there is no session.</exception>
    public static byte[] Write(ConnectorRequest request, string sessionID)
    {
        Wire writer = new();
        Requests.Write(writer, request);
        var frame = writer.Written.ToArray();
        if (frame.Length > Connection.MaxPayload)
            throw new WireException($"A frame cannot carry {frame.Length} bytes.");
        if (request is not CC2S_Ping)
            BinaryPrimitives.WriteUInt32LittleEndian(frame.AsSpan(ChecksumAt), hashData(frame.AsSpan(BodyAt)));
        if (request is CC2S_Proxy)
            encode(frame.AsSpan(BodyAt), sessionID);
        return frame;
    }

    /// <summary>The serial is not part of what hash and cipher cover.</summary>
    public static void SetSerial(byte[] frame, int serial) =>
        BinaryPrimitives.WriteInt32LittleEndian(frame.AsSpan(SerialAt), serial);

    /// <summary>What a client sent, deciphered in place.</summary>
    /// <exception cref="WireException">The frame is none, or was changed on its way.</exception>
    public static ConnectorRequest Read(byte[] frame, string sessionID)
    {
        if (frame.Length < BodyAt)
            throw new WireException($"A frame of {frame.Length} bytes is too short.");
        var body = frame.AsSpan(BodyAt);
        if (frame[0] == (byte)CC2SProtocol.CC2S_Proxy)
            encode(body, sessionID);
        var request = Requests.Read(new Wire(frame)) ?? throw new WireException($"There is no kind {frame[0]}.");
        if (request is not CC2S_Ping && request.Checksum != hashData(body))
            throw new WireException("The checksum is wrong.");
        return request;
    }

    public static uint hashData(ReadOnlySpan<byte> data)
    {
        uint hash = 0;
        foreach (var b in data)
        {
            hash += b;
            hash += hash << 10;
            hash ^= hash >> 6;
        }
        hash += hash << 3;
        hash ^= hash >> 11;
        hash += hash << 15;
        return hash;
    }

    /// <summary>Enciphers or deciphers in place; every call starts the key stream anew.</summary>
    public static void encode(Span<byte> data, string sessionID)
    {
        if (sessionID == "")
            throw new WireException("There is no session.");
        Span<byte> state = stackalloc byte[256];
        for (var i = 0; i < state.Length; i++)
            state[i] = (byte)i;
        for (int i = 0, j = 0; i < state.Length; i++)
        {
            j = (j + state[i] + sessionID[i % sessionID.Length]) & 255;
            Swap(ref state[i], ref state[j]);
        }
        for (int at = 0, i = 0, j = 0; at < data.Length; at++)
        {
            i = (i + 1) & 255;
            j = (j + state[i]) & 255;
            Swap(ref state[i], ref state[j]);
            data[at] ^= state[(state[i] + state[j]) & 255];
        }
    }

    /// <summary>An entry swapped with itself becomes 0. That is part of the cipher.</summary>
    private static void Swap(ref byte a, ref byte b)
    {
        a ^= b;
        b ^= a;
        a ^= b;
    }
}
