namespace Game;

/// <summary>Changes how long skills rest. Each source has one factor, which it renews.</summary>
public class ArcaneAura : StackedState
{
    /// <summary>The factor on the time that a skill rests.</summary>
    public float mPercent => Modifiers.Factor;

    /// <param name="actor">The unit whose aura it is.</param>
    /// <param name="fPer">What is taken off the time, per 10,000; a negative number adds.</param>
    public void setState(ActorBase actor, int nSkillID, float fTime, float fPer, bool isHalo)
    {
        if (!Admits(fPer < 0 ? StateKind.Debuff : StateKind.Buff))
            return;
        bHalo = isHalo;
        var end = Now + fTime;
        Modifiers.Renew(new ModifierKey(actor.Object.Id, nSkillID), end);
        (fPer > 0 ? mBuffDict : mDebuffDict).Add(end, 1 - fPer / 10000);
        if (nSkillID > 0)
            IsDebuffState = fPer <= 0;
        Begin(fPer > 0 ? StateKind.Buff : StateKind.Debuff, fTime, nSkillID);
    }

    /// <summary>No dispel shortens it.</summary>
    public override void subBuffByPercent(float percent)
    {
    }
}
