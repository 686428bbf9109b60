using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Content;

/// <summary>
/// Keeps what took work to make, named by a digest of everything that it was made from, so that the next build makes
/// only what changed.
/// </summary>
public sealed class MadeFiles(string folder)
{
    private readonly ConcurrentDictionary<string, bool> used = [];

    public static string Digest(string text) => Digest(Encoding.UTF8.GetBytes(text));

    public static string Digest(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes))[..32];

    public bool Has(string digest, string extension)
    {
        var file = Path.Combine(folder, digest + extension);
        used[file] = true;
        return File.Exists(file);
    }

    /// <summary>Makes a file unless it is there.</summary>
    /// <returns>Where it is.</returns>
    public string Get(string digest, string extension, Func<byte[]> make)
    {
        var file = Path.Combine(folder, digest + extension);
        used[file] = true;
        if (!File.Exists(file))
            WriteWhole(file, make());
        return file;
    }

    /// <summary>Drops what this build had no use for.</summary>
    public void Prune()
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.EnumerateFiles(folder).Where(f => !used.ContainsKey(f)))
            File.Delete(file);
    }

    /// <summary>Writes a file so that a build that is broken off leaves the old one or none.</summary>
    public static void WriteWhole(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var partial = $"{file}.{Guid.NewGuid():N}.part";
        File.WriteAllBytes(partial, bytes);
        BusyFiles.Move(partial, file);
    }
}
