using System.Numerics;

namespace Engine;

/// <summary>Place, turn and size. +x is right, +y up, +z forward.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly Pose Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>How large a ball of radius 1 becomes.</summary>
    public float Size => MathF.Max(MathF.Abs(Scale.X), MathF.Max(MathF.Abs(Scale.Y), MathF.Abs(Scale.Z)));

    public static Pose Between(in Pose from, in Pose to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share),
        Quaternion.Slerp(from.Rotation, to.Rotation, share),
        Vector3.Lerp(from.Scale, to.Scale, share));

    /// <summary>This pose, given relative to a parent, as seen from outside the parent.</summary>
    public Pose Within(in Pose parent) => new(
        parent.Position + Vector3.Transform(parent.Scale * Position, parent.Rotation),
        Quaternion.Normalize(parent.Rotation * Rotation),
        parent.Scale * Scale);

    /// <summary>This pose, given in the parent's surroundings, as seen from the parent.</summary>
    public Pose RelativeTo(in Pose parent)
    {
        var inverse = Quaternion.Conjugate(parent.Rotation);
        return new Pose(
            Divide(Vector3.Transform(Position - parent.Position, inverse), parent.Scale),
            Quaternion.Normalize(inverse * Rotation),
            Divide(Scale, parent.Scale));
    }

    public Matrix4x4 ToMatrix()
    {
        var matrix = Matrix4x4.CreateFromQuaternion(Rotation);
        matrix.X *= Scale.X;
        matrix.Y *= Scale.Y;
        matrix.Z *= Scale.Z;
        matrix.Translation = Position;
        return matrix;
    }

    private static Vector3 Divide(Vector3 value, Vector3 by) => new(
        by.X == 0 ? 0 : value.X / by.X,
        by.Y == 0 ? 0 : value.Y / by.Y,
        by.Z == 0 ? 0 : value.Z / by.Z);
}
