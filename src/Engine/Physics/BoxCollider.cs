/*
 * Answers nearest-point and ray questions for a turned box by carrying them into the box's own
 * axes, where it spans from -half to half, and carrying the result back. Place derives the turns,
 * half, Middle and Reach from the pose. The questions only read these, so Place must run first
 * after a move or a new Size.
 */
using System.Numerics;

namespace Engine;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;
    private Vector3 half;
    private Quaternion turn;
    private Quaternion turnBack;

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            Reshape();
        }
    }

    /// <summary>Half the size in the world, along the turned axes.</summary>
    internal Vector3 Half => half;

    internal Vector3 ToInside(Vector3 point) => Vector3.Transform(point - Middle, turnBack);

    internal override Vector3 Nearest(Vector3 point)
    {
        var inside = ToInside(point);
        var clamped = Vector3.Clamp(inside, -half, half);
        return clamped == inside ? point : Middle + Vector3.Transform(clamped, turn);
    }

    internal override bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = float.NegativeInfinity;
        var start = ToInside(from);
        var way = Vector3.Transform(direction, turnBack);
        var leaves = length;
        var side = Vector3.Zero;
        // The ray is inside only while it is between the faces of all three axes, so the latest
        // entry and the earliest exit count. With half 1, start -3 and way 1, an axis is entered
        // at 2 and left at 4.
        for (var axis = 0; axis < 3; axis++)
        {
            // Along this axis the ray hardly moves: it is beside the box for good, or the axis
            // sets no limit.
            if (MathF.Abs(way[axis]) < 1e-7f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                    return false;
                continue;
            }

            var sign = MathF.Sign(way[axis]);
            var enters = (-sign * half[axis] - start[axis]) / way[axis];
            if (enters > distance)
            {
                distance = enters;
                side = default;
                side[axis] = -sign;
            }

            leaves = MathF.Min(leaves, (sign * half[axis] - start[axis]) / way[axis]);
        }

        // A negative distance means that the ray starts inside or has the box behind it.
        if (distance < 0 || distance > leaves)
            return false;
        normal = Vector3.Transform(side, turn);
        return true;
    }

    internal override void Place(in Pose pose)
    {
        turn = pose.Rotation;
        turnBack = Quaternion.Conjugate(turn);
        // A mirrored scale must not make half negative, or the bounds in Nearest would swap.
        half = Vector3.Abs(pose.Scale) * size / 2;
        Middle = pose.Position + Vector3.Transform(pose.Scale * Center, turn);
        Reach = half.Length();
    }
}
