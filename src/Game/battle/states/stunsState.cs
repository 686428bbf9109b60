using Engine;

namespace Game;

/// <summary>Takes every move from the unit.</summary>
public class stunsState : ControlState
{
    protected override bool LocksSkills => true;

    protected override bool LocksAttacks => true;

    /// <summary>Stuns the unit, unless it is stunned for longer already.</summary>
    /// <returns>False when the unit is not stunned by it.</returns>
    public bool setState(int nSkillID, float stateTime, bool NeedEffect)
    {
        if (!Admits(StateKind.Stun) || mStateTime > Now + stateTime || !Reaches())
            return false;
        IsDebuffState = true;
        Stun(nSkillID, stateTime, NeedEffect);
        return true;
    }

    /// <summary>Stuns the unit anew, be it for a shorter time, and also when it refuses stuns.</summary>
    /// <returns>False when the unit is not stunned by it.</returns>
    public bool resetState(int nSkillID, float stateTime, bool NeedEffect)
    {
        if (!Admits(StateKind.Debuff) || !Reaches())
            return false;
        if (!NeedEffect)
            HideEffects();
        Stun(nSkillID, stateTime, NeedEffect);
        return true;
    }

    protected override void OnStateStep()
    {
        if (Now > mStateTime || Actor!.Info.Life < 1)
            onStateEnd();
        else
            Actor.Interrupt();
    }

    private void Stun(int skillID, float seconds, bool needsEffect)
    {
        Begin(StateKind.Stun, seconds, skillID);
        ShowLocks();
        Actor!.onCastEnd();
        if (Actor.Info.Life > 0)
            Actor.mAnimator.OrNone()?.Play("stand");
        Actor.Interrupt();
        Hold(Held.Helpless);
        if (needsEffect)
            ShowEffectOnce("stuns", GameManager.Instance.getEffect("stuns"), Actor.ActorHeight + 1);
    }
}
