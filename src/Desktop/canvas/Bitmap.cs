namespace Desktop;

/// <summary>Pixels in memory, row by row from the top.</summary>
internal record Bitmap<T>(int Width, int Height, T[] Values) where T : unmanaged
{
    /// <summary>The same with its outermost pixels repeated around it, so that smoothing finds no strangers there.</summary>
    public Bitmap<T> Framed(int gap)
    {
        var (width, height) = (Width + 2 * gap, Height + 2 * gap);
        var values = new T[width * height];
        for (var y = 0; y < height; y++)
        {
            var from = Values.AsSpan(Math.Clamp(y - gap, 0, Height - 1) * Width, Width);
            var to = values.AsSpan(y * width, width);
            from.CopyTo(to[gap..]);
            to[..gap].Fill(from[0]);
            to[^gap..].Fill(from[^1]);
        }

        return new Bitmap<T>(width, height, values);
    }
}
