/*
 * Strikes, slows and forbids heals through her cast skills, while the ultimate works in two parts:
 * startRush carries her forward and Ram hits whomever she meets, and onSkill10 strikes all around
 * her. Both parts read the numbers of Ultimate, so changing that skill changes both.
 */
using ClientCore;

namespace Game;

/// <summary>Rides her broom through everybody, forbids heals, and shares her life with her friends.</summary>
public sealed class ElsobeMarrowinHolloween : HeroKit
{
    public ElsobeMarrowinHolloween()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Line, Reads = "param effectTime" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Slow]);

    public void onSkill3() => Strike(Two, 360, shake: Light, then: [ForbidHeals]);

    public void onSkill10() => Strike(Ultimate, 360, shake: Brief);

    public void startRush() => Begin(new Rush { Meets = Ram }, ahead: 6);

    /// <summary>
    /// Without an upgraded passive this returns false before Pulse is called, so no life is lent;
    /// otherwise the answer is that of Pulse.
    /// </summary>
    public override bool onHeroPassiveSkill() =>
        Passive is { IsUpgraded: true } skill && Pulse(() => LendLife(skill, 30), firstDelay: 0);

    protected override void heroPassiveSkill(Skill skill) => AddLife(skill.Damage);

    private void Ram(ActorBase enemy)
    {
        var skill = Ultimate;
        Hit(enemy, skill, push: 4);
        Stun(enemy, skill);
    }
}
