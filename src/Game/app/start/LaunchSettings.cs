namespace Game;

/// <summary>What a run of the game is handed by the program that starts it.</summary>
public sealed record LaunchSettings
{
    /// <summary>The folder with the packages and start-up files.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The base address of the web interface unless the start-up settings name another; empty for that of the build.</summary>
    public string WebApiUrl { get; init; } = "";

    /// <summary>Where start-up files and packages are fetched from.</summary>
    public string ContentAddress => new Uri(Path.GetFullPath(ContentFolder) + Path.DirectorySeparatorChar).AbsoluteUri;
}
