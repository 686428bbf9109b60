namespace Engine;

/// <summary>What is above a scene: the colour of the sky, to which the haze fits, and of the light that falls from it.</summary>
public sealed record Sky(Color Color, Color Light)
{
    /// <summary>Reads <c>sky color=4a9ee0 light=fff4e0</c>.</summary>
    public static Sky Read(Node node) => new(Kinds.ReadColor(node, "color", Color.White), Kinds.ReadColor(node, "light", Color.White));
}
