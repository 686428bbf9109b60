using Engine;

namespace Game;

/// <summary>Throws everyone off who comes near, and shares what he has: his haste, his luck and his appetite.</summary>
public sealed partial class Ursa : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 0.5f)]
    public SceneObject[] mCommonEffectList = [];

    /// <summary>Effects of skills, by the number that clips pass.</summary>
    [Shown("playSkillEffect", 2)]
    public SceneObject[] mSkillEffectList = [];

    public Ursa()
    {
        mActorHeight = 1.65f;
        Skills =
        [
            new(2, onEarthShock) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 4, Mark = AimMark.Circle, IsUnstoppable = true, Reads = "param effectTime" },
            new(4) { Range = 30, Aura = LendThirstAndLuck, Reads = "damage (effectNumber percent)" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public void onEarthShock() => Strike(One, 360, push: 1, shake: Heavy, then: [ShowHit, Numb]);

    /// <summary>Strikes in front; all friends attack faster, whether he hits anybody or not.</summary>
    public void onSkill3()
    {
        if (Strike(Two, 120, then: [ShowHit]).Count > 0)
            Shake(Heavy);
        Each(Friends(30), Two, HastenBlows);
    }

    public void onSkill10() => Strike(Ultimate, 360, push: 1, shake: Heavy, then: [ShowHit, Stun]);
}
