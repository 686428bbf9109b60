/*
 * Models the ground in its own turned space around Middle, either flat at height 0 or with heights
 * on a grid. Shape sets the grid, and Place takes position and rotation from the pose but ignores
 * its scale. HeightAt and Extent call Place themselves, while Nearest and Meets rely on an earlier
 * call. Meets computes hits on flat ground and of upright rays directly, and leaves slanted rays
 * over a grid to Search.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The ground to walk on: a flat rectangle around its object, or a gentle landscape. It is met from above only.
/// </summary>
public sealed class GroundCollider : Collider
{
    private Vector2 size = new(100, 100);
    [Kept] private float[] heights = [];
    [Kept] private int columns;
    [Kept] private float lowest;
    [Kept] private float highest;
    private Quaternion turn;
    private Quaternion turnBack;

    /// <summary>The extent along x and z.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            Reshape();
        }
    }

    /// <summary>
    /// Gives the ground a height at each point of an even grid over the whole size, row by row from the corner with the
    /// lowest x and z. Between the points it runs smoothly.
    /// </summary>
    public void Shape(float[] newHeights, int newColumns)
    {
        // Height blends between neighbours, so it needs two columns and two rows at least. The
        // array is kept, not copied: changing it later would leave lowest and highest outdated.
        if (newColumns < 2 || newHeights.Length < 2 * newColumns || newHeights.Length % newColumns != 0)
            throw new ArgumentException($"{newHeights.Length} heights do not fill a grid of {newColumns} columns.");
        (heights, columns) = (newHeights, newColumns);
        (lowest, highest) = (newHeights.Min(), newHeights.Max());
        Reshape();
    }

    /// <summary>The height of the ground at a place of the world; none beside it.</summary>
    public float? HeightAt(float x, float z)
    {
        Place();
        // The ray starts one above the highest point. With Middle.Y 0 and highest 3 it starts at
        // 4, and a distance of 2.5 means a height of 1.5.
        return Meets(new Vector3(x, Middle.Y + highest + 1, z), -Vector3.UnitY, float.PositiveInfinity, out var distance, out _)
            ? Middle.Y + highest + 1 - distance
            : null;
    }

    /// <summary>The lowest and the highest x and z of the ground in the world.</summary>
    internal (Vector2 Low, Vector2 High) Extent()
    {
        Place();
        // Adding the absolute parts of both turned half sides gives the upright bounds: a size of
        // 10 by 4, turned a quarter around y, reaches 2 along x and 5 along z.
        var x = Vector3.Abs(Vector3.Transform(new Vector3(size.X / 2, 0, 0), turn));
        var z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, size.Y / 2), turn));
        var half = new Vector2(x.X + z.X, x.Z + z.Z);
        var middle = new Vector2(Middle.X, Middle.Z);
        return (middle - half, middle + half);
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var inside = ToInside(point);
        var x = Math.Clamp(inside.X, -size.X / 2, size.X / 2);
        var z = Math.Clamp(inside.Z, -size.Y / 2, size.Y / 2);
        // The height is taken at the clamped x and z, so a point below the ground also yields one
        // on the surface.
        return Middle + Vector3.Transform(new Vector3(x, Height(x, z), z), turn);
    }

    internal override bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var start = ToInside(from);
        var way = Vector3.Transform(direction, turnBack);
        var isSteep = MathF.Abs(way.X) + MathF.Abs(way.Z) < 1e-5f;
        // A rising ray can still run into a hillside, but not if it is upright or the ground is
        // flat.
        if (way.Y >= 0 && (isSteep || heights.Length == 0) || start.Y < lowest)
            return false;

        // Only the stretch between the highest and the lowest point can meet the ground.
        var begin = way.Y < 0 ? MathF.Max(0, (highest - start.Y) / way.Y) : 0;
        // With highest 3, lowest 0, start.Y 5 and way.Y -0.5, the stretch runs from 4 to 10. A
        // level or rising ray keeps its whole length.
        var end = way.Y < 0 ? MathF.Min(length, (lowest - start.Y) / way.Y) : length;
        if (begin > end)
            return false;
        if (heights.Length == 0)
            distance = begin;
        else if (isSteep)
            distance = start.Y - Height(start.X, start.Z);
        else if (!Search(start, way, begin, MathF.Min(end, begin + size.Length()), out distance))
            return false;

        var point = start + way * distance;
        // Height clamps to the rectangle and so answers beside it too; such hits are dropped here,
        // as are those behind the start or too far.
        if (distance < 0 || distance > length || MathF.Abs(point.X) > size.X / 2 || MathF.Abs(point.Z) > size.Y / 2)
            return false;
        normal = Vector3.Transform(Normal(point.X, point.Z), turn);
        return true;
    }

    internal override void Place(in Pose pose)
    {
        turn = pose.Rotation;
        turnBack = Quaternion.Conjugate(turn);
        Middle = pose.Position + Vector3.Transform(Center, turn);
        Reach = size.Length() / 2 + MathF.Max(MathF.Abs(lowest), MathF.Abs(highest));
    }

    private Vector3 ToInside(Vector3 point) => Vector3.Transform(point - Middle, turnBack);

    private bool Search(Vector3 start, Vector3 way, float begin, float end, out float distance)
    {
        // Half a column's width. The loop runs up to one stride past the end, so that a crossing
        // just before it is still bracketed.
        var stride = size.X / (columns - 1) / 2;
        var above = begin;
        for (distance = begin; distance < end + stride; distance += stride)
        {
            var point = start + way * distance;
            if (point.Y > Height(point.X, point.Z))
            {
                above = distance;
                continue;
            }

            // No earlier point lies above the ground here. Only a falling ray within a thousandth
            // below the surface counts, which absorbs rounding where begin touches the highest
            // point.
            if (distance == begin)
                return way.Y < 0 && point.Y > Height(point.X, point.Z) - 1e-3f;
            // The surface lies between above and below; 16 halvings narrow that stretch to 1/65536
            // of its length.
            var below = distance;
            for (var i = 0; i < 16; i++)
            {
                distance = (above + below) / 2;
                point = start + way * distance;
                if (point.Y > Height(point.X, point.Z))
                    above = distance;
                else
                    below = distance;
            }

            return true;
        }

        return false;
    }

    private float Height(float x, float z)
    {
        if (heights.Length == 0)
            return 0;
        var rows = heights.Length / columns;
        // With size.X 100 and 11 columns, x = 12 gives 6.2: a fifth of the way from column 6 to 7.
        var column = Math.Clamp((x / size.X + 0.5f) * (columns - 1), 0, columns - 1);
        var row = Math.Clamp((z / size.Y + 0.5f) * (rows - 1), 0, rows - 1);
        // On the far edge the last pair of columns is used with a share of 1, so that at + 1 stays
        // in the grid.
        var left = Math.Min((int)column, columns - 2);
        var low = Math.Min((int)row, rows - 2);
        var at = low * columns + left;
        return float.Lerp(
            float.Lerp(heights[at], heights[at + 1], column - left),
            float.Lerp(heights[at + columns], heights[at + columns + 1], column - left),
            row - low);
    }

    private Vector3 Normal(float x, float z)
    {
        if (heights.Length == 0)
            return Vector3.UnitY;
        const float Apart = 0.05f;
        // The slope comes from heights on both sides: a rise of 1 per unit along x gives (-0.1,
        // 0.1, 0) before scaling to length one.
        return new Vector3(
            Height(x - Apart, z) - Height(x + Apart, z), 2 * Apart, Height(x, z - Apart) - Height(x, z + Apart)).Unit();
    }
}
