/*
 * Gives the tests a unit with predictable blows. An accepted attack goes through
 * onRealSkillAttack, onCastSkill deals the hits for the current skill, and Trigger runs only the
 * passive skills.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>The plainest kit: one blow, and skills that hit everyone around.</summary>
public sealed class Fighter : ActorBase
{
    public override bool onSkillAttack(int nSkillID, SceneObject? target)
    {
        if (!base.onSkillAttack(nSkillID, target))
            return false;
        // Reached only if the base class accepts the attack, so a refused skill has no effect.
        onRealSkillAttack(nSkillID, target, false);
        return true;
    }

    public override void onCastSkill()
    {
        if (mCurSkillID == 1)
        {
            if (AttackTarget is { } target)
                handleCommonAttack(target, Quaternion.Identity, false, 0.6f, true);
            return;
        }

        // Skills deal a fixed 300 to each target in Range, whatever the sheets say.
        var skill = SkillDict[mCurSkillID];
        foreach (var target in onSelectTarget(Object, skill.Range, -1, true, 360, false, false))
            target.Get<ActorBase>()!.onHit(this, skill.ID, true, 300, false, false, 1, true);
    }

    /// <summary>Lets passive skills answer a blow.</summary>
    public int Trigger(int damage, ActorBase target)
    {
        // Marks the blow as the common one before the passive skills look at it. They change
        // damage through the reference.
        mCurSkillID = 1;
        checkAttackState(ref damage, target.Object);
        return damage;
    }
}
