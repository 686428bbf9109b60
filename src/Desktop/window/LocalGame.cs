using Engine;
using Game;
using World;

namespace Desktop;

/// <summary>The game from its start on, with a world of its own or as a guest in another.</summary>
internal sealed class LocalGame : IProgramme
{
    private readonly WorldHost? world;

    private LocalGame(GameWindow window, LaunchSettings settings, StartOptions options, Task<ModelLibrary>? models, WorldHost? world = null)
    {
        this.world = world;
        Current = new Session(window, () => Launch.Begin(settings), new RuntimeOptions { DataFolder = options.PlayerFolder }, hasFilms: models is not null, models);
    }

    public Session Current { get; }

    /// <summary>Wakes the world while the window opens, unless the game joins one that runs already.</summary>
    /// <returns>Begins the game; fails with a <see cref="WorldException"/> that says why when there is no world.</returns>
    public static Func<GameWindow, IProgramme> Prepare(StartOptions options)
    {
        var settings = new LaunchSettings();
        var checking = Task.Run(() => Check(settings.ContentFolder));
        var waking = options.World is null ? Task.Run(() => Wake(settings.ContentFolder, options)) : null;
        var models = options.CaptureFile is null
            ? Task.Factory.StartNew(() => Cinema.MakeModels("splash", settings, new RuntimeOptions { DataFolder = options.PlayerFolder }), TaskCreationOptions.LongRunning)
            : null;
        return window =>
        {
            checking.GetAwaiter().GetResult();
            var world = waking?.GetAwaiter().GetResult();

            // Whoever keeps this function must not keep the models, too.
            return new LocalGame(window, settings with { WebApiUrl = options.World ?? world!.WebAddress }, options, Interlocked.Exchange(ref models, null), world);
        };
    }

    /// <summary>Without the first ones and the pictures, the game could not even show what is wrong; without the others, nobody gets into the city, or into a battle.</summary>
    private static void Check(string content)
    {
        foreach (var package in (ReadOnlySpan<string>)["scenes", "ui", "settings", "animators"])
            TextPackage.Read(content, package);
        foreach (var package in (ReadOnlySpan<string>)["pictures", "effects", "effect", "heroes", "map", "models", "rigs", "units"])
            TextPackage.Check(content, package);
    }

    private static WorldHost Wake(string content, StartOptions options)
    {
        var world = new WorldHost(content, options.DataFolder, obeys: options.IsDebugged);
        if (options.IsDebugged)
            Log.Info($"The world obeys at {world.WebAddress}debug");
        _ = Greet(world.WebAddress);
        return world;
    }

    /// <summary>The first question over HTTP takes both sides a while. The window still opens then, so nobody waits for it.</summary>
    private static async Task Greet(string address)
    {
        using HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
        using var answer = await client.GetAsync(address).ConfigureAwait(false);
    }

    public void Dispose()
    {
        Current.Dispose();
        world?.Dispose();
    }
}
