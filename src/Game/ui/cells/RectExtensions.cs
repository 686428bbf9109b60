using System.Numerics;
using Engine;

namespace Game;

internal static class RectExtensions
{
    /// <summary>Puts a small page over the middle of what was pressed, as far as its parent has room.</summary>
    public static void StandOver(this Rect page, Rect pressed)
    {
        var room = page.Object.Parent!.Get<Rect>()!;
        var most = (room.Size - page.Size) / 2;
        page.Position = Vector2.Clamp(room.PointFromCanvas(pressed.PointToCanvas(pressed.Area.Center)), -most, most);
    }
}
