using Engine;

namespace Game;

/// <summary>Grows more dangerous with every wound, and hunts those who are alone.</summary>
public sealed class Enchantress : HeroKit
{
    public Enchantress()
    {
        SkillEffectTime = 4;
        Skills =
        [
            new(2, onSkill2) { Range = 8, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 4, Reads = "damage effectNumber effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param damage effectNumber effectDamage (percent)" },
            new(4) { Reads = "effectNumber effectDamage" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Slow]);

    /// <summary>Gives up defence for strength.</summary>
    public void onSkill3()
    {
        var skill = Two;
        Weaken(this, skill);
        ChangeAttack(this, skill, skill.Damage, skill.EffectTime);
    }

    /// <summary>Strikes everyone around, a lonely one harder and perhaps the wounded too. A kill then readies it again.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        var enemies = Enemies(skill.Range);
        foreach (var enemy in enemies)
        {
            var damage = DamageOf(skill, enemy);
            if (enemies.Count == 1)
                damage = (int)(damage * (1 + skill.EffectNumber / 10000));
            if (skill.IsUpgraded && IsBelow(enemy, skill.Damage))
                damage = (int)(damage * (1 + skill.EffectDamage / 10000f));
            Hurt(enemy, skill, damage);
            if (!enemy.mIsAlive && skill.IsUpgraded && enemy.mType != ActorType.AT_Wreck)
                ReadyAgain(skill);
        }
    }

    // Clips call these.
    public void playSkill10Effect() => Show(mSkillEffects[3], 3);

    protected override void OnStep()
    {
        checkPassiveSkill();
        base.OnStep();
    }

    /// <summary>The more life she has lost, the harder she strikes; seven tenths count at most.</summary>
    private void checkPassiveSkill()
    {
        const float Most = 0.7f;
        if (Passive is not { } skill)
            return;
        var strength = (int)((1 + skill.EffectDamage / 10000f) * Info.RealDamage);
        var lost = MathF.Min((float)(Info.MaxLife - Info.Life) / Info.MaxLife, Most);
        Info.Damage = (int)((lost * (1 + skill.EffectNumber / 10000) + 1) * strength);
    }
}
