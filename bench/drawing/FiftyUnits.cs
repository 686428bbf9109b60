using System.Numerics;
using Desktop;
using Engine;
using Game;

namespace Bench;

/// <summary>Fifty figures that run and fight on a map, beside a loop that draws as many triangles standing still.</summary>
internal static class FiftyUnits
{
    private const int UnitCount = 50;
    private const double PictureTime = 1 / 60.0;

    public static void Run()
    {
        using var window = new GameWindow("bench", 1280, 720);
        using var artist = new Artist();
        var models = Models();
        Console.WriteLine($"  {models.Sum(static m => m.Mesh.Triangles.Length / 3) / models.Count:N0} triangles a figure");
        FrameTimes ours;
        using (var session = new Session(window, () => Fill(models)))
        {
            ours = FrameTimes.Of(() =>
            {
                session.Advance(PictureTime);
                window.BeginPicture();
                session.Draw(artist, window.Area);
                window.EndPicture();
            });
            Console.WriteLine($"  {artist.TriangleCount:N0} triangles a picture");
        }

        var bare = BareModels.Measure(models, UnitCount);
        FrameTimes.Print(ours, bare);
    }

    public static Vector3 Place(int unit) => new(unit % 10 * 1.5f - 6.75f, 0, unit / 10 * 2.2f - 4);

    private static List<Model> Models() => [.. BuiltContent.Here.List("models", "heroes/")
        .Select(static name => BuiltContent.Here.Models.Read("heroes/" + name))];

    private static void Fill(List<Model> models)
    {
        Stage.Set(new Vector3(0, 0.5f, 0), 13);
        var graph = BuiltContent.Here.UnitGraph;
        for (var i = 0; i < UnitCount; i++)
        {
            var unit = new SceneObject($"unit {i}") { Position = Place(i), Degrees = new Vector3(0, i * 77, 0) };
            unit.Add(new ModelRenderer { Model = models[i % models.Count] });
            var animator = unit.Add(new Animator { Graph = graph });
            animator.SetBool("isRun", i % 2 == 0);
        }
    }
}
