using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// Breaks a text into lines and places its letters, the same way on every machine. An instance keeps its buffers, so
/// that a text that changes often leaves no garbage.
/// </summary>
internal sealed class TextLayout
{
    private const string NeverFirst = "、。，．・：；？！）」』】》〉〕”’…—～,.:;?!)]}%";
    private const string NeverLast = "（「『【《〈〔“‘([{";

    /// <summary>What stands between a word and what follows its colon, comma, full stop or bracket without a blank, as in "Attack:14".</summary>
    private const float RoomBehindWord = 0.2f;

    private readonly Markup markup = new();
    private readonly List<Letter> letters = [];
    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<TextLine> lines = [];

    /// <summary>The width of the longest line.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    public Vector2 Size => new(Width, Height);

    public IReadOnlyList<TextLine> Lines => lines;

    public ReadOnlySpan<PlacedGlyph> GlyphsOf(in TextLine line) =>
        CollectionsMarshal.AsSpan(glyphs).Slice(line.Start, line.Count);

    /// <summary>Where a glyph stands in the original text.</summary>
    public int IndexOf(int glyph) => letters[glyph].Index;

    /// <summary>Lays the text out anew.</summary>
    /// <param name="width">Where lines break; infinite for only where the text itself breaks.</param>
    public void Arrange(string text, in TextStyle style, float width)
    {
        letters.Clear();
        glyphs.Clear();
        lines.Clear();
        Width = Height = 0;
        if (text.Length == 0)
            return;
        markup.Read(text, style, letters);
        if (letters.Count == 0)
            return;
        var start = 0;
        while (true)
        {
            var end = FindEnd(start, width);
            AddLine(start, end, style);
            if (end == letters.Count && (end == start || letters[end - 1].Rune.Value != '\n'))
                return;
            start = end;
            if (start == letters.Count)
            {
                AddLine(start, start, style);
                return;
            }
        }
    }

    /// <summary>Colours the letters without moving them.</summary>
    /// <param name="color">For all letters without a tag of their own.</param>
    /// <param name="leastBrightness">For letters whose tag asks for something darker.</param>
    /// <param name="isGrey">Takes the hue out of all colours.</param>
    public void Paint(Color color, float leastBrightness = 0, bool isGrey = false)
    {
        var placed = CollectionsMarshal.AsSpan(glyphs);
        for (var i = 0; i < placed.Length; i++)
        {
            var own = letters[i].Color?.Lighten(leastBrightness) ?? color;
            placed[i] = placed[i] with { Color = isGrey ? own.ToGrey() : own };
        }
    }

    private static bool IsIdeograph(Rune rune) =>
        rune.Value is (>= 0x2e80 and <= 0x9fff) or (>= 0xac00 and <= 0xd7a3) or (>= 0xf900 and <= 0xfaff)
            or (>= 0xff00 and <= 0xff60) or (>= 0x20000 and <= 0x3ffff);

    private static bool Contains(string characters, Rune rune) =>
        rune.IsBmp && characters.Contains((char)rune.Value);

    private static bool CanBreakBetween(Rune before, Rune after)
    {
        var isBlank = Rune.IsWhiteSpace(before) && before.Value != '\u00a0';
        if (Contains(NeverFirst, after) || Contains(NeverLast, before))
            return isBlank;
        return isBlank || IsIdeograph(before) || IsIdeograph(after);
    }

    private static bool LacksBlank(Rune before, Rune mark, Rune after) => mark.Value switch
    {
        ':' or ',' => Rune.IsLetter(before) && (Rune.IsLetterOrDigit(after) || after.Value is '+' or '-'),
        '.' or '!' or '?' => (Rune.IsLower(before) || before.Value == ')') && Rune.IsUpper(after),
        _ => false,
    };

    /// <summary>As the bracket in "75 seconds(3 left)".</summary>
    private bool BeginsNumberBehindWord(int index) =>
        letters[index].Rune.Value == '(' && Rune.IsLetter(letters[index - 1].Rune) && index + 1 < letters.Count && Rune.IsDigit(letters[index + 1].Rune);

    /// <summary>How far a letter moves the pen in a line that begins with another one.</summary>
    private float Step(int start, int index)
    {
        var letter = letters[index];
        var typeface = letter.IsBold ? Typeface.Bold : Typeface.Regular;
        var step = typeface.Advance(letter.Rune);
        if (index > start)
        {
            var last = letters[index - 1];
            if (last.IsBold == letter.IsBold && last.Size == letter.Size)
                step += typeface.Kerning(last.Rune, letter.Rune);
            if (index > start + 1 && LacksBlank(letters[index - 2].Rune, last.Rune, letter.Rune) || BeginsNumberBehindWord(index))
                step += RoomBehindWord;
        }

        return step * letter.Size;
    }

    /// <summary>The end of the line that begins at a letter: behind a line break, or before what no longer fits.</summary>
    private int FindEnd(int start, float width)
    {
        var pen = 0f;
        var lastBreak = -1;
        for (var i = start; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Rune.Value == '\n')
                return i + 1;
            if (i > start && !Rune.IsWhiteSpace(letter.Rune) && CanBreakBetween(letters[i - 1].Rune, letter.Rune))
                lastBreak = i;
            pen += Step(start, i);
            if (pen > width + 0.01f && i > start && !Rune.IsWhiteSpace(letter.Rune))
                return lastBreak > start ? lastBreak : i;
        }

        return letters.Count;
    }

    private void AddLine(int start, int end, in TextStyle style)
    {
        var (pen, width, size) = (0f, 0f, 0f);
        for (var i = start; i < end; i++)
        {
            var letter = letters[i];
            var isBreak = letter.Rune.Value == '\n';
            var step = isBreak ? 0 : Step(start, i);
            var own = isBreak ? 0 : (letter.IsBold ? Typeface.Bold : Typeface.Regular).Advance(letter.Rune) * letter.Size;
            glyphs.Add(new PlacedGlyph(letter.Rune, pen + step - own, letter.Size, letter.Color ?? Color.White, letter.IsBold));
            pen += step;
            if (!Rune.IsWhiteSpace(letter.Rune))
                width = pen;
            if (!isBreak || end == start + 1)
                size = MathF.Max(size, letter.Size);
        }

        if (size == 0)
            size = style.Size;
        var typeface = Typeface.Regular;
        var height = typeface.LineHeight * size;
        var top = lines.Count == 0 ? 0 : Height - height * (1 - style.LineSpacing);
        lines.Add(new TextLine(start, end - start, width, top + typeface.Ascent * size, top + height));
        Width = MathF.Max(Width, width);
        Height = top + height;
    }
}
