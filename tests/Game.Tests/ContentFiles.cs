/*
 * Finds the content folder above the test binaries and offers it in two forms: the folder itself,
 * and a temporary one in which the packages are links and the settings tables are written anew by
 * WorldContent.TableOf. Models and effects are read from the first form once and handed to a
 * runtime through Share. The static properties are filled in the order in which they are written,
 * so Folder has to stay above those whose initialisers use it.
 */
using Engine;
using World;

namespace Game.Tests;

/// <summary>The content as it stands in the house.</summary>
internal static class ContentFiles
{
    private const string Settings = "settings";

    public static string Folder { get; } = Find();

    /// <summary>The same as a game finds it: with the rows that the build writes for the stages of the campaign.</summary>
    public static string Built { get; } = Build();

    public static ModelLibrary Models { get; } = ReadModels();

    private static EffectLibrary Effects { get; } = ReadEffects();

    /// <summary>Gives a game the models and effects that others have made already. Nothing changes them once they are read.</summary>
    public static void Share(Runtime runtime)
    {
        runtime.Provide(Models);
        runtime.Provide(Effects);
    }

    public static string Read(string path) => File.ReadAllText(Path.Combine(Folder, path));

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the folder of the binaries until one holds content/animators. At the root
        // Parent is null and the search throws, which tests see wrapped in a
        // TypeInitializationException, as this runs in a static initialiser.
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "animators")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The content folder is not above the tests.");
        return Path.Combine(folder.FullName, "content");
    }

    private static string Build()
    {
        var built = Directory.CreateTempSubdirectory("content").FullName;
        // Deleting a folder with all it holds removes the links themselves and does not follow
        // them, so the real packages stay.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(built, true);
        foreach (var package in Directory.EnumerateDirectories(Folder).Select(static folder => Path.GetFileName(folder)))
        {
            // Settings must not be a link: the tables written below would then land in the real
            // content folder.
            if (package != Settings)
                Directory.CreateSymbolicLink(Path.Combine(built, package), Path.Combine(Folder, package));
        }

        var tables = Directory.CreateDirectory(Path.Combine(built, Settings)).FullName;
        foreach (var table in Directory.EnumerateFiles(Path.Combine(Folder, Settings)).Select(static file => Path.GetFileNameWithoutExtension(file)))
            File.WriteAllText(Path.Combine(tables, table + ".tsv"), WorldContent.TableOf(Folder, table));
        return built;
    }

    private static ModelLibrary ReadModels()
    {
        var packages = new[] { "models", "rigs" }.ToDictionary(static name => name, static name => PackageFiles.Open(Folder, name)!);
        // "models/Axe/Body.x" is split at the first slash only and asks the package "models" for
        // "axe/body.x". A path without a slash gives null, and a package other than these two
        // throws.
        return new ModelLibrary(path => path.Split('/', 2) is [var package, var file] ? packages[package].ReadText(file.ToLowerInvariant()) : null);
    }

    private static EffectLibrary ReadEffects()
    {
        EffectLibrary library = new();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Folder, "effects")))
            library.Add(NodeReader.Read(File.ReadAllText(file), file));
        return library;
    }
}
