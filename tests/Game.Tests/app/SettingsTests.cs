/*
 * Reads the game's tables from a settings.pack that the test writes itself, first damaged and then
 * whole. GameFromPackages links the other content folders into a temporary one, so no other source
 * of tables can hide a failure. Starter runs the loading as a component would, and the button of
 * the error message makes it run again.
 */
using System.IO.Compression;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class SettingsTests : IDisposable
{
    /// <summary>
    /// Static, because the initializer of the next field needs it and cannot use an instance field.
    /// Dispose deletes the folder, so it serves a single test.
    /// </summary>
    private static readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    private readonly GameFromPackages game = new(folder);

    public void Dispose()
    {
        game.Dispose();
        // Comes after the game's own Dispose, since the game works from this folder. The packages
        // in it are symbolic links: deleting removes the links and leaves their targets.
        Directory.Delete(folder, true);
    }

    [Fact]
    public void DamagedTablesAreToldAndReadAgainWhenThePlayerWants()
    {
        var file = SettingsPackage.Wrap(Zip(("map.tsv", "id\tmusic\n1\tcity")));
        // One byte is missing at the end, which is enough for the package to be refused. A table
        // that was not read is an empty text, not an error.
        File.WriteAllBytes(Path.Combine(folder, "settings.pack"), file[..^1]);
        new SceneObject("root").Add<Starter>();
        game.Runtime.Advance(0.5);
        Assert.Contains(game.Texts, static t => t.StartsWith("The game's data could not be read.", StringComparison.Ordinal));
        Assert.Equal("", Global.getSettingsData("map"));

        File.WriteAllBytes(Path.Combine(folder, "settings.pack"), file);
        game.Click("okBtn");
        // Gives up after 30 frames, and the check below then fails instead of the test hanging.
        for (var frame = 0; frame < 30 && !Global.settingsLoaded; frame++)
            game.Runtime.Advance();
        // The table was packed as "map.tsv" and is found as "Map": neither the ending nor the case
        // counts.
        Assert.Equal("id\tmusic\n1\tcity", Global.getSettingsData("Map"));
        Assert.Equal("", Global.getSettingsData("story_1"));

        // Icons follow while the game goes on.
        var waiting = Global.iconPaths.Count;
        Assert.InRange(waiting, 24, 5000);
        // Half the paths, rounded up, is the number of frames: 24 paths get 12 and 25 get 13. The
        // list is empty in time only if a frame takes two on average.
        game.Runtime.Advance((waiting + 1) / 2 * Clock.FrameLength);
        Assert.Empty(Global.iconPaths);
    }

    private static byte[] Zip(params (string Name, string Text)[] files)
    {
        using var stream = new MemoryStream();
        // The archive writes its directory when it is disposed, so the inner block must end before
        // the stream is read. The last argument keeps the stream open for that.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, true))
        {
            foreach (var (name, text) in files)
            {
                using var writer = new StreamWriter(zip.CreateEntry(name).Open());
                writer.Write(text);
            }
        }

        return stream.ToArray();
    }

    /// <summary>A game whose tables are nowhere but in the folder of a test.</summary>
    private sealed class GameFromPackages(string folder) : GameStage(_ =>
    {
        foreach (var package in Directory.EnumerateDirectories(ContentFiles.Folder).Where(static f => Path.GetFileName(f) != "settings"))
            Directory.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(package)), package);
        GameContent.Open(folder);
    });

    private sealed class Starter : Component
    {
        protected override void OnStart() => Run(Global.loadSettings());
    }
}
