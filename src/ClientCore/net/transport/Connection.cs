using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Threading.Channels;

namespace ClientCore;

/// <summary>
/// One TCP connection, from the attempt to its end. It reads and writes on its own; the owner fetches what happened
/// with <see cref="TryTake"/>. It is never used again: whoever reconnects makes a new one.
/// </summary>
/// <remarks>
/// Each message travels behind two bytes that hold the length of both. Whatever breaks this, or cannot be
/// decompressed, is logged and ends the connection.
/// </remarks>
public sealed class Connection : IDisposable
{
    public const int MaxPayload = ushort.MaxValue - 3;

    private const int Prefix = 2;

    /// <summary>Whoever says little takes little room; most strangers say nothing.</summary>
    private const int FirstRoom = 256;

    /// <summary>Whoever sends faster than the owner fetches has to wait.</summary>
    private const int MostWaiting = 1000;

    private static readonly TimeSpan LastWords = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan Breath = TimeSpan.FromMilliseconds(10);

    private readonly Compress? decoder;
    private readonly Action? happened;
    private readonly CancellationTokenSource closing = new();
    private readonly Channel<byte[]> outgoing =
        Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly ConcurrentQueue<(byte[] Payload, bool Sent)> events = new();
    private readonly Task work;
    private volatile State state = State.Connecting;
    private long owed;

    /// <summary>Starts to connect; what the server sends is compressed.</summary>
    /// <param name="host">Name or address.</param>
    /// <param name="port">Port.</param>
    /// <param name="family">IPv4 or IPv6.</param>
    /// <param name="tryAgain">Asked after each failed attempt whether there is to be another one.</param>
    public Connection(string host, int port, AddressFamily family, Func<bool> tryAgain)
    {
        decoder = new Compress();
        work = Task.Run(() => Run(Connect(host, port, family, tryAgain)));
    }

    /// <summary>Takes over an accepted connection; what clients send is plain.</summary>
    /// <param name="accepted">The connected socket.</param>
    /// <param name="happened">Called on another thread when <see cref="TryTake"/> has something new, and at the end.</param>
    public Connection(Socket accepted, Action happened)
    {
        this.happened = happened;
        state = State.Connected;
        work = Task.Run(() => Run(Task.FromResult(accepted)));
    }

    private enum State
    {
        Connecting,
        Connected,
        Closed
    }

    /// <summary>The other side has come to a server, and not the other way round.</summary>
    private bool IsGuest => decoder is null;

    public bool Connecting => state == State.Connecting;

    public bool Connected => state == State.Connected;

    /// <summary>How many bytes still wait to leave, because the other side doesn't read.</summary>
    public long Owed => Interlocked.Read(ref owed);

    /// <summary>Queues a payload of 1 to <see cref="MaxPayload"/> bytes; false when it is refused.</summary>
    public bool Send(byte[] payload)
    {
        if (!Connected || payload.Length is < 1 or > MaxPayload || !outgoing.Writer.TryWrite(payload))
            return false;
        Interlocked.Add(ref owed, payload.Length);
        return true;
    }

    /// <summary>
    /// The next thing that happened: a message arrived, or a payload given to <see cref="Send"/> has left. What has
    /// left is told even after the end.
    /// </summary>
    public bool TryTake(out byte[] payload, out bool sent)
    {
        var taken = events.TryDequeue(out var next);
        (payload, sent) = next;
        return taken;
    }

    /// <summary>
    /// Ends the connection once what was queued has left, unless the network keeps it waiting. It counts as over at once,
    /// and nobody waits: a server has others to serve.
    /// </summary>
    /// <returns>Is done when nothing happens on the connection any more.</returns>
    public Task End()
    {
        outgoing.Writer.TryComplete();
        closing.CancelAfter(Connecting ? TimeSpan.Zero : LastWords);
        state = State.Closed;
        return work;
    }

    /// <summary>
    /// Ends the connection and waits for that. An attempt to connect ends by itself: looking up a name can take long and
    /// cannot be stopped.
    /// </summary>
    public void Dispose()
    {
        var isConnecting = Connecting;
        var ending = End();
        if (!isConnecting)
            ending.Wait();
    }

    private void Close()
    {
        state = State.Closed;
        closing.Cancel();
    }

    private async Task<Socket> Connect(string host, int port, AddressFamily family, Func<bool> tryAgain)
    {
        while (true)
        {
            Socket socket = new(family, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                await socket.ConnectAsync(host, port, closing.Token);
                Interlocked.CompareExchange(ref state, State.Connected, State.Connecting);
                return socket;
            }
            catch (SocketException e) when (state != State.Closed && tryAgain())
            {
                socket.Dispose();
                Trace.TraceError($"Connection: {e.Message}. Trying again.");
            }
            catch
            {
                socket.Dispose();
                throw;
            }
        }
    }

    private async Task Run(Task<Socket> opening)
    {
        try
        {
            using var socket = await opening;
            socket.NoDelay = true;
            var reading = Read(socket);
            var writing = Write(socket);
            var ended = await Task.WhenAny(reading, writing);
            Close();
            await Task.WhenAll(reading, writing).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            await ended;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception e) when (IsGuest && e is EndOfStreamException or SocketException)
        {
            // A game may end at any moment, and whoever only looked what this port is never spoke to the server.
        }
        catch (Exception e)
        {
            Trace.TraceError($"Connection: {e.Message}");
        }
        Close();
        happened?.Invoke();
    }

    private async Task Read(Socket socket)
    {
        var buffer = new byte[FirstRoom];
        byte[] text = [];
        var filled = 0;
        while (await socket.ReceiveAsync(buffer.AsMemory(filled), closing.Token) is > 0 and int received)
        {
            filled += received;
            var isFull = filled == buffer.Length;
            var start = 0;
            while (filled - start >= Prefix)
            {
                int length = BinaryPrimitives.ReadUInt16LittleEndian(buffer.AsSpan(start));
                if (length < Prefix)
                    throw new WireException($"A frame of {length} bytes is impossible.");
                if (filled - start < length)
                    break;
                Receive(buffer.AsSpan(start + Prefix, length - Prefix), ref text);
                start += length;
            }
            buffer.AsSpan(start, filled - start).CopyTo(buffer);
            filled -= start;
            if (isFull)
                Array.Resize(ref buffer, ushort.MaxValue);
            while (events.Count > MostWaiting)
                await Task.Delay(Breath, closing.Token);
        }
        if (filled > 0)
            throw new EndOfStreamException("The other side closed the connection within a frame.");
    }

    private void Receive(ReadOnlySpan<byte> body, ref byte[] text)
    {
        if (body.IsEmpty)
            return;
        if (decoder is not null)
        {
            var length = decoder.decompress(body, ref text);
            if (length < 0)
                throw new WireException("A message cannot be decompressed.");
            body = text.AsSpan(0, length);
        }
        if (body.IsEmpty)
            return;
        events.Enqueue((body.ToArray(), false));
        happened?.Invoke();
    }

    private async Task Write(Socket socket)
    {
        var frame = new byte[FirstRoom];
        await foreach (var payload in outgoing.Reader.ReadAllAsync(closing.Token))
        {
            var length = payload.Length + Prefix;
            if (length > frame.Length)
                frame = new byte[ushort.MaxValue];
            BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)length);
            payload.CopyTo(frame, Prefix);
            for (var sent = 0; sent < length;)
                sent += await socket.SendAsync(frame.AsMemory(sent, length - sent), closing.Token);
            Interlocked.Add(ref owed, -payload.Length);
            events.Enqueue((payload, true));
            happened?.Invoke();
        }
    }
}
