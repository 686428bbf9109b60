using ClientCore;
using Engine;

namespace Game;

/// <summary>A shield around a friend, which bursts at its end and hurts everybody who stands near.</summary>
public sealed class aphoticShield : SkillBase
{
    private PlacedActor mActor;
    private Skill mSkill = new();
    private float mEffectTime;
    private SceneObject? mEffectObj;
    private string mPath = "";
    private string mBurstPath = "";

    /// <param name="szPath">The pool that the shield goes back to.</param>
    /// <param name="szBurstPath">The pool of the burst.</param>
    public void setEffect(ActorBase actor, Skill skill, SceneObject? burstEffect, string szPath, string szBurstPath)
    {
        (mActor, mSkill, mEffectObj, mPath, mBurstPath) = (new PlacedActor(actor), skill, burstEffect, szPath, szBurstPath);
        mEffectTime = Now + skill.EffectTime;
        mbStart = true;
    }

    public void burstDamage()
    {
        mbStart = false;
        var game = GameManager.Instance;
        if (game.getActorEffect(mBurstPath, mEffectObj, true) is { } burst)
        {
            burst.SetParent(Battle.Root);
            (burst.Position, burst.Rotation) = (Object.Position, Object.Rotation);
            burst.Snap();
            game.recycleActorEffectDelay(mBurstPath, burst, 1);
        }

        // Only a caster that has stored something gives the burst any force.
        if (mActor.Actor is IStoringCaster caster && Object.Parent?.Get<ActorBase>() is { } bearer)
            Hurt((ActorBase)caster, mSkill.EffectNumber * caster.mAddTimeList.Count / 10000 + 1, bearer);
        game.recycleActorEffect(mPath, Object);
    }

    protected override void OnStep()
    {
        if (mbStart && Now > mEffectTime)
            burstDamage();
    }

    protected override void OnDestroy()
    {
        // Its bearer went back to a pool, where the shield must not wait with it.
        if (mbStart)
            GameManager.Instance.recycleActorEffect(mPath, Object);
    }

    private void Hurt(ActorBase caster, float factor, ActorBase bearer)
    {
        foreach (var target in EnemiesAround(bearer.Object, bearer.mType, mSkill.EffectRange, withTowers: true))
        {
            var damage = (int)(factor * SkillManager.Instance.getSkillDamage(caster, mSkill, target.Info));
            target.onHit(caster, mSkill.ID, true, damage, false, false, 1, true);
        }
    }
}
