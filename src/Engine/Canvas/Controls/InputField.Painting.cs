/*
 * Lays out and paints the text, selection and caret of the field, and turns points into positions
 * of the text. Paint first brings the layout up to date, then asks for the origin, which follows
 * the caret, and draws line by line from there. IndexAt and IndexBeside go the other way and call
 * LayOut themselves, because the text may have changed since the last painting. All of them share
 * the layout and the edit state. Heights in the layout count downwards from the origin, while the
 * canvas counts upwards.
 */
using System.Numerics;

namespace Engine;

public sealed partial class InputField
{
    private const float CaretWidth = 2;

    private static readonly Color selectionColor = new(0.35f, 0.55f, 0.95f, 0.6f);

    private readonly TextLayout layout = new();
    /// <summary>
    /// What the layout was last arranged for. Its text is null at first, so the first LayOut always
    /// arranges.
    /// </summary>
    private (string Text, float Size, float Width, Color Color) laidOut;
    /// <summary>
    /// Real time of the last focus, key or pointer move; the blinking of the caret counts from
    /// here.
    /// </summary>
    private double lastChange;

    /// <summary>
    /// The field less its margin on both sides: 200 by 40 with a margin of 12 and 6 leaves 176 by
    /// 28.
    /// </summary>
    private Area TextArea
    {
        get
        {
            var area = Rect.Area;
            return new Area(area.X + Margin.X, area.Y + Margin.Y, area.Width - 2 * Margin.X, area.Height - 2 * Margin.Y);
        }
    }

    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint)
    {
        base.Paint(painter, placement, tint);
        LayOut();
        var area = TextArea;
        var origin = Origin(area);
        var paint = new TextPaint(Color.White.WithAlpha(tint.A), 0, Color.Black, null);
        for (var i = 0; i < layout.Lines.Count; i++)
        {
            var line = layout.Lines[i];
            var top = origin.Y - (i == 0 ? 0 : layout.Lines[i - 1].Bottom);
            // With several lines, one that sticks out by more than a unit is left out whole. A
            // single line is always drawn, even in a field lower than its letters.
            if (HasLines && (top > area.Top + 1 || origin.Y - line.Bottom < area.Y - 1))
                continue;
            // Comes before the letters, so that they lie on top of the marking.
            if (IsFocused)
                PaintSelection(painter, placement, line, origin, top, area);
            var seen = Seen(line, origin.X, area);
            painter.Draw(layout.GlyphsOf(seen), placement, new Vector2(origin.X, origin.Y - line.BaseLine), paint);
        }

        // Visible in the first half of each second, so it shows at once after a key or a press.
        if (IsFocused && (Clock.RealTime - lastChange) % 1 < 0.5)
        {
            var (x, line) = PlaceOf(edit.Caret);
            var height = Typeface.Regular.LineHeight * FontSize;
            var bottom = line < 0 ? height : layout.Lines[line].Bottom;
            var caret = new Area(origin.X + x, origin.Y - bottom, CaretWidth, height);
            painter.Draw(null, placement, caret, new Area(0, 0, 1, 1), TextColor.WithAlpha(tint.A));
        }
    }

    private static float EndOf(in PlacedGlyph glyph) =>
        glyph.X + (glyph.IsBold ? Typeface.Bold : Typeface.Regular).Advance(glyph.Rune) * glyph.Size;

    private void LayOut()
    {
        // One dot for each UTF-16 unit keeps positions among the dots equal to those in the text.
        var shown = Text.Length == 0 ? Placeholder : IsSecret ? new string('•', Text.Length) : Text;
        var color = Text.Length == 0 ? TextColor.WithAlpha(TextColor.A * 0.5f) : TextColor;
        // Without a limit to its width, a single line is never wrapped, and a resized field needs
        // no new arrangement.
        var key = (shown, FontSize, HasLines ? TextArea.Width : float.PositiveInfinity, color);
        if (key == laidOut)
            return;
        laidOut = key;
        layout.Arrange(shown, new TextStyle(FontSize, HasTags: false), key.Item3);
        layout.Paint(color);
    }

    /// <summary>The upper left corner of the text, moved so that the caret is inside the field.</summary>
    private Vector2 Origin(in Area area)
    {
        var lineHeight = Typeface.Regular.LineHeight * FontSize;
        var (caretX, line) = PlaceOf(edit.Caret);
        if (!HasLines)
        {
            // With the caret at 200 in an area 176 wide, the text moves 26 to the left. Without
            // focus its beginning shows.
            var hidden = IsFocused ? MathF.Max(0, caretX + CaretWidth - area.Width) : 0;
            return new Vector2(area.X - hidden, area.Center.Y + lineHeight / 2);
        }

        var below = line < 0 || !IsFocused ? 0 : MathF.Max(0, layout.Lines[line].Bottom - area.Height);
        return new Vector2(area.X, area.Top + below);
    }

    /// <summary>The part of a line whose letters lie inside the field as a whole.</summary>
    private TextLine Seen(in TextLine line, float left, in Area area)
    {
        var glyphs = layout.GlyphsOf(line);
        var (start, end) = (0, glyphs.Length);
        while (start < end && left + glyphs[start].X < area.X - 0.5f)
            start++;
        while (end > start && left + EndOf(glyphs[end - 1]) > area.Right + 0.5f)
            end--;
        return line with { Start = line.Start + start, Count = end - start };
    }

    private void PaintSelection(
        IPainter painter, in Matrix3x2 placement, in TextLine line, Vector2 origin, float top, in Area area)
    {
        var glyphs = layout.GlyphsOf(line);
        // If no letter of the line is selected, right stays below left and nothing is drawn.
        var (left, right) = (float.MaxValue, float.MinValue);
        for (var i = 0; i < glyphs.Length; i++)
        {
            var index = layout.IndexOf(line.Start + i);
            if (index < edit.SelectionStart || index >= edit.SelectionEnd)
                continue;
            left = MathF.Min(left, glyphs[i].X);
            right = MathF.Max(right, EndOf(glyphs[i]));
        }

        left = MathF.Max(area.X, origin.X + left);
        right = MathF.Min(area.Right, origin.X + right);
        if (right > left)
        {
            var marked = new Area(left, origin.Y - line.Bottom, right - left, top - origin.Y + line.Bottom);
            painter.Draw(null, placement, marked, new Area(0, 0, 1, 1), selectionColor);
        }
    }

    /// <summary>Where a position of the text is: its distance from the left and its line, −1 in an empty text.</summary>
    private (float X, int Line) PlaceOf(int index)
    {
        // Goes from the last line upwards, so the first one that starts at or before the index
        // holds it. An empty text skips the loop, since the layout then holds the placeholder.
        for (var i = layout.Lines.Count - 1; i >= 0 && Text.Length > 0; i--)
        {
            var line = layout.Lines[i];
            var glyphs = layout.GlyphsOf(line);
            if (glyphs.Length == 0)
            {
                if (index == Text.Length)
                    return (0, i);
                continue;
            }

            if (layout.IndexOf(line.Start) > index)
                continue;
            for (var g = 0; g < glyphs.Length; g++)
            {
                // Not only equal: an index between two letters' starts, as inside a surrogate
                // pair, goes to the next letter.
                if (layout.IndexOf(line.Start + g) >= index)
                    return (glyphs[g].X, i);
            }

            return (EndOf(glyphs[^1]), i);
        }

        return (0, -1);
    }

    /// <summary>The position of the text that is nearest to a point of the field.</summary>
    private int IndexAt(Vector2 point)
    {
        LayOut();
        var origin = Origin(TextArea);
        for (var i = 0; i < layout.Lines.Count && Text.Length > 0; i++)
        {
            // A point above the text falls into the first line, one below it into the last.
            if (origin.Y - layout.Lines[i].Bottom <= point.Y || i == layout.Lines.Count - 1)
                return IndexIn(i, point.X - origin.X);
        }

        return 0;
    }

    private int IndexIn(int lineNumber, float x)
    {
        var line = layout.Lines[lineNumber];
        var glyphs = layout.GlyphsOf(line);
        for (var g = 0; g < glyphs.Length; g++)
        {
            // A letter from 10 to 20 gives its own position for 14 and leads on to the next for
            // 16. Stopping at a line break keeps the caret on this line.
            if (x < (glyphs[g].X + EndOf(glyphs[g])) / 2 || glyphs[g].Rune.Value == '\n')
                return layout.IndexOf(line.Start + g);
        }

        return lineNumber == layout.Lines.Count - 1 || glyphs.Length == 0
            ? Text.Length
            : layout.IndexOf(line.Start + glyphs.Length);
    }

    /// <summary>The position above or below the caret.</summary>
    private int IndexBeside(int up)
    {
        LayOut();
        var (x, line) = PlaceOf(edit.Caret);
        var wanted = line - up;
        return wanted < 0 ? 0 : wanted >= layout.Lines.Count ? Text.Length : IndexIn(wanted, x);
    }
}
