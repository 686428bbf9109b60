/*
 * Gives access to the big-endian tables of a font held in memory. The constructor indexes the
 * table directory by tag, and all later reads start from those offsets. ReadAdvances and
 * ReadGlyphs copy widths and the character map into collections, while ReadKerning only collects
 * subtable offsets; the KerningTable it returns keeps this object and reads through U16 and S16 at
 * each lookup.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>Reads what measuring needs from a TrueType file.</summary>
internal sealed class TypefaceFile
{
    private readonly byte[] bytes;
    private readonly Dictionary<string, int> tables = [];

    public TypefaceFile(byte[] bytes)
    {
        this.bytes = bytes;
        // The directory has its table count at byte 4 and 16-byte entries from byte 12, each with
        // a four-letter tag first and the table's offset 8 bytes in.
        for (var i = 0; i < U16(4); i++)
        {
            var entry = 12 + 16 * i;
            tables[Encoding.ASCII.GetString(bytes, entry, 4)] = (int)U32(entry + 8);
        }
    }

    /// <summary>
    /// A float, so that dividing by it keeps fractions.
    /// </summary>
    public float UnitsPerEm => U16(tables["head"] + 18);

    public float Ascent => S16(tables["hhea"] + 4);

    public float Descent => S16(tables["hhea"] + 6);

    private int GlyphCount => U16(tables["maxp"] + 4);

    public int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(bytes.AsSpan(at));

    public int S16(int at) => BinaryPrimitives.ReadInt16BigEndian(bytes.AsSpan(at));

    /// <summary>The width of every glyph in shares of the font size.</summary>
    public float[] ReadAdvances()
    {
        var measured = U16(tables["hhea"] + 34);
        var advances = new float[GlyphCount];
        // Only the first glyphs have an advance of their own; the rest share the last one. With 3
        // measured, glyph 10 reads entry 2.
        for (var i = 0; i < advances.Length; i++)
            advances[i] = U16(tables["hmtx"] + 4 * Math.Min(i, measured - 1)) / UnitsPerEm;
        return advances;
    }

    /// <summary>The glyph of every character that the file can draw.</summary>
    public Dictionary<int, ushort> ReadGlyphs()
    {
        var glyphs = new Dictionary<int, ushort>();
        var index = tables["cmap"];
        // Maps are merged in file order, and the first to name a character wins, because both
        // readers use TryAdd. Maps in formats other than 4 and 12 are skipped.
        for (var i = 0; i < U16(index + 2); i++)
        {
            var table = index + (int)U32(index + 4 + 8 * i + 4);
            if (U16(table) == 4)
                ReadSegments(table, glyphs);
            else if (U16(table) == 12)
                ReadGroups(table, glyphs);
        }

        return glyphs;
    }

    /// <summary>The distances of pairs, from all features that set them.</summary>
    public KerningTable ReadKerning()
    {
        var pairs = new KerningTable(this);
        // Without this table the result stays empty, and its distances are all 0.
        if (!tables.TryGetValue("GPOS", out var table))
            return pairs;
        var features = table + U16(table + 6);
        var lookups = table + U16(table + 8);
        // Features may share lookups; the set takes each once and in ascending order, which
        // becomes the order of search in KerningTable.
        var wanted = new SortedSet<int>();
        for (var i = 0; i < U16(features); i++)
        {
            var entry = features + 2 + 6 * i;
            if (Encoding.ASCII.GetString(bytes, entry, 4) != "kern")
                continue;
            var feature = features + U16(entry + 4);
            for (var j = 0; j < U16(feature + 2); j++)
                wanted.Add(U16(feature + 4 + 2 * j));
        }

        const int pairAdjustment = 2;
        const int extension = 9;
        foreach (var number in wanted)
        {
            var lookup = lookups + U16(lookups + 2 + 2 * number);
            for (var i = 0; i < U16(lookup + 4); i++)
            {
                var subtable = lookup + U16(lookup + 6 + 2 * i);
                var kind = U16(lookup);
                // An extension only wraps a subtable of another kind, with a 32-bit offset counted
                // from the wrapper. Both reads use the old subtable value, since the tuple's right
                // side is evaluated before assignment.
                if (kind == extension)
                    (kind, subtable) = (U16(subtable + 2), subtable + (int)U32(subtable + 4));
                if (kind == pairAdjustment)
                    pairs.Add(subtable);
            }
        }

        return pairs;
    }

    private uint U32(int at) => BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(at));

    private void ReadSegments(int table, Dictionary<int, ushort> glyphs)
    {
        // This is twice the number of segments, hence the byte length of each parallel array and
        // the step of 2. The extra 2 bytes before the start array are padding.
        var length = U16(table + 6);
        for (var i = 0; i < length; i += 2)
        {
            var end = U16(table + 14 + i);
            var start = U16(table + 16 + length + i);
            var delta = U16(table + 16 + 2 * length + i);
            var offsetAt = table + 16 + 3 * length + i;
            // Leaves out 0xffff, which the closing segment maps.
            for (var character = start; character <= end && character != 0xffff; character++)
            {
                // Without an offset the glyph is character plus delta; otherwise the offset counts
                // from its own position into a glyph list, where 0 means missing.
                var glyph = U16(offsetAt) == 0
                    ? character + delta
                    : U16(offsetAt + U16(offsetAt) + 2 * (character - start)) is > 0 and var listed ? listed + delta : 0;
                // The cast wraps sums at 65536: character 65 with delta 65500 gives glyph 29.
                // Glyph 0 is left out, so the character counts as lacking.
                if ((ushort)glyph != 0)
                    glyphs.TryAdd(character, (ushort)glyph);
            }
        }
    }

    private void ReadGroups(int table, Dictionary<int, ushort> glyphs)
    {
        for (var i = 0; i < U32(table + 12); i++)
        {
            var group = table + 16 + 12 * i;
            // Glyphs run on with the characters: a group from 100 with first glyph 7 gives
            // character 102 glyph 9.
            var (start, end, glyph) = ((int)U32(group), (int)U32(group + 4), (int)U32(group + 8));
            for (var character = start; character <= end; character++)
                glyphs.TryAdd(character, (ushort)(glyph + character - start));
        }
    }
}
