namespace Engine;

/// <summary>
/// Knows the pictures of the packages: those of the package "pictures" by their names, those of others with the
/// package in front, as in "images/halfbody/991".
/// </summary>
public sealed class PackagePictures : IPictureSource
{
    private readonly Packages packages = Runtime.Current.Single<Packages>();

    public Picture? FindPicture(string path)
    {
        if (packages.Resource<PictureIndex>($"{PictureIndex.Name}/{PictureIndex.Name}")?.Find(path) is { } picture)
            return picture;
        var slash = path.LastIndexOf('/');
        return slash < 0 ? null : packages.Resource<PictureIndex>($"{path[..slash]}/{PictureIndex.Name}")?.Find(path[(slash + 1)..]);
    }

    /// <summary>The contents of the file of a picture that was found. Any thread may ask.</summary>
    public byte[]? ReadFile(string path) =>
        packages.ReadFile($"{PictureIndex.Name}/{path}.png") ?? packages.ReadFile($"{path}.png");
}
