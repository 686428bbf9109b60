using Engine;

namespace Game;

/// <summary>Plays a film for whoever shows its pictures, such as a <see cref="UGUI_VideoRawImage"/>.</summary>
public sealed class MoviePlayer : Component
{
    private Projection? film;

    /// <summary>The name of the film.</summary>
    public string movie = "";

    /// <summary>What the film shows now; none before its first picture. The last one stays.</summary>
    public Picture? Picture => film?.Camera is { } camera ? camera.Picture ?? camera.TakePictures((int)Screen.CanvasWidth, (int)Screen.CanvasHeight) : null;

    // Whoever shows it does so in the same frame.
    public override int Order => -1;

    protected override void OnEnable() => film = new Projection(movie, ready: null);

    protected override void OnFrame()
    {
        if (film is { IsOver: false })
            film.Advance();
    }

    protected override void OnDisable()
    {
        film?.Dispose();
        film = null;
    }
}
