/*
 * Shows the maps one after another and prints the frame times and triangles of each. Every map
 * gets a session of its own, which is disposed before the next begins, while the window and the
 * artist serve them all.
 */
using Desktop;
using Engine;
using Game;

namespace Bench;

/// <summary>How long pictures of the maps take, with nobody on them but who lives there.</summary>
internal static class MapPictures
{
    public static void Run()
    {
        var window = BenchWindow.Shared;
        using var artist = new Artist();
        // The largest integer sets no limit of its own to the number of maps.
        foreach (var map in BuiltContent.Here.List("map", "map").Take(Extent.Of(int.MaxValue)))
        {
            using var session = new Session(window, new Gallery(BuiltContent.Here).Find("map" + map)!.Show);
            FrameTimes.Print("map" + map, FrameTimes.Of(() =>
            {
                session.Advance(1 / 60.0);
                window.BeginPicture();
                session.Draw(artist, window.Area);
                window.EndPicture();
            }));
            Console.WriteLine($"  {artist.TriangleCount:N0} triangles a picture");
        }
    }
}
