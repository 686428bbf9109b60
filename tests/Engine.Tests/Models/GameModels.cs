/*
 * Gives tests the shipped models, read through one shared reader from the content folder, which a
 * walk up from the test binaries finds.
 */
namespace Engine.Tests;

/// <summary>The models that the game ships with.</summary>
internal static class GameModels
{
    /// <summary>
    /// Static fields start in written order, so this must stay above the reader.
    /// </summary>
    private static readonly string content = FindContent();
    private static readonly ModelReader reader = ModelReader.From(content);

    public static Model Read(string name)
    {
        // xUnit runs test classes in parallel, and they share this reader.
        lock (reader)
            return reader.Read(name);
    }

    public static IEnumerable<Model> All(string folder) => Directory.EnumerateFiles(Path.Combine(content, "models", folder), "*.txt")
        .Select(f => Read($"{folder}/{Path.GetFileNameWithoutExtension(f)}"));

    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "Vesmar.slnx")))
            folder = folder.Parent;
        return Path.Combine(folder.FullName, "content");
    }
}
