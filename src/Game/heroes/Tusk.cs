namespace Game;

/// <summary>A boxer from the ice. Beside him enemies are slow to think, and the harder they hit him the better he feels.</summary>
public sealed class Tusk : HeroKit
{
    private const int Earshot = 10;

    public Tusk()
    {
        SkillEffectTime = 4;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light);

    /// <summary>Their critical hits hurt less for a while.</summary>
    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Upgraded(static (enemy, skill) =>
        ChangeCriticalDamage(enemy, skill, -skill.EffectNumber, skill.EffectTime))]);

    public void onSkill10() => Strike(Ultimate, 120, shake: Brief);

    /// <summary>Called by the clip of his ultimate for the second blow: whom it strikes bursts at the next hit.</summary>
    public void onHitAndAddExplode() => Strike(Ultimate, 120, shake: Brief, then: [(enemy, skill) =>
        enemy.GetOrAdd<hitAndExplodeState>().setState(this, skill)]);

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(() =>
        Each(Enemies(Earshot), Passive!, (enemy, skill) => ChangeRests(enemy, skill, -skill.EffectNumber, AuraTime)));

    /// <summary>A critical hit heals him, whatever becomes of it.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        if (hit.IsCritical && Passive is { IsUpgraded: true } skill)
            Heal(this, ShareOf(Info.MaxLife, skill.Damage));
        base.OnStruck(hit);
    }
}
