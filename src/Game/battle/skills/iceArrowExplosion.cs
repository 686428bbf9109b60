using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An arrow that follows a unit and bursts on it. Everyone there is hit and suffers its states.</summary>
public sealed class iceArrowExplosion : SkillBase
{
    /// <summary>Above it, the ice must be larger to cover a unit.</summary>
    private const float GiantHeight = 5;

    private PlacedActor mActor;
    private PlacedActor mTarget;
    private float mSpeed = 1;
    private Skill? mSkill;
    private SceneObject? mBruiseEffect;
    private SceneObject? mIceCoffin;
    private string mPath = "";

    /// <param name="skill">None for an arrow that misses.</param>
    /// <param name="oBruiseEffect">Shown on everyone whom it hits.</param>
    /// <param name="bCritical">Without effect.</param>
    /// <param name="szPath">The pool that the arrow goes back to.</param>
    /// <param name="iceCoffin">Shown on whom it stuns.</param>
    public void setTarget(
        ActorBase actor, SceneObject gTarget, Skill? skill, SceneObject? oBruiseEffect, float fSpeed, bool bCritical, string szPath,
        SceneObject? iceCoffin)
    {
        (mActor, mTarget) = (new PlacedActor(actor), new PlacedActor(gTarget.Get<ActorBase>()));
        (mSkill, mBruiseEffect, mSpeed, mPath, mIceCoffin) = (skill, oBruiseEffect, fSpeed, szPath, iceCoffin);
        mbStart = true;
    }

    /// <summary>Locks a unit into ice for the skill's effect time.</summary>
    public void SetEnemyStuns(SceneObject targetObj)
    {
        if (mSkill is not { } skill ||
            targetObj.Get<ActorBase>() is not { mIsSkillImmune: false, mIsStateImmune: false, mIsAllStateImmune: false } target)
            return;
        var path = $"{Object.Name}_{skill.ID}";
        if (GameManager.Instance.getActorEffect(path, mIceCoffin, true) is { } coffin)
        {
            coffin.HangBelow(targetObj);
            coffin.LocalScale = new Vector3(target.ActorHeight > GiantHeight ? 3 : 1);
            GameManager.Instance.recycleActorEffectDelay(path, coffin, skill.EffectTime);
        }

        targetObj.GetOrAdd<stunsState>().setState(skill.ID, skill.EffectTime, false);
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mTarget.Actor is { } target)
        {
            if (!FlyTo(HitPointOf(target.Object), mSpeed))
                return;
            if (mSkill is not null && mActor.Actor is { } caster)
                Burst(caster, mSkill);
        }

        mbStart = false;
        SkillEnd();
        GameManager.Instance.recycleActorEffect(mPath, Object);
    }

    private void Burst(ActorBase caster, Skill skill)
    {
        if (caster.mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(0.2f, 0.2f, 1, false);
        caster.bulletHitCallback(null, 2);
        foreach (var enemy in EnemiesAround(Object, caster.mType, skill.EffectRange, withInvisible: false, withTowers: true))
        {
            createState(caster, enemy.Object, true);
            Strike(caster, skill, enemy);
            enemy.playOtherHitEffect(mPath + "b", mBruiseEffect);
        }
    }
}
