using System.Collections.Concurrent;

namespace Engine;

/// <summary>All pictures by path: one cache for everybody. What was not found is asked for again the next time.</summary>
public sealed class Pictures
{
    private readonly Dictionary<string, Picture> known = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, byte[]> files = [];
    private readonly PackagePictures packaged = Runtime.Current.Single<PackagePictures>();

    public Pictures() => Source = packaged;

    /// <summary>Who is asked for pictures that are not known yet; the packages where nobody else was named.</summary>
    public IPictureSource Source { get; set; }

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
    /// <param name="file">Its PNG or JPEG file.</param>
    /// <returns>None when the file is neither.</returns>
    public Picture? Add(string path, byte[] file)
    {
        if (PictureFile.SizeOf(file) is not var (width, height))
            return null;
        files[path] = file;
        return known[path] = new Picture(path, width, height);
    }

    /// <summary>The contents of the file of a picture that was found or added. Any thread may ask.</summary>
    public byte[]? ReadFile(string path) => files.GetValueOrDefault(path) ?? packaged.ReadFile(path);
}
