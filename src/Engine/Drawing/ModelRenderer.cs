namespace Engine;

/// <summary>Shows a model at its object's place, bent by the animator on the same object or above it.</summary>
public sealed class ModelRenderer : Renderer
{
    public Model? Model { get; set; }
}
