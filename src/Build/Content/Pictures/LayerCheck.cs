using Engine;

namespace Content;

/// <summary>Finds layers and attributes that no one reads.</summary>
public static class LayerCheck
{
    private static readonly HashSet<string> Placing = ["at", "inset", "turn", "flip", "of", "opacity", "if"];

    private static readonly HashSet<string> Painting =
    [
        "fill", "across", "radial", "light", "band", "line", "shadow", "glow", "edge", "rim", "base", "gloss", "blur", "blend", "clip",
    ];

    public static void Run(Node parent, Mistakes mistakes)
    {
        foreach (var layer in parent.Children)
        {
            if (layer.Kind is not ("use" or "group") && !Forms.Attributes.ContainsKey(layer.Kind))
                mistakes.Add(layer, $"\"{layer.Kind}\" is no layer of a picture");
            else if (layer.Kind != "use")
                CheckAttributes(layer, mistakes);
            Run(layer, mistakes);
        }
    }

    private static void CheckAttributes(Node layer, Mistakes mistakes)
    {
        var own = layer.Kind == "group" ? [] : Forms.Attributes[layer.Kind];
        foreach (var (key, _) in layer.Attributes)
        {
            if (!Placing.Contains(key) && !own.Contains(key) && (layer.Kind == "group" || !Painting.Contains(key)))
                mistakes.Add(layer, $"{layer.Kind} has no attribute \"{key}\"");
        }
    }
}
