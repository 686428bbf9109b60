using System.Numerics;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>A flat thing cut from an outline, with a bevelled rim in its own colour: blades, shields, wings.</summary>
    private void MakeBlade(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var outline = Outline(node);
        var thick = node.Float("thick", 0.03f) / 2;
        var bevel = node.Float("bevel", 0.025f);
        var face = palette.Find(node.Text("color", "metal"), node);
        var rim = palette.Find(node.Text("edge", node.Text("color", "metal") + "+"), node);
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
    /// surface from the front, or from behind with from=back.
    /// </summary>
    private void MakePatch(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var name = node.Text("on", "face");
        if (!surfaces.TryGetValue((name, isLeft), out var surface) && !surfaces.TryGetValue((name, false), out surface))
            throw node.Error($"no shape above is kept as \"{name}\"");
        var color = palette.Find(node.Text("color", "dark"), node);
        var depth = node.Text("from", "front") == "back" ? -1f : 1f;
        var lift = PatchLift * (1 + node.Int("layer")) * skeleton.Unit;
        var outline = node.Has("outline") ? Outline(node) : Ellipse(node.Vector2("size", new Vector2(0.05f)) / 2, node.Int("sides", 8));
        var towards = Place(bone, new Vector3(0, 0, -depth)) - Place(bone, Vector3.Zero);
        towards = towards.Unit();
        var firstCorner = mesh.CornerCount;
        var firstTriangle = mesh.TriangleCount;
        var middle = Lay(outline.Aggregate(Vector2.Zero, (sum, p) => sum + p) / outline.Length);
        var rim = outline.Select(Lay).ToArray();
        for (var i = 0; i < rim.Length; i++)
            mesh.Triangle(middle, rim[i], rim[(i + 1) % rim.Length]);
        mesh.Face(firstCorner, firstTriangle, -towards);

        int Lay(Vector2 point)
        {
            var from = Place(bone, new Vector3(point, depth));
            if (!mesh.Strike(from, towards, surface, out var hit, out var normal, out var on))
                throw node.Error($"this patch reaches beyond \"{name}\"");
            return mesh.Corner(hit + normal * lift, on, color);
        }
    }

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
            for (var i = points.Count - 1; i >= 0; i--)
            {
                if (points[i].X != 0)
                    points.Add(points[i] with { X = -points[i].X });
            }
        }

        if (points.Count < 3)
            throw node.Error("an outline needs three points or more");
        var area = 0f;
        for (var i = 0; i < points.Count; i++)
            area += Cross(points[i], points[(i + 1) % points.Count]);
        if (area < 0)
            points.Reverse();
        var scale = node.Float("scale", 1);
        return [.. points.Select(p => p * scale)];
    }

    private static Vector2[] Shrink(Vector2[] outline, float by)
    {
        var inner = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]);
            var inward = new Vector2(-before.Y - after.Y, before.X + after.X);
            var length = inward.Length();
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
                if (Cross(points[b] - points[a], points[c] - points[a]) > 0
                    && left.TrueForAll(p => p == a || p == b || p == c || !Holds(points[a], points[b], points[c], points[p])))
                    ear = i;
            }

            if (ear < 0)
                throw node.Error("this outline crosses itself, or its bevel is too wide");
            triangles.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }

        return triangles;
    }

    private static bool Holds(Vector2 a, Vector2 b, Vector2 c, Vector2 p) =>
        Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
