using System.Numerics;

namespace Engine;

/// <summary>
/// Reads where a line of a template lies on its canvas. The middle of its parent is the start; "left", "right", "top"
/// and "bottom" hold an edge at a distance from the parent's, two opposite ones stretch it, "inset" holds all four.
/// It grows away from the edge that is held.
/// </summary>
internal static class RectReader
{
    public static Rect Read(SceneObject obj, Node line, Vector2? defaultSize = null)
    {
        var rect = Rect.Of(obj);
        var size = line.Vector2("size", defaultSize ?? new Vector2(100));
        size = new Vector2(line.Float("width", size.X), line.Float("height", size.Y));
        rect.IsFree = line.Bool("free");

        float? left, bottom, right, top;
        if (line.Has("inset"))
            (left, bottom, right, top) = ReadSides(line, "inset");
        else
            (left, bottom, right, top) = (Side(line, "left"), Side(line, "bottom"), Side(line, "right"), Side(line, "top"));

        var pivot = new Vector2(Grip(left, right), Grip(bottom, top));
        rect.Pivot = line.Vector2("pivot", pivot);
        var horizontal = Hold(left, right, size.X, rect.Pivot.X, rect.Position.X);
        var vertical = Hold(bottom, top, size.Y, rect.Pivot.Y, rect.Position.Y);
        rect.SetAnchors(new Vector2(horizontal.Low, vertical.Low), new Vector2(horizontal.High, vertical.High));
        rect.SizeOffset = new Vector2(horizontal.Size, vertical.Size);
        rect.Position = new Vector2(horizontal.Position, vertical.Position);
        return rect;
    }

    /// <summary>One number for all sides, two for the horizontal and the vertical ones, or left, bottom, right, top.</summary>
    public static (float Left, float Bottom, float Right, float Top) ReadSides(Node line, string key) =>
        line.Floats(key) switch
        {
            [] => default,
            [var all] => (all, all, all, all),
            [var x, var y] => (x, y, x, y),
            [var left, var bottom, var right, var top] => (left, bottom, right, top),
            _ => throw line.Error($"{key} takes one, two or four numbers"),
        };

    private static float? Side(Node line, string key) => line.Has(key) ? line.Float(key) : null;

    private static float Grip(float? low, float? high) => (low, high) switch
    {
        (not null, null) => 0,
        (null, not null) => 1,
        _ => 0.5f,
    };

    private static (float Low, float High, float Size, float Position) Hold(
        float? low, float? high, float size, float pivot, float position) => (low, high) switch
        {
            ({ } l, { } h) => (0, 1, -l - h, l * (1 - pivot) - h * pivot),
            ({ } l, null) => (0, 0, size, l + pivot * size),
            (null, { } h) => (1, 1, size, -h - (1 - pivot) * size),
            _ => (0.5f, 0.5f, size, position),
        };
}
