/*
 * Checks the shrinking of pictures to two thirds and the test for opacity, on small grey pictures
 * that Grey writes as BMP files in memory and Pixels.Read reads back.
 */
namespace Desktop.Tests;

public sealed class PixelsTests
{
    [Fact]
    public void TwoThirdsTakeAsMuchOfEachPixelAsTheyCover()
    {
        using var picture = Grey(3, 3, 0, 90, 180, 90, 180, 90, 180, 90, 0);
        picture.TakeTwoThirds();
        // Each new pixel covers 1.5 by 1.5 old ones, weighted 1, 1/2, 1/2 and 1/4. The first is (0
        // + 45 + 45 + 45) / 2.25 = 60, the second (180 + 45 + 45 + 45) / 2.25 = 140.
        Assert.Equal([60u, 140u, 140u, 60u], picture.Values.ToArray().Select(static color => color >> 8 & 255));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    [InlineData(4, 5)]
    public void TwoThirdsOfAWhitePictureAreWhiteToTheEdge(int width, int height)
    {
        using var picture = Grey(width, height, [.. Enumerable.Repeat((byte)255, width * height)]);
        picture.TakeTwoThirds();
        // Sides are rounded down but never to nothing: 4 by 5 becomes 2 by 3, and 1 by 1 stays.
        Assert.Equal((Math.Max(1, width * 2 / 3), Math.Max(1, height * 2 / 3)), (picture.Width, picture.Height));
        Assert.All(picture.Values.ToArray(), static color => Assert.Equal(uint.MaxValue, color));
    }

    [Fact]
    public void OneHoleIsEnoughForWhatIsBelowToBeSeen()
    {
        using var picture = Grey(3, 3, 0, 90, 180, 90, 180, 90, 180, 90, 0);
        Assert.True(picture.IsOpaque);
        // An alpha of 254 in a single pixel is already enough.
        picture.Values[4] = 0xfe000000;
        Assert.False(picture.IsOpaque);
    }

    /// <summary>Reads a picture that is written as a BMP file, row by row from the top.</summary>
    private static Pixels Grey(int width, int height, params byte[] shades)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("BM"u8);
        // The head is 2 + 13 * 4 = 54 bytes long, which is where the pixels start. The negative
        // height puts the top row first, and 32 << 16 | 1 means one plane of 32 bits, so rows need
        // no padding.
        foreach (var number in (ReadOnlySpan<int>)[0, 0, 54, 40, width, -height, 32 << 16 | 1, 0, 0, 0, 0, 0, 0])
            writer.Write(number);
        foreach (var shade in shades)
            writer.Write(0xff000000 | shade * 0x010101u);
        return Pixels.Read(file.ToArray())!;
    }
}
