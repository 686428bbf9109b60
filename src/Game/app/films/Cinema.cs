using Engine;

namespace Game;

/// <summary>Plays films over the whole screen. The game goes on behind them, and what it loads meanwhile is there with the next picture.</summary>
public sealed class Cinema : Movies, IDisposable
{
    private readonly Runtime game = Runtime.Current;
    private Projection? film;

    public override Runtime? Screen => film?.Screen;

    public override Wait? Play(string address)
    {
        Dispose();
        Projection next = new(address);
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

    private void Advance()
    {
        film!.Advance();
        if (film.IsOver || film.Screen.Single<Input>().WasAnythingPressed)
            Dispose();
    }
}
