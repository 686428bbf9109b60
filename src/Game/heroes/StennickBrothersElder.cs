namespace Game;

/// <summary>A wall with a moustache: whoever misses him makes all his friends stronger.</summary>
public sealed class StennickBrothersElder : HeroKit
{
    public StennickBrothersElder()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle },
        ];
    }

    public void onSkill2()
    {
        Strike(One, 120, shake: Light);
        Harden(this, One);
    }

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Stun]);

    public void onSkill10() => Strike(Ultimate, 360, shake: Brief);

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        if (Passive is { } skill)
            Each(Friends(30), skill, Strengthen);
    }
}
