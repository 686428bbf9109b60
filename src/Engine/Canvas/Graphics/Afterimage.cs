/*
 * Records draw calls and plays them back while fading out. Code that paints with this object as
 * its IPainter fills the list, each call adding a closure over copies of its arguments. Paint
 * replays the list in recorded order on the painter it is given, while OnFrame lowers the alpha
 * and destroys the object once Seconds have passed.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Shows what an object looked like when it was last drawn, for a fade after its end. It needs nothing of the original.
/// </summary>
public sealed class Afterimage : Graphic, IPainter
{
    private readonly List<Action<IPainter, Matrix3x2, float>> strokes = [];
    private float passed;

    public Afterimage() => TakesHits = false;

    /// <summary>How long it takes to fade.</summary>
    public float Seconds { get; set; }

    protected internal override void OnFrame()
    {
        if (CanvasRoot.Current.AwaitsPage)
            return;
        passed += Clock.RealDelta;
        // With Seconds at 0.5 and 0.2 passed, the alpha is 0.6.
        Color = Color.WithAlpha(1 - passed / Seconds);
        if (passed >= Seconds)
            Object.Destroy();
    }

    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint)
    {
        // Only the alpha is handed on, since the strokes carry their own colours.
        foreach (var stroke in strokes)
            stroke(painter, placement, tint.A);
    }

    void IPainter.Draw(Picture? picture, in Matrix3x2 placement, in Area area, in Area part, Color tint, string? look)
    {
        var (own, place, shown) = (placement, area, part);
        // The recorded placement applies first, then that of this object.
        strokes.Add((painter, above, alpha) => painter.Draw(picture, own * above, place, shown, Faded(tint, alpha), look));
    }

    void IPainter.Draw(ReadOnlySpan<PlacedGlyph> line, in Matrix3x2 placement, Vector2 origin, in TextPaint paint)
    {
        // A lambda cannot capture a span or an in parameter, so the glyphs go into an array that
        // outlives the call.
        var (glyphs, own, ink) = (line.ToArray(), placement, paint);
        strokes.Add((painter, above, alpha) => painter.Draw(glyphs, own * above, origin, ink with
        {
            Tint = Faded(ink.Tint, alpha),
            Outline = Faded(ink.Outline, alpha),
            Bottom = ink.Bottom is { } bottom ? Faded(bottom, alpha) : null,
        }));
    }

    void IPainter.Draw(Picture? picture, in Matrix3x2 placement, ReadOnlySpan<Corner> triangles, string? look)
    {
        var (corners, own) = (triangles.ToArray(), placement);
        strokes.Add((painter, above, alpha) =>
            painter.Draw(picture, own * above, Array.ConvertAll(corners, c => c with { Color = Faded(c.Color, alpha) }), look));
    }

    void IPainter.Clip(in Area area)
    {
        var clip = area;
        // The area is replayed as recorded; neither placement nor alpha acts on it.
        strokes.Add((painter, _, _) => painter.Clip(clip));
    }

    void IPainter.Unclip() => strokes.Add(static (painter, _, _) => painter.Unclip());

    private static Color Faded(Color color, float alpha) => color.WithAlpha(color.A * alpha);
}
