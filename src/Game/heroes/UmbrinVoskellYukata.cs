/*
 * Turns hits on an enemy into a stun by keeping a tally on the enemy itself. Common blows reach
 * setPassiveSkill through OnBlowLanded, the first two skills through Count at the end of their
 * strikes, and the ultimate calls it directly. The tally is shared by all these sources, so a blow
 * and a skill add to the same number. Until the passive skill has been upgraded nothing is
 * counted.
 */
using ClientCore;

namespace Game;

/// <summary>Counts his hits on every enemy: after a few of them the next one stuns.</summary>
public sealed class UmbrinVoskellYukata : HeroKit
{
    public UmbrinVoskellYukata()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 4;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 7, Mark = AimMark.Circle, Reads = "param effectNumber" },
            new(4) { Reads = "damage effectNumber effectTime targets (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Count]);

    /// <summary>One step ahead that nobody sees.</summary>
    public void startRush() => Leap(getForwardPositionByRange(Two.Range));

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Weaken, Count]);

    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range, 100))
        {
            // The result is ignored on purpose of the tally: critical or not, the enemy is counted
            // once.
            TryCritical(enemy, skill, skill.EffectNumber);
            setPassiveSkill(enemy);
        }
    }

    public void setPassiveSkill(ActorBase target)
    {
        if (Passive is not { IsUpgraded: true } skill)
            return;
        var hits = target.GetOrAdd<UmbrinVoskellYukataState>();
        // With a TargetNumber of 3, the first two hits return here; the third clears the tally,
        // stuns and hurts.
        if (++hits.mStateCount < skill.TargetNumber)
            return;
        hits.mStateCount = 0;
        Stun(target, skill);
        target.onDotHitEx(this, false, skill.ID, ShareOf(CommonDamage(target), skill), false, false, false, 1, true);
    }

    /// <summary>
    /// Raises the base rate and copies the sum into the current one, replacing whatever that held.
    /// </summary>
    protected override void heroPassiveSkill(Skill skill) => Info.CriticalRate = Info.RealCriticalRate += skill.Damage;

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => setPassiveSkill(target);

    private void Count(ActorBase target, Skill skill) => setPassiveSkill(target);
}
