using Engine;

namespace Game;

/// <summary>Hands on what the clips of one of a couple's two models call.</summary>
public abstract class CoupleScript : Component
{
    private ActorBase? actor;

    /// <summary>The couple whose model holds this one.</summary>
    public ActorBase mActorBase =>
        actor ??= Object.GetInParents<ActorBase>() ?? throw new InvalidOperationException($"{this} belongs to no couple.");

    public void CommonAttackEnd() => mActorBase.CommonAttackEnd();

    public void playSound(int nIndex) => mActorBase.playSound(nIndex);

    public void onCastEnd() => mActorBase.onCastEnd();

    public void startRush()
    {
    }
}
