/*
 * BouncingShot carries the cask from unit to unit; this class gives it the flight values, the blow
 * and stun on arrival, and the choice of the next enemy.
 */
using ClientCore;

namespace Game;

/// <summary>A cask that bounces from enemy to enemy, and hurts and stuns each.</summary>
public sealed class paralyzingCask : BouncingShot
{
    protected override float Speed => 18;

    protected override float EndSpeed => 12;

    protected override float Height => 1.1f;

    public void setSkill(ActorBase caster, Skill skill, ActorBase targetScript) => Begin(caster, skill, targetScript);

    /// <inheritdoc cref="BouncingShot.Follow"/>
    public void addNextTarget(ActorBase? nextTarget) => Follow(nextTarget);

    protected override void Reach(ActorBase caster, ActorBase target)
    {
        Strike(caster, Skill, target);
        target.GetOrAdd<stunsState>().setState(Skill.ID, Skill.EffectTime, true);
        caster.playSound(2);
        caster.bulletHitCallback(target.Object, 2);
    }

    /// <summary>
    /// Only the unit just hit is left out, so two enemies near each other can be hit by turns; null
    /// means nobody else is in range.
    /// </summary>
    protected override ActorBase? NextAfter(ActorBase caster, ActorBase target) =>
        EnemiesAround(Object, caster.mType, Skill.EffectRange, withInvisible: false).Find(enemy => enemy != target);
}
