/*
 * Reduces a capsule to a line from bottom to top with a thickness around it and leaves the
 * geometry to Ball. Place derives these from the pose; the setters only void the placement, so
 * Place must run before a question sees the change.
 */
using System.Numerics;

namespace Engine;

/// <summary>A rounded post along the object's own upward direction.</summary>
public sealed class CapsuleCollider : Collider
{
    private float radius = 0.5f;
    private float height = 2;
    private Vector3 bottom;
    private Vector3 top;
    private float thickness;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    /// <summary>From end to end, with the rounded caps.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            Reshape();
        }
    }

    internal override Vector3 Nearest(Vector3 point) =>
        Ball.Nearest(Ball.NearestOnLine(bottom, top, point), thickness, point);

    internal override bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal) =>
        Ball.MeetsLine(bottom, top, thickness, from, direction, length, out distance, out normal);

    internal override void Place(in Pose pose)
    {
        var scale = Vector3.Abs(pose.Scale);
        thickness = radius * MathF.Max(scale.X, scale.Z);
        // The caps take the thickness off both ends: radius 0.5 and height 2 at scale one leave
        // 0.5. If the height is less than two thicknesses, 0 remains and the shape is a ball.
        var half = MathF.Max(0, height * scale.Y / 2 - thickness);
        Middle = pose.Position + Vector3.Transform(pose.Scale * Center, pose.Rotation);
        var up = Vector3.Transform(new Vector3(0, half, 0), pose.Rotation);
        (bottom, top) = (Middle - up, Middle + up);
        Reach = half + thickness;
    }
}
