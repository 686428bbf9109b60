/*
 * Holds a list of units with the time at which each may freeze, and works through it while the
 * cast lasts. SetTarget fills the list and SetIceVortex starts the clock; until then no step does
 * anything. Each step first checks whether the cast is over, then tries at most one due unit. The
 * object destroys itself at the end of the cast.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Freezes chosen units, each at its own time, if they are still near then.</summary>
public sealed class IceVortexForst : SkillBase
{
    public ActorBase? mCaster;

    /// <summary>How much less often higher targets freeze.</summary>
    public int mSkillParm;

    private readonly List<IceVortexForstTarget> mTargetList = [];
    private Skill mSkill = new();
    private SceneObject? mEffect;
    private float mDurationTime;
    private float mStunTime;
    private int mSkillID;

    /// <param name="effect">The ice under who is frozen.</param>
    public void SetIceVortex(Skill skill, float stunTime, int skillID, SceneObject? effect)
    {
        (mSkill, mStunTime, mSkillID, mEffect) = (skill, stunTime, skillID, effect);
        mDurationTime = Now + skill.CastTime;
        mbStart = true;
    }

    /// <summary>
    /// Takes a point on the clock of Now, not a delay.
    /// </summary>
    public void SetTarget(float onForstTime, SceneObject targetObj) => mTargetList.Add(new IceVortexForstTarget(targetObj, onForstTime));

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        // With a start at 20 and a cast time of 3, the first step after 23 ends it, and whoever
        // still waits stays unfrozen.
        if (Now > mDurationTime)
        {
            mbStart = false;
            mTargetList.Clear();
            Object.Destroy();
            return;
        }

        // Finds the first due entry in the order of adding, not the earliest; others that are due
        // wait for the next steps.
        var due = mTargetList.FindIndex(t => t.fTime < Now);
        if (due < 0)
            return;
        var target = mTargetList[due].Target.OrNone();
        // Removed before the checks, so a unit that is too far away or resists gets no second try.
        mTargetList.RemoveAt(due);
        if (target?.Get<ActorBase>() is { } unit && Vector3.Distance(target.Position, Object.Position) < mSkill.EffectRange &&
            ActorBase.isAttenuation(unit.Info.Level, mSkill.Level, mSkillParm))
            Freeze(unit);
    }

    private void Freeze(ActorBase unit)
    {
        unit.GetOrAdd<stunsState>().setState(mSkillID, mStunTime, false);
        if (mEffect is null)
            return;
        var path = $"{mEffect.Name}_4_Bottom";
        if (GameManager.Instance.getActorEffect(path, mEffect, true) is not { } ice)
            return;
        ice.HangBelow(unit.Object, Vector3.UnitY * 0.5f);
        ice.Name = mEffect.Name;
        // Goes back under the same path by which it was fetched, as its name was changed above,
        // once the stun time is over.
        GameManager.Instance.recycleActorEffectDelay(path, ice, mStunTime);
    }

    /// <param name="fTime">The game time from which the target may freeze.</param>
    public sealed record IceVortexForstTarget(SceneObject Target, float fTime);
}
