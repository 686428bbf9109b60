using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>The edges of a view as they lie around a thing that stands somewhere, to ask for many of its parts.</summary>
internal readonly struct Frustum
{
    private readonly Vector4 left;
    private readonly Vector4 right;
    private readonly Vector4 low;
    private readonly Vector4 high;
    private readonly Vector4 away;

    public Frustum(in View view, in Pose pose)
    {
        // A point is in view where none of its distances to the edges is below 0.
        var screen = Matrix4x4.Transpose(pose.ToMatrix() * view.Matrix);
        (left, right) = (screen.W + screen.X, screen.W - screen.X);
        (low, high) = (screen.W + screen.Y, screen.W - screen.Y);
        away = screen.W;
    }

    /// <summary>False for a box of the thing that can't be seen.</summary>
    /// <param name="half">The way from its middle to its upper corner.</param>
    public bool Holds(Vector3 middle, Vector3 half) =>
        Reaches(left, middle, half) && Reaches(right, middle, half) && Reaches(low, middle, half) && Reaches(high, middle, half);

    /// <summary>Whether any of a box lies nearer than that.</summary>
    public bool IsWithin(float distance, Vector3 middle, Vector3 half) => Reaches(new Vector4(0, 0, 0, distance) - away, middle, half);

    private static bool Reaches(Vector4 edge, Vector3 middle, Vector3 half) =>
        Vector4.Dot(edge, new Vector4(middle, 1)) + Vector3.Dot(Vector3.Abs(edge.AsVector3()), half) >= 0;
}
