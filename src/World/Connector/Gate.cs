using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using ClientCore;

namespace World;

/// <summary>An entrance whose owner looks after his connections himself, and sleeps until something happens on one.</summary>
internal sealed class Gate : IDisposable
{
    /// <summary>However many come here, the web interface has room for its guests, and the program for what it still opens itself.</summary>
    private const int SparedHandles = 64;

    private readonly Entrance entrance;
    private readonly ConcurrentQueue<Socket> accepted = new();
    private readonly AutoResetEvent happened = new(false);

    /// <param name="port">0 takes a free one.</param>
    public Gate(int port) => entrance = new Entrance(port, SparedHandles, socket =>
    {
        accepted.Enqueue(socket);
        Wake();
    });

    public int Port => entrance.Port;

    /// <summary>Waits until something happens, at most as long as given.</summary>
    public void Wait(TimeSpan longest) => happened.WaitOne(longest);

    /// <summary>Ends a wait. Any thread may call it.</summary>
    public void Wake() => happened.Set();

    public bool TryTake([NotNullWhen(true)] out Connection? connection)
    {
        connection = accepted.TryDequeue(out var socket) ? new Connection(socket, Wake) : null;
        return connection is not null;
    }

    public void Dispose()
    {
        entrance.Dispose();
        while (accepted.TryDequeue(out var socket))
            socket.Dispose();
    }
}
