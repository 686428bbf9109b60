namespace Desktop;

/// <summary>Pixels in memory, row by row from the top.</summary>
internal record Bitmap<T>(int Width, int Height, T[] Values) where T : unmanaged
{
    /// <summary>Writes the same with its outermost pixels repeated around it, so that smoothing finds no strangers there.</summary>
    public void Frame(int gap, Span<T> values)
    {
        var width = Width + 2 * gap;
        for (var y = 0; y < Height + 2 * gap; y++)
        {
            var from = Values.AsSpan(Math.Clamp(y - gap, 0, Height - 1) * Width, Width);
            var to = values.Slice(y * width, width);
            from.CopyTo(to[gap..]);
            to[..gap].Fill(from[0]);
            to[^gap..].Fill(from[^1]);
        }
    }
}
