using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>Where a window stands and how large it is inside its frame, remembered from one start to the next.</summary>
/// <param name="FillsScreen">Whether it fills its screen now; the rest then says how it comes back.</param>
internal readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool FillsScreen)
{
    private const string File = "window.json";

    /// <summary>The place that was kept in a folder; none if it can't be used.</summary>
    public static WindowPlace? Read(string folder)
    {
        var file = Path.Combine(folder, File);
        if (!System.IO.File.Exists(file))
            return null;
        try
        {
            var kept = Json.Parse(System.IO.File.ReadAllText(file));
            var place = new WindowPlace(kept["x"].Int, kept["y"].Int, kept["width"].Int, kept["height"].Int, kept["fillsScreen"].Bool);
            return place is { Width: >= GameWindow.SmallestWidth and <= GameWindow.Largest, Height: >= GameWindow.SmallestHeight and <= GameWindow.Largest } ? place : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Keep(string folder)
    {
        // Windows takes the size of a window that is only a name in the system's bar.
        if (Width == 0 || Height == 0)
            return;
        var kept = Json.Object(("x", X), ("y", Y), ("width", Width), ("height", Height), ("fillsScreen", FillsScreen));
        try
        {
            DataFolder.WriteWhole(Path.Combine(folder, File), System.Text.Encoding.UTF8.GetBytes(kept.ToString()));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place can't be kept: {e.Message}");
        }
    }

    /// <summary>Whether all of the window can be seen, but for a strip in which nothing is. Screens come and go, and the next one may be smaller.</summary>
    /// <param name="screens">Where they stand, and how large they are.</param>
    public bool IsSeen(params ReadOnlySpan<(Vector2 Corner, int Width, int Height)> screens)
    {
        var (isStartSeen, isEndSeen) = (false, false);
        foreach (var (corner, width, height) in screens)
        {
            isStartSeen |= Has(X + Width / 32, Y + Height / 32);
            isEndSeen |= Has(X + Width * 31 / 32, Y + Height * 31 / 32);

            bool Has(int x, int y) => x >= corner.X && x < corner.X + width && y >= corner.Y && y < corner.Y + height;
        }

        return isStartSeen && isEndSeen;
    }
}
