/*
 * Strikes the enemies and towers around its object once, at the call of setTarget, and slows and
 * tints those that pass the level check.
 */
using ClientCore;

namespace Game;

/// <summary>A burst of frost around it.</summary>
public sealed class frostNova : SkillBase
{
    /// <param name="fEffect">The slow, per 10,000.</param>
    public void setTarget(ActorBase actor, Skill skill, float range, float fEffect, float fEffectTime)
    {
        foreach (var target in EnemiesAround(Object, actor.mType, range, withTowers: true))
        {
            Strike(actor, skill, target);
            // The blow has already landed, so a failed check spares only the slow and the tint.
            if (!ActorBase.isAttenuation(target.Info.Level, skill.Level, skill.Attenuation))
                continue;
            target.GetOrAdd<frostSlowdown>().setState(actor.Object.Id, skill.ID, fEffect, fEffectTime, false, null, 0, "", false);
            blizzard.Tint(target, fEffectTime);
        }
    }
}
