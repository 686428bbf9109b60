/*
 * Builds a long list from node text, scrolls it in a session and times the pictures, then has
 * BareQuads time the same artist's quads. That second run must come last and while the session
 * lives, since it takes its quads from what the artist drew.
 */
using System.Numerics;
using System.Text;
using Desktop;
using Engine;

namespace Bench;

/// <summary>A list of a thousand nodes that scrolls, beside a loop that draws the same quads.</summary>
internal static class LongList
{
    private const int RowCount = 250;
    private const double PictureTime = 1 / 60.0;

    public static void Run()
    {
        var window = BenchWindow.Shared;
        using var artist = new Artist();
        var time = 0.0;
        // Set by the session's start callback, which must have run before the loop first touches
        // it.
        ScrollView view = null!;
        using var session = new Session(window, () => view = Fill());
        var ours = FrameTimes.Of(() =>
        {
            time += PictureTime;
            // Swings between 0 and 1 from the middle; a full swing takes about 21 seconds of game
            // time, or 1,257 pictures.
            view.NormalizedPosition = new Vector2(0, 0.5f + 0.5f * (float)Math.Sin(time * 0.3));
            session.Advance(PictureTime);
            window.BeginPicture();
            session.Draw(artist, window.Area);
            window.EndPicture();
        });
        // A quad is two triangles.
        Console.WriteLine($"  {artist.TriangleCount / 2:N0} quads a picture");
        FrameTimes.Print(ours, BareQuads.Measure(artist));
    }

    /// <summary>Each row is four nodes: a ground, a picture and two texts.</summary>
    private static ScrollView Fill()
    {
        var runtime = Runtime.Current;
        runtime.Single<Packages>().AddFolder(BuiltContent.Here.Folder);
        var text = new StringBuilder("""
            window list
              image frame picture=kit/window size=1100,680
                scroll rows size=1000,600
                  column lines size=1000,100 top=0 gap=4 fits=yes

            """);
        for (var i = 0; i < RowCount; i++)
        {
            // The margin of the closing quotes leaves eight blanks before the row, two more than
            // before the column that holds it. The empty last line ends the text with a line
            // break, without which the next row would join it. Powers are scattered but
            // repeatable: row 13 gets 2947.
            text.Append($"""
                        image row{i} picture=kit/row size=1000,60
                          image sign picture=icon/box_quality_{i % 7} left=12 size=48,48
                          text name "Player number {i} of the ranking" left=80 size=500,40 font=20 valign=middle
                          text power "{i * 7919 % 100000}" right=30 size=200,40 font=20 bold=yes outline=1.5 align=right valign=middle

                """);
        }

        var lines = NodeReader.Read(text.ToString(), "list");
        var template = new TemplateReader(runtime, path => path == "list" ? lines : null).Read("list")!;
        return template.Clone(CanvasRoot.Current.Object).GetInChildren<ScrollView>().First();
    }
}
