using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;

namespace Desktop;

/// <summary>
/// Draws each letter in the very size and place within a pixel in which it appears, so that text is sharp in every
/// window, and keeps it in the atlas.
/// </summary>
internal sealed class GlyphCache(Atlas<byte> atlas)
{
    private const int Fineness = 4;
    private const float LargestSize = 300;
    private const float MostStretch = 0.3f;
    private const int FewLetters = 4096;

    private readonly FontFile regular = new(Typeface.Regular.Path);
    private readonly FontFile bold = new(Typeface.Bold.Path);
    private readonly SystemFonts others = new();
    private readonly Dictionary<Key, Glyph> known = [];
    private readonly Dictionary<Key, Key> latest = [];
    private HashSet<Key> asked = [];
    private HashSet<Key> askedBefore = [];
    private int roomForLetters = FewLetters;

    public void BeginPicture()
    {
        (asked, askedBefore) = (askedBefore, asked);
        asked.Clear();
        if (known.Count < roomForLetters)
            return;

        // A window that is being resized asks for every size on the way, and never again.
        foreach (var (key, letter) in known)
        {
            if (letter.Place?.IsThere == false)
                known.Remove(key);
        }

        roomForLetters = Math.Max(FewLetters, known.Count * 2);
    }

    /// <summary>Finds a letter.</summary>
    /// <param name="fontSize">In pixels.</param>
    /// <param name="x">Where its place on the base line lies, in pixels; only the fraction counts.</param>
    /// <param name="outline">By how many pixels it is grown; 0 for the letter itself.</param>
    /// <param name="scale">How much larger than stored it must be drawn; nearly always 1.</param>
    public Glyph Find(Rune rune, bool isBold, float fontSize, float x, float outline, out float scale)
    {
        var size = (int)MathF.Round(MathF.Min(fontSize, LargestSize) * Fineness);
        var shift = (int)((x - MathF.Floor(x)) * Fineness);
        var key = new Key(rune, isBold, size, shift, (int)MathF.Round(outline * Fineness));
        scale = fontSize > LargestSize ? fontSize / LargestSize : 1;
        if (known.TryGetValue(key, out var letter) && letter.Place?.IsThere != false)
            return letter;

        // A text that grows asks for another size in each picture. Until it asks twice for one, the latest is stretched.
        var family = key with { Size = 0, Shift = 0, Outline = (int)MathF.Round(outline / fontSize * 100) };
        if (!askedBefore.Contains(key) && latest.TryGetValue(family, out var near) && near.Size != size &&
            MathF.Abs(near.Size - size) < size * MostStretch && known.GetValueOrDefault(near) is { Place.IsThere: true } other)
        {
            asked.Add(key);
            scale = fontSize * Fineness / near.Size;
            return other with { Corner = other.Corner + new Vector2(shift / scale - near.Shift, 0) / Fineness };
        }

        latest[family] = key;
        return known[key] = Make(key);
    }

    private static bool IsSeen(Rune rune) => !Rune.IsWhiteSpace(rune) && !Rune.IsControl(rune) && Rune.GetUnicodeCategory(rune) is not
        (UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpacingCombiningMark);

    private Glyph Make(Key key)
    {
        var own = key.IsBold ? bold : regular;
        var typeface = key.IsBold ? Typeface.Bold : Typeface.Regular;
        GlyphShape? shape;
        var centering = 0f;
        if (typeface.Has(key.Rune))
        {
            shape = own.Draw(key.Rune, (int)MathF.Round(key.Size * own.HeightPerEm));
        }
        else
        {
            shape = others.Draw(key.Rune, key.Size, out _) ?? (IsSeen(key.Rune) ? GlyphShape.Unknown(key.Size) : null);

            // Layouts give it an em, whatever its own width is.
            centering = shape is null ? 0 : (key.Size - shape.Advance) / 2f;
        }

        if (shape is null)
            return default;
        using var letter = shape;
        using var grown = key.Outline > 0 ? letter.Grown(key.Outline) : null;
        var pixels = (grown ?? letter).Shrink(Fineness, key.Shift + (int)centering, out var corner);
        return new Glyph(atlas.Store(pixels.Width, pixels.Height, pixels.Values), corner, new Vector2(pixels.Width, pixels.Height));
    }

    /// <param name="Size">The font size in fine pixels.</param>
    private readonly record struct Key(Rune Rune, bool IsBold, int Size, int Shift, int Outline);
}
