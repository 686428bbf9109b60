using System.Numerics;

namespace Engine;

/// <summary>Rotations from and to what people write down: degrees and directions.</summary>
public static class Turn
{
    private const float Degree = MathF.PI / 180;

    /// <summary>Degrees around x, y and z; the turn around z comes first, the one around y last.</summary>
    public static Quaternion FromDegrees(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * Degree, x * Degree, z * Degree);

    public static Quaternion FromDegrees(Vector3 degrees) => FromDegrees(degrees.X, degrees.Y, degrees.Z);

    /// <summary>Degrees around x, y and z, each from 0 up to 360.</summary>
    public static Vector3 ToDegrees(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var pitch = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        float yaw, roll = 0;
        if (MathF.Abs(forward.Y) > 0.99999f)
        {
            var right = Vector3.Transform(Vector3.UnitX, rotation);
            yaw = MathF.Atan2(-right.Z, right.X);
        }
        else
        {
            yaw = MathF.Atan2(forward.X, forward.Z);
            var level = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
            var right = Vector3.Transform(Vector3.Transform(Vector3.UnitX, rotation), Quaternion.Conjugate(level));
            roll = MathF.Atan2(right.Y, right.X);
        }

        return new Vector3(Wrap(pitch / Degree), Wrap(yaw / Degree), Wrap(roll / Degree));
    }

    /// <summary>The rotation that looks along a direction; none for a direction without length.</summary>
    public static Quaternion? Along(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-10f)
            return null;
        var flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Quaternion.CreateFromYawPitchRoll(
            MathF.Atan2(direction.X, direction.Z), MathF.Atan2(-direction.Y, flat), 0);
    }

    /// <summary>The vector with length one; zero stays zero.</summary>
    public static Vector3 Unit(this Vector3 vector)
    {
        var length = vector.Length();
        return length < 1e-5f ? Vector3.Zero : vector / length;
    }

    private static float Wrap(float degrees)
    {
        var wrapped = degrees % 360;
        return wrapped < 0 ? wrapped + 360 : wrapped;
    }
}
