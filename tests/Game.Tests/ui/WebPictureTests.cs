/*
 * Tests how UGUI_DownloadImageFromServer fills images from web addresses: what it fetches, what it
 * keeps on disk, and what it shows when there is no picture. The constructor builds a window with
 * two images and puts one picture into a FakeWeb, whose Requests list tells how often the loader
 * really asked. Pictures arrive while real time passes, so the tests wait through Until instead of
 * counting frames.
 */
using System.Buffers.Binary;
using Engine;

namespace Game.Tests;

public sealed class WebPictureTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly FakeWeb web = new();
    private readonly UGUI_DownloadImageFromServer loader;
    private readonly Image[] images;

    public WebPictureTests()
    {
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              UGUI_DownloadImageFromServer needSetNativeSize=yes
              image first
              image second
            """);
        var window = stage.Open<TestWindow>("BagUI").Object;
        loader = window.Get<UGUI_DownloadImageFromServer>()!;
        images = [.. window.GetInChildren<Image>()];
        web.Put("banner", Picture(300, 80));
    }

    public void Dispose()
    {
        stage.Dispose();
        web.Dispose();
    }

    [Fact]
    public void APictureIsFetchedOnceAndThenKept()
    {
        // Both images ask for the same address before any answer is there, and one request has to
        // serve both.
        foreach (var image in images)
            loader.DownloadImage(image, web.Address + "banner");
        Until(() => images.All(static i => i.Picture is not null));
        Assert.Equal(300, images[0].Rect.Width);
        Assert.Single(web.Requests);

        images[0].Picture = null;
        loader.DownloadImage(images[0], web.Address + "banner");
        Until(() => images[0].Picture is not null);
        Assert.Single(web.Requests);

        // The kept file no longer holds a picture, so the loader must notice this and fetch again,
        // which makes the second request.
        File.WriteAllText(Directory.GetFiles(stage.Runtime.Single<WebPictures>().Folder).Single(), "torn");
        images[0].Picture = null;
        loader.DownloadImage(images[0], web.Address + "banner");
        Until(() => images[0].Picture is not null);
        Assert.Equal(2, web.Requests.Count);
    }

    [Fact]
    public void WithoutAPictureTheUsualOneShowsAndNothingIsKept()
    {
        web["page"] = "<html>";
        var usual = new Picture("usual", 10, 10);
        foreach (var address in new[] { web.Address + "page", web.Address + "missing", "file:///etc/hostname", "" })
        {
            images[0].Picture = null;
            loader.DownloadImage(images[0], address, usual);
            Until(() => images[0].Picture == usual);
        }

        Assert.False(Directory.Exists(stage.Runtime.Single<WebPictures>().Folder));
    }

    [Fact]
    public void AnImageShowsWhatItWasLastAskedFor()
    {
        loader.DownloadImage(images[0], web.Address + "banner");
        web.Put("other", Picture(20, 20));
        loader.DownloadImage(images[0], web.Address + "other");
        // The second image asks for the banner so that the wait also covers its arrival. By then a
        // late banner would have replaced the first image's picture and its width would be 300,
        // not 20.
        loader.DownloadImage(images[1], web.Address + "banner");
        Until(() => images[0].Picture is not null && images[1].Picture is not null);
        Assert.Equal(20, images[0].Picture!.Width);
    }

    private static byte[] Picture(int width, int height)
    {
        // Just enough of a PNG to read its size: the start of the signature, then width and height
        // as big-endian numbers at 16 and 20.
        var file = new byte[24];
        ((ReadOnlySpan<byte>)[0x89, (byte)'P', (byte)'N', (byte)'G']).CopyTo(file);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), height);
        return file;
    }

    private void Until(Func<bool> condition)
    {
        // The sleep gives the web's answers real time to arrive. After 3000 rounds the condition
        // is asked once more, so a wait in vain fails the test.
        for (var i = 0; i < 3000 && !condition(); i++)
        {
            stage.Runtime.Advance();
            Thread.Sleep(1);
        }

        Assert.True(condition());
    }
}
