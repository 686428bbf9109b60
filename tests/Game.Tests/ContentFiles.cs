using Engine;

namespace Game.Tests;

/// <summary>The content as it stands in the house.</summary>
internal static class ContentFiles
{
    public static string Folder { get; } = Find();

    /// <summary>The models of the content. All games share them, for nothing changes a model once it is read.</summary>
    public static ModelLibrary Models { get; } = ShareModels();

    public static string Read(string path) => File.ReadAllText(Path.Combine(Folder, path));

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "animators")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The content folder is not above the tests.");
        return Path.Combine(folder.FullName, "content");
    }

    private static ModelLibrary ShareModels()
    {
        var packages = new[] { "models", "rigs" }.ToDictionary(static name => name, static name => PackageFiles.Open(Folder, name)!);
        return new ModelLibrary(path => path.Split('/', 2) is [var package, var file] ? packages[package].ReadText(file.ToLowerInvariant()) : null);
    }
}
