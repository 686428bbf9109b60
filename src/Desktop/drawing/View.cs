using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>A camera as it stands at the moment that is drawn.</summary>
internal readonly struct View
{
    /// <summary>
    /// By which share of its distance something comes nearer that lies in front. These are a few centimetres in a battle: enough for uneven
    /// ground, and too little to cover the shoes that stand on it.
    /// </summary>
    private const float Nearness = 0.005f;

    private readonly float halfHeight;
    private readonly float halfWidth;

    public View(Camera camera, double time)
    {
        Eye = camera.Object.DrawnPose(time);
        halfHeight = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        halfWidth = halfHeight * camera.Aspect;
        Far = camera.Far;
        var depth = camera.Far - camera.Near;
        var lens = new Matrix4x4
        {
            M11 = 1 / halfWidth,
            M22 = 1 / halfHeight,
            M33 = (camera.Far + camera.Near) / depth,
            M34 = 1,
            M43 = -2 * camera.Far * camera.Near / depth,
        };
        var turned = Matrix4x4.CreateTranslation(-Eye.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Eye.Rotation));
        Matrix = turned * lens;
        MatrixInFront = turned * (lens with { M43 = lens.M43 * (1 + Nearness) });
        Forward = Vector3.Transform(Vector3.UnitZ, Eye.Rotation);
    }

    public Pose Eye { get; }

    public Vector3 Forward { get; }

    public float Far { get; }

    /// <summary>From the world to the screen.</summary>
    public Matrix4x4 Matrix { get; }

    /// <summary>The same, but a little nearer to the eye than what lies at the same place: for light upon surfaces.</summary>
    public Matrix4x4 MatrixInFront { get; }

    /// <summary>How high the view is at a distance of 1.</summary>
    public float Height => halfHeight * 2;

    /// <summary>How much the sky rises: at the middle of the view, and from there to its upper edge.</summary>
    public Vector2 Slope => new(Forward.Y, Vector3.Transform(Vector3.UnitY, Eye.Rotation).Y * halfHeight);

    /// <summary>From the eye to a point of the view at a distance of 1.</summary>
    /// <param name="point">From −1 at the left and lower edge to 1.</param>
    public Vector3 Way(Vector2 point) => Forward + Vector3.Transform(new Vector3(point.X * halfWidth, point.Y * halfHeight, 0), Eye.Rotation);

    /// <summary>How far ahead a point lies.</summary>
    public float Depth(Vector3 point) => Vector3.Dot(point - Eye.Position, Forward);

    /// <summary>False for a ball of a thing that can't be seen from here.</summary>
    public bool Holds(in Pose pose, Vector3 middle, float radius) =>
        Holds(pose.Position + Vector3.Transform(middle * pose.Scale, pose.Rotation), radius * pose.Size);

    /// <summary>False for a ball that can't be seen from here.</summary>
    public bool Holds(Vector3 middle, float radius)
    {
        var local = Vector3.Transform(middle - Eye.Position, Quaternion.Conjugate(Eye.Rotation));
        return local.Z > -radius && local.Z < Far + radius &&
            MathF.Abs(local.X) - local.Z * halfWidth < radius * MathF.Sqrt(1 + halfWidth * halfWidth) &&
            MathF.Abs(local.Y) - local.Z * halfHeight < radius * MathF.Sqrt(1 + halfHeight * halfHeight);
    }
}
