using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>All that draws, made once a window.</summary>
internal sealed class Artist : IDisposable
{
    /// <summary>For the pictures of a window that opens. Longer ones come when they are there.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(0.25);

    private readonly QuadBatch quads = new();
    private readonly Atlas<uint> atlas = new();
    private readonly Atlas<byte> glyphs = new();
    private readonly PictureShelf pictures;
    private readonly Letters letters;
    private readonly CanvasPainter painter;
    private readonly SceneDrawer scene = new();
    private readonly Films films;

    public Artist()
    {
        pictures = new PictureShelf(atlas);
        films = new Films(scene);
        letters = new Letters(glyphs);
        painter = new CanvasPainter(quads, atlas, pictures, films, glyphs, letters);
    }

    /// <summary>The triangles of the last picture.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>Draws a runtime's scene and, above it, its windows.</summary>
    /// <param name="time">The moment of game time to show.</param>
    /// <param name="area">Where to, in pixels of the window.</param>
    /// <param name="meanwhile">Is called every few milliseconds while nothing can be done but wait.</param>
    /// <param name="next">Whose windows will be seen after these: their pictures are unpacked in good time.</param>
    public void Draw(Runtime runtime, double time, (int X, int Y, int Width, int Height) area, Action meanwhile, Runtime? next = null)
    {
        var share = runtime.Single<Display>().Quality > 0 ? 1 : 0.5f;
        atlas.BeginPicture();
        glyphs.BeginPicture();
        letters.BeginPicture();
        if (next is not null)
        {
            pictures.BeginPicture(next.Single<Pictures>(), share, isAhead: true);
            PaintWindows(next, time, area.Height);
        }

        pictures.BeginPicture(runtime.Single<Pictures>(), share);
        films.BeginPicture(share);
        PaintWindows(runtime, time, area.Height);
        if (pictures.AwaitNewcomers(longestWait, meanwhile))
            PaintWindows(runtime, time, area.Height);

        scene.BeginPicture(runtime);
        films.Draw(runtime, time, DrawFilmWindows, meanwhile);

        // Those of a film may have been drawn meanwhile.
        if (quads.Count == 0)
            PaintWindows(runtime, time, area.Height);

        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        scene.Draw(runtime, time, area);
        TriangleCount = scene.TriangleCount + quads.Count * 2;
        DrawWindows();
        Fence.Await(meanwhile);
    }

    /// <summary>Tells the quads of the last picture's windows, texture by texture.</summary>
    public void RetellWindows(Action<uint, ReadOnlySpan<QuadCorner>> tell) => quads.Retell(tell);

    public void Dispose()
    {
        films.Dispose();
        scene.Dispose();
        quads.Dispose();
        atlas.Dispose();
        glyphs.Dispose();
    }

    private void PaintWindows(Runtime shown, double time, int height)
    {
        quads.Clear();
        painter.Begin(height);
        shown.Single<CanvasRoot>().Paint(painter, time);
    }

    private void DrawWindows()
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        quads.Draw(CanvasPainter.View);
    }

    private void DrawFilmWindows(Runtime film, int height)
    {
        PaintWindows(film, film.Clock.Time, height);
        DrawWindows();
    }
}
