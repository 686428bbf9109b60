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
    }

    [Theory]
    [InlineData("""{"x":0,"y":0,"width":0,"height":720}""")]
    [InlineData("""{"x":0,"y":0,"width":1280,"height":1000000}""")]
    [InlineData("[")]
    public void APlaceThatNoWindowCanHaveIsNone(string kept)
    {
        File.WriteAllText(Path.Combine(folder, "window.json"), kept);
        Assert.Null(WindowPlace.Read(folder));
    }

    /// <summary>A second screen stands to the left of the first.</summary>
    [Theory]
    [InlineData(-1500, true)]
    [InlineData(-500, false)]
    public void KnowsItsScreen(int x, bool isThere) =>
        Assert.Equal(isThere, new WindowPlace(x, 30, 1000, 600, false).IsOn(new Vector2(-1920, 0), 1920, 1080));
}
