/*
 * Skill 2 shoots and skill 3 strikes all around, while the handler of skill 10 is inherited and
 * Pierce settles what a piercing shot does to an enemy. Landed shots come back through
 * bulletHitCallback, where the passive skill may add a hit.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A marksman with a stun for everyone in the way of his best shot.</summary>
public sealed class PravelGemmock : ArcherKit
{
    public PravelGemmock() => Skills =
    [
        new(2, onSkill2) { Mark = AimMark.Circle, Reads = "param effectTime" },
        new(3, onSkill3) { Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param" },
        new(10, onSkill10) { IsCastInPlace = true, Reads = "param effectTime" },
        new(4) { Reads = "percent" },
    ];

    /// <summary>One shot that leaves splinters.</summary>
    public void onSkill2()
    {
        Shake(Heavy);
        // With nobody to aim at, a plain shot still flies, as far as AttackRange.
        if (TargetOf(One) is { } target)
            ShootWounding(CommonShot, target.Object, One);
        else
            ShootAhead(CommonShot, Info.AttackRange);
    }

    public void onSkill3() => Strike(Two, 360, push: 1, shake: Heavy, then: [ShowHit]);

    /// <summary>A shot that lands may strike twice.</summary>
    public override void bulletHitCallback(SceneObject? target, int nSkillID)
    {
        // The skill's number is not checked, and a target without an ActorBase is ignored.
        if (target?.Get<ActorBase>() is { } struck)
            onHeroPassiveSkillEx(struck);
    }

    public void onHeroPassiveSkillEx(ActorBase target)
    {
        // The extra hit deals CommonDamage, whichever skill fired the shot.
        if (UsePassive(byChance: true) is not null)
            target.onHit(this, -1, false, CommonDamage(target), false, false, 1, true);
    }

    protected override void Pierce(ActorBase enemy, Skill skill)
    {
        // Stuns first, so that the stun does not depend on the enemy outliving the hit.
        Stun(enemy, skill);
        Hit(enemy, skill);
    }
}
