using Engine;
using Game;

namespace Desktop.Tests;

public sealed class GalleryTests
{
    [Fact]
    public void Every_exhibit_opens_and_runs_without_a_window()
    {
        var content = GalleryContent.Here;
        Assert.Contains(new Gallery(content).Exhibits, static e => e.Kind == "window");
        var models = new ModelLibrary(content.Read);

        // What a gallery has read belongs to one thread.
        var threads = Environment.ProcessorCount;
        var failures = Enumerable.Range(0, threads).AsParallel().WithDegreeOfParallelism(threads)
            .SelectMany(thread => new Gallery(GalleryContent.Here).Exhibits.Where((_, index) => index % threads == thread).Select(exhibit => Try(exhibit, models)))
            .OfType<string>();
        Assert.Empty(failures);
    }

    /// <summary>Tells what went wrong, if anything did.</summary>
    private static string? Try(Exhibit exhibit, ModelLibrary models)
    {
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true, Seed = 1 });
        runtime.Provide(models);
        var failure = Record.Exception(() =>
        {
            exhibit.Show();
            runtime.Advance(0.5);
        });
        return failure is null ? null : $"{exhibit}: {failure}";
    }
}
