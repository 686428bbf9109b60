using System.Numerics;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>What lies low is drawn darker, as if the ground took its light. The ground itself is not.</summary>
    private const float OwnLight = 1.25f;

    /// <summary>
    /// A painted landscape. Its strokes lie over each other in their order: ways along a path of x and z, or spots
    /// where that has one point. With "rise" the land climbs below the stroke.
    /// </summary>
    private void MakeGround(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector2("size", new Vector2(10));
        var step = node.Float("step", 1.5f);
        var strokes = node.Children.ConvertAll(ReadStroke);
        var color = palette.Find(node.Text("color", "leaf"), node);
        var (columns, rows) = ((int)MathF.Ceiling(size.X / step) + 1, (int)MathF.Ceiling(size.Y / step) + 1);
        var corners = new int[columns * rows];
        var paints = new Vector3[columns * rows];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var isEdge = column == 0 || row == 0 || column == columns - 1 || row == rows - 1;
                var stray = isEdge ? Vector2.Zero : (new Vector2(Chance(column, row), Chance(row, column + 91)) - new Vector2(0.5f)) * step * 0.7f;
                var at = new Vector2(column / (columns - 1f) - 0.5f, row / (rows - 1f) - 0.5f) * size + stray;
                var (height, paint) = Paint(at);
                var slope = new Vector3(Paint(at - Vector2.UnitX).Height - Paint(at + Vector2.UnitX).Height, 2, Paint(at - Vector2.UnitY).Height - Paint(at + Vector2.UnitY).Height);
                var place = Place(bone, new Vector3(at.X, height, at.Y));
                var up = (Place(bone, new Vector3(at.X, height, at.Y) + slope) - place).Unit();
                var light = OwnLight * (0.95f + 0.07f * Chance(column + 7, row + 3));
                paints[row * columns + column] = new Vector3(paint.R, paint.G, paint.B);
                corners[row * columns + column] = mesh.Corner(
                    new MeshBuilder.Surface(place, up, bone), new Color(paint.R * light, paint.G * light, paint.B * light));
            }
        }

        for (var row = 1; row < rows; row++)
        {
            for (var column = 1; column < columns; column++)
            {
                var near = (row - 1) * columns + column;
                var far = near + columns;

                // Split between corners that are alike, so that the edge of a road is no saw.
                if (Vector3.Distance(paints[near - 1], paints[far]) <= Vector3.Distance(paints[near], paints[far - 1]))
                    mesh.Quad(corners[near - 1], corners[near], corners[far], corners[far - 1]);
                else
                    mesh.Quad(corners[near], corners[far], corners[far - 1], corners[near - 1]);
            }
        }

        (float Height, Color Color) Paint(Vector2 point)
        {
            var (height, paint) = (0f, color);
            foreach (var stroke in strokes)
            {
                var share = Math.Clamp((stroke.Width / 2 - stroke.DistanceTo(point)) / stroke.Soft + 0.5f, 0, 1);
                share *= share * (3 - 2 * share);
                height += stroke.Rise * share;
                if (stroke.Color is { } own)
                    paint = Color.Between(paint, own, share);
            }

            return (height, paint);
        }
    }

    private Stroke ReadStroke(Node node)
    {
        if (node.Kind != "stroke")
            throw node.Error($"ground is painted in strokes, not in \"{node.Kind}\"");
        Check(node);
        var path = node.Text("path").Split('/').Select(p => p.Split(',') is [var x, var z] && TryNumber(x, out var right) && TryNumber(z, out var ahead)
            ? new Vector2(right, ahead)
            : throw node.Error($"\"{p}\" is no point of the ground")).ToArray();
        return new Stroke(
            path, node.Float("width", 4), Math.Max(node.Float("soft", 2), 0.01f), node.Float("rise"),
            node["color"] is { } color ? palette.Find(color, node) : null);
    }

    /// <summary>From 0 to 1, always the same for a place.</summary>
    private static float Chance(int x, int z)
    {
        var bits = (uint)(x * 374761393 + z * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177;
        return (bits >> 8 & 0xffff) / 65535f;
    }

    private sealed record Stroke(Vector2[] Path, float Width, float Soft, float Rise, Color? Color)
    {
        public float DistanceTo(Vector2 point)
        {
            var nearest = Vector2.Distance(point, Path[0]);
            for (var i = 1; i < Path.Length; i++)
            {
                var way = Path[i] - Path[i - 1];
                var share = Math.Clamp(Vector2.Dot(point - Path[i - 1], way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
                nearest = Math.Min(nearest, Vector2.Distance(point, Path[i - 1] + way * share));
            }

            return nearest;
        }
    }
}
