/*
 * Sets up an archer whose strikes, shots and piercing hits all lead to onHeroPassiveSkillEx, which
 * may add the passive's slow. That slow matters to the upgraded ultimate, because Pierce makes its
 * hits critical on enemies already slowed.
 */
using System.Numerics;
using ClientCore;

namespace Game;

/// <summary>An archer whose arrows slow, and whose best one goes through everybody.</summary>
public sealed class Clinkz : ArcherKit
{
    public Clinkz() => Skills =
    [
        new(2, onSkill2) { Mark = AimMark.Line, Reads = "param" },
        new(3, onSkill3) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
        new(10, onSkill10) { Mark = AimMark.Line, IsCastInPlace = true, Reads = "param (percent)" },
        new(4) { Reads = "effectNumber effectTime percent" },
    ];

    protected override Vector3 GreatShotStart => new(0, 0, -0.7f);

    public void onSkill2() =>
        Strike(One, 120, withInvisible: false, shake: Heavy, then: [onHeroPassiveSkillEx]);

    public void onSkill3() => Strike(Two, 360, push: 1, shake: Heavy, then: [ShowHit, Slow, onHeroPassiveSkillEx]);

    /// <summary>May slow whom he struck.</summary>
    public void onHeroPassiveSkillEx(ActorBase target)
    {
        if (Passive is not { } skill || !Rolls(skill))
            return;
        // The cooldown starts once the roll succeeds, before the building check, so a building
        // uses it up without being slowed.
        skill.CurColdDown = Now + skill.ColdDown;
        if (!target.IsBuilding)
            Slow(target, skill);
    }

    /// <summary>The slow are perhaps hit harder.</summary>
    protected override void Pierce(ActorBase enemy, Skill skill)
    {
        // Read before the passive runs below, so a slow added by this very hit can't make it
        // critical.
        var isCritical = skill.IsUpgraded && IsSlowed(enemy);
        var factor = isCritical ? CriticalFactor : 1;
        Hit(enemy, skill, push: 2, factor: factor, isCritical: isCritical);
        onHeroPassiveSkillEx(enemy);
    }

    protected override void OnShot(ActorBase target) => onHeroPassiveSkillEx(target);

    /// <summary>
    /// Fits the passive into the lists of strike effects; struckWith is ignored because the slow
    /// takes its numbers from the passive skill.
    /// </summary>
    private void onHeroPassiveSkillEx(ActorBase target, Skill struckWith) => onHeroPassiveSkillEx(target);
}
