namespace Engine;

/// <summary>All pictures by path: one cache for everybody. What was not found is asked for again the next time.</summary>
public sealed class Pictures
{
    private readonly Dictionary<string, Picture> known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Who is asked for pictures that are not known yet; the packages where nobody else was named.</summary>
    public IPictureSource Source { get; set; } = new PackagePictures(Runtime.Current.Single<Packages>());

    /// <summary>The picture at a path, or none.</summary>
    public Picture? Find(string path)
    {
        if (known.TryGetValue(path, out var picture))
            return picture;
        picture = Source.FindPicture(path);
        if (picture is not null)
            known.Add(path, picture);
        return picture;
    }

    /// <summary>Makes a picture known that no package holds, such as one from the web.</summary>
    public void Add(Picture picture) => known[picture.Path] = picture;
}
