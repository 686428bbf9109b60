using System.Security.Cryptography;
using Engine;

namespace Game;

/// <summary>Where downloaded content lies: first beside, then among the files that the game reads.</summary>
/// <param name="documents">The folder for both, with a slash at its end.</param>
internal sealed class ContentFolders(string documents)
{
    /// <summary>What was fetched and is not in its place yet.</summary>
    public string Arrived { get; } = Path.GetFullPath(documents + "tmp/");

    /// <summary>What the game reads.</summary>
    public string Installed { get; } = Path.GetFullPath(documents + "Raw/");

    /// <summary>Lists what has arrived.</summary>
    public string ArrivedList => Arrived + "downloadedlist.txt";

    /// <summary>Whether a path that a server names is that of a file inside these folders.</summary>
    public bool Holds(string path)
    {
        var file = Path.GetFullPath(Path.Combine(Installed, path));
        return file.StartsWith(Installed, StringComparison.Ordinal) && !Path.EndsInDirectorySeparator(file)
            && file[Installed.Length..] != Path.GetFileName(ArrivedList);
    }

    /// <summary>Whether a file is there with exactly that content. Large files take a while, so it is found out beside the game.</summary>
    public static Task<bool> Is(string file, string digest) => Task.Run(() =>
    {
        if (!File.Exists(file))
            return false;
        using var content = File.OpenRead(file);
        return IsDigest(MD5.HashData(content), digest);
    });

    public static bool IsDigest(byte[] found, string digest) => Convert.ToHexString(found).Equals(digest, StringComparison.OrdinalIgnoreCase);

    /// <summary>Nothing waits to be put in its place any more.</summary>
    public void ForgetArrived()
    {
        if (File.Exists(ArrivedList))
            BusyFiles.Delete(ArrivedList);
    }

    public void DeleteAll()
    {
        foreach (var folder in (ReadOnlySpan<string>)[Arrived, Installed])
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    }
}
