/*
 * Flies a shot at one unit and stuns it and some others on arrival. setTarget queues the stun and
 * starts the flight, OnStep moves the shot until FlyTo reports arrival, and TieAll then gives the
 * queued stun to each unit through Tie. Finish empties that queue and returns the shot to its
 * pool, so it must come after TieAll.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A shot that ties its target, and others with it.</summary>
public sealed class ShackleShot : SkillBase
{
    private PlacedActor mTarget;
    private PlacedActor mActor;
    private PlacedActor[] mTargetList = [];
    private Skill mSkill = new();
    private SceneObject? mShackleEffect;
    private float mSpeed = 1;
    private float mDestroyDelay;
    private string mPath = "";

    /// <param name="targetList">Who else may be tied.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setTarget(
        ActorBase actor, Skill skill, SceneObject? gTarget, List<SceneObject> targetList, SceneObject? shackleObj, float fSpeed,
        float destroyDelay, string szPath)
    {
        (mSkill, mActor, mShackleEffect) = (skill, new PlacedActor(actor), shackleObj);
        (mSpeed, mDestroyDelay, mPath) = (fSpeed, destroyDelay, szPath);
        setState(actor.Object.Id, StateEffetType.SET_Stuns, 0, skill.EffectTime, skill.EffectTime, skill.ID, null, actor, skill);
        mTarget = new PlacedActor(gTarget.OrNone()?.Get<ActorBase>());
        mTargetList = [.. targetList.Select(static t => new PlacedActor(t.Get<ActorBase>()))];
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        // When the target is gone in mid-flight, the shot goes back at once and nobody is tied.
        if (mTarget.Actor is not { } target)
        {
            Finish(0);
            return;
        }

        if (!FlyTo(HitPointOf(target.Object), mSpeed))
            return;
        // An immune target spares the others as well, since they are tied only along with it.
        if (!target.mIsSkillImmune)
            TieAll(target);
        Finish(mDestroyDelay);
    }

    private void TieAll(ActorBase target)
    {
        Tie(target);
        mActor.Actor?.playSound(2);
        // Places are counted before the level check: with a TargetNumber of 3 and five candidates,
        // only the first three are tried, and one who resists is not replaced by the fourth.
        foreach (var other in mTargetList.Take(mSkill.TargetNumber))
        {
            if (other.Actor is { } unit && ActorBase.isAttenuation(unit.Info.Level, mSkill.Level, mSkill.Attenuation))
                Tie(unit);
        }
    }

    private void Tie(ActorBase unit)
    {
        if (GameManager.Instance.getActorEffect(mPath + "b", mShackleEffect, true) is { } shackle)
        {
            shackle.HangBelow(unit.mHitPos.OrNone() ?? unit.Object);
            GameManager.Instance.recycleActorEffectDelay(mPath + "b", shackle, mSkill.EffectTime);
        }

        createState(mActor.Actor, unit.Object, false);
    }

    private void Finish(float delay)
    {
        // Stops OnStep, as the object may linger for the delay before it goes back.
        mbStart = false;
        SkillEnd();
        GameManager.Instance.recycleActorEffectDelay(mPath, Object, delay);
    }
}
