namespace Engine;

/// <summary>The pictures of one package, whose sizes its index tells without their pixels.</summary>
internal sealed class PictureIndex
{
    /// <summary>The name of the index, and of the package that most pictures are in.</summary>
    public const string Name = "pictures";

    private readonly Dictionary<string, Picture> pictures = new(StringComparer.OrdinalIgnoreCase);

    public PictureIndex(Package package)
    {
        var start = package.Name == Name ? "" : package.Name + "/";
        foreach (var line in package.ReadNodes(Name) ?? [])
        {
            var size = line.Vector2("size");
            pictures[line.Name] = new Picture(start + line.Name, (int)size.X, (int)size.Y, RectReader.ReadSides(line, "border"));
        }
    }

    public Picture? Find(string name) => pictures.GetValueOrDefault(name);
}
