/*
 * Finds the kerning of a glyph pair in the pair-adjustment subtables whose offsets
 * TypefaceFile.ReadKerning registers through Add. Between tries them in that order: Coverage tells
 * whether a subtable handles the first glyph, then FindPair or FindClasses locates the pair's
 * values. Places are absolute offsets into the file's bytes, and a negative result means not
 * found.
 */
using System.Numerics;

namespace Engine;

/// <summary>Looks up how close two glyphs stand, straight in the bytes of the typeface.</summary>
internal sealed class KerningTable(TypefaceFile file)
{
    private const int AdvanceBit = 4;

    private readonly List<int> subtables = [];
    private readonly float unitsPerEm = file.UnitsPerEm;

    public void Add(int subtable) => subtables.Add(subtable);

    /// <summary>The distance in shares of the font size; the first part of the table that knows the pair decides.</summary>
    public float Between(int first, int second)
    {
        foreach (var subtable in subtables)
        {
            var place = Coverage(subtable + file.U16(subtable + 2), first);
            if (place < 0)
                continue;
            var firstFormat = file.U16(subtable + 4);
            // Each set bit of a value format stands for one two-byte field, so formats 4 and 0
            // make 2 bytes per pair.
            var firstSize = 2 * BitOperations.PopCount((uint)firstFormat);
            var pairSize = firstSize + 2 * BitOperations.PopCount((uint)file.U16(subtable + 6));
            // A listed pair may be missing, and then the next subtable is tried. The class matrix
            // yields a record for any pair, so there a covered first glyph ends the search, even
            // at distance 0.
            var value = file.U16(subtable) == 1
                ? FindPair(subtable + file.U16(subtable + 10 + 2 * place), second, 2 + pairSize)
                : FindClasses(subtable, first, second, pairSize);
            if (value < 0)
                continue;
            if ((firstFormat & AdvanceBit) == 0)
                return 0;
            // Skips the fields of lower bits, which precede the advance: format 5 has one, so the
            // value lies 2 bytes on.
            return file.S16(value + 2 * BitOperations.PopCount((uint)(firstFormat & (AdvanceBit - 1)))) / unitsPerEm;
        }

        return 0;
    }

    /// <summary>
    /// Relies on records sorted by second glyph; the result points past the glyph number, at the
    /// values.
    /// </summary>
    private int FindPair(int set, int second, int recordSize)
    {
        var (low, high) = (0, file.U16(set) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var record = set + 2 + recordSize * middle;
            var glyph = file.U16(record);
            if (glyph == second)
                return record + 2;
            if (glyph < second)
                low = middle + 1;
            else
                high = middle - 1;
        }

        return -1;
    }

    /// <summary>
    /// Rows belong to first classes: with 5 second classes, classes 2 and 3 select record 13.
    /// </summary>
    private int FindClasses(int subtable, int first, int second, int pairSize)
    {
        var firstClass = ClassOf(subtable + file.U16(subtable + 8), first);
        var secondClass = ClassOf(subtable + file.U16(subtable + 10), second);
        return subtable + 16 + (firstClass * file.U16(subtable + 14) + secondClass) * pairSize;
    }

    /// <summary>The glyph's place in a coverage table, or −1.</summary>
    private int Coverage(int table, int glyph)
    {
        // A list holds single glyphs, otherwise records are ranges: one from 10 to 20 whose first
        // place is 5 puts glyph 12 at place 7.
        var isList = file.U16(table) == 1;
        var (low, high) = (0, file.U16(table + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var record = table + 4 + (isList ? 2 : 6) * middle;
            if (glyph < file.U16(record))
                high = middle - 1;
            else if (glyph > file.U16(isList ? record : record + 2))
                low = middle + 1;
            else
                return isList ? middle : file.U16(record + 4) + glyph - file.U16(record);
        }

        return -1;
    }

    /// <summary>
    /// A glyph that the table doesn't name belongs to class 0, so this lookup has no failure value.
    /// </summary>
    private int ClassOf(int table, int glyph)
    {
        if (file.U16(table) == 1)
        {
            var place = glyph - file.U16(table + 2);
            return place >= 0 && place < file.U16(table + 4) ? file.U16(table + 6 + 2 * place) : 0;
        }

        var (low, high) = (0, file.U16(table + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var record = table + 4 + 6 * middle;
            if (glyph < file.U16(record))
                high = middle - 1;
            else if (glyph > file.U16(record + 2))
                low = middle + 1;
            else
                return file.U16(record + 4);
        }

        return 0;
    }
}
