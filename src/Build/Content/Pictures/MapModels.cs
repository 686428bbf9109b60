using Engine;

namespace Content;

/// <summary>
/// Makes models of whole maps, so that pictures can show them like figures: "map/map002" is all that stands on that map.
/// Pebbles and the like are left out and, where something stands all around, what is on the side from which one looks.
/// </summary>
internal sealed class MapModels(string contentFolder, ModelReader reader)
{
    private const float NearSide = -11.5f;
    private const float HighestFloor = 0.05f;

    public static bool Has(string name) => name.StartsWith("map/", StringComparison.Ordinal);

    public Model Read(string name)
    {
        var lines = Lines(name).ToList();
        var pieces = lines.Where(static line => line.Kind == "piece").Select(static piece => string.Join(
            ' ', piece.Attributes.Where(static a => a.Key is "at" or "turn" or "scale").Select(static a => $"{a.Key}={a.Value}").Prepend($"  {piece.Name.Replace('/', ' ')}")));
        var map = reader.Make(NodeReader.Read(string.Join('\n', pieces.Prepend("model map height=10")), FileOf(name))[0]);
        var mesh = map.Mesh;
        var isRing = lines.Exists(static line => line.Name == "map/ring/places");
        return new Model
        {
            Name = name,
            Height = map.Height,
            Mesh = new Mesh
            {
                Positions = mesh.Positions,
                Normals = mesh.Normals,
                Colors = mesh.Colors,
                Bones = mesh.Bones,
                Triangles = [.. mesh.Triangles.SkipLast(mesh.MarkCount * 3).Chunk(3).Where(corners => !isRing || !IsInTheWay(corners)).SelectMany(static corners => corners)],
            },
        };

        bool IsInTheWay(ushort[] corners) =>
            Array.TrueForAll(corners, c => mesh.Positions[c].Z < NearSide) && Array.Exists(corners, c => mesh.Positions[c].Y > HighestFloor);
    }

    /// <summary>What a map is made of; it may take over another one.</summary>
    private IEnumerable<Node> Lines(string name) => NodeReader.Read(File.Exists(FileOf(name)) ? File.ReadAllText(FileOf(name)) : throw new ContentException("there is no such map", FileOf(name), 1), FileOf(name))
        .SelectMany(static map => map.Children)
        .SelectMany(line => line.Kind == "use" && line.Name.StartsWith("map/map", StringComparison.Ordinal) ? Lines(line.Name) : [line]);

    private string FileOf(string name) => Path.Combine(contentFolder, $"{name}.txt");
}
