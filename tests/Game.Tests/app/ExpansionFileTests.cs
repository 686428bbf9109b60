/*
 * Checks that on Android the game starts only once its expansion file is found, and that elsewhere
 * it starts without one. The nested Store answers what start-up asks about the device and counts
 * the fetches. Each case starts the game and looks after 0.8 s; where it has not begun, the file
 * then appears and the test looks again.
 */
using Engine;

namespace Game.Tests;

public sealed class ExpansionFileTests
{
    [Theory]
    [InlineData(false, null, null, 0, true)]
    [InlineData(true, "/obb", "main.obb", 0, true)]
    [InlineData(true, "/obb", null, 1, false)]
    [InlineData(true, null, null, 0, false)]
    public void TheGameBeginsOnceItsExpansionFileIsThere(bool isAndroid, string? folder, string? file, int fetched, bool begins)
    {
        // The game goes no further while a picture is shown.
        using FakeWeb web = new();
        // The start of a PNG: signature, a 13-byte header chunk, width 0x0400 = 1024 and height
        // 0x0200 = 512.
        web.Put("splash.jpg", [0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 4, 0, 0, 0, 2, 0]);
        using var runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
        var files = runtime.Provide<ExpansionFiles>(new Store(isAndroid, folder) { File = file });
        Launch.Begin(new LaunchSettings { ContentFolder = ContentFiles.Built, StartUpAddress = web.Address }, "ExpansionFile");
        runtime.Advance(0.8);
        Assert.Equal((fetched, begins), (((Store)files).Fetched, runtime.Roots.Find("Splash") is not null));
        if (begins)
            return;
        ((Store)files).File = "main.obb";
        runtime.Advance(0.8);
        // Without a folder there is nowhere to look, so even a file that appears does not let the
        // game begin.
        Assert.Equal(folder is not null, runtime.Roots.Find("Splash") is not null);
    }

    private sealed class Store(bool isAndroid, string? folder) : ExpansionFiles
    {
        public string? File { get; set; }

        public int Fetched { get; private set; }

        public override bool RunsOnAndroid => isAndroid;

        public override string? Folder => folder;

        public override string? FindMain(string folder) => File;

        public override void Fetch() => Fetched++;
    }
}
