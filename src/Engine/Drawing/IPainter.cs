using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// What the canvas toolkit draws on, back to front, in canvas units: origin at the centre of the drawing area, x to
/// the right, y upwards, 720 units high. The desktop turns the calls into batches; tests record them.
/// </summary>
public interface IPainter
{
    /// <summary>Draws a part of a picture as a parallelogram.</summary>
    /// <param name="picture">None draws a plain colour.</param>
    /// <param name="placement">From the local rectangle to the canvas.</param>
    /// <param name="part">The part of the picture, from 0 to 1 with its origin at the lower left.</param>
    /// <param name="look">The name of a material, such as "grey"; none for the plain one.</param>
    void Draw(Picture? picture, in Matrix3x2 placement, in Area area, in Area part, Color tint, string? look = null);

    /// <summary>Draws one line of text whose glyphs were placed by the toolkit.</summary>
    /// <param name="origin">The left end of the base line in local units.</param>
    void Draw(ReadOnlySpan<PlacedGlyph> line, in Matrix3x2 placement, Vector2 origin, in TextPaint paint);

    /// <summary>Draws the given triangles, three corners each: for fills around a circle and for free shapes.</summary>
    void Draw(Picture? picture, in Matrix3x2 placement, ReadOnlySpan<Corner> triangles, string? look = null);

    /// <summary>
    /// Confines all that follows to an area, given in canvas units, until the next call or <see cref="Unclip"/>.
    /// It takes the place of the area before: the toolkit has already reduced it to what nested areas share.
    /// </summary>
    void Clip(in Area area);

    /// <summary>Lifts the confinement altogether.</summary>
    void Unclip();
}

/// <summary>One character of a line, with its distance from the line's left end and its own colour and size.</summary>
public readonly record struct PlacedGlyph(Rune Rune, float X, float Size, Color Color, bool IsBold);

public readonly record struct Corner(Vector2 Position, Vector2 PicturePoint, Color Color);

/// <param name="OutlineWidth">0 for none.</param>
/// <param name="Bottom">The colour that the glyphs fade to downwards; none for an even colour.</param>
public readonly record struct TextPaint(Color Tint, float OutlineWidth, Color Outline, Color? Bottom);
