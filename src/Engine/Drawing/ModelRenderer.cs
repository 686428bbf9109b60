namespace Engine;

/// <summary>Shows a model at its object's place, bent by the animator on the same object or above it.</summary>
public sealed class ModelRenderer : Renderer
{
    public Model? Model { get; set; }

    /// <summary>The object on whose height the model casts a shadow of its own shape; with none, a figure has a round one.</summary>
    public SceneObject? ShadowGround { get; set; }
}
