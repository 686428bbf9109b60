using System.Runtime.CompilerServices;
using ClientCore;
using ClientCore.Tests;

namespace World.Tests;

/// <summary>A world with its content, a clock that stands still and clients that play in it.</summary>
public sealed class WorldRun : IDisposable
{
    private static readonly Lazy<WorldContent> Content = new(() => WorldContent.FromFolder(Path.Combine(Here(), "../../content")));

    private readonly List<Client> clients = [];
    private Exception? failure;

    /// <param name="stateFile">Where the world is kept.</param>
    /// <param name="folder">Content of its own, beside this file; the tables are always those of the game.</param>
    public WorldRun(string? stateFile = null, string? folder = null)
    {
        var content = Content.Value;
        if (folder is not null)
            content = WorldContent.FromFolder(Path.Combine(Here(), folder), content.Tables);
        Tables.Current = content.Tables;
        World = new World(Time, new Random(1), content, stateFile);
        World.Failed += e => failure ??= e;
        Web = new WebInterface(World) { Obeys = true };
    }

    public ManualTime Time { get; } = new();

    public World World { get; }

    public WebInterface Web { get; }

    public void Dispose()
    {
        clients.ForEach(client => client.close());
        World.Dispose();
    }

    public Client Connect(Action<Client>? listen = null)
    {
        Client client = new("127.0.0.1", World.Port, Time);
        listen?.Invoke(client);
        clients.Add(client);
        Until(client.isOk);
        return client;
    }

    /// <summary>A client whose player is in the world; <paramref name="listen"/> hears what is told on the way in.</summary>
    public Client SignIn(string name = "me", Action<Client>? listen = null)
    {
        var code = Web.Answer("loginex", $"username={name}&password=secret").Text;
        var client = Connect(listen);
        var isIn = false;
        client.OnLogin += (result, _, _, _) => isIn = result == LoginResult.LR_Ok;
        client.login(code, AuthType.AT_Internal, 1, "");
        Until(() => isIn);
        return client;
    }

    /// <summary>Lets the world and its clients handle what has arrived. What fails in the world, fails here.</summary>
    public void Once()
    {
        World.Battleground.Pump();
        World.Pump();
        if (failure is { } earlier)
        {
            failure = null;
            throw new InvalidOperationException($"The world failed: {earlier.Message}", earlier);
        }
        foreach (var client in clients.Where(client => !client.isOffline()))
            client.update();
    }

    public void Until(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Once();
        return happened();
    }, TimeSpan.FromSeconds(60)));

    /// <summary>Sends a request and waits for its reply.</summary>
    public T Ask<T>(Client client, Func<bool> request) where T : Reply
    {
        const int header = 13;
        T? reply = null;
        client.OnRecvProtocol += Receive;
        Assert.True(request());
        Until(() => reply is not null);
        client.OnRecvProtocol -= Receive;
        return reply!;

        void Receive(CS2CProtocol kind, byte[] frame)
        {
            if (frame.Length > header)
                reply ??= Messages.Replies.Read(new Wire(frame[header..])) as T;
        }
    }

    public static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
