using System.IO.Compression;
using ClientCore;

namespace World;

/// <summary>A package of texts, as the build puts them beside the program.</summary>
public static class TextPackage
{
    private const string Settings = "settings";

    /// <summary>All its texts by their names.</summary>
    /// <exception cref="WorldException">It is missing or damaged.</exception>
    public static Dictionary<string, string> Read(string folder, string name)
    {
        var file = Path.Combine(folder, name + ".pack");
        if (!File.Exists(file))
            throw new WorldException($"{file} is missing. Unpack or build the game again.");
        try
        {
            var package = File.ReadAllBytes(file);
            if (name == Settings)
                package = SettingsPackage.Unwrap(package) ?? [];
            using ZipArchive zip = new(new MemoryStream(package));
            Dictionary<string, string> texts = [];
            foreach (var entry in zip.Entries)
            {
                using StreamReader reader = new(entry.Open());
                texts[entry.FullName] = reader.ReadToEnd();
            }
            return texts;
        }
        catch (InvalidDataException)
        {
            throw new WorldException($"{file} is damaged. Unpack or build the game again.");
        }
    }
}
