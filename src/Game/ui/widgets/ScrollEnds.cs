using Engine;

namespace Game;

/// <summary>How far the player pulls a vertical list beyond its ends.</summary>
/// <param name="BeyondTop">Pulled down from the top; less than 0 while something above is hidden.</param>
/// <param name="BeyondBottom">Pulled up from the bottom; less than 0 while something below is hidden.</param>
internal readonly record struct ScrollEnds(float BeyondTop, float BeyondBottom)
{
    /// <param name="content">What moves, right below the view.</param>
    public static ScrollEnds Of(Rect view, Rect content)
    {
        var risen = TopOf(content) - view.Area.Top;
        return new ScrollEnds(-risen, risen - MathF.Max(content.Height - view.Height, 0));
    }

    /// <summary>The upper edge of a child as its parent sees it.</summary>
    public static float TopOf(Rect child) => child.Object.LocalPosition.Y + child.Area.Top;
}
