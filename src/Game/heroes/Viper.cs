using ClientCore;

namespace Game;

/// <summary>Is never where one strikes. His snake is, and it takes every miss personally.</summary>
public sealed class Viper : HeroKit
{
    private int addedPhysics;
    private int addedMagic;

    public Viper()
    {
        SkillEffectTime = 4;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent effectDamage effectRange)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Taunt]);

    public void onSkill3() => Strike(Two, 360, shake: Light, then: [Upgraded(Blind)]);

    public void onSkill10() => Strike(Ultimate, 360, shake: Brief, then: [Upgraded(Enfeeble)]);

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        checkPassiveSkill(caster);
    }

    /// <summary>Whoever misses him is bitten, the harder the more life he can have.</summary>
    public void checkPassiveSkill(ActorBase caster)
    {
        if (Passive is { } skill)
            Hurt(caster, skill, ShareOf(Info.MaxLife, skill));
    }

    protected override void heroPassiveSkill(Skill skill) => Info.DodgeRate = Info.RealDodgeRate + skill.Damage;

    protected override void RestoreSheet() => Harden(0, 0);

    protected override void OnStep()
    {
        updatePassiveSkill();
        base.OnStep();
    }

    /// <summary>The better he dodges, measured by what he was born with, the less the other hits hurt.</summary>
    private void updatePassiveSkill()
    {
        if (Passive is not { IsUpgraded: true } skill)
            return;
        var (sheet, gain) = (Info, 0f);
        if (sheet.RealDodgeRate > 0 && skill.EffectRange > 0)
            gain = (float)(sheet.DodgeRate - sheet.RealDodgeRate) / sheet.RealDodgeRate / skill.EffectRange * skill.EffectDamage;
        Harden((int)(gain * (sheet.RealPhysicsDefend - addedPhysics)), (int)(gain * (sheet.RealMagicDefend - addedMagic)));
    }

    /// <summary>Changes the unit's own values too, from which states work out theirs.</summary>
    private void Harden(int physics, int magic)
    {
        var (morePhysics, moreMagic) = (Adjust(ref addedPhysics, physics), Adjust(ref addedMagic, magic));
        Info.PhysicsDefend += morePhysics;
        Info.RealPhysicsDefend += morePhysics;
        Info.MagicDefend += moreMagic;
        Info.RealMagicDefend += moreMagic;
    }
}
