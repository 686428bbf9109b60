/*
 * Checks that a WindowPlace comes back from its folder as it was kept, that unusable files count
 * as none, and that a place knows whether it can be seen on the given screens. Each test has a
 * temporary folder of its own, which Dispose deletes.
 */
using System.Numerics;

namespace Desktop.Tests;

public sealed class WindowPlaceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-place").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ComesBackAsItWasLeft()
    {
        Assert.Null(WindowPlace.Read(folder));
        WindowPlace place = new(-1500, 30, 1000, 600, FillsScreen: true);
        place.Keep(folder);
        Assert.Equal(place, WindowPlace.Read(folder));
        (place with { Width = 0, Height = 0 }).Keep(folder);
        // A place without a size must not replace the one kept before.
        Assert.Equal(place, WindowPlace.Read(folder));
    }

    /// <summary>
    /// No height, a height of a million and broken JSON give null and no exception.
    /// </summary>
    [Theory]
    [InlineData("""{"x":0,"y":0,"width":0,"height":720}""")]
    [InlineData("""{"x":0,"y":0,"width":1280,"height":1000000}""")]
    [InlineData("[")]
    public void APlaceThatNoWindowCanHaveIsNone(string kept)
    {
        File.WriteAllText(Path.Combine(folder, "window.json"), kept);
        Assert.Null(WindowPlace.Read(folder));
    }

    /// <summary>A second screen stands to the left of a small one.</summary>
    [Theory]
    [InlineData(-1500, 30, 1000, true)]
    [InlineData(-500, 30, 1000, true)]
    [InlineData(100, 50, 1280, true)]
    [InlineData(160, 50, 1280, false)]
    [InlineData(60, 90, 1280, false)]
    [InlineData(-2200, 30, 1280, false)]
    public void KnowsWhetherItIsSeen(int x, int y, int width, bool isSeen) =>
        Assert.Equal(isSeen, new WindowPlace(x, y, width, width * 9 / 16, false).IsSeen((new Vector2(-1920, 0), 1920, 1080), (Vector2.Zero, 1366, 768)));
}
