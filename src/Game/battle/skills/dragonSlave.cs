using Engine;

namespace Game;

/// <summary>Tells a unit what touches an effect of it.</summary>
public sealed class dragonSlave : Component
{
    /// <summary>Whose effect it is; the unit whose model holds it, when nobody says otherwise.</summary>
    public ActorBase? mScript;

    protected override void OnCreate() => mScript ??= Object.GetInParents<ActorBase>();

    protected override void OnContactEnter(SceneObject other) => mScript?.OnGameCollisionEnter(other);

    protected override void OnContactLeave(SceneObject other) => mScript?.OnGameCollisionExit(other);
}
