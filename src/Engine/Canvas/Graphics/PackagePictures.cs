namespace Engine;

/// <summary>Knows the pictures of the package "pictures" by its index, without their pixels.</summary>
internal sealed class PackagePictures(Packages packages) : IPictureSource
{
    private const string Name = "pictures";

    private readonly Dictionary<string, Picture> index = new(StringComparer.OrdinalIgnoreCase);
    private Package? indexed;

    public Picture? FindPicture(string path)
    {
        // An update may have brought another package.
        if (indexed is null || packages.Find(Name) != indexed)
            ReadIndex();
        return index.GetValueOrDefault(path);
    }

    private void ReadIndex()
    {
        index.Clear();
        foreach (var line in packages.ReadNodes($"{Name}/{Name}") ?? [])
        {
            var size = line.Vector2("size");
            index[line.Name] = new Picture(line.Name, (int)size.X, (int)size.Y, RectReader.ReadSides(line, "border"));
        }

        indexed = packages.Find(Name);
    }
}
