using Engine;

namespace Game;

/// <summary>
/// A film in a runtime of its own: the game keeps its scene and its time, and nothing of the film stays behind.
/// </summary>
internal sealed class Projection : IDisposable
{
    private readonly Runtime game = Runtime.Current;
    private readonly Scope scope = new();
    private readonly Film? film;

    /// <param name="address">The film is found by the name of the file, wherever that is said to be.</param>
    /// <param name="ready">Models that are made already, for a film that comes before the game has its own.</param>
    public Projection(string address, Task<ModelLibrary>? ready)
    {
        var (hasMusic, hasSounds) = (Global.isMusicOpen, Global.isAudioOpen);
        Screen = MakeScreen(ready);
        film = Begin(address);
        SetVolume(hasMusic, hasSounds);
        film?.Ended += () => IsOver = true;
        IsOver = film is null;
        game.Resume();
    }

    public Runtime Screen { get; }

    /// <summary>True at once for a film that is missing or broken.</summary>
    public bool IsOver { get; private set; }

    /// <summary>What is seen through at the moment.</summary>
    public Camera? Camera => film?.Camera;

    /// <summary>Makes one frame.</summary>
    public void Advance()
    {
        Screen.Advance();
        game.Resume();
    }

    public void Dispose()
    {
        Screen.Dispose();
        game.Resume();
        scope.Dispose();
    }

    /// <summary>A runtime that has what the game has read already.</summary>
    private Runtime MakeScreen(Task<ModelLibrary>? ready)
    {
        var (kinds, packages, effects, models) = (game.Single<Kinds>(), game.Single<Packages>(), game.Single<EffectLibrary>(), game.Single<ModelLibrary>());
        Runtime screen = new(game.Options with { DataFolder = null });
        screen.Provide(kinds);
        screen.Provide(new Packages(packages));
        screen.Single<Display>().Quality = game.Single<Display>().Quality;

        // Until the game has read its own, newer ones may come.
        if (!effects.IsEmpty)
        {
            screen.Provide(effects);
            screen.Provide(models);

            // The game's models are made from its own packages, which nobody else opens.
            foreach (var package in (ReadOnlySpan<string>)["models", "rigs"])
            {
                packages.Load(package);
                scope.Add(() => packages.Release(package));
            }
        }
        else if (ready is not null)
            screen.Provide(ready.GetAwaiter().GetResult());

        return screen;
    }

    private static Film? Begin(string address)
    {
        try
        {
            GameContent.ReadLibraries();
            return Film.Begin(Path.GetFileNameWithoutExtension(address));
        }
        catch (ContentException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    private void SetVolume(bool hasMusic, bool hasSounds)
    {
        foreach (var sound in film?.Object.GetInChildren<AudioSource>(withInactive: true) ?? [])
            sound.Volume *= (sound.Object == film!.Object ? hasMusic : hasSounds) ? 1 : 0;
    }
}
