namespace Engine;

/// <summary>
/// A picture as the game knows it: a name and a size. Only the desktop ever loads its pixels.
/// </summary>
/// <param name="Path">Where the packages hold it; the key of every cache.</param>
/// <param name="Border">Widths left, bottom, right, top that keep their size when the picture is stretched.</param>
public sealed record Picture(string Path, int Width, int Height, (float Left, float Bottom, float Right, float Top) Border = default)
{
    /// <summary>Who takes the picture anew whenever it is shown; none for one that never changes.</summary>
    public Camera? Camera { get; init; }
}
