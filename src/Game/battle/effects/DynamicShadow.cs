using Engine;

namespace Game;

/// <summary>Lets the figures below its object cast shadows of their own shape, on the height of that object.</summary>
public sealed class DynamicShadow : Component
{
    /// <summary>Who casts them; none for all figures below.</summary>
    public List<ModelRenderer>? renderers;

    protected override void OnEnable() => Cast(Object);

    protected override void OnDisable() => Cast(null);

    private void Cast(SceneObject? ground)
    {
        renderers ??= [.. Object.GetInChildren<ModelRenderer>(withInactive: true)];
        foreach (var renderer in renderers)
            renderer.ShadowGround = ground;
    }
}
