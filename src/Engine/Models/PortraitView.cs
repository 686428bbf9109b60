namespace Engine;

/// <summary>From where a portrait looks at a model.</summary>
/// <param name="Turn">Degrees around the model; 0 sees its face, 90 its left side.</param>
/// <param name="Pitch">Degrees downwards.</param>
/// <param name="Center">The height that lies in the middle of the picture, in world units.</param>
/// <param name="Span">How much of the world the picture's height shows, in world units.</param>
public readonly record struct PortraitView(float Turn, float Pitch, float Center, float Span)
{
    /// <summary>Moves the picture's middle to the viewer's right, in world units.</summary>
    public float Aside { get; init; }

    /// <summary>The whole figure with room for its weapon.</summary>
    public static PortraitView Whole(Model model) => new(-25, 8, model.Height * 0.55f, model.Height * 1.6f);

    /// <summary>The face with what the head wears, and a little of the shoulders.</summary>
    public static PortraitView Head(Model model)
    {
        var head = model.Bones.FirstOrDefault(b => b.Name == "head");
        if (head is null)
            return Whole(model);
        var (neck, ahead) = (0f, 0f);
        for (var bone = head; ; bone = model.Bones[bone.Parent])
        {
            neck += bone.Rest.Position.Y;
            ahead += bone.Rest.Position.Z;
            if (bone.Parent < 0)
                break;
        }

        var face = model.Height - neck;
        return new PortraitView(-22, 4, neck + face * 0.55f, MathF.Max(face * 1.8f, model.Height * 0.6f)) { Aside = -ahead * MathF.Sin(22 * MathF.PI / 180) };
    }
}
