/*
 * Carries out what passive skills add to a common attack. Pull finds the effect by the skill's
 * type, checks the target, the rest and the chance, and then calls it. An effect changes the blow
 * through the ref damage, puts a state on one of the two units, or deals damage or heals by a call
 * of its own. The table is shared by all units, so effects take what they need from their
 * arguments and keep nothing between calls.
 */
using ClientCore;

namespace Game;

public partial class ActorBase
{
    /// <summary>What a passive skill does when its owner lands a common attack.</summary>
    /// <param name="Act">May change the damage of the attack.</param>
    private sealed record AttackTrigger(AttackTrigger.Effect Act)
    {
        /// <summary>
        /// A type without an entry does nothing here. The speed-up is a slowdownState with its
        /// number negated.
        /// </summary>
        private static readonly Dictionary<Skill.Type, AttackTrigger> table = new()
        {
            [Skill.Type.T_PassvieStuns] = new((unit, skill, target, ref damage) =>
            {
                damage += SkillManager.Instance.getSkillDamage(unit, skill, target.Info);
                target.GetOrAdd<stunsState>().setState(-1, skill.EffectTime, true);
            })
            { SparesTowers = true },

            [Skill.Type.T_PassiveTriggerSpeedUp] = new((unit, skill, target, ref damage) =>
                unit.GetOrAdd<slowdownState>().setState(
                    unit.Object.Id, -1, -skill.EffectNumber, skill.EffectTime, false, null, 0, "", false)),

            [Skill.Type.T_PassiveTriggerPosion] = new((unit, skill, target, ref damage) =>
                target.GetOrAdd<poison>().setState(
                    unit, skill.ID, unit.skillCount, ShareOf(unit.Info.MaxLife, skill), skill.EffectNumber, skill.EffectTime))
            { SparesTowers = true },

            [Skill.Type.T_PassiveClearColddown] = new((unit, skill, target, ref damage) =>
            {
                foreach (var key in (ReadOnlySpan<int>)[2, 3, 10])
                {
                    // A unit need not have all three keys; a missing one is skipped.
                    if (!unit.mSkillDict.TryGetValue(key, out var own))
                        continue;
                    unit.onSkillCDReduce(key);
                    own.CurColdDown = unit.Now;
                }
            }),

            [Skill.Type.T_PassiveTriggerThunder] =
                new((unit, skill, target, ref damage) => unit.Run(unit.onPassiveLight(skill))) { Rests = false },

            [Skill.Type.T_PassiveSplitDamage] = new((unit, skill, target, ref damage) =>
            {
                var others = onSelectTarget(unit.Object, skill.Range, -1, true, 180, false, false);
                // The struck unit takes the blow itself. It must go before Take, or it could use
                // up one of the TargetNumber places.
                others.Remove(target.Object);
                foreach (var other in others.Take(skill.TargetNumber).Select(static o => o.Get<ActorBase>()!))
                {
                    // Worked out anew against each unit's own Info, not taken from the damage of
                    // the blow.
                    var share = ShareOf(SkillManager.Instance.getDamage(unit, other.Info), skill);
                    other.onDotHitEx(unit, false, skill.ID, share, false, false, false, 1, true);
                }
            })
            { IsSure = true },

            [Skill.Type.T_PassiveTriggerDodge] = new((unit, skill, target, ref damage) =>
                unit.GetOrAdd<dodgeState>().setState(skill.ID, (int)skill.EffectNumber, skill.EffectTime, true)),

            [Skill.Type.T_PassiveDoubleDamage] =
                new((unit, skill, target, ref damage) => damage *= 2) { Rests = false },

            [Skill.Type.T_PassiveTriggerExtraHit] = new((unit, skill, target, ref damage) =>
                target.onDotHitEx(unit, false, skill.ID, damage, true, false, false, 1, true)),

            [Skill.Type.T_PassiveTriggerHealByMaxLife] = new((unit, skill, target, ref damage) =>
                unit.onHeal(unit, ShareOf(unit.Info.MaxLife, skill), false, false, true)),
        };

        /// <summary>
        /// A delegate of its own, because Action can't pass damage by reference.
        /// </summary>
        public delegate void Effect(ActorBase unit, Skill skill, ActorBase target, ref int damage);

        /// <summary>Acts at every attack, rested or not.</summary>
        public bool IsSure { get; init; }

        public bool SparesTowers { get; init; }

        /// <summary>The skill rests after it has acted.</summary>
        public bool Rests { get; init; } = true;

        public static void Pull(ActorBase unit, Skill skill, ActorBase target, ref int damage)
        {
            // Comes before the roll, so a blow at a building never puts a stun or poison skill to
            // rest.
            if (!table.TryGetValue(skill.SkillType, out var trigger) || trigger.SparesTowers && target.IsBuilding)
                return;
            if (!trigger.IsSure)
            {
                // Next gives 0 to 9999, so Percent counts in hundredths of a percent: 2500 acts at
                // one attack in four, 0 never and 10000 always.
                if (!unit.IsRested(skill) || unit.Runtime.Random.Next(10000) >= skill.Percent)
                    return;
                // Only a roll that succeeds costs the rest; after a failed one the skill may try
                // again at the next attack.
                if (trigger.Rests)
                    unit.Rest(skill);
            }

            trigger.Act(unit, skill, target, ref damage);
        }
    }
}
