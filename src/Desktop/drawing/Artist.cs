using System.Diagnostics;
using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>All that draws, made once a window.</summary>
internal sealed class Artist : IDisposable
{
    /// <summary>For the pictures of a window that opens. Longer ones come when they are there.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(0.25);

    /// <summary>For the ground of a page: without it, its words would stand in the dark.</summary>
    private static readonly TimeSpan longestWaitForGround = TimeSpan.FromSeconds(2);

    private static readonly TimeSpan glance = TimeSpan.FromSeconds(0.02);

    private readonly QuadBatch quads = new();
    private readonly Atlas<uint> atlas = new();
    private readonly Atlas<byte> glyphAtlas = new();
    private readonly PictureCache pictures;
    private readonly GlyphCache glyphs;
    private readonly CanvasPainter painter;
    private readonly SceneDrawer scene = new();
    private readonly RenderTargets targets;

    /// <summary>Where the processor draws, windows in which nothing moves are drawn once and kept: it would spend as much on them in each picture.</summary>
    private readonly StillPicture? stillWindows = Fence.IsNeeded ? new() : null;

    /// <summary>What the last picture was, if it was all windows.</summary>
    private (ulong Trace, (int X, int Y, int Width, int Height) Area)? last;

    private bool isKept;

    public Artist()
    {
        pictures = new PictureCache(atlas);
        targets = new RenderTargets(scene);
        glyphs = new GlyphCache(glyphAtlas);
        painter = new CanvasPainter(quads, atlas, pictures, targets, glyphAtlas, glyphs);
    }

    /// <summary>The triangles that were drawn for the last picture.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>True when the last picture has waited for the ground of a page. Until then, the player saw the page before.</summary>
    public bool HasWaitedForGround { get; private set; }

    /// <summary>Draws a runtime's scene and, above it, its windows.</summary>
    /// <param name="time">The moment of game time to show.</param>
    /// <param name="area">Where to, in pixels of the window.</param>
    /// <param name="meanwhile">Is called every few milliseconds while nothing can be done but wait.</param>
    /// <param name="next">Whose windows will be seen after these: their pictures are unpacked in good time.</param>
    /// <param name="isHurried">Rather does without a picture than wait for the ground of a page.</param>
    /// <returns>False when nothing was drawn, and the picture before is to stay.</returns>
    public bool Draw(
        Runtime runtime, double time, (int X, int Y, int Width, int Height) area, Action meanwhile, Runtime? next = null, bool isHurried = false)
    {
        var share = runtime.Single<Display>().Quality > 0 ? 1 : 0.5f;
        var size = new Vector2(area.Width, area.Height);
        if (atlas.BeginPicture() | glyphAtlas.BeginPicture())
            last = null;
        glyphs.BeginPicture();
        if (next is not null)
        {
            pictures.BeginPicture(next.Single<Pictures>(), share, isAhead: true);
            PaintWindows(next, time, size);
        }

        pictures.BeginPicture(runtime.Single<Pictures>(), share);
        targets.BeginPicture(share);
        PaintWindows(runtime, time, size);
        HasWaitedForGround = painter.LacksGround;
        if (pictures.AwaitNewcomers(longestWait, meanwhile))
            PaintWindows(runtime, time, size);
        if (isHurried && painter.LacksGround)
            return false;
        for (var start = Stopwatch.GetTimestamp(); painter.LacksGround && Stopwatch.GetElapsedTime(start) < longestWaitForGround;)
        {
            if (pictures.AwaitNewcomers(glance, meanwhile))
                PaintWindows(runtime, time, size);
        }

        scene.BeginPicture(runtime);
        targets.Draw(runtime, time, DrawFilmWindows, meanwhile);

        // Those of a film may have been drawn meanwhile.
        if (quads.Count == 0)
            PaintWindows(runtime, time, size);

        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        if (!painter.HidesScene)
            scene.Draw(runtime, time, area);
        TriangleCount = scene.TriangleCount;
        DrawWindows(area);
        Fence.Await(meanwhile);
        return true;
    }

    /// <summary>Tells the quads of the last picture's windows, texture by texture.</summary>
    public void RetellWindows(Action<uint, ReadOnlySpan<QuadCorner>> tell) => quads.Retell(tell);

    public void Dispose()
    {
        targets.Dispose();
        scene.Dispose();
        stillWindows?.Dispose();
        quads.Dispose();
        atlas.Dispose();
        glyphAtlas.Dispose();
    }

    private void PaintWindows(Runtime shown, double time, Vector2 size)
    {
        quads.Clear();
        painter.Begin(size);
        shown.Single<CanvasRoot>().Paint(painter, time);
    }

    /// <summary>Draws the windows, or brings them back as long as they are all that is seen, and nothing of them has changed.</summary>
    private void DrawWindows((int X, int Y, int Width, int Height) area)
    {
        (ulong, (int, int, int, int))? now = stillWindows is null || scene.IsInUse ? null : (quads.Trace, area);
        var isSame = now is not null && now == last;
        last = now;
        if (isSame && isKept)
        {
            stillWindows!.Show();
            return;
        }

        TriangleCount += quads.Count * 2;
        DrawWindows();
        isKept = isSame && stillWindows!.Take(area);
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
        PaintWindows(film, film.Clock.Time, new Vector2(height * Screen.Aspect, height));
        DrawWindows();
    }
}
