using System.Numerics;

namespace Engine;

/// <summary>An upright rectangle; x grows to the right, y upwards.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public bool Overlaps(in Area other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    /// <summary>The part that both share; without width or height where they share none.</summary>
    public Area Common(in Area other)
    {
        var x = MathF.Max(X, other.X);
        var y = MathF.Max(Y, other.Y);
        return new Area(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x), MathF.Max(0, MathF.Min(Top, other.Top) - y));
    }
}
