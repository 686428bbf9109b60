using System.Buffers.Binary;
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Desktop;

/// <summary>A typeface file that letters are drawn from.</summary>
internal sealed unsafe class FontFile
{
    // Pinned for good: the drawing library reads it wherever it lies.
    private readonly byte[] bytes;
    private readonly float ascent;

    public FontFile(string path)
    {
        using var file = File.OpenRead(path);
        bytes = GC.AllocateUninitializedArray<byte>((int)file.Length, pinned: true);
        file.ReadExactly(bytes);
        UnpackFirstFace();
        var heights = FindTable("hhea"u8);
        var (above, below) = (ReadS16(heights + 4), ReadS16(heights + 6));
        ascent = (float)above / (above - below);
        HeightPerEm = (float)(above - below) / ReadU16(FindTable("head"u8) + 18);
    }

    /// <summary>The height from the lowest to the highest reach of letters, as a share of the font size.</summary>
    public float HeightPerEm { get; }

    /// <summary>Draws a letter.</summary>
    /// <param name="height">From the lowest to the highest reach of letters, in pixels.</param>
    /// <returns>How much each pixel is covered; none for a letter that this typeface lacks.</returns>
    public GlyphShape? Draw(Rune rune, int height)
    {
        var character = rune.Value;
        fixed (byte* file = bytes)
        {
            var glyph = Raylib.LoadFontData(file, bytes.Length, height, &character, 1, FontType.Default);
            if (glyph is null)
                return null;
            var image = glyph->Image;
            var isThere = image.Data is not null && image.Width > 0 && image.Height > 0 && character != ' ';
            GlyphShape? shape = null;
            if (isThere)
            {
                var cover = GlyphShape.Lend(image.Width, image.Height);
                new ReadOnlySpan<byte>(image.Data, image.Width * image.Height).CopyTo(cover);
                shape = new GlyphShape(
                    image.Width, image.Height, cover, new Vector2(glyph->OffsetX, glyph->OffsetY - (int)(ascent * height)), glyph->AdvanceX);
            }

            Raylib.UnloadFontData(glyph, 1);
            return shape;
        }
    }

    /// <summary>
    /// A collection of typefaces begins with a list of them. The library expects a single one, so the first one's index
    /// of tables takes the place of that list; the tables stay where they are.
    /// </summary>
    private void UnpackFirstFace()
    {
        if (!bytes.AsSpan().StartsWith("ttcf"u8))
            return;
        var face = (int)BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(12));
        var length = 12 + 16 * ReadU16(face + 4);
        bytes.AsSpan(face, length).ToArray().CopyTo(bytes, 0);
    }

    private int FindTable(ReadOnlySpan<byte> name)
    {
        for (var entry = 12; entry < 12 + 16 * ReadU16(4); entry += 16)
        {
            if (bytes.AsSpan(entry, 4).SequenceEqual(name))
                return (int)BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(entry + 8));
        }

        throw new InvalidDataException("This is no typeface.");
    }

    private int ReadU16(int at) => BinaryPrimitives.ReadUInt16BigEndian(bytes.AsSpan(at));

    private int ReadS16(int at) => BinaryPrimitives.ReadInt16BigEndian(bytes.AsSpan(at));
}
