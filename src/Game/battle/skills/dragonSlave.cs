using Engine;

namespace Game;

/// <summary>Tells a unit what touches an effect of it.</summary>
public sealed class dragonSlave : Component
{
    /// <summary>Whose effect it is.</summary>
    public ActorBase mScript = null!;

    protected override void OnContactEnter(SceneObject other) => mScript.OnGameCollisionEnter(other);

    protected override void OnContactLeave(SceneObject other) => mScript.OnGameCollisionExit(other);
}
