/*
 * Records drawing calls so that tests can check them without a screen. The Draw overloads turn
 * pictures, text lines and triangles into Piece records in the order of the calls, and text also
 * leaves its single glyphs in a second list. Clip sets an area that later pieces carry until
 * Unclip clears it; a second Clip replaces the first, as there is no stack.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Notes what would be seen: every piece with its place on the canvas.</summary>
internal sealed class RecordingPainter : IPainter
{
    private Area? clip;

    public List<Piece> Pieces { get; } = [];

    public List<PlacedGlyph> Glyphs { get; } = [];

    public IEnumerable<string> Texts => Pieces.Where(static p => p.Text.Length > 0).Select(static p => p.Text);

    public void Draw(Picture? picture, in Matrix3x2 placement, in Area area, in Area part, Color tint, string? look)
    {
        // Two opposite corners give the size as long as the placement only moves and scales; under
        // a turn their difference is no longer width and height and may be negative.
        var low = Vector2.Transform(new Vector2(area.X, area.Y), placement);
        var high = Vector2.Transform(new Vector2(area.Right, area.Top), placement);
        Pieces.Add(new Piece(picture?.Path ?? "", "", new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y), tint, look, clip) { Part = part });
    }

    public void Draw(ReadOnlySpan<PlacedGlyph> line, in Matrix3x2 placement, Vector2 origin, in TextPaint paint)
    {
        Glyphs.AddRange(line);
        var text = string.Concat(line.ToArray().Select(static g => g.Rune.ToString()));
        var start = Vector2.Transform(origin, placement);
        // The first glyph's colour stands for the whole line; an empty line has none and takes the
        // tint alone.
        var color = line.Length > 0 ? line[0].Color * paint.Tint : paint.Tint;
        Pieces.Add(new Piece("", text, new Area(start.X, start.Y, 0, 0), color, null, clip));
    }

    public void Draw(Picture? picture, in Matrix3x2 placement, ReadOnlySpan<Corner> triangles, string? look)
    {
        var surface = 0f;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i].Position, triangles[i + 1].Position, triangles[i + 2].Position);
            // Half the cross product of two edges: (0,0), (4,0), (0,3) add 6, whichever way round
            // they run.
            surface += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y)) / 2;
        }

        Pieces.Add(new Piece(picture?.Path ?? "", "", new Area(0, 0, surface, 1), Color.White, look, clip));
    }

    public void Clip(in Area area) => clip = area;

    public void Unclip() => clip = null;

    /// <param name="Area">For free shapes, the width is their surface.</param>
    internal sealed record Piece(string Picture, string Text, Area Area, Color Color, string? Look, Area? Clip)
    {
        /// <summary>What is seen of the picture, in shares of it.</summary>
        public Area Part { get; init; }
    }
}
