using System.Buffers;
using System.Numerics;

namespace Desktop;

/// <summary>A letter, finely drawn. Letters come and go by the hundred, so their pixels are lent and given back.</summary>
/// <param name="Cover">How much of each pixel it covers, row by row from the top. What lies behind them means nothing.</param>
/// <param name="Corner">From the start of the base line to the upper left corner; y grows downwards.</param>
/// <param name="Advance">The way to the next letter.</param>
internal sealed record GlyphShape(int Width, int Height, byte[] Cover, Vector2 Corner, int Advance) : IDisposable
{
    /// <summary>Lends room for pixels, whatever lies in it.</summary>
    public static byte[] Lend(int width, int height) => ArrayPool<byte>.Shared.Rent(width * height);

    /// <summary>An empty frame, for a letter that no typeface of this machine has: what was typed is at least seen.</summary>
    /// <param name="size">The font size.</param>
    public static GlyphShape Unknown(int size)
    {
        var (width, height, line) = (size * 5 / 8, size * 3 / 4, Math.Max(1, size / 14));
        var cover = Lend(width, height);
        for (var i = 0; i < width * height; i++)
        {
            var (x, y) = (i % width, i / width);
            var isEdge = Math.Min(Math.Min(x, width - 1 - x), Math.Min(y, height - 1 - y)) < line;
            cover[i] = isEdge ? byte.MaxValue : (byte)0;
        }

        return new GlyphShape(width, height, cover, new Vector2(0, -height), width);
    }

    /// <summary>The letter grown by a distance on all sides.</summary>
    public GlyphShape Grown(float distance)
    {
        var reach = (int)MathF.Ceiling(distance) + 1;
        var (width, height) = (Width + 2 * reach, Height + 2 * reach);

        // First how far each place is from the letter within its column, then the nearest way over all columns.
        var room = ArrayPool<int>.Shared.Rent(width * height);
        var vertical = room.AsSpan(0, width * height);
        vertical.Fill(reach * 2);
        for (var x = 0; x < Width; x++)
        {
            var away = reach * 2;
            for (var y = 0; y < height; y++)
                vertical[y * width + x + reach] = away = IsInside(x, y - reach) ? 0 : Math.Min(away + 1, reach * 2);
            for (var y = height - 1; y >= 0; y--)
            {
                ref var value = ref vertical[y * width + x + reach];
                value = away = Math.Min(value, away + 1);
            }
        }

        var cover = Lend(width, height);
        for (var y = 0; y < height; y++)
        {
            var row = vertical.Slice(y * width, width);
            for (var x = 0; x < width; x++)
            {
                var nearest = Math.Min(reach, row[x]) * Math.Min(reach, row[x]);
                for (var away = 1; away * away < nearest; away++)
                {
                    var beside = Math.Min(row[Math.Max(0, x - away)], row[Math.Min(width - 1, x + away)]);
                    nearest = Math.Min(nearest, away * away + beside * beside);
                }

                cover[y * width + x] = (byte)(Math.Clamp(distance + 1 - MathF.Sqrt(nearest), 0, 1) * 255);
            }
        }

        ArrayPool<int>.Shared.Return(room);
        return new GlyphShape(width, height, cover, Corner - new Vector2(reach), Advance);

        bool IsInside(int x, int y) => y >= 0 && y < Height && Cover[y * Width + x] > 127;
    }

    /// <summary>Shrinks the letter to real pixels, of which only the cover counts.</summary>
    /// <param name="fineness">How many fine pixels make a real one, each way.</param>
    /// <param name="shift">By how many fine pixels it stands to the right of a real one's edge.</param>
    /// <param name="corner">From the start of the base line to the upper left corner, in real pixels.</param>
    public Bitmap Shrink(int fineness, int shift, out Vector2 corner)
    {
        var (startX, startY) = ((int)Corner.X + shift, (int)Corner.Y);
        var (left, top) = (FloorDivide(startX, fineness), FloorDivide(startY, fineness));
        var width = FloorDivide(startX + Width - 1, fineness) - left + 1;
        var height = FloorDivide(startY + Height - 1, fineness) - top + 1;
        var cover = new byte[width * height];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                cover[y * width + x] = (byte)(Sum((left + x) * fineness - startX, (top + y) * fineness - startY) / (fineness * fineness));
        }

        corner = new Vector2(left, top);
        return new Bitmap(width, height, cover);

        int Sum(int fromX, int fromY)
        {
            var sum = 0;
            for (var y = Math.Max(0, fromY); y < Math.Min(Height, fromY + fineness); y++)
            {
                for (var x = Math.Max(0, fromX); x < Math.Min(Width, fromX + fineness); x++)
                    sum += Cover[y * Width + x];
            }

            return sum;
        }
    }

    public void Dispose() => ArrayPool<byte>.Shared.Return(Cover);

    private static int FloorDivide(int value, int by) => (int)MathF.Floor((float)value / by);
}
