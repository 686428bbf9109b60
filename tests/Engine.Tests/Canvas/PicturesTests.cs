/*
 * Checks where Pictures gets names and sizes from: the pictures.txt index of a package folder, or
 * the bytes of a file added under an address. Each test has a runtime and a temporary folder of
 * its own, and Dispose ends the runtime before it deletes the folder it was given.
 */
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
        // No package is there yet. This miss must not be remembered, because the same name has to
        // be found once the folder is added.
        Assert.Null(pictures.Find("Icon/Gem"));

        Directory.CreateDirectory(Path.Combine(folder, "pictures"));
        File.WriteAllText(
            Path.Combine(folder, "pictures", "pictures.txt"), "picture \"icon/gem\" size=64,48 border=1,2,3,4\n");
        runtime.Single<Packages>().AddFolder(folder);
        var gem = pictures.Find("Icon/Gem");
        Assert.Equal(new Picture("icon/gem", 64, 48, (1, 2, 3, 4)), gem);
        // Another spelling in upper and lower case yields the very same object.
        Assert.Same(gem, pictures.Find("icon/gem"));
        Assert.Null(pictures.Find("icon/gold"));

        Directory.CreateDirectory(Path.Combine(folder, "images", "halfbody"));
        File.WriteAllText(Path.Combine(folder, "images", "halfbody", "pictures.txt"), "picture 991 size=480,560\n");
        // Three bytes are no image, so the size of 480 by 560 can only come from the index.
        File.WriteAllBytes(Path.Combine(folder, "images", "halfbody", "991.png"), [1, 2, 3]);
        var hero = runtime.Single<Packages>().Load<Picture>("images/halfbody", "991").Asset!;
        Assert.Equal(hero, pictures.Find("images/halfbody/991"));
        Assert.Equal([1, 2, 3], runtime.Single<PackagePictures>().ReadFile(hero.Path));
    }

    [Theory]
    [InlineData("89504E470D0A1A0A0000000D4948445200000140000000B4", 320, 180)]
    [InlineData("FFD8FFE000044A46FFFFC2000B0800B401400301", 320, 180)]
    [InlineData("FFD8FFE000044A46", 0, 0)]
    [InlineData("FFD8FFE0000000000000000000", 0, 0)]
    [InlineData("3C68746D6C3E", 0, 0)]
    [InlineData("", 0, 0)]
    public void AFileFromElsewhereTellsItsSize(string digits, int width, int height)
    {
        var pictures = runtime.Single<Pictures>();
        var file = Convert.FromHexString(digits);
        var added = pictures.Add("https://x/y.png", file);
        // A width of 0 marks bytes that tell no size. Add then returns null and keeps nothing, so
        // Find and ReadFile return null for that address too.
        Assert.Equal(width == 0 ? null : new Picture("https://x/y.png", width, height), added);
        Assert.Equal(added, pictures.Find("https://x/y.png"));
        Assert.Equal(width == 0 ? null : file, pictures.ReadFile("https://x/y.png"));
    }
}
