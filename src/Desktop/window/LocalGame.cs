using Engine;
using Game;
using World;

namespace Desktop;

/// <summary>The game from its start on, together with the world that it plays against.</summary>
internal sealed class LocalGame : IProgramme
{
    private readonly WorldHost world;

    /// <param name="data">The folder for everything that is kept.</param>
    /// <exception cref="WorldException">The world cannot start; the message says why.</exception>
    public LocalGame(GameWindow window, string data)
    {
        var settings = new LaunchSettings();
        world = new WorldHost(settings.ContentFolder, data);
        Current = new Session(
            window, () => Launch.Begin(settings with { WebApiUrl = world.WebAddress }), new RuntimeOptions { DataFolder = Path.Combine(data, "player") });
    }

    public Session Current { get; }

    public void Dispose()
    {
        Current.Dispose();
        world.Dispose();
    }
}
