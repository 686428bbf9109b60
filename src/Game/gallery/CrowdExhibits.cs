/*
 * Builds a scene of 50 animated figures in rows of ten. List offers it as a single exhibit, and
 * only when that is shown does Show set the stage, read the models and create each unit with a
 * model, an animator and a refrain.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>More figures than any battle has, running and fighting: for looking and for measuring.</summary>
public sealed class CrowdExhibits : IExhibits
{
    public const string Name = "Fifty units";

    private const int Count = 50;
    private const int PerRow = 10;

    private static readonly string[] moves = ["stand", "run", "attack1", "attack2"];

    public IEnumerable<Exhibit> List(GalleryContent content) => [new Exhibit("scene", Name, () => Show(content))];

    /// <summary>The models that the crowd is made of, again and again.</summary>
    public static IReadOnlyList<Model> Models(GalleryContent content) =>
    [
        .. content.List("models", "heroes/").Select(name => content.Models.Read("heroes/" + name))
            .Where(static m => m is { Clips.Count: > 0, Height: < 3 }).Take(Count),
    ];

    /// <summary>
    /// Centres the block on the origin: unit 0 stands at x = (0 - 5 + 0.5) * 1.5 = -6.75 and z =
    /// -4, unit 49 at x = 6.75 and z = 4.
    /// </summary>
    public static Vector3 Place(int unit) =>
        new((unit % PerRow - PerRow / 2 + 0.5f) * 1.5f, 0, (unit / PerRow - 2) * 2);

    private static void Show(GalleryContent content)
    {
        Stage.Set(new Vector3(0.4f, 1.5f, 0), 13.5f);
        var models = Models(content);
        for (var i = 0; i < Count; i++)
        {
            // Neighbours are turned by -40, 0 and 40 degrees in turn.
            var unit = new SceneObject($"unit {i}") { Position = Place(i), Degrees = new Vector3(0, (i % 3 - 1) * 40, 0) };
            // Fewer models than units are dealt out again from the start: with 20 of them, unit 20
            // looks like unit 0.
            unit.Add(new ModelRenderer { Model = models[i % models.Count] });
            unit.Add(new Animator { Graph = content.UnitGraph });
            unit.Add(new Refrain { State = moves[i % moves.Length] });
        }
    }
}
