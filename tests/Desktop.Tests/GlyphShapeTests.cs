/*
 * Checks how a glyph's coverage is shrunk and grown, on a full 8 by 8 square and on a large letter
 * whose buffers should be reused.
 */
using System.Numerics;

namespace Desktop.Tests;

public sealed class GlyphShapeTests
{
    private static readonly GlyphShape square = new(8, 8, [.. Enumerable.Repeat((byte)255, 64)], new Vector2(0, -8), 10);

    [Fact]
    public void KeepsItsPlaceWithinAPixel()
    {
        var whole = square.Shrink(4, 0, out var corner);
        Assert.Equal((2, 2, new Vector2(0, -2)), (whole.Width, whole.Height, corner));
        Assert.All(whole.Values, static v => Assert.Equal(byte.MaxValue, v));

        var shifted = square.Shrink(4, 1, out corner);
        Assert.Equal((3, 2, new Vector2(0, -2)), (shifted.Width, shifted.Height, corner));
        // Moved by one of four source pixels, the square covers 3/4, all and 1/4 of three columns:
        // 255 * 3/4 = 191 and 255 / 4 = 63.
        Assert.Equal([191, 255, 63], shifted.Values[..3]);
    }

    [Fact]
    public void GrowsEvenlyWithRoundCorners()
    {
        var grown = square.Grown(4);
        var middle = grown.Width / 2;
        // Eight pixels and four more on either side make 16 along the middle row.
        Assert.Equal(16, Enumerable.Range(0, grown.Width).Sum(x => grown.Cover[middle * grown.Width + x]) / 255f, 0.1f);
        Assert.Equal(16, Enumerable.Range(0, grown.Height).Sum(y => grown.Cover[y * grown.Width + middle]) / 255f, 0.1f);
        // This pixel lies 4 left of and 4 above the square's corner, about 5.7 away, so a round
        // corner of radius 4 leaves it empty.
        Assert.Equal(0, grown.Cover[(int)(-8 - grown.Corner.Y - 4) * grown.Width + (int)(-grown.Corner.X - 4)]);
    }

    [Fact]
    public void GrowingLettersLeaveLittleGarbage()
    {
        // The first call stands outside the measurement, so what is allocated just once does not
        // count.
        Make();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            Make();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10 * 4096);

        static void Make()
        {
            using var letter = GlyphShape.Unknown(160);
            using var grown = letter.Grown(12);
            grown.Shrink(4, 1, out _);
        }
    }
}
