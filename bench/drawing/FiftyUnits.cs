using Desktop;
using Game;

namespace Bench;

/// <summary>Fifty figures that run and fight on a map, beside a loop that draws as many triangles standing still.</summary>
internal static class FiftyUnits
{
    private const double PictureTime = 1 / 60.0;

    public static void Run()
    {
        var window = BenchWindow.Shared;
        using var artist = new Artist();
        using var session = new Session(window, new Gallery(BuiltContent.Here).Find(CrowdExhibits.Name)!.Show);
        var ours = FrameTimes.Of(() =>
        {
            session.Advance(PictureTime);
            window.BeginPicture();
            session.Draw(artist, window.Area);
            window.EndPicture();
        });
        Console.WriteLine($"  {artist.TriangleCount:N0} triangles a picture");
        FrameTimes.Print(ours, BareModels.Measure(CrowdExhibits.Models(BuiltContent.Here)));
    }
}
