using Engine;

namespace Game;

/// <summary>A wall that pushes its owner's enemies back for as long as they are in it.</summary>
public sealed class CheckBlock : Component
{
    /// <summary>Units a second.</summary>
    public int speed = 8;

    private PlacedActor mCastor;

    public void SetBlock(ActorBase caster) => mCastor = new PlacedActor(caster);

    protected override void OnContactStay(SceneObject other)
    {
        if (mCastor.Actor is { } owner && other.Get<ActorBase>() is { } unit && ActorBase.isEnemy(owner.mType, unit.mType))
            other.Get<CharacterController>()?.MoveAt(-Object.Forward * speed);
    }
}
