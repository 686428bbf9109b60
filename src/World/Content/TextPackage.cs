using System.IO.Compression;
using ClientCore;

namespace World;

/// <summary>A package of texts, as the build puts them beside the program.</summary>
public static class TextPackage
{
    private const string Settings = "settings";

    /// <summary>All its texts by their names.</summary>
    /// <exception cref="WorldException">It is missing or damaged.</exception>
    public static Dictionary<string, string> Read(string folder, string name) => Open(folder, name, static zip =>
    {
        Dictionary<string, string> texts = [];
        foreach (var entry in zip.Entries)
        {
            using StreamReader reader = new(entry.Open());
            texts[entry.FullName] = reader.ReadToEnd();
        }
        return texts;
    });

    /// <summary>Sees whether a package of any kind is there to its end, and reads no more than its list.</summary>
    /// <inheritdoc cref="Read"/>
    public static void Check(string folder, string name) => Open(folder, name, static zip => zip.Entries.Count);

    private static T Open<T>(string folder, string name, Func<ZipArchive, T> read)
    {
        var file = Path.Combine(folder, name + ".pack");
        if (!File.Exists(file))
            throw new WorldException($"{file} is missing. Unpack or build the game again.");
        try
        {
            using Stream package = name == Settings ? new MemoryStream(SettingsPackage.Unwrap(File.ReadAllBytes(file)) ?? []) : File.OpenRead(file);
            using ZipArchive zip = new(package);
            return read(zip);
        }
        catch (InvalidDataException)
        {
            throw new WorldException($"{file} is damaged. Unpack or build the game again.");
        }
    }
}
