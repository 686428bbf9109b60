/*
 * Runs whole builds over small content folders made by each test, then checks either the mistakes
 * that Build returns or the entries that it packed. xUnit makes a new instance of the class for
 * each case, so content starts empty and Dispose deletes it afterwards. A test first writes its
 * sources through the indexer, then calls Build, and only then Read, which sees what the last
 * build left on disk. Assert.Empty(content.Build()) is therefore both the step that makes the
 * packages and the check that nothing was wrong.
 */
using System.Text;
using SkiaSharp;

namespace Content.Tests;

public sealed class BuildTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void ARuleDrawsOnePictureForEachRowWithItsValues()
    {
        // The fill $face isn't known to the recipe itself; it comes from the row for which the
        // picture that uses the recipe is being drawn.
        content["pictures/a.txt"] = """
            set metal
              row gold face=ffc000
              row blue face=0000ff
            recipe plate
              box fill=$face
            picture Kit/Plate-{metal} size=10,20 border=2,3
              use plate
            """;

        Assert.Empty(content.Build());

        // The entry is in lower case although the rule says Kit/Plate-.
        using var picture = SKBitmap.Decode(content.Read("pictures", "kit/plate-blue.png"));
        // Size 10,20 comes out as 20 by 40 pixels, two for each unit, so pixel 10,20 is the middle
        // of the picture.
        Assert.Equal((20, 40, new SKColor(0, 0, 255)), (picture.Width, picture.Height, picture.GetPixel(10, 20)));
        // The list goes by name, blue before gold, although the set has gold first. A border of
        // two numbers is written out as four: 2,3 becomes 2,3,2,3.
        Assert.Equal(
            "picture \"kit/plate-blue\" size=10,20 border=2,3,2,3\npicture \"kit/plate-gold\" size=10,20 border=2,3,2,3\n",
            Encoding.UTF8.GetString(content.Read("pictures", "pictures.txt")));
    }

    [Fact]
    public void APictureThatLiesThereAsAFileNeedsNoRule()
    {
        using var drawn = new SKBitmap(6, 4);
        drawn.Erase(SKColors.Red);
        content.Write("pictures/back/Map.png", drawn.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        // The rule of the same name differs in both size and colour, so the result shows which of
        // the two won.
        content["pictures/a.txt"] = "picture back/map size=8,8\n  box fill=0000ff";

        Assert.Empty(content.Build());

        using var picture = SKBitmap.Decode(content.Read("pictures", "back/map.png"));
        // The file keeps its own 6 by 4 red pixels; the rule would have given 16 by 16 blue ones.
        Assert.Equal((6, 4, SKColors.Red), (picture.Width, picture.Height, picture.GetPixel(3, 2)));
        // The listed size is half the pixels, 6,4 to 3,2, and not the 8,8 of the rule.
        Assert.Equal("picture \"back/map\" size=3,2\n", Encoding.UTF8.GetString(content.Read("pictures", "pictures.txt")));
    }

    [Fact]
    public void APictureOfAMapShowsWhatItsPiecesHoldNow()
    {
        // The picture reaches the rock only through a chain: map002 uses map001, which holds the
        // piece maps/land, whose model holds scenery/rock. Only that last file changes between the
        // two builds.
        content["pictures/a.txt"] = "picture place size=8,8\n  figure map/map002 around=180 height=0 span=0.1";
        content["map/map002.txt"] = "node map002\n  use map/map001";
        content["map/map001.txt"] = "node map001\n  piece maps/land";
        content["models/maps/land.txt"] = "model land\n  scenery rock";
        // The indexer has no getter; the chain works because an assignment yields the value
        // assigned.
        content["models/colors.txt"] = content["models/parts/hat.txt"] = content["rigs/post.txt"] = "";

        // Both calls build in the same folders. If the second took over the picture of the first
        // because its own rule hadn't changed, it would still be red.
        Assert.True(Middle("ff0000") is { Red: > 100, Blue: 0 });
        Assert.True(Middle("0000ff") is { Red: 0, Blue: > 100 });

        SKColor Middle(string rock)
        {
            content["models/scenery/rock.txt"] = $"model rock\n  box all size=2,2,2 color={rock}";
            Assert.Empty(content.Build());
            using var picture = SKBitmap.Decode(content.Read("pictures", "place.png"));
            // Size 8,8 gives 16 by 16 pixels, so 8,8 is the middle, where the rock must show.
            return picture.GetPixel(8, 8);
        }
    }

    [Fact]
    public void OnlyPackagesWhoseContentChangedAreWrittenAgain()
    {
        content["ui/A.txt"] = "window A";
        content["tables/cards.txt"] = "cards";
        content.Build();
        // An old date serves as a mark: whatever the next build writes loses it, so the test needs
        // no waiting for the clock to move on.
        var past = new DateTime(2001, 1, 1);
        File.SetLastWriteTimeUtc(content.Package("ui"), past);
        File.SetLastWriteTimeUtc(content.Package("tables"), past);

        content["ui/A.txt"] = "window B";
        Assert.Empty(content.Build());

        Assert.Equal("window B", Encoding.UTF8.GetString(content.Read("ui", "a.txt")));
        Assert.NotEqual(past, File.GetLastWriteTimeUtc(content.Package("ui")));
        // The cards didn't change, so their package must keep the old date.
        Assert.Equal(past, File.GetLastWriteTimeUtc(content.Package("tables")));

        // With its last source gone the package must go too, or it would stay behind from the
        // earlier build.
        content.Remove("tables/cards.txt");
        content.Build();
        Assert.False(File.Exists(content.Package("tables")));
    }

    [Fact]
    public void AllMistakesAreToldAtOnceAndNothingIsWritten()
    {
        content["pictures/a.txt"] = """
            picture a size=8,8
              box fill=nocolor
            picture b
              disc fill=ffffff
            picture c size=8,8
              blob
              box width=3
              use nothing
              shape dragon fill=ffffff
            picture {metals} size=8,8
            """;
        content["ui/A.txt"] = "window \"A";
        // Needs a file system that tells upper from lower case; elsewhere this would overwrite
        // ui/A.txt.
        content["ui/a.txt"] = "window A";

        // The order counts too: by file, then by line, with ui/A.txt before ui/a.txt.
        Assert.Equal(
            [
                "pictures/a.txt(2): error: there is no colour \"nocolor\"",
                "pictures/a.txt(3): error: a picture needs a size",
                "pictures/a.txt(6): error: \"blob\" is no layer of a picture",
                "pictures/a.txt(7): error: box has no attribute \"width\"",
                "pictures/a.txt(8): error: there is no recipe \"nothing\"",
                "pictures/a.txt(9): error: there is no shape \"dragon\"",
                "pictures/a.txt(10): error: there is no set \"metals\"",
                "ui/A.txt(1): error: a quote is not closed",
                "ui/a.txt(1): error: differs from ui/A.txt only by case",
            ],
            content.Build());
        Assert.False(File.Exists(content.Package("ui")));
    }

    [Fact]
    public void TemplatesAreReadAsTheGameReadsThemAndTheirPicturesAreDrawn()
    {
        // A family, unlike a picture rule, is drawn only for the names that something asks for.
        content["pictures/a.txt"] = """
            set tint
              row red face=ff0000
              row blue face=0000ff
            family icon/{tint} size=8,8
              box fill=$face
            """;
        content["ui/A.txt"] = """
            window A
              image seal picture=Icon/Red
              image other picture=icon/green
              text title "A" bind=mTitle style=heading
              button close on=onClose width=wide
              blob
            """;

        var mistakes = content.Build();

        Assert.Equal([3, 4, 4, 5, 5, 6], mistakes.Select(m => int.Parse(m.Split('(', ')')[1])));
        Assert.Contains("ui/A.txt(3): error: there is no picture \"icon/green\"", mistakes);

        content["ui/A.txt"] = "window A\n  image seal picture=Icon/Red";
        Assert.Empty(content.Build());
        // The list goes by name, so if the unused icon/blue had been drawn, it would stand before
        // icon/red.
        Assert.StartsWith("picture \"icon/red\"", Encoding.UTF8.GetString(content.Read("pictures", "pictures.txt")));
    }

    [Theory]
    [InlineData("effect")]
    [InlineData("map")]
    [InlineData("scenes")]
    [InlineData("heroes")]
    [InlineData("heroesinui")]
    public void TemplatesAreReadWhereverTheyLie(string folder)
    {
        content[$"{folder}/a.txt"] = "node a\n  blob";
        // Assert.Single hands back the only mistake and fails if there are none or several.
        Assert.StartsWith($"{folder}/a.txt(2): error:", Assert.Single(content.Build()));
    }

    [Fact]
    public void AHeroWhoseModelNobodyKnowsFailsTheBuild()
    {
        content["heroes/Nobody.txt"] = "node Nobody\n  model heroes/Nobody";

        Assert.StartsWith("heroes/Nobody.txt(2): error: ", Assert.Single(content.Build()));
    }

    [Fact]
    public void TheIconsOfTablesAreDrawn()
    {
        content["pictures/a.txt"] = "set tint\n  row red face=ff0000\nfamily icon/{tint} size=8,8\n  box fill=$face";
        content["settings/itemgift.tsv"] = "type\ticonName\n1\tred\n1\tgreen\n1\t";
        Assert.Equal(["settings/itemgift.tsv(3): error: there is no picture \"Icon/green\""], content.Build());

        content["settings/itemgift.tsv"] = "type\ticonName\n1\tred";
        Assert.Empty(content.Build());
        Assert.StartsWith("picture \"icon/red\"", Encoding.UTF8.GetString(content.Read("pictures", "pictures.txt")), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void APartOfATemplateCountsOnTheClassAroundIt()
    {
        // Built alone, the part has no class around it in which mPanel could be looked up.
        content["ui/hud/part.txt"] = "box part bind=mPanel";
        Assert.Equal(["ui/hud/part.txt(1): error: no class above has a field mPanel"], content.Build());

        content["ui/A.txt"] = "window A\n  UGUI_BlackScreen\n  use ui/hud/part";
        // Only the mistake about mPanel must be gone; whatever else this short window lacks
        // doesn't matter here.
        Assert.DoesNotContain(content.Build(), static m => m.Contains("mPanel"));
    }

    /// <summary>Read without end, such a film would keep the game from starting.</summary>
    [Fact]
    public void WhatIsAPartOfItselfFailsTheBuild()
    {
        // The film uses itself twice, and each of the two lines must be told.
        content["films/splash.txt"] = "film\n  use films/splash\n  use films/splash";
        content["ui/A.txt"] = "window A\n  use ui/B";
        content["ui/B.txt"] = "box part\n  use ui/A\n  use ui/A";
        // In the circle of A and B the mistake is told in B, at the lines that lead back to A, and
        // not a second time in A.
        Assert.Equal(
            [
                "films/splash.txt(2): error: films/splash includes itself", "films/splash.txt(3): error: films/splash includes itself",
                "ui/B.txt(2): error: ui/A includes itself", "ui/B.txt(3): error: ui/A includes itself",
            ],
            content.Build().Where(static line => line.Contains("itself")));
    }

    /// <summary>
    /// The first case names no mistakes, so the array is empty and the build must be clean. In the
    /// last one the tags cross, and both closing tags are told.
    /// </summary>
    [Theory]
    [InlineData("<color=red>stop</color>, {0} <size=20>left</size>")]
    [InlineData("<color=red>stop", "<color> does not end")]
    [InlineData("stop</size>", "</size> ends nothing")]
    [InlineData("<color=red><size=20>stop</color></size>", "</color> ends nothing", "</size> ends nothing")]
    public void TagsInWordsEnd(string words, params string[] mistakes)
    {
        content["ui/A.txt"] = $"window A\n  text title \"{words}\"";

        Assert.Equal(mistakes.Select(m => $"ui/A.txt(2): error: {m}"), content.Build());
    }
}
