using System.Text.RegularExpressions;
using Engine;
using Game;

namespace Desktop.Tests;

public sealed partial class GalleryTests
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
            if (exhibit.Kind == "window")
                Assert.Empty(runtime.Roots.SelectMany(static root => root.GetInChildren<Label>()).Where(static label => label.Object.IsActive).Select(static label => label.Text).Where(IsMisspelt));
        });
        return failure is null ? null : $"{exhibit}: {failure}";
    }

    private static bool IsMisspelt(string words) => Slip().IsMatch(Tag().Replace(words, ""));

    /// <summary>A number that sticks to its word, a sign without a space behind it, "1 days" and "2 day".</summary>
    [GeneratedRegex(@"\d[a-z]{3}|[a-z]{2}x?\d|[a-z][,;:!?][A-Za-z\d+]|[a-z]{2}\(|\b1 [a-z]+s\b(?!:)|(?<!\w)(?!1 )\d+ (day|hour|time|star|Diamond|hero)\b")]
    private static partial Regex Slip();

    [GeneratedRegex("</?(color|size)[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();
}
