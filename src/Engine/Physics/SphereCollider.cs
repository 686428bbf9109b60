/*
 * Derives a ball's world middle and reach from a pose in Place; the nearest-point and ray tests
 * hand those two values to Ball, so they answer for the pose placed last.
 */
using System.Numerics;

namespace Engine;

public sealed class SphereCollider : Collider
{
    private float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    internal override Vector3 Nearest(Vector3 point) => Ball.Nearest(Middle, Reach, point);

    internal override bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal) =>
        Ball.Meets(Middle, Reach, from, direction, length, out distance, out normal);

    internal override void Place(in Pose pose)
    {
        Middle = pose.Position + Vector3.Transform(pose.Scale * Center, pose.Rotation);
        var scale = Vector3.Abs(pose.Scale);
        // The largest absolute axis scale counts, so the ball stays round: radius 0.5 at scale (1,
        // -3, 2) reaches 1.5.
        Reach = radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
    }
}
