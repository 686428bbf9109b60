using System.Collections.Concurrent;
using System.Net.Sockets;
using ClientCore;

namespace World;

/// <summary>
/// A listener whose owner looks after his connections himself, and sleeps until something happens on one. Whoever comes is a
/// stranger until the owner knows him.
/// </summary>
internal sealed class Gate : IDisposable
{
    /// <summary>However many come here, the web interface has room for its connections, and the program for what it still opens itself.</summary>
    private const int SparedHandles = 64;

    /// <summary>Whoever comes then takes the place of the stranger who is here longest, so that silent ones keep nobody out.</summary>
    private const int MostStrangers = 200;

    /// <summary>So many come in at a time; those who are in have their turn in between.</summary>
    private const int MostNewcomers = 20;

    private readonly Listener listener;
    private readonly ConcurrentQueue<Socket> accepted = new();
    private readonly List<Connection> strangers = [];
    private readonly AutoResetEvent happened = new(false);

    /// <param name="port">0 takes a free one.</param>
    public Gate(int port) => listener = new Listener(port, SparedHandles, socket =>
    {
        accepted.Enqueue(socket);
        if (accepted.Count > MostStrangers && accepted.TryDequeue(out var first))
            first.Dispose();
        Wake();
    });

    public int Port => listener.Port;

    /// <summary>Waits until something happens, at most as long as given.</summary>
    public void Wait(TimeSpan longest) => happened.WaitOne(longest);

    /// <summary>Ends a wait. Any thread may call it.</summary>
    public void Wake() => happened.Set();

    /// <summary>Those who have come since the last time, or the first of them.</summary>
    public IEnumerable<Connection> Welcome()
    {
        strangers.RemoveAll(static stranger => !stranger.Connected);
        for (var i = 0; i < MostNewcomers && accepted.TryDequeue(out var socket); i++)
        {
            Connection connection = new(socket, Wake);
            strangers.Add(connection);
            yield return connection;
        }

        for (; strangers.Count > MostStrangers; strangers.RemoveAt(0))
            strangers[0].End();
        if (!accepted.IsEmpty)
            Wake();
    }

    /// <summary>Somebody has said who he is, and stays.</summary>
    public void Know(Connection connection) => strangers.Remove(connection);

    public void Dispose()
    {
        listener.Dispose();
        while (accepted.TryDequeue(out var socket))
            socket.Dispose();
    }
}
