using System.Numerics;

namespace Engine;

/// <summary>
/// The drawing area in the pixels that the host gave it, for all that reads pixel positions. The host keeps it up
/// to date; without one it is as large as the canvas.
/// </summary>
public sealed class Display
{
    private int width = (int)Screen.CanvasWidth;
    private int height = (int)Screen.CanvasHeight;

    /// <summary>The width in pixels.</summary>
    public int Width => width;

    /// <summary>The height in pixels.</summary>
    public int Height => height;

    /// <summary>How much of the machine pictures may take: 0 for little, 2 for all.</summary>
    public int Quality { get; set; } = 1;

    /// <summary>Canvas units for one pixel, the same on both axes.</summary>
    public float UnitsPerPixel => Screen.CanvasHeight / height;

    /// <summary>Takes over a new size; one without an area, as of a minimised window, is ignored.</summary>
    public void Resize(int newWidth, int newHeight)
    {
        if (newWidth <= 0 || newHeight <= 0)
            return;
        (width, height) = (newWidth, newHeight);
    }

    /// <summary>From pixels, counted from the lower left corner, to canvas units, counted from the centre.</summary>
    public Vector2 ToCanvas(Vector2 pixel) => (pixel - new Vector2(width, height) / 2) * UnitsPerPixel;

    /// <summary>From canvas units, counted from the centre, to pixels, counted from the lower left corner.</summary>
    public Vector2 ToPixel(Vector2 point) => point / UnitsPerPixel + new Vector2(width, height) / 2;
}
