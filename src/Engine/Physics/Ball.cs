/*
 * Finds nearest points and ray hits for single balls and for capsules, which count as all balls of
 * one radius along a line. It is static and keeps no state. MeetsLine uses NearestOnLine to rule
 * out a start inside the shape, then tries the side, and turns to Meets for the two end balls. Ray
 * directions must have length one, as the equations leave their length out.
 */
using System.Numerics;

namespace Engine;

/// <summary>The geometry of balls, alone or along a line.</summary>
internal static class Ball
{
    public static Vector3 Nearest(Vector3 middle, float radius, Vector3 point)
    {
        var offset = point - middle;
        var distance = offset.Length();
        return distance <= radius ? point : middle + offset * (radius / distance);
    }

    public static bool Meets(
        Vector3 middle, float radius, Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var offset = from - middle;
        var along = Vector3.Dot(offset, direction);
        var apart = offset.LengthSquared() - radius * radius;
        var root = along * along - apart;
        // The ray starts inside, heads away or passes beside. Otherwise, from x = -3 towards a
        // ball of radius 1 at zero, along is -3, apart 8 and root 1, which gives a distance of 2.
        if (apart <= 0 || along >= 0 || root < 0)
            return false;
        distance = -along - MathF.Sqrt(root);
        normal = (offset + direction * distance) / radius;
        return distance <= length;
    }

    public static Vector3 NearestOnLine(Vector3 from, Vector3 to, Vector3 point)
    {
        var line = to - from;
        var square = line.LengthSquared();
        // A line shorter than a millionth counts as a point, which avoids dividing by zero.
        return square < 1e-12f ? from : from + line * Math.Clamp(Vector3.Dot(point - from, line) / square, 0, 1);
    }

    /// <summary>Where a ray meets all the balls whose middles lie on a line.</summary>
    public static bool MeetsLine(
        Vector3 start, Vector3 end, float radius, Vector3 from, Vector3 direction, float length, out float distance,
        out Vector3 normal)
    {
        distance = 0;
        normal = default;
        if (Vector3.DistanceSquared(NearestOnLine(start, end, from), from) <= radius * radius)
            return false;

        // The side between the two end balls first, then whichever ball comes earlier.
        var line = end - start;
        var offset = from - start;
        var lineSquare = line.LengthSquared();
        var lineDirection = Vector3.Dot(line, direction);
        var lineOffset = Vector3.Dot(line, offset);
        var a = lineSquare - lineDirection * lineDirection;
        var b = lineSquare * Vector3.Dot(offset, direction) - lineOffset * lineDirection;
        var c = lineSquare * (offset.LengthSquared() - radius * radius) - lineOffset * lineOffset;
        var root = b * b - a * c;
        // With a near zero the ray runs along the line, so only an end ball can be met first.
        if (a > 1e-9f && root >= 0)
        {
            distance = (-b - MathF.Sqrt(root)) / a;
            var height = lineOffset + distance * lineDirection;
            // The height is scaled by lineSquare: 0 is the start, lineSquare the end, and beyond
            // them the round ends decide.
            if (height > 0 && height < lineSquare)
            {
                normal = (offset + direction * distance - line * (height / lineSquare)) / radius;
                return distance >= 0 && distance <= length;
            }
        }

        var meetsStart = Meets(start, radius, from, direction, length, out distance, out normal);
        // The hit on the first ball shortens this search, so the end ball wins only when it is no
        // farther.
        if (!Meets(end, radius, from, direction, meetsStart ? distance : length, out var other, out var otherNormal))
            return meetsStart;
        (distance, normal) = (other, otherNormal);
        return true;
    }
}
