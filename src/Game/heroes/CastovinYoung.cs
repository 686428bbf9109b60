namespace Game;

/// <summary>Stands and reads. Whoever disturbs him gets slow, and when he reads aloud they all have to listen.</summary>
public sealed class CastovinYoung : HeroKit
{
    public CastovinYoung()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectTime castTime (percent)" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light);

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Slow]);

    /// <summary>He hardens, and may draw everyone on himself.</summary>
    public void onSkill10()
    {
        Strike(Ultimate, 360, shake: Brief, then: [Upgraded((enemy, skill) => Taunt(enemy, skill.CastTime))]);
        Harden(this, Ultimate);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        HamperAttacker(hit);
        base.OnStruck(hit);
    }
}
