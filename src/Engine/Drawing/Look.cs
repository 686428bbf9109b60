using System.Numerics;

namespace Engine;

/// <summary>
/// The material of a surface: the name of a look that the desktop knows ("toon", "glow", "glass" and so on; an unknown
/// one is drawn plainly) and its named properties.
/// </summary>
public sealed class Look(string name = "toon")
{
    /// <summary>The colour in which a solid thing shows through figures that hide it; without one it stays hidden.</summary>
    public const string WhenHidden = "hidden";

    public string Name { get; set; } = name;

    public Color Color { get; set; } = Color.White;

    public Color OutlineColor { get; set; } = new(0.08f, 0.07f, 0.13f);

    /// <summary>In world units; 0 for none.</summary>
    public float OutlineWidth { get; set; } = 0.018f;

    public Vector2 TextureOffset { get; set; }

    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Dictionary<string, float> Floats { get; } = [];

    public Dictionary<string, Color> Colors { get; } = [];

    public Look Copy()
    {
        var copy = new Look(Name)
        {
            Color = Color,
            OutlineColor = OutlineColor,
            OutlineWidth = OutlineWidth,
            TextureOffset = TextureOffset,
            TextureScale = TextureScale,
        };
        foreach (var (key, value) in Floats)
            copy.Floats[key] = value;
        foreach (var (key, value) in Colors)
            copy.Colors[key] = value;
        return copy;
    }
}
