using Engine;

namespace Game;

/// <summary>Hands on what the clips of one of a couple's two models call.</summary>
public abstract class CoupleScript : Component
{
    /// <summary>The couple.</summary>
    public ActorBase mActorBase = null!;

    public void CommonAttackEnd() => mActorBase.CommonAttackEnd();

    public void playSound(int nIndex) => mActorBase.playSound(nIndex);

    public void onCastEnd() => mActorBase.onCastEnd();

    public void startRush()
    {
    }
}
