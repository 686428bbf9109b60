using System.Numerics;
using Engine;

namespace Game;

/// <summary>Levels stand left and right of the way up in turn; their plates and the way on look to the other side.</summary>
internal static class LadderSide
{
    private const float PlateWidth = 0.6f;

    /// <param name="line">Where the way on begins at the left side.</param>
    public static void Place(Rect plate, Rect way, bool isLeft, Vector2 line)
    {
        var side = isLeft ? 1 : -1;
        plate.Position = new(isLeft ? -8 : 10, -70);
        plate.Object.LocalScale = new(side * PlateWidth, 1, 1);
        way.Position = line with { X = side * line.X };
        way.Object.LocalScale = new(-side, 1, 1);
    }
}
