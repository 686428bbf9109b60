using Engine;

namespace Game;

/// <summary>Forbids heals before anything else can turn them into something.</summary>
public class preventHealState : StateBase
{
    /// <param name="actor">The bearer.</param>
    /// <param name="fPosition">How high the effect hangs.</param>
    public void SetState(ActorBase actor, float fTime, float fPosition, SceneObject? effect, string szPath)
    {
        if (Actor is null || !IsDecidedHere())
            return;
        Actor.mPreventHeal = true;
        IsDebuffState = true;
        Begin(StateKind.Debuff, fTime);
        ShowEffect(szPath, effect, fPosition, fTime);
    }

    protected override void Undo() => Actor!.mPreventHeal = false;
}
