/*
 * Checks what the log file holds after failed starts, and that a log that can't be written does no
 * harm. The starts run as processes without a display, while the full disk is tried within the
 * test's own process.
 */
using Engine;
using World;

namespace Desktop.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-log").FullName;
    /// <summary>
    /// The sink is static and outlives the test, so Dispose puts back the one found here.
    /// </summary>
    private readonly Action<string> sink = Log.Sink;

    public void Dispose()
    {
        Log.Sink = sink;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TellsWhyAStartFailedButNeverInTheLogOfAGameThatRuns()
    {
        const string Line = "The player can sign in.";
        var log = Path.Combine(folder, "log.txt");
        File.WriteAllText(log, Line);
        // While the player's folder is owned, as by a running game, a failed start must leave the
        // log as it is.
        using (Ownership.Take(Path.Combine(folder, "player")))
        {
            Start();
            Start("--gallery", "axe");
            Assert.Equal(Line, File.ReadAllText(log));
        }

        Start();
        Assert.Contains(GameWindow.NoScreen, File.ReadAllText(log));

        void Start(params string[] more) => Assert.Equal(1, VirtualScreen.Run(display: null, ["--data", folder, .. more]).Code);
    }

    [Fact]
    public void AFullDiskDoesNotEndTheGame()
    {
        if (!File.Exists("/dev/full"))
            return;
        // Each write to /dev/full fails for want of space.
        File.CreateSymbolicLink(Path.Combine(folder, "log.txt"), "/dev/full");
        LogFile.Open(folder, "log.txt");
        // The second message shows that logging also bears a call after a failed one.
        for (var i = 0; i < 2; i++)
            Log.Info("more than there is room for");
    }
}
