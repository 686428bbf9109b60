using Engine;

namespace Game;

/// <summary>Plays films over the whole screen. The game goes on behind them, and what it loads meanwhile is there with the next picture.</summary>
/// <param name="models">Those of the opening film, which <see cref="MakeModels"/> makes. They go with it.</param>
public sealed class Cinema(Task<ModelLibrary>? models = null) : Movies, IDisposable
{
    private readonly Runtime game = Runtime.Current;
    private Projection? film;

    public override Runtime? Screen => film?.Screen;

    public override Wait? Play(string address)
    {
        Dispose();
        Projection next = new(address, models);
        models = null;
        if (next.IsOver)
        {
            next.Dispose();
            return null;
        }

        film = next;
        game.FrameSettled += Advance;

        // What is held now is let go in front of the film.
        game.Single<Input>().Cancel();
        return Wait.Until(() => film != next);
    }

    public void Dispose()
    {
        game.FrameSettled -= Advance;
        film?.Dispose();
        film = null;
    }

    /// <summary>Makes the models of a film in a runtime of its own, while the window opens: that takes longer than all else of it.</summary>
    public static ModelLibrary MakeModels(string film, LaunchSettings settings, RuntimeOptions options)
    {
        using Runtime runtime = new(options);
        GameContent.Open(Utils.GetDocumentPath() + "Raw", settings.ContentFolder);
        try
        {
            GameContent.ReadLibraries();
            runtime.Single<Packages>().Resource<SceneObject>("films/" + film);
        }
        catch (ContentException)
        {
            // It is told when the film is played.
        }

        return runtime.Single<ModelLibrary>();
    }

    private void Advance()
    {
        film!.Advance();
        if (film.IsOver || film.Screen.Single<Input>().WasAnythingPressed)
            Dispose();
    }
}
