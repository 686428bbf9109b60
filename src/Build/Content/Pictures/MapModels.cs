using System.Numerics;
using Engine;

namespace Content;

/// <summary>
/// Puts the pieces of a map together, so that pictures can show it like a figure: "map/map002" is the land of that map.
/// Pebbles and the like are left out and, where something stands all around, what is on the side from which one looks.
/// </summary>
internal sealed class MapModels(string contentFolder, ModelReader reader)
{
    /// <summary>Pictures say in heights what they show, and that is the same for each map.</summary>
    private const float Height = 10;

    private const float NearSide = -11.5f;

    public static bool Has(string name) => name.StartsWith("map/", StringComparison.Ordinal);

    public Model Read(string name)
    {
        var lines = Lines(name).ToList();
        var isRing = lines.Exists(static line => line.Name == "map/ring/places");
        List<Vector3> positions = [], normals = [];
        List<uint> colors = [];
        List<ushort> triangles = [];
        foreach (var piece in lines.Where(static line => line.Kind == "piece"))
        {
            var mesh = reader.Read(piece.Name).Mesh;
            var place = Matrix4x4.CreateScale(piece.Vector3("scale", Vector3.One))
                * Matrix4x4.CreateFromQuaternion(Turn.FromDegrees(piece.Vector3("turn")))
                * Matrix4x4.CreateTranslation(piece.Vector3("at"));
            var first = positions.Count;
            positions.AddRange(mesh.Positions.Select(p => Vector3.Transform(p, place)));
            normals.AddRange(mesh.Normals.Select(n => Vector3.TransformNormal(n, place)));
            colors.AddRange(mesh.Colors);
            if (positions.Count > ushort.MaxValue)
                throw piece.Error("this map has too many corners for a picture");
            var hidesOthers = isRing && piece["look"] != "ground";
            foreach (var corners in mesh.Triangles.SkipLast(mesh.MarkCount * 3).Select(corner => (ushort)(first + corner)).Chunk(3))
            {
                if (!hidesOthers || Array.Exists(corners, c => positions[c].Z > NearSide))
                    triangles.AddRange(corners);
            }
        }

        return new Model
        {
            Name = name,
            Height = Height,
            Mesh = new Mesh { Positions = [.. positions], Normals = [.. normals], Colors = [.. colors], Bones = new byte[positions.Count], Triangles = [.. triangles] },
        };
    }

    /// <summary>What a map is made of; it may take over another one.</summary>
    private IEnumerable<Node> Lines(string name)
    {
        var file = Path.Combine(contentFolder, $"{name}.txt");
        if (!File.Exists(file))
            throw new ContentException("there is no such map", file, 1);
        return NodeReader.Read(File.ReadAllText(file), file)
            .SelectMany(static map => map.Children)
            .SelectMany(line => line.Kind == "use" && line.Name.StartsWith("map/map", StringComparison.Ordinal) ? Lines(line.Name) : [line]);
    }
}
