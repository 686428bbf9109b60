using System.Text.RegularExpressions;
using Engine;
using Game;

namespace Desktop.Tests;

public sealed partial class GalleryTests
{
    /// <summary>The chat gives each name the room that it takes when it comes, and news run through theirs.</summary>
    private static readonly string[] fitting = ["ChatUI", "HorseUI"];

    [Fact]
    public void EveryExhibitOpensAndRunsWithoutAWindow()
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
                Assert.DoesNotContain(runtime.Roots.SelectMany(static root => root.GetInChildren<Label>()).Where(static label => label.Object.IsActive).Select(static label => label.Text), IsMisspelt);
            if (exhibit.Kind == "window" && !Array.Exists(fitting, exhibit.Name.StartsWith))
                TryLongNames(runtime);
        });
        return failure is null ? null : $"{exhibit}: {failure}";
    }

    /// <summary>Players call themselves what they like: the widest name stays in its place, too.</summary>
    private static void TryLongNames(Runtime runtime)
    {
        var labels = CanvasRoot.Current.Object.GetInChildren<Label>().Where(static label => !label.CutsOff && People().IsMatch(label.Text)).ToArray();
        var heights = labels.Select(static label => label.ShownSize.Y).ToArray();
        foreach (var label in labels)
            label.Text = People().Replace(label.Text, new string('W', 16));
        runtime.Advance();
        Assert.All(labels.Zip(heights), static entry =>
        {
            var (label, height) = entry;
            var (room, taken) = (label.Rect.Size, label.ShownSize);
            Assert.True(taken.X < room.X + 2 && (taken.Y < height + 2 || taken.Y < room.Y + 2), $"{label.Object.Parent?.Name}/{label.Object.Name} has room for {room}, not for {taken}: {label.Text}");
        });
    }

    /// <summary>Those whom the exhibits show.</summary>
    [GeneratedRegex(@"\b(Anna?|Old Tobias|Greta Holm|Mirabel|The Cooper|Young Sam|Wren|Odo|Ben|Ysra|Wenna Marsh|Tessa|Tansy|Sela|Pip|Maximiliana|Mara|Ivo|Hask|Finn|Corvin|Cleo|Bram)\b")]
    private static partial Regex People();

    private static bool IsMisspelt(string words) => Slip().IsMatch(Tag().Replace(words, ""));

    /// <summary>A number that sticks to its word, a sign without a space behind it, "1 days" and "2 day".</summary>
    [GeneratedRegex(@"\d[a-z]{3}|[a-z]{2}x?\d|[a-z][,;:!?][A-Za-z\d+]|[a-z]{2}\(|\b1 [a-z]+s\b(?!:)|(?<!\w)(?!1 )\d+ (day|hour|time|star|Diamond|hero)\b")]
    private static partial Regex Slip();

    [GeneratedRegex("</?(color|size)[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();
}
