/*
 * Walks the layers below a rule or recipe and reports unknown kinds, attributes, recipes and
 * shapes. Run goes down the tree and gives each layer to Check inside its own mistakes.Try, so the
 * walk to the children does not depend on Check finishing. PictureBook starts it once all names
 * are loaded.
 */
using Engine;

namespace Content;

/// <summary>Finds all layers and attributes that can't be drawn, where drawing would stop at the first.</summary>
public sealed class LayerCheck(PictureBook book, Mistakes mistakes)
{
    private static readonly HashSet<string> Placing = ["at", "inset", "turn", "flip", "of", "opacity", "blend", "if", "repeat", "step"];

    private static readonly HashSet<string> Painting =
    [
        "fill", "across", "radial", "light", "band", "line", "shadow", "glow", "edge", "rim", "base", "gloss", "blur", "clip",
    ];

    public void Run(Node parent)
    {
        foreach (var layer in parent.Children)
        {
            mistakes.Try(() => Check(layer));
            Run(layer);
        }
    }

    private void Check(Node layer)
    {
        // A name with "$" gets its value only when PictureBook expands the layers, so it can't be
        // looked up yet.
        var isNamed = !layer.Name.Contains('$');
        if (layer.Kind == "use")
        {
            if (isNamed)
                book.Recipe(layer.Name, layer);
            // Attributes of a "use" are values for the recipe, so any key is allowed.
            return;
        }

        string[]? own = [];
        if (layer.Kind != "group" && !Forms.Attributes.TryGetValue(layer.Kind, out own))
            throw Forms.Unknown(layer);
        foreach (var (key, _) in layer.Attributes)
        {
            if (!Placing.Contains(key) && !own.Contains(key) && (layer.Kind == "group" || !Painting.Contains(key)))
                mistakes.Add(layer, $"{layer.Kind} has no attribute \"{key}\"");
        }

        if (layer.Kind == "shape" && isNamed)
            book.Silhouette(layer.Name, layer);
    }
}
