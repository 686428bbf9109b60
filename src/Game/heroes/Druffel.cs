using Engine;

namespace Game;

/// <summary>Fetches whatever he is thrown at, lives on his bites, and puts himself before his friends.</summary>
public sealed partial class Druffel : HeroKit
{
    /// <summary>Shown where his leap ends.</summary>
    [Shown("playRushHitEffect", 1)]
    public SceneObject mRushHitEffect = null!;

    /// <summary>The looks of the shields that he gives.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public Druffel()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onSkillOne) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(3, onSkillTwo) { Range = 5, Mark = AimMark.Line, Reads = "param effectTime (effectRange)" },
            new(10, onSkillThree) { Range = 5, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    /// <summary>Bites everyone in front, and lives on it.</summary>
    public void onSkillOne()
    {
        double dealt = 0;
        Each(Enemies(One.Range, 120), One, (enemy, skill) => dealt += Hit(enemy, skill), ShowHit);
        Heal(this, One.EffectNumber / 10000 * dealt);
    }

    /// <summary>Called by the clip of skill 3: he leaps through everyone ahead, and then bites.</summary>
    public void startRush() => Begin(new Rush { Reach = Two.EffectRange, Meets = Ram }, ahead: 6);

    public void onSkillTwo()
    {
        onRushEnd();
        Strike(Two, 120, shake: Light, then: [ShowHit]);
    }

    /// <summary>Draws everyone's anger on himself, behind which his friends are safe.</summary>
    public void onSkillThree()
    {
        ShieldFriends(mPassiveShieldEffect);
        Strike(Ultimate, 120, shake: Light, then: [ShowHit, Taunt]);
    }

    private void Ram(ActorBase enemy)
    {
        Shake(Heavy);
        Stun(enemy, Two);
        Hit(enemy, Two, push: 3);
    }
}
