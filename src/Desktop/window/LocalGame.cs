using Engine;
using Game;
using World;

namespace Desktop;

/// <summary>The game from its start on, together with the world that it plays against.</summary>
internal sealed class LocalGame : IProgramme
{
    private readonly WorldHost world;

    private LocalGame(GameWindow window, WorldHost world, LaunchSettings settings, string data)
    {
        this.world = world;
        Current = new Session(
            window, () => Launch.Begin(settings with { WebApiUrl = world.WebAddress }), new RuntimeOptions { DataFolder = Path.Combine(data, "player") });
    }

    public Session Current { get; }

    /// <summary>Wakes the world while the window opens.</summary>
    /// <param name="data">The folder for everything that is kept.</param>
    /// <returns>Begins the game; fails with a <see cref="WorldException"/> that says why when there is no world.</returns>
    public static Func<GameWindow, IProgramme> Prepare(string data)
    {
        var settings = new LaunchSettings();
        var world = Task.Run(() => new WorldHost(settings.ContentFolder, data));
        return window => new LocalGame(window, world.GetAwaiter().GetResult(), settings, data);
    }

    public void Dispose()
    {
        Current.Dispose();
        world.Dispose();
    }
}
