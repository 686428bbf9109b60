/*
 * SetEffect starts the area, and each frame then compares ActorDic, the record of who is inside,
 * with who really stands there. Those who left are let go first, then newcomers are added and
 * slowed once on entry. When the time is over or the middle is gone, Finish ends the remaining
 * slows and destroys the object.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Slows the enemies that stand in it, for as long as they do.</summary>
public sealed class rangSlowdown : SkillBase
{
    /// <summary>The slow takes hold less often of higher targets.</summary>
    public bool isAttenuation;
    public int mAttenuationParm;
    public int mSkillLevel;

    private SceneObject mPos = null!;
    private PlacedActor mCaster;
    /// <summary>
    /// Kept apart from the caster, so that the search does not need that unit to be there.
    /// </summary>
    private ActorType side;
    private Skill mSkill = new();
    private SceneObject? mEffect;
    private float mRadius;
    private float mSlowdownPercent;
    private float mSlowdownTime;
    private float mSkillDurationTime;
    private bool EnemyInCallBack;

    /// <summary>Whom it slows now, by the ids of their objects.</summary>
    public Dictionary<int, SceneObject> ActorDic { get; } = [];

    /// <param name="posObj">Its middle.</param>
    /// <param name="slowdownPercent">Per 10,000.</param>
    /// <param name="effect">Shown on those whom it slows.</param>
    public void SetEffect(
        SceneObject posObj, SceneObject casterObj, float radius, float slowdownPercent, float areaExistTime, float slowdownTime,
        Skill skillData, SceneObject? effect)
    {
        var caster = casterObj.Get<ActorBase>()!;
        (mPos, mCaster, side, mSkill, mEffect) = (posObj, new PlacedActor(caster), caster.mType, skillData, effect);
        (mRadius, mSlowdownPercent, mSlowdownTime) = (radius, slowdownPercent, slowdownTime);
        // Holds the moment of the end, not a length: at Now 12 with areaExistTime 5 it is 17.
        mSkillDurationTime = Now + areaExistTime;
        // Cleared here, so NeedCallBack has an effect only when called after SetEffect.
        EnemyInCallBack = false;
        mbStart = true;
    }

    /// <summary>Tells the caster of everybody who comes in.</summary>
    public void NeedCallBack() => EnemyInCallBack = true;

    protected override void OnFrame()
    {
        if (!mbStart)
            return;
        if (Now > mSkillDurationTime || !mPos.Exists())
        {
            Finish();
            return;
        }

        // The unit's own size counts: with radius 5 and BodyRadius 0.5 it is let go only beyond
        // 5.5.
        foreach (var (id, obj) in ActorDic)
        {
            // Removing while walking is fine here, adding would not be.
            if (obj.OrNone()?.Get<ActorBase>() is not { } unit)
                ActorDic.Remove(id);
            else if (Vector3.Distance(obj.Position, mPos.Position) > mRadius + unit.BodyRadius)
                LetGo(unit);
        }

        foreach (var unit in EnemiesAround(mPos, side, mRadius, withInvisible: false))
        {
            // TryAdd fails for those already inside, so Slow runs once per entry. Without the
            // caster nobody new is taken in, though leavers are still let go.
            if (mCaster.Actor is { } caster && ActorDic.TryAdd(unit.Object.Id, unit.Object))
                Slow(caster, unit);
        }
    }

    private void Slow(ActorBase caster, ActorBase unit)
    {
        // After a failed check the unit stays in ActorDic, so it is not tried again until it has
        // left and come back.
        if (!isAttenuation || ActorBase.isAttenuation(unit.Info.Level, mSkillLevel, mAttenuationParm))
        {
            if (unit.Get<slowdownState>() is null)
            {
                unit.Add<slowdownState>().setState(
                    caster.Object.Id, mSkill.ID, mSlowdownPercent, mSlowdownTime, false, mEffect, 0, $"{Object.Name}_{unit.Object.Id}b", false);
            }

            createState(caster, unit.Object, true);
        }

        // The caster hears of each entry, even when the check kept the states off.
        if (EnemyInCallBack)
            caster.rangSlowdownCallBack(unit.Object);
    }

    private void LetGo(ActorBase unit)
    {
        ActorDic.Remove(unit.Object.Id);
        unit.Get<slowdownState>()?.onStateEnd();
        unit.Get<defenseState>()?.onStateEnd();
    }

    private void Finish()
    {
        mbStart = false;
        foreach (var unit in ActorDic.Values)
            unit.OrNone()?.Get<slowdownState>()?.onStateEnd();
        ActorDic.Clear();
        SkillEnd();
        Object.Destroy();
    }
}
