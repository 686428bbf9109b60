using System.Numerics;
using Desktop;
using Engine;
using Game;

namespace Bench;

/// <summary>How long pictures take of the maps, with nobody on them but who lives there, or of the films.</summary>
internal static class ScenePictures
{
    /// <param name="kind">"map" or "film".</param>
    public static void Run(string kind)
    {
        var window = BenchWindow.Shared;
        using var artist = new Artist();
        foreach (var exhibit in new Gallery(BuiltContent.Here).Exhibits.Where(e => e.Kind == kind).Take(Extent.Of(int.MaxValue)))
        {
            using var session = new Session(window, exhibit.Show);
            Print(exhibit.Name, default);

            // Where the processor draws, far more than while the view rests.
            if (kind == "map")
                Print($"{exhibit.Name}, view moving", new Vector3(0.03f, 0, 0));

            void Print(string name, Vector3 step)
            {
                FrameTimes.Print(name, FrameTimes.Of(() =>
                {
                    foreach (var camera in session.Runtime.Single<Scenery>().Cameras)
                        camera.Object.Position += step;
                    step = -step;
                    session.Advance(1 / 30.0);
                    window.BeginPicture();
                    session.Draw(artist, window.Area);
                    window.EndPicture();
                }));
                Console.WriteLine($"  {artist.TriangleCount:N0} triangles a picture");
            }
        }
    }
}
