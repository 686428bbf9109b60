using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// The measures of the one type family of the house, read from its files so that a text is as wide in a test as in
/// the window. All lengths are shares of the font size.
/// </summary>
public sealed class Typeface
{
    private static readonly Lazy<Typeface> regular = new(() => Load("Inter-Regular.ttf"));
    private static readonly Lazy<Typeface> bold = new(() => Load("Inter-SemiBold.ttf"));

    private readonly Dictionary<int, ushort> glyphs;
    private readonly float[] advances;
    private readonly KerningTable kerning;

    private Typeface(string path, TypefaceFile file)
    {
        Path = path;
        var unitsPerEm = file.UnitsPerEm;
        Ascent = file.Ascent / unitsPerEm;
        Descent = -file.Descent / unitsPerEm;
        advances = file.ReadAdvances();
        glyphs = file.ReadGlyphs();
        kerning = file.ReadKerning();
    }

    /// <summary>The cut for running text.</summary>
    public static Typeface Regular => regular.Value;

    /// <summary>The cut for headings and buttons.</summary>
    public static Typeface Bold => bold.Value;

    /// <summary>The file, for whoever draws the glyphs.</summary>
    public string Path { get; }

    /// <summary>How far letters reach above the base line.</summary>
    public float Ascent { get; }

    /// <summary>How far letters reach below the base line; positive.</summary>
    public float Descent { get; }

    /// <summary>The distance of two base lines.</summary>
    public float LineHeight => Ascent + Descent;

    /// <summary>False for a character that must be drawn from another typeface.</summary>
    public bool Has(Rune rune) => glyphs.ContainsKey(rune.Value);

    /// <summary>The width of a character. One that the typeface lacks is as wide as high, whoever draws it.</summary>
    public float Advance(Rune rune)
    {
        if (glyphs.TryGetValue(rune.Value, out var glyph))
            return advances[glyph];
        return Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
            ? 0
            : 1;
    }

    /// <summary>How much closer, or further when positive, a character stands to the one before it.</summary>
    public float Kerning(Rune before, Rune after) =>
        glyphs.TryGetValue(before.Value, out var first) && glyphs.TryGetValue(after.Value, out var second)
            ? kerning.Between(first, second)
            : 0;

    private static Typeface Load(string name)
    {
        var path = System.IO.Path.Combine(AppContext.BaseDirectory, "typefaces", name);
        return new Typeface(path, new TypefaceFile(File.ReadAllBytes(path)));
    }
}
