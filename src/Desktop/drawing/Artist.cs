using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>All that draws, made once a window.</summary>
internal sealed class Artist : IDisposable
{
    private readonly QuadBatch quads = new();
    private readonly Atlas atlas = new();
    private readonly PictureShelf pictures;
    private readonly Letters letters;
    private readonly CanvasPainter painter;
    private readonly SceneDrawer scene = new();

    public Artist()
    {
        pictures = new PictureShelf(atlas);
        letters = new Letters(atlas);
        painter = new CanvasPainter(quads, atlas, pictures, letters);
    }

    /// <summary>The triangles of the last picture.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>Draws a runtime's scene and, above it, its windows into the current viewport.</summary>
    /// <param name="time">The moment of game time to show.</param>
    /// <param name="height">The viewport's height in pixels.</param>
    public void Draw(Runtime runtime, double time, int height)
    {
        scene.Draw(runtime, time, height);
        atlas.BeginPicture();
        pictures.BeginPicture(runtime.Single<Pictures>(), runtime.Single<Display>().Quality > 0 ? 1 : 0.5f);
        letters.BeginPicture();
        painter.Begin(height);
        runtime.Single<CanvasRoot>().Paint(painter, time);
        TriangleCount = scene.TriangleCount + quads.Count * 2;
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        quads.Draw(CanvasPainter.View);
    }

    /// <summary>Tells the quads of the last picture's windows, texture by texture.</summary>
    public void RetellWindows(Action<uint, ReadOnlySpan<QuadCorner>> tell) => quads.Retell(tell);

    public void Dispose()
    {
        scene.Dispose();
        quads.Dispose();
        atlas.Dispose();
    }
}
