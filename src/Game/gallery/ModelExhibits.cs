using System.Numerics;
using Engine;

namespace Game;

/// <summary>All figures, each on a small stage where it shows its movements one after the other.</summary>
public sealed class ModelExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("models", "heroes/")
        .Select(name => new Exhibit("model", name, () => Show(content, name)));

    private static void Show(GalleryContent content, string name)
    {
        var model = content.Models.Read("heroes/" + name);
        Stage.Set(new Vector3(0, model.Height * 0.62f, 0), model.Height * 2.1f);
        var figure = new SceneObject(name);
        figure.Add(new ModelRenderer { Model = model });
        figure.Add(new Animator { Graph = content.UnitGraph });
        figure.Add(new Revue());
    }
}
