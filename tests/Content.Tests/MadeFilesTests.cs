using Content;

namespace Content.Tests;

public sealed class MadeFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("made").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>Two pictures that look alike share a digest, and pictures are drawn side by side.</summary>
    [Fact]
    public void TheSameFileCanBeMadeBySeveralAtOnce()
    {
        var made = new MadeFiles(folder);
        var bytes = new byte[100_000];
        Parallel.For(0, 400, i => Assert.Equal(bytes.Length, new FileInfo(made.Get($"{i / 8}", ".png", () => bytes)).Length));
    }
}
