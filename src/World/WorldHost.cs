using System.Collections.Concurrent;
using System.Diagnostics;
using ClientCore;

namespace World;

/// <summary>A world that lives on a thread of its own, with its web interface.</summary>
public sealed class WorldHost : IDisposable
{
    /// <summary>How many questions are answered before the world goes on.</summary>
    private const int MostQuestions = 10;

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(0.25);

    private readonly World world;
    private readonly WebServer web;
    private readonly Thread thread;
    private readonly Thread battles;
    private readonly ConcurrentQueue<Func<Action>> asked = new();
    private readonly SemaphoreSlim preparing = new(1);
    private volatile bool ends;

    /// <summary>A world for the players of this machine, who begin with their first battle, choose a name and find their own time there.</summary>
    /// <param name="content">The folder with the packages.</param>
    /// <param name="data">The folder that keeps the world; it is made when missing.</param>
    /// <param name="webPort">The web interface's port on this machine; 0 takes the one of the last time, if it is free.</param>
    /// <param name="obeys">Whether its web interface takes <see cref="Commands"/>.</param>
    /// <exception cref="WorldException">It cannot start; the message says why.</exception>
    public WorldHost(string content, string data, int webPort = 0, bool obeys = false)
        : this(WorldContent.FromPackages(content), Path.Combine(data, "world.db"), webPort, TimeZoneInfo.Local, obeys) => Ask(static w => w.StartState = null);

    /// <summary>A world for trying things out, where everybody has heroes at once.</summary>
    /// <param name="content">The tables and the world's own data.</param>
    /// <param name="stateFile">Where the world is kept; without it, it is new every time.</param>
    /// <param name="webPort">The web interface's port on this machine; 0 takes the one of the last time, if it is free.</param>
    /// <param name="zone">Where the city lies. Without it, its time is the same on every machine.</param>
    /// <param name="obeys">Whether its web interface takes <see cref="Commands"/>.</param>
    /// <param name="time">Another clock than the machine's.</param>
    /// <param name="random">Decides whatever is left to luck; without it, that is different every time.</param>
    /// <exception cref="WorldException">It cannot start; the message says why.</exception>
    public WorldHost(
        WorldContent content, string? stateFile = null, int webPort = 0, TimeZoneInfo? zone = null, bool obeys = false, TimeProvider? time = null, Random? random = null)
    {
        using var loan = content.Tables.Lend();
        world = new World(time ?? TimeProvider.System, random ?? new Random(Environment.TickCount), content, stateFile, zone: zone);
        thread = new Thread(Live) { Name = "World", IsBackground = true };
        battles = new Thread(Fight) { Name = "Battles", IsBackground = true };
        WebInterface? pages = null;
        try
        {
            var known = world.State.Get<WorldState>();
            web = webPort > 0 ? Listen(webPort) : World.OpenAgain(known.WebPort, Listen);
            known.WebPort = new Uri(web.Address).Port;
            pages = new WebInterface(world) { Address = web.Address, Obeys = obeys };
        }
        catch (WorldException)
        {
            world.Dispose();
            throw;
        }

        // So that whoever signs in first doesn't wait for it.
        world.After(World.QuietStart, () => Task.Run(() => content.Campaign));
        thread.Start();
        battles.Start();

        WebServer Listen(int port) => new(port, (address, form, cancellationToken) => Answer(pages!, address, form, cancellationToken));
    }

    /// <inheritdoc cref="Announcer.Failed"/>
    public event Action<Exception>? Failed
    {
        add => world.Failed += value;
        remove => world.Failed -= value;
    }

    /// <summary>The web interface's address, which names the game server.</summary>
    public string WebAddress => web.Address;

    /// <summary>Runs a world until the program is told to end.</summary>
    public static void RunAlone(string content, string data, int webPort, bool obeys)
    {
        using ConsoleTraceListener speaker = new(useErrorStream: true);
        Trace.Listeners.Add(speaker);
        using EndSignal end = new();
        using WorldHost host = new(content, data, webPort, obeys: obeys);
#pragma warning disable RS0030 // Whoever has started the program waits for this line.
        Console.WriteLine($"ready {host.WebAddress}");
#pragma warning restore RS0030
        end.Wait();
    }

    /// <summary>Has something done to the world, or read from it, on its own thread.</summary>
    public Task<T> Ask<T>(Func<World, T> question) => Ask(() => question(world));

    public void Dispose()
    {
        web.Dispose();
        ends = true;
        world.Wake();
        world.Battleground.Wake();
        thread.Join();
        battles.Join();
        using var loan = world.Content.Tables.Lend();
        world.Dispose();
    }

    /// <summary>Passwords take a whole core for a moment. However many come, they get no more than one.</summary>
    private async Task<WebResponse> Answer(WebInterface pages, string address, string? form, CancellationToken cancellationToken)
    {
        await preparing.WaitAsync(cancellationToken);
        Func<WebResponse> answer;
        try
        {
            answer = await Task.Run(() => pages.Prepare(address, form), cancellationToken);
        }
        finally
        {
            preparing.Release();
        }
        return await Ask(() => cancellationToken.IsCancellationRequested ? WebResponse.NotFound : answer());
    }

    private Task<T> Ask<T>(Func<T> question)
    {
        TaskCompletionSource<T> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
        asked.Enqueue(() =>
        {
            try
            {
                var result = question();
                return () => answer.SetResult(result);
            }
            catch (Exception e)
            {
                return () => answer.SetException(e);
            }
        });
        world.Wake();
        return answer.Task;
    }

    private void Live()
    {
        Tables.Current = world.Content.Tables;
        List<Action> answers = [];
        while (!ends)
        {
            if (world.Pump(LongestWait))
            {
                answers.ForEach(tell => tell());
                answers.Clear();
            }
            for (var i = 0; i < MostQuestions && asked.TryDequeue(out var question); i++)
            {
                answers.Add(question());
                world.Wake();
            }
        }
    }

    /// <summary>Battles have a thread of their own, so that nothing that the world does holds them up.</summary>
    private void Fight()
    {
        while (!ends)
            world.Battleground.Pump(LongestWait);
    }
}
