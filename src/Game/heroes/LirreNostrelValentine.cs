using ClientCore;

namespace Game;

/// <summary>Stuns those around her, makes them slow to answer, and breaks the armour of whom she strikes after her ultimate.</summary>
public sealed class LirreNostrelValentine : HeroKit
{
    private const float AuraRange = 10;

    private bool reduceDefenseState;

    public LirreNostrelValentine()
    {
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectDamage effectTime castTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public override void commonRangeAttack() => commonAttack();

    public override bool onHeroPassiveSkill() => Passive is { } skill && Pulse(() => Discourage(skill));

    public void onSkill2() => Strike(One, 120, shake: Light);

    public void onSkill3() =>
        Strike(
            Two, 360, shake: Light,
            then: [Stun, Upgraded(static (enemy, skill) => ChangeAttack(enemy, skill, -skill.EffectNumber, skill.CastTime))]);

    public void onSkill10()
    {
        Strike(Ultimate, 360);
        Strengthen(this, Ultimate);
        reduceDefenseState |= Ultimate.IsUpgraded;
    }

    /// <summary>The first blow after an ultimate breaks the armour.</summary>
    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (!reduceDefenseState || !mSkillDict.TryGetValue(KitSkill.Ultimate, out var skill))
            return;
        reduceDefenseState = false;
        ChangeDefence(target, skill, -skill.EffectDamage, skill.CastTime);
    }

    /// <summary>Lets the skills of enemies rest longer, and may weaken their blows.</summary>
    private void Discourage(Skill skill)
    {
        foreach (var enemy in Enemies(AuraRange))
        {
            ChangeRests(enemy, skill, -skill.EffectNumber, AuraTime);
            if (skill.IsUpgraded)
                ChangeAttack(enemy, skill, -skill.Damage, AuraTime, isAura: true);
        }
    }
}
