/*
 * Checks which size of a picture the cache picks for a window, and that a picture that can't be
 * unpacked is given up for good. The second test packs a picture, spoils its bytes, and lets the
 * cache fail on it. Afterwards asking again must be cheap as well as fruitless.
 */
using System.IO.Compression;
using Engine;

namespace Desktop.Tests;

public sealed class PictureCacheTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-pictures").FullName;
    private readonly Runtime runtime = new();

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The picture is 1080 high, so a window of 540 needs half of it, one of 720 two thirds, and
    /// one of 1080 all.
    /// </summary>
    [Theory]
    [InlineData(540, 1)]
    [InlineData(720, PictureCache.TwoThirds)]
    [InlineData(1080, 0)]
    public void ABackgroundIsAsSharpAsItsWindowIsLarge(int window, int size) =>
        Assert.Equal(size, PictureCache.SizeOf(new Picture("back", 1920, 1080), window));

    [Fact]
    public void NobodyWaitsForADamagedPicture()
    {
        var file = Path.Combine(folder, "images.pack");
        using (var package = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            using var picture = package.CreateEntry("torn.png").Open();
            picture.Write(new byte[5000]);
        }

        // The first bytes behind the head of the entry say how it is packed.
        var bytes = File.ReadAllBytes(file);
        // An entry's head has 30 fixed bytes and then its name, here 8, so the data starts at byte
        // 38. Set bits there name a block type that deflate does not have.
        bytes.AsSpan(30 + "torn.png".Length, 4).Fill(0xff);
        File.WriteAllBytes(file, bytes);
        runtime.Single<Packages>().AddFolder(folder);
        runtime.Single<Packages>().Load("images");

        using var atlas = new Atlas<uint>();
        var cache = new PictureCache(atlas);
        cache.BeginPicture(runtime.Single<Pictures>(), 1);
        var torn = new Picture("images/torn", 64, 64);
        // The first request finds nothing yet, but sets off the loading that is awaited next.
        Assert.False(cache.Find(torn, 64).IsValid);
        // True means that nothing is under way any more, even though the loading failed.
        Assert.True(cache.AwaitNewcomers(TimeSpan.FromSeconds(20), static () => { }));

        // Windows ask for all their pictures sixty times a second.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.False(cache.Find(torn, 64).IsValid);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
