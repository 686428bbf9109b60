namespace Game;

/// <summary>A hero who stands in front and hardens. Every blow that misses him makes all his friends stronger.</summary>
public abstract class StalwartKit : HeroKit
{
    protected StalwartKit() => Skills =
    [
        new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
        new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
        new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param" },
        new(4) { Reads = "effectNumber effectTime" },
    ];

    /// <summary>Hardens him, whether or not he strikes anybody.</summary>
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
        checkPassiveSkill();
    }

    /// <summary>He and his friends hit harder for a while.</summary>
    public void checkPassiveSkill()
    {
        if (Passive is { } skill)
            Each(Friends(30), skill, Strengthen);
    }
}
