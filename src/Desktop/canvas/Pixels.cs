using Raylib_cs;

namespace Desktop;

/// <summary>
/// A picture in memory: red, green, blue and opacity from the lowest byte up, the colours multiplied by it. It lies where
/// the library has unpacked it: on the managed heap, what is so large and so brief leaves holes.
/// </summary>
internal sealed unsafe class Pixels : IDisposable
{
    /// <summary>Every other part of a colour, so that two can be reckoned with at once.</summary>
    private const uint Even = 0x00ff00ff;

    private Image image;

    private Pixels(in Image image) => this.image = image;

    public int Width => image.Width;

    public int Height => image.Height;

    /// <summary>Nothing shines through any of them.</summary>
    public bool IsOpaque => !Values.ContainsAnyExceptInRange(0xff000000, uint.MaxValue);

    /// <summary>Row by row from the top.</summary>
    public Span<uint> Values => new(image.Data, Width * Height);

    /// <summary>Reads the contents of a PNG, JPEG or similar file.</summary>
    /// <returns>None when they are no picture.</returns>
    public static Pixels? Read(byte[] file)
    {
        var kind = file.AsSpan().StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8]) ? ".jpg" : ".png";
        var image = Raylib.LoadImageFromMemory(kind, file);
        if (image.Data is null)
            return null;
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Pixels(image);
        foreach (ref var value in pixels.Values)
            value = Multiplied(value);
        return pixels;
    }

    /// <summary>Takes half the size, each pixel the mean of four.</summary>
    public void Halve()
    {
        // Each pixel is written where nothing is read any more.
        var values = Values;
        var (width, height) = (Math.Max(1, Width / 2), Math.Max(1, Height / 2));
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var (left, upper) = (Math.Min(x * 2, Width - 1), Math.Min(y * 2, Height - 1));
                var (right, lower) = (Math.Min(left + 1, Width - 1), Math.Min(upper + 1, Height - 1));
                values[y * width + x] = Mean(
                    values[upper * Width + left], values[upper * Width + right],
                    values[lower * Width + left], values[lower * Width + right]);
            }
        }

        (image.Width, image.Height) = (width, height);
    }

    /// <summary>Takes two thirds of the size: of three pixels side by side, the middle one goes half to either neighbour.</summary>
    public void TakeTwoThirds()
    {
        var values = Values;
        var (width, height) = (Math.Max(1, Width * 2 / 3), Math.Max(1, Height * 2 / 3));
        for (var y = 0; y < height; y++)
        {
            var (upper, lower) = (y * 3 / 2 * Width, Math.Min(y * 3 / 2 + 1, Height - 1) * Width);
            var above = y % 2 == 0 ? 2u : 1;
            for (var x = 0; x < width; x++)
            {
                var (left, right) = (x * 3 / 2, Math.Min(x * 3 / 2 + 1, Width - 1));
                var before = x % 2 == 0 ? 2u : 1;
                var (a, b, c, d) = (values[upper + left], values[upper + right], values[lower + left], values[lower + right]);
                values[y * width + x] = Mean(a, b, c, d, before, above) | Mean(a >> 8, b >> 8, c >> 8, d >> 8, before, above) << 8;
            }
        }

        (image.Width, image.Height) = (width, height);
    }

    public void Dispose() => Raylib.UnloadImage(image);

    private static uint Multiplied(uint color)
    {
        var alpha = color >> 24;
        if (alpha == 255)
            return color;
        return Part(color & 255) | Part(color >> 8 & 255) << 8 | Part(color >> 16 & 255) << 16 | alpha << 24;

        uint Part(uint value) => (value * alpha + 127) / 255;
    }

    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        var low = (a & Even) + (b & Even) + (c & Even) + (d & Even) + 0x00020002;
        var high = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + 0x00020002;
        return low >> 2 & Even | (high >> 2 & Even) << 8;
    }

    /// <summary>The mean of every other part.</summary>
    /// <param name="before">How much the left ones count, of three.</param>
    /// <param name="above">How much the upper ones count, of three.</param>
    private static uint Mean(uint a, uint b, uint c, uint d, uint before, uint above)
    {
        var sums = ((a & Even) * before + (b & Even) * (3 - before)) * above + ((c & Even) * before + (d & Even) * (3 - before)) * (3 - above);
        return ((sums & 0xffff) + 4) / 9 | ((sums >> 16) + 4) / 9 << 16;
    }
}
