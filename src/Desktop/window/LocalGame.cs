using Engine;
using Game;
using World;

namespace Desktop;

/// <summary>The game from its start on, with a world of its own or as a guest in another.</summary>
internal sealed class LocalGame : IProgramme
{
    private readonly WorldHost? world;
    private readonly IDisposable ownership;

    private LocalGame(GameWindow window, LaunchSettings settings, string data, WorldHost? world = null)
    {
        this.world = world;
        var folder = Path.Combine(data, "player");
        ownership = Ownership.Take(folder);
        Current = new Session(window, () => Launch.Begin(settings), new RuntimeOptions { DataFolder = folder });
    }

    public Session Current { get; }

    /// <summary>Wakes the world while the window opens, unless the game joins one that runs already.</summary>
    /// <returns>Begins the game; fails with a <see cref="WorldException"/> that says why when there is no world.</returns>
    public static Func<GameWindow, IProgramme> Prepare(StartOptions options)
    {
        var settings = new LaunchSettings();
        if (options.World is { } address)
            return window => new LocalGame(window, settings with { WebApiUrl = address }, options.DataFolder);
        var waking = Task.Run(() => new WorldHost(settings.ContentFolder, options.DataFolder, zone: TimeZoneInfo.Local));
        return window =>
        {
            var world = waking.GetAwaiter().GetResult();
            return new LocalGame(window, settings with { WebApiUrl = world.WebAddress }, options.DataFolder, world);
        };
    }

    public void Dispose()
    {
        Current.Dispose();
        ownership.Dispose();
        world?.Dispose();
    }
}
