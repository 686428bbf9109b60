namespace Desktop;

/// <summary>How much of each pixel is covered, row by row from the top.</summary>
internal sealed record Bitmap(int Width, int Height, byte[] Values);
