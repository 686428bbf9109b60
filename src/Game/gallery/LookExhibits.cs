/*
 * Puts one copy of the same model on a stage for each entry of a table, and lets that entry change
 * the copy's Look. The model is read once and shared, while each copy gets its own renderer and
 * animator. A new entry in the table is enough to show another look.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>One figure in every way in which the game draws it.</summary>
public sealed class LookExhibits : IExhibits
{
    private static readonly (string Name, Action<Look> Change)[] looks =
    [
        ("plain", static _ => { }),
        ("tinted", static l => l.Color = new Color(1, 0.6f, 0.6f)),
        ("hit", static l => l.Colors["flash"] = new Color(1, 1, 1, 0.75f)),
        ("stone", static l => l.Floats["grey"] = 1),
        ("shining", static l => l.Floats["glow"] = 0.6f),
        ("marked", static l => (l.OutlineColor, l.OutlineWidth) = (new Color(1, 0.8f, 0.2f), 0.04f)),
        ("hidden", static l => l.Color = Color.White.WithAlpha(0.4f)),
        ("vanishing", static l => l.Floats["dissolve"] = 0.45f),
        ("spirit", static l => (l.Name, l.Color) = ("glow", new Color(0.3f, 0.6f, 1, 0.8f))),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) => [new Exhibit("scene", "Looks", () => Show(content))];

    private static void Show(GalleryContent content)
    {
        Stage.Set(new Vector3(0, 0.6f, 0), 8.5f);
        var model = content.Models.Read("heroes/Axe");
        for (var i = 0; i < looks.Length; i++)
        {
            // Five figures stand in a row, and the half step centres the second row of four. For i
            // = 7, x is (0 + 0.5) * 1.7 = 0.85 and z is 1.
            var figure = new SceneObject(looks[i].Name) { Position = new Vector3((i % 5 - 2 + i / 5 * 0.5f) * 1.7f, 0, i / 5 * 2 - 1) };
            looks[i].Change(figure.Add(new ModelRenderer { Model = model }).Look);
            figure.Add(new Animator { Graph = content.UnitGraph });
        }
    }
}
