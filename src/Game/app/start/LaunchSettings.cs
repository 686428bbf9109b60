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

    internal string ContentAddress => StartUpAddress ?? new Uri(Path.GetFullPath(ContentFolder) + Path.DirectorySeparatorChar).AbsoluteUri;
}
