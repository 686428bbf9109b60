/*
 * Turns outlines written in nodes into flat bevelled bodies and into paint on surfaces that the
 * mesh already holds. Outline hands its points on counter-clockwise, and Shrink, Cut, IsConvex and
 * the clipping polygon of Common rely on that order. MakeBlade shrinks the outline for the bevel
 * and cuts the rest into triangles. MakePatch needs a shape kept in surfaces before it; it lays
 * that shape's triangles and the outline flat in the direction of view, takes what they have in
 * common and lifts it back onto the surface.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>A flat thing cut from an outline, with a bevelled rim in its own colour: blades, shields, wings.</summary>
    private void MakeBlade(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var outline = Outline(node);
        // Halved, as each side lies that far from the rim's plane: 0.03 puts them at z 0.015 and
        // -0.015.
        var thick = node.Float("thick", 0.03f) / 2;
        var bevel = node.Float("bevel", 0.025f);
        var face = palette.Find(node.Text("color", "metal"), node);
        var rim = palette.Find(node.Text("edge", node.Text("color", "metal") + "+"), node);
        // Has one point for each of the outline's, in the same order; the bevel pairs edge[i] with
        // inside[i].
        var inner = Shrink(outline, bevel);
        var edge = outline.Select(p => mesh.Corner(Place(bone, new Vector3(p, 0)), bone, rim)).ToArray();
        foreach (var depth in new[] { thick, -thick })
        {
            var inside = inner.Select(p => mesh.Corner(Place(bone, new Vector3(p, depth)), bone, rim)).ToArray();
            var sign = depth > 0;
            for (var i = 0; i < edge.Length; i++)
            {
                var next = (i + 1) % edge.Length;
                if (sign)
                    mesh.Quad(edge[i], edge[next], inside[next], inside[i]);
                else
                    mesh.Quad(edge[next], edge[i], inside[i], inside[next]);
            }

            // The same places again in the face's colour. With shared corners the rim's colour
            // would run into the face.
            var flat = inside.Select(c => mesh.Twin(c, face)).ToArray();
            foreach (var (a, b, c) in Cut(inner, node))
            {
                if (sign)
                    mesh.Triangle(flat[a], flat[b], flat[c]);
                else
                    mesh.Triangle(flat[a], flat[c], flat[b]);
            }
        }
    }

    /// <summary>
    /// Paint on a surface made before it ("on", by default "face"): an ellipse or an outline that is laid onto the
    /// surface from the front, or from behind with from=back. It follows the surface exactly and has no outline.
    /// </summary>
    private void MakePatch(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var name = node.Text("on", "face");
        // A left part looks for a left surface first and then falls back on the one kept as not
        // left.
        if (!surfaces.TryGetValue((name, isLeft), out var surface) && !surfaces.TryGetValue((name, false), out surface))
            throw node.Error($"no shape above is kept as \"{name}\"");
        var color = palette.Find(node.Text("color", "dark"), node);
        // Patches that overlap need different layers to keep out of one plane: layer 2 lies three
        // lifts up.
        var lift = PatchLift * (1 + node.Int("layer")) * skeleton.Unit;
        var shape = node.Has("outline") ? Outline(node) : Ellipse(node.Vector2("size", new Vector2(0.05f)) / 2, node.Int("sides", 8));
        var origin = Place(bone, Vector3.Zero);
        var towards = (Place(bone, new Vector3(0, 0, node["from"] == "back" ? 1 : -1)) - origin).Unit();
        var right = (Place(bone, Vector3.UnitX) - origin).Unit();
        // Placed axes need not be square to each other, but Flat measures along right and up,
        // which must be square to the view.
        right = (right - towards * Vector3.Dot(right, towards)).Unit();
        var up = Vector3.Cross(right, towards);
        var outline = Array.ConvertAll(shape, p => Flat(Place(bone, new Vector3(p, 0))));
        // In a view from behind, up comes out as the bone's -y, which turns the outline clockwise.
        if (Area(outline) < 0)
            Array.Reverse(outline);
        // Common clips against convex shapes only, so any other outline goes in as triangles.
        var pieces = IsConvex(outline)
            ? [outline]
            : Cut(outline, node).ConvertAll(t => new[] { outline[t.A], outline[t.B], outline[t.C] });
        var count = mesh.TriangleCount;
        for (var i = surface.Start.Value; i < surface.End.Value; i++)
        {
            var (a, b, c) = mesh.TriangleAt(i);
            // Leaves out what faces away from the view or lies edge-on. What stays has an area
            // other than zero once laid flat, and On divides by that area.
            if (Vector3.Dot(Vector3.Cross(c.Position - a.Position, b.Position - a.Position), towards) >= 0)
                continue;
            var triangle = new[] { Flat(a.Position), Flat(b.Position), Flat(c.Position) };
            foreach (var piece in pieces)
            {
                // The common part is convex and keeps the winding of the surface's triangle, so a
                // fan fills it. With fewer than three corners nothing is drawn.
                var common = Common(triangle, piece);
                var corners = common.ConvertAll(p => mesh.Corner(On(a, b, c, triangle, p), color));
                for (var k = 2; k < corners.Count; k++)
                    mesh.Triangle(corners[0], corners[k - 1], corners[k]);
            }
        }

        if (mesh.TriangleCount == count)
            throw node.Error($"this patch lies beside \"{name}\"");

        Vector2 Flat(Vector3 point) => new(Vector3.Dot(point, right), Vector3.Dot(point, up));

        MeshBuilder.Surface On(
            in MeshBuilder.Surface a, in MeshBuilder.Surface b, in MeshBuilder.Surface c, Vector2[] triangle, Vector2 point)
        {
            // The shares of b and c are areas relative to the whole triangle, and a gets the rest.
            // The same shares then blend positions and normals in space, which puts the point back
            // on the triangle before the lift.
            var area = Vector2.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0]);
            var v = Vector2.Cross(point - triangle[0], triangle[2] - triangle[0]) / area;
            var w = Vector2.Cross(triangle[1] - triangle[0], point - triangle[0]) / area;
            var normal = (a.Normal * (1 - v - w) + b.Normal * v + c.Normal * w).Unit();
            return new MeshBuilder.Surface(
                a.Position * (1 - v - w) + b.Position * v + c.Position * w + normal * lift, normal, a.Bone);
        }
    }

    /// <summary>The part of one convex polygon that lies within another, counter-clockwise one.</summary>
    private static List<Vector2> Common(Vector2[] subject, Vector2[] within)
    {
        // Cuts the subject along one edge of the other polygon after another and keeps what lies
        // on the left. The subject may run either way round and keeps its direction.
        var left = subject.ToList();
        for (var i = 0; i < within.Length && left.Count > 0; i++)
        {
            var (from, along) = (within[i], within[(i + 1) % within.Length] - within[i]);
            var kept = new List<Vector2>();
            for (var k = 0; k < left.Count; k++)
            {
                var (here, next) = (left[k], left[(k + 1) % left.Count]);
                var (a, b) = (Vector2.Cross(along, here - from), Vector2.Cross(along, next - from));
                if (a >= 0)
                    kept.Add(here);
                // One of a and b is negative and the other is not, so a - b is never zero here.
                // With a = 3 and b = -1 the cut lies at 0.75 of the way.
                if (a >= 0 != b >= 0)
                    kept.Add(here + (next - here) * (a / (a - b)));
            }

            left = kept;
        }

        return left;
    }

    /// <summary>
    /// Expects a counter-clockwise outline. Points in a straight line are allowed.
    /// </summary>
    private static bool IsConvex(Vector2[] outline)
    {
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b, c) = (outline[i], outline[(i + 1) % outline.Length], outline[(i + 2) % outline.Length]);
            if (Vector2.Cross(b - a, c - b) < 0)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Twice the area, positive for counter-clockwise outlines: a unit square gives 2. Callers use
    /// the sign alone.
    /// </summary>
    private static float Area(ReadOnlySpan<Vector2> outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
            area += Vector2.Cross(outline[i], outline[(i + 1) % outline.Length]);
        return area;
    }

    /// <summary>
    /// Starts at the right and runs counter-clockwise, as the other helpers need it.
    /// </summary>
    private static Vector2[] Ellipse(Vector2 half, int sides)
    {
        var points = new Vector2[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            points[i] = new Vector2(cos, sin) * half;
        }

        return points;
    }

    /// <summary>Reads "x,y/x,y/…"; with mirror=yes the other half follows the way back.</summary>
    private static Vector2[] Outline(Node node)
    {
        var points = node.Text("outline").Split('/').Select(pair =>
        {
            var parts = pair.Split(',');
            return parts.Length == 2 && TryNumber(parts[0], out var x) && TryNumber(parts[1], out var y)
                ? new Vector2(x, y)
                : throw node.Error($"\"{pair}\" is not a point of an outline");
        }).ToList();
        if (node.Bool("mirror"))
        {
            // Points on the axis are not doubled: "0,1/0.2,0/0,-1" gains only (-0.2, 0) and has
            // four points.
            for (var i = points.Count - 1; i >= 0; i--)
            {
                if (points[i].X != 0)
                    points.Add(points[i] with { X = -points[i].X });
            }
        }

        // Counted after mirroring, so two points off the axis are enough with mirror=yes.
        if (points.Count < 3)
            throw node.Error("an outline needs three points or more");
        if (Area(CollectionsMarshal.AsSpan(points)) < 0)
            points.Reverse();
        var scale = node.Float("scale", 1);
        return [.. points.Select(p => p * scale)];
    }

    /// <summary>
    /// Moves the edges inwards by the given width. Expects a counter-clockwise outline whose
    /// neighbouring points lie apart, since directions are taken between them.
    /// </summary>
    private static Vector2[] Shrink(Vector2[] outline, float by)
    {
        var inner = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]);
            var inward = new Vector2(-before.Y - after.Y, before.X + after.X);
            var length = inward.Length();
            // A sharper corner must move farther to keep the rim equally wide: by itself on a
            // straight line, 1.41 times that at a right angle, at most 2.5 times. Where the
            // outline turns straight back, the inward directions cancel out and the tip is pulled
            // back along its edge instead.
            inner[i] = length < 0.01f ? outline[i] - before * by : outline[i] + inward / length * MathF.Min(by * 2 / length, by * 2.5f);
        }

        return inner;
    }

    /// <summary>Cuts a polygon into triangles, ear by ear.</summary>
    private static List<(int A, int B, int C)> Cut(Vector2[] points, Node node)
    {
        var left = Enumerable.Range(0, points.Length).ToList();
        var triangles = new List<(int, int, int)>();
        while (left.Count > 2)
        {
            var ear = -1;
            for (var i = 0; i < left.Count && ear < 0; i++)
            {
                var (a, b, c) = (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);
                // An ear is a corner that turns left and whose triangle holds no other remaining
                // point, so cutting it off leaves the rest whole. Points in a straight line are no
                // ears.
                if (Vector2.Cross(points[b] - points[a], points[c] - points[a]) > 0
                    && left.TrueForAll(p => p == a || p == b || p == c || !Holds(points[a], points[b], points[c], points[p])))
                    ear = i;
            }

            if (ear < 0)
                throw node.Error("this outline crosses itself, or its bevel is too wide");
            // Indices into points, counter-clockwise. Each round takes one point away, so five
            // points give three triangles.
            triangles.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }

        return triangles;
    }

    /// <summary>
    /// Expects a counter-clockwise triangle; points on its edges count as held.
    /// </summary>
    private static bool Holds(Vector2 a, Vector2 b, Vector2 c, Vector2 p) =>
        Vector2.Cross(b - a, p - a) >= 0 && Vector2.Cross(c - b, p - b) >= 0 && Vector2.Cross(a - c, p - c) >= 0;
}
