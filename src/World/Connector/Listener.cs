using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace World;

/// <summary>A port of this machine where connections come in, as long as the program has handles to spare.</summary>
internal sealed class Listener : IDisposable
{
    private static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(0.5);

    private static readonly Lazy<long> mostHandles = new(FindMostHandles);

    private readonly int spared;
    private readonly TcpListener listener;
    private readonly CancellationTokenSource closing = new();
    private readonly Task accepting;

    /// <param name="port">0 takes a free one.</param>
    /// <param name="spared">Handles that connections don't get. Without any, the program can't even begin a thread, and ends.</param>
    /// <param name="welcome">Takes over each connection, on another thread and one at a time.</param>
    /// <exception cref="SocketException">The port is taken.</exception>
    public Listener(int port, int spared, Action<Socket> welcome)
    {
        this.spared = spared;
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        accepting = Task.Run(() => Accept(welcome));
    }

    public int Port { get; }

    /// <summary>Nobody comes in afterwards.</summary>
    public void Dispose()
    {
        closing.Cancel();
        accepting.Wait();
        listener.Dispose();
    }

    private async Task Accept(Action<Socket> welcome)
    {
        var isShut = false;
        while (!closing.IsCancellationRequested)
        {
            try
            {
                LookForRoom();
                welcome(await listener.AcceptSocketAsync(closing.Token));
                isShut = false;
            }
            catch (OperationCanceledException)
            {
            }
            catch (SocketException e)
            {
                // Most often there are too many connections, and some of them will end.
                if (!isShut)
                    Trace.TraceError($"Port {Port} lets nobody in for now: {e.Message}");
                isShut = true;
                await Task.Delay(PauseAfterFailure, closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            }
        }
    }

    /// <summary>A new handle gets the lowest number that is free, so the highest ones stay the program's own.</summary>
    /// <exception cref="SocketException">There is none for another connection.</exception>
    private void LookForRoom()
    {
        using Socket next = new(SocketType.Stream, ProtocolType.Tcp);
        if (next.Handle >= mostHandles.Value - spared)
            throw new SocketException((int)SocketError.TooManyOpenSockets);
    }

    /// <summary>How many handles Linux gives a program. Elsewhere the limit is out of reach, or there is none.</summary>
    private static long FindMostHandles()
    {
        const string limits = "/proc/self/limits";
        const string name = "Max open files";
        var line = File.Exists(limits) ? File.ReadLines(limits).FirstOrDefault(static line => line.StartsWith(name, StringComparison.Ordinal)) : null;
        return long.TryParse(line?[name.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], out var most) ? most : long.MaxValue;
    }
}
