namespace Game;

/// <summary>What a run of the game is handed by the program that starts it.</summary>
public sealed record LaunchSettings
{
    /// <summary>The folder with the packages.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Where start-up settings and pictures are fetched from, with a slash at its end; none for the folder of the packages.</summary>
    public string? StartUpAddress { get; init; }

    /// <summary>The base address of the web interface unless the start-up settings name another; empty for that of the build.</summary>
    public string WebApiUrl { get; init; } = "";

    /// <summary>
    /// The public key of those who may patch the game by scripts: the blob of an RSA key, in Base64. Without one no
    /// patch script runs. It is read from the file "patch.key" beside the program.
    /// </summary>
    public string PatchKey { get; init; } = ReadBesideProgram("patch.key");

    internal string ContentAddress => StartUpAddress ?? new Uri(Path.GetFullPath(ContentFolder) + Path.DirectorySeparatorChar).AbsoluteUri;

    private static string ReadBesideProgram(string name)
    {
        var file = Path.Combine(AppContext.BaseDirectory, name);
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }
}
