namespace Engine;

/// <summary>From where a portrait looks at a model.</summary>
/// <param name="Turn">Degrees around the model; 0 sees its face, 90 its left side.</param>
/// <param name="Pitch">Degrees downwards.</param>
/// <param name="Center">The height that lies in the middle of the picture, in world units.</param>
/// <param name="Span">How much of the world the picture's height shows, in world units.</param>
public readonly record struct PortraitView(float Turn, float Pitch, float Center, float Span)
{
    /// <summary>Shifts the picture's middle to the model's right.</summary>
    public float Aside { get; init; }

    /// <summary>The whole figure with room for its weapon.</summary>
    public static PortraitView Whole(Model model) => new(-25, 8, model.Height * 0.55f, model.Height * 1.6f);

    /// <summary>Head and shoulders.</summary>
    public static PortraitView Head(Model model) => new(-22, 2, model.Height * 0.86f, model.Height * 0.52f);
}
