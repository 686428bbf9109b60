using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts the enemies around the unit again and again, by shares of their whole life.</summary>
public class rangeDamage : PulsingState
{
    private PlacedActor mCaster;
    private Skill mSkill = new();
    private SceneObject? mEffect;
    private string mPath = "";
    private ActorType mActorType;
    private float mInterval;
    private bool mCheckPreAttack;
    private bool mDmageCallBack;
    private Routine? pulse;

    /// <param name="actorType">The side whose enemies are hurt.</param>
    /// <param name="effect">Shown on everyone in reach.</param>
    /// <param name="checkPreAttack">Several such areas together hurt a unit no more often than one.</param>
    public void setState(
        ActorBase caster, Skill skill, float tickTime, ActorType actorType, SceneObject? effect, string szPath,
        bool checkPreAttack)
    {
        (mCaster, mSkill, mInterval, mActorType) = (new PlacedActor(caster), skill, tickTime, actorType);
        (mEffect, mPath, mCheckPreAttack, mDmageCallBack) = (effect, szPath, checkPreAttack, false);
        Begin(StateKind.Buff, skill.EffectTime);
        pulse?.Stop();
        pulse = Run(Pulse(tickTime));
    }

    /// <summary>Tells the caster of each wound and of the end.</summary>
    public void NeedCallBack() => mDmageCallBack = true;

    /// <returns>The game time at which it ends now.</returns>
    public float RefreshStateTime(float fTime) => mStateTime += fTime;

    protected override void OnPulse()
    {
        foreach (var target in ActorBase.onSelectTargetByType(
            Object, mActorType, mSkill.EffectRange, -1, true, 360, true, true, true))
        {
            // Whom a wound kills may have borne the state.
            if (!mbStart)
                return;
            Hurt(target.Get<ActorBase>()!);
        }
    }

    protected override void Undo()
    {
        if (mDmageCallBack)
            mCaster.Actor?.RangeDamageCallBack(0, true);
    }

    private void Hurt(ActorBase target)
    {
        PooledEffect.ShowFor(1, mPath, mEffect, target.mHitPos.OrNone() ?? target.Object);
        if (mCheckPreAttack)
        {
            var mark = target.GetOrAdd<preAttackState>();
            if (mark.StateTime - Now > Rounding)
                return;
            mark.SetState(mInterval, 0, null, "");
        }

        var damage = ActorBase.ShareOf(target.Info.MaxLife, mSkill);
        target.onHit(mCaster.Actor, mSkill.ID, true, damage, false, false, 1, true);
        if (mDmageCallBack)
            mCaster.Actor?.RangeDamageCallBack(damage, false);
    }
}
