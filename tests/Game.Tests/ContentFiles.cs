namespace Game.Tests;

/// <summary>The content as it stands in the house.</summary>
internal static class ContentFiles
{
    public static string Folder { get; } = Find();

    public static string Read(string path) => File.ReadAllText(Path.Combine(Folder, path));

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "animators")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The content folder is not above the tests.");
        return Path.Combine(folder.FullName, "content");
    }
}
