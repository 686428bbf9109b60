using Engine;

namespace Game;

/// <summary>Hurts once a second, slows and colours the unit green. Several may run side by side.</summary>
public class poison : StateBase
{
    private PlacedActor mActor;
    private int mSkillID;
    private int mDamage;
    private float mDamageTime = float.NegativeInfinity;

    /// <param name="actor">The caster.</param>
    /// <param name="nAttackCount">The casts that it had made.</param>
    /// <param name="fEffect">What is taken off the speed, per 10,000.</param>
    public void setState(ActorBase? actor, int nSkillID, int nAttackCount, int nDamage, float fEffect, float fTime)
    {
        if (!Admits(StateKind.Debuff))
            return;
        (mActor, mSkillID, mAttackCount, mDamage) = (new PlacedActor(actor), nSkillID, nAttackCount, nDamage);
        IsDebuffState = true;
        Begin(StateKind.Debuff, fTime);
        ShowEffect("poison", GameManager.Instance.getEffect("poison"), Actor!.ActorHeight / 2);
        this.GetOrAdd<changeColorState>().setState(new Color(0, 1, 0), fTime);
        this.GetOrAdd<slowdownState>().setState(Object.Id, nSkillID, fEffect, fTime, true, null, 0, "", false);
    }

    protected override void OnStateStep()
    {
        base.OnStateStep();
        if (mbStart && mDamage > 0 && IsDue(ref mDamageTime, 1))
            Actor!.onDotHit(mActor.Actor, mSkillID, mAttackCount, mDamage, false, false);
    }
}
