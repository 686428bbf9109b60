using Engine;

namespace Game;

/// <summary>Gives an effect the shape of whom it is meant for.</summary>
public sealed class CoupDeGrace : Component
{
    public ModelRenderer? mMeshParticle;

    public void setMesh(ActorBase targetScript) => mMeshParticle?.Model = targetScript.Object.FirstInChildren<ModelRenderer>()?.Model;
}
