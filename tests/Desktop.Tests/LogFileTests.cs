using Engine;

namespace Desktop.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-log").FullName;
    private readonly Action<string> sink = Log.Sink;

    public void Dispose()
    {
        Log.Sink = sink;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFullDiskDoesNotEndTheGame()
    {
        if (!File.Exists("/dev/full"))
            return;
        File.CreateSymbolicLink(Path.Combine(folder, "log.txt"), "/dev/full");
        LogFile.Open(folder);
        for (var i = 0; i < 2; i++)
            Log.Info("more than there is room for");
    }
}
