/*
 * Gives a test a temporary folder with content, out and cache in it. Write and Remove change the
 * sources, Build runs a new ContentBuild over the three folders, and Read unpacks one entry of a
 * package. Packages and cache stay until Dispose, so a second Build meets what the first one left.
 * Read needs a Build that wrote the package.
 */
using System.IO.Compression;
using System.Text;
using ClientCore;

namespace Content.Tests;

/// <summary>A small content folder of its own with everything that a build makes of it.</summary>
public sealed class ContentFolder : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;

    public string this[string file]
    {
        set => Write(file, Encoding.UTF8.GetBytes(value));
    }

    public void Write(string file, byte[] bytes)
    {
        var path = Path.Combine(root, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }

    public void Remove(string file) => File.Delete(Path.Combine(root, "content", file));

    /// <returns>The mistakes, with paths from the content folder.</returns>
    public string[] Build()
    {
        Directory.CreateDirectory(Path.Combine(root, "content"));
        var build = new ContentBuild(Path.Combine(root, "content"), Path.Combine(root, "out"), Path.Combine(root, "cache"));
        // Cuts off the temporary path, so that tests can compare with "ui/A.txt(1): error: ...".
        return [.. build.Run().Lines.Select(l => l.Replace(Path.Combine(root, "content") + "/", ""))];
    }

    public string Package(string name) => Path.Combine(root, "out", name + ".pack");

    public byte[] Read(string package, string entry)
    {
        var file = File.ReadAllBytes(Package(package));
        using ZipArchive zip = new(new MemoryStream(package == "settings" ? SettingsPackage.Unwrap(file)! : file));
        using var stream = zip.GetEntry(entry)!.Open();
        using var copy = new MemoryStream();
        stream.CopyTo(copy);
        return copy.ToArray();
    }

    public void Dispose() => Directory.Delete(root, true);
}
