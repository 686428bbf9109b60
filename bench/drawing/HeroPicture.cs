/*
 * Measures one window twice within a single session and with the same artist, so that only
 * ClearModel lies between the two results. The order matters, because nothing here brings the
 * model back.
 */
using Desktop;
using Game;

namespace Bench;

/// <summary>What a hero in a window costs: the same window with the hero and without.</summary>
internal static class HeroPicture
{
    public static void Run()
    {
        var window = BenchWindow.Shared;
        using var artist = new Artist();
        using var session = new Session(window, new Gallery(BuiltContent.Here).Find(HeroModelExhibits.Preview)!.Show);
        FrameTimes.Print("with a hero", Measure());
        Console.WriteLine($"  {artist.TriangleCount:N0} triangles a picture");
        session.Runtime.Single<Engine.CanvasRoot>().Object.FirstInChildren<UGUI_HeroModelTexture>()!.ClearModel();
        FrameTimes.Print("without", Measure());

        // Game time moves on by a fixed step, however long a picture really takes.
        FrameTimes Measure() => FrameTimes.Of(() =>
        {
            session.Advance(1 / 60.0);
            window.BeginPicture();
            session.Draw(artist, window.Area);
            window.EndPicture();
        });
    }
}
