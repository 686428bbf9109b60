/*
 * Casts standing meshes onto a ground mesh as slanted shadows and gathers the darkened pieces in
 * one new mesh. Make first has the constructor sort the ground's triangles into a grid seen from
 * above, then splits each thing into its connected bodies. Add finds the ground under a body,
 * slides its corners along Reach by their height and wraps them in a convex outline. Cover cuts
 * that outline to each ground triangle nearby and appends the result to the shared lists. All flat
 * geometry is in X and Z, so the Y of a Vector2 here holds a Z.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The shadows of all that stands on a ground, as one mesh: pieces of that ground in a darker colour, right above it. Where
/// two shadows meet, nothing gets darker, and none hangs in the air.
/// </summary>
public sealed class GroundShadow
{
    /// <summary>What is lower than that throws none.</summary>
    private const float Least = 0.3f;

    /// <summary>How much higher or lower than the thing's own place a shadow may lie.</summary>
    private const float Step = 0.8f;

    /// <summary>
    /// Without it, shadow and ground would lie at the same depth and flicker through each other.
    /// </summary>
    private const float Lift = 0.012f;
    /// <summary>
    /// Larger cells hold more triangles to test; smaller ones list the same triangle more often.
    /// </summary>
    private const float CellSize = 3;

    /// <summary>How far the shadow of a metre reaches, all over the game.</summary>
    public static readonly Vector2 Reach = new(0.8f, 0.22f);

    /// <summary>Shadows are violet, as the dark sides of things are.</summary>
    private static readonly Vector3 tone = new(0.7f, 0.67f, 0.84f);

    /// <summary>
    /// Kept per mesh instance, so a mesh that stands in many places is split once, and the entry
    /// goes when the mesh does. If a mesh's corners change after its first use here, the old bodies
    /// stay.
    /// </summary>
    private static readonly ConditionalWeakTable<Mesh, List<Vector3[]>> bodiesOf = [];

    private readonly Mesh ground;
    /// <summary>
    /// From a grid cell to the triangles that may touch it, each given by the index of its first
    /// corner in ground.Triangles.
    /// </summary>
    private readonly Dictionary<(int, int), List<int>> cells = [];
    /// <summary>
    /// Positions, normals and colors share their indices, so they must grow and shrink together.
    /// </summary>
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<uint> colors = [];
    private readonly List<ushort> triangles = [];

    private GroundShadow(Mesh ground)
    {
        this.ground = ground;
        // The last MarkCount triangles of the ground are left out, so no shadow is laid on them.
        for (var i = 0; i < ground.Triangles.Length - ground.MarkCount * 3; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            // Drops walls, undersides and slivers. Later steps rely on it: they divide by this
            // value, and cutting needs the inner side of each edge to be the positive one.
            if (Side(a, b, c) <= 1e-4f)
                continue;
            foreach (var cell in Cells(Vector2.Min(Vector2.Min(a, b), c), Vector2.Max(Vector2.Max(a, b), c)))
            {
                if (!cells.TryGetValue(cell, out var list))
                    cells[cell] = list = [];
                list.Add(i);
            }
        }
    }

    /// <summary>Makes the shadows that things throw on a ground; none where there are none.</summary>
    /// <param name="things">Their meshes, and where they stand as seen from the ground.</param>
    public static Mesh? Make(Mesh ground, IEnumerable<(Mesh Mesh, Pose Pose)> things)
    {
        var shadow = new GroundShadow(ground);
        foreach (var (mesh, pose) in things)
        {
            var matrix = pose.ToMatrix();
            // Bodies are stored in the mesh's own space; ConvertAll fills a new array, so the
            // stored corners stay as they are for the next pose.
            foreach (var body in bodiesOf.GetValue(mesh, FindBodies))
                shadow.Add(Array.ConvertAll(body, corner => Vector3.Transform(corner, matrix)));
        }

        return shadow.triangles.Count == 0 ? null : new Mesh
        {
            Positions = [.. shadow.positions],
            Normals = [.. shadow.normals],
            Colors = [.. shadow.colors],
            Bones = new byte[shadow.positions.Count],
            Triangles = [.. shadow.triangles],
            MarkCount = shadow.triangles.Count / 3,
        };
    }

    /// <summary>The closed shapes that a mesh is made of, each with its corners.</summary>
    private static List<Vector3[]> FindBodies(Mesh mesh)
    {
        var numbers = new Dictionary<Vector3, int>();
        var owners = new List<int>();
        var places = Array.ConvertAll(mesh.Positions, position =>
        {
            // Corners at exactly the same position share one number, which joins faces that have
            // separate vertices there. A new number starts as its own owner.
            if (numbers.TryAdd(position, owners.Count))
                owners.Add(owners.Count);
            return numbers[position];
        });
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var first = Owner(places[mesh.Triangles[i]]);
            // Joins the groups of the triangle's three corners. First is an owner itself and
            // remains one, so the second line can use it again.
            owners[Owner(places[mesh.Triangles[i + 1]])] = first;
            owners[Owner(places[mesh.Triangles[i + 2]])] = first;
        }

        return [.. numbers.GroupBy(n => Owner(n.Value), static n => n.Key).Select(static body => body.ToArray())];

        int Owner(int place)
        {
            // Each step also hangs the place on its owner's owner, which shortens the chain for
            // later searches.
            while (owners[place] != place)
                place = owners[place] = owners[owners[place]];
            return place;
        }
    }

    private void Add(Vector3[] body)
    {
        var (low, high) = (body[0], body[0]);
        foreach (var corner in body)
            (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        var middle = (low + high) / 2;
        // The ground may be up to Step above the body's lowest corner, so things sunk into a slope
        // still find it. With no ground under the middle there is no shadow.
        if (FindHeight(new Vector2(middle.X, middle.Z), low.Y + Step) is not { } height || high.Y - height < Least)
            return;
        // A corner 2 above the ground moves by 1.6 in X and 0.44 in Z; one below the ground
        // doesn't move.
        var outline = Surround([.. body.Select(corner => new Vector2(corner.X, corner.Z) + Reach * MathF.Max(corner.Y - height, 0))]);
        if (outline.Count < 3)
            return;
        // A triangle is listed in several cells and would otherwise be covered twice.
        var seen = new HashSet<int>();
        foreach (var cell in Cells(outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max)))
        {
            foreach (var triangle in cells.GetValueOrDefault(cell) ?? [])
            {
                if (seen.Add(triangle))
                    Cover(triangle, outline, height);
            }
        }
    }

    /// <summary>Darkens what of a triangle lies within an outline.</summary>
    private void Cover(int triangle, List<Vector2> outline, float height)
    {
        var (a, b, c) = (At(triangle), At(triangle + 1), At(triangle + 2));
        // Outline and triangle are both convex, so what remains is too, and the fan below can fill
        // it.
        var piece = Within(Within(Within(outline, a, b), b, c), c, a);
        // Triangles store corners as ushort, so a piece that no longer fits is left out whole.
        if (piece.Count < 3 || positions.Count + piece.Count > ushort.MaxValue)
            return;
        var (first, second, third) = (ground.Triangles[triangle], ground.Triangles[triangle + 1], ground.Triangles[triangle + 2]);
        var whole = Side(a, b, c);
        var start = positions.Count;
        foreach (var at in piece)
        {
            // The weights of the triangle's corners, which add up to 1: at a they are 1, 0, 0.
            // They put the piece on the triangle's own slope.
            var (u, v, w) = (Side(at, b, c) / whole, Side(at, c, a) / whole, Side(at, a, b) / whole);
            positions.Add(ground.Positions[first] * u + ground.Positions[second] * v + ground.Positions[third] * w + new Vector3(0, Lift, 0));
            normals.Add((ground.Normals[first] * u + ground.Normals[second] * v + ground.Normals[third] * w).Unit());
            colors.Add(Darken(ground.Colors[first]));
        }

        // What lies on another storey is not meant.
        if (positions.Skip(start).All(p => MathF.Abs(p.Y - height) > Step))
        {
            // No triangle names these corners yet, so they can simply be taken off the ends.
            positions.RemoveRange(start, piece.Count);
            normals.RemoveRange(start, piece.Count);
            colors.RemoveRange(start, piece.Count);
            return;
        }

        // Five corners give three triangles: 0 1 2, 0 2 3 and 0 3 4, counted from start.
        for (var i = 2; i < piece.Count; i++)
            triangles.AddRange([(ushort)start, (ushort)(start + i - 1), (ushort)(start + i)]);
    }

    /// <summary>The highest ground at a place that isn't above something.</summary>
    private float? FindHeight(Vector2 at, float most)
    {
        float? highest = null;
        foreach (var i in cells.GetValueOrDefault(Cells(at, at).First()) ?? [])
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            var (u, v, w) = (Side(at, b, c), Side(at, c, a), Side(at, a, b));
            // A place right on an edge counts as inside, so none is lost between neighbours.
            if (u < 0 || v < 0 || w < 0)
                continue;
            var height = (ground.Positions[ground.Triangles[i]].Y * u + ground.Positions[ground.Triangles[i + 1]].Y * v
                + ground.Positions[ground.Triangles[i + 2]].Y * w) / (u + v + w);
            if (height <= most && height > (highest ?? float.MinValue))
                highest = height;
        }

        return highest;
    }

    private Vector2 At(int corner) => ground.Positions[ground.Triangles[corner]] is var position ? new Vector2(position.X, position.Z) : default;

    /// <summary>
    /// Both ends are included: from 2.5 to 6.5 gives 0, 1 and 2. Floor keeps -0.5 in cell -1, where
    /// a bare cast would give 0.
    /// </summary>
    private static IEnumerable<(int, int)> Cells(Vector2 low, Vector2 high)
    {
        for (var x = (int)MathF.Floor(low.X / CellSize); x <= high.X / CellSize; x++)
        {
            for (var z = (int)MathF.Floor(low.Y / CellSize); z <= high.Y / CellSize; z++)
                yield return (x, z);
        }
    }

    /// <summary>The tightest line around points.</summary>
    private static List<Vector2> Surround(List<Vector2> points)
    {
        // Sorts the caller's list in place. The first pass builds one side of the outline from
        // left to right, the second the other side on the way back.
        points.Sort(static (a, b) => a.X == b.X ? a.Y.CompareTo(b.Y) : a.X.CompareTo(b.X));
        var line = new List<Vector2>();
        for (var pass = 0; pass < 2; pass++)
        {
            var first = line.Count;
            foreach (var point in points)
            {
                // Takes back points that make no clear left turn, doubles among them; first keeps
                // the second pass from eating into the first one's side.
                while (line.Count > first + 1 && Side(line[^2], line[^1], point) <= 0.01f)
                    line.RemoveAt(line.Count - 1);
                line.Add(point);
            }

            // The last point of a pass is the first of the next.
            line.RemoveAt(line.Count - 1);
            points.Reverse();
        }

        return line;
    }

    /// <summary>What of a piece lies to the inner side of a line.</summary>
    private static List<Vector2> Within(List<Vector2> piece, Vector2 from, Vector2 to)
    {
        var within = new List<Vector2>(piece.Count + 1);
        for (var i = 0; i < piece.Count; i++)
        {
            var (here, there) = (piece[i], piece[(i + 1) % piece.Count]);
            var (side, next) = (Side(from, to, here), Side(from, to, there));
            if (side >= 0)
                within.Add(here);
            // The signs differ, so the divisor can't be 0. With 3 here and -1 there, the cut lies
            // at 0.75 of the way.
            if (side >= 0 != next >= 0)
                within.Add(Vector2.Lerp(here, there, side / (side - next)));
        }

        return within;
    }

    /// <summary>
    /// Twice the signed area of the three points: 0 on the line, and 1 for (0, 0), (1, 0), (0, 1).
    /// </summary>
    private static float Side(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from);

    /// <summary>
    /// Scales the three lower bytes by tone and keeps the highest. The factors are below 1, so no
    /// byte spills into the next.
    /// </summary>
    private static uint Darken(uint color) =>
        color & 0xff000000 | (uint)((color & 0xff) * tone.X) | (uint)((color >> 8 & 0xff) * tone.Y) << 8 | (uint)((color >> 16 & 0xff) * tone.Z) << 16;
}
