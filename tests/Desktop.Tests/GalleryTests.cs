using Engine;
using Game;

namespace Desktop.Tests;

public sealed class GalleryTests
{
    [Fact]
    public void Every_exhibit_opens_and_runs_without_a_window()
    {
        var gallery = new Gallery(GalleryContent.Here);
        Assert.Contains(gallery.Exhibits, static e => e.Kind == "window");
        foreach (var exhibit in gallery.Exhibits)
        {
            using var runtime = new Runtime(new RuntimeOptions { FailFast = true, Seed = 1 });
            var failure = Record.Exception(() =>
            {
                exhibit.Show();
                runtime.Advance(0.5);
            });
            Assert.True(failure is null, $"{exhibit}: {failure}");
        }
    }
}
