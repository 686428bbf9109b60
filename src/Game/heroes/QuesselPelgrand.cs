using Engine;

namespace Game;

/// <summary>Poisons everyone around her; the rest of what she does is worst for them.</summary>
public sealed class QuesselPelgrand : HeroKit
{
    /// <summary>Shown on the poisoned.</summary>
    public SceneObject mPoisonEffect = null!;

    public QuesselPelgrand()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    /// <summary>Stuns the poisoned.</summary>
    public void onSkill2() => Strike(One, 120, shake: Light, then: [static (enemy, skill) =>
    {
        if (IsPoisoned(enemy))
            Stun(enemy, skill);
    }]);

    /// <summary>The poison acts at once, and makes every later hit worse.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range))
        {
            var damage = Hit(enemy, skill);
            var dose = skill.EffectNumber > 0 ? damage + ShareOf(damage, skill) : 0;
            enemy.GetOrAdd<BloodPoison>().setState(enemy, this, skill.ID, skill.EffectTime, getPassiveSkillNum(), dose);
            PooledEffect.ShowFor(skill.EffectTime, "QuesselPelgrand_3", mPoisonEffect, enemy.Object);
        }
    }

    /// <summary>Always critical for the poisoned.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            if (IsPoisoned(enemy))
                Hurt(enemy, skill, (int)(CriticalFactor * DamageOf(skill, enemy)), isCritical: true);
            else
                Hit(enemy, skill);
        }
    }

    /// <summary>The factor on everything that hits the poisoned.</summary>
    public float getPassiveSkillNum() => 1 + (Passive?.EffectNumber ?? 0) / 10000;

    private static bool IsPoisoned(ActorBase enemy) => enemy.Get<BloodPoison>() is not null;
}
