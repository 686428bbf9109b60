namespace Engine.Tests;

public sealed class PicturesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void TheIndexOfThePackageTellsSizesAndWhatIsMissingIsAskedForAgain()
    {
        var pictures = runtime.Single<Pictures>();
        Assert.Null(pictures.Find("Icon/Gem"));

        Directory.CreateDirectory(Path.Combine(folder, "pictures"));
        File.WriteAllText(
            Path.Combine(folder, "pictures", "pictures.txt"), "picture \"icon/gem\" size=64,48 border=1,2,3,4\n");
        runtime.Single<Packages>().AddFolder(folder);
        var gem = pictures.Find("Icon/Gem");
        Assert.Equal(new Picture("icon/gem", 64, 48, (1, 2, 3, 4)), gem);
        Assert.Same(gem, pictures.Find("icon/gem"));
        Assert.Null(pictures.Find("icon/gold"));
    }
}
