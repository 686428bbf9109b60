using System.Runtime.CompilerServices;
using ClientCore;
using ClientCore.Tests;

namespace World.Tests;

/// <summary>A world with its content, a clock that stands still and clients that play in it.</summary>
public sealed class WorldRun : IDisposable
{
    private static readonly Lazy<WorldContent> Content = new(() => WorldContent.FromFolder(ContentFolder()));

    private readonly List<Client> clients = [];

    public WorldRun(string? stateFile = null)
    {
        World = new World(Time, new Random(1), Content.Value, stateFile);
        Web = new WebInterface(World);
    }

    public ManualTime Time { get; } = new();

    public World World { get; }

    public WebInterface Web { get; }

    public void Dispose()
    {
        clients.ForEach(client => client.close());
        World.Dispose();
    }

    public Client Connect()
    {
        Client client = new("127.0.0.1", World.Port, Time);
        clients.Add(client);
        Until(client.isOk);
        return client;
    }

    /// <summary>A client whose player is in the world; <paramref name="listen"/> hears what is told on the way in.</summary>
    public Client SignIn(string name = "me", Action<Client>? listen = null)
    {
        string code = Web.Answer("loginex", $"username={name}&password=secret").Text;
        Client client = Connect();
        listen?.Invoke(client);
        bool isIn = false;
        client.OnLogin += (result, _, _, _) => isIn = result == LoginResult.LR_Ok;
        client.login(code, AuthType.AT_Internal, 1, "");
        Until(() => isIn);
        return client;
    }

    /// <summary>Lets the world and its clients handle what has arrived.</summary>
    public void Once()
    {
        World.Pump();
        foreach (Client client in clients.Where(client => !client.isOffline()))
            client.update();
    }

    public void Until(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Once();
        return happened();
    }, TimeSpan.FromSeconds(10)));

    private static string ContentFolder([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "../../../content"));
}
