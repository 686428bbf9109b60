using Engine;

namespace Game;

/// <summary>Slides through her enemies, again after each kill, and never misses the weak spot of the wounded.</summary>
public sealed partial class LirreNostrel_w : HeroKit
{
    /// <summary>Shown while she slides.</summary>
    [Shown("playRushHitEffect", 1)]
    public SceneObject mRushHitEffect = null!;

    public LirreNostrel_w()
    {
        mActorHeight = 1.7f;
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkillOne) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkillTwo) { Range = 5, Mark = AimMark.Line, Reads = "param (percent effectRange)" },
            new(10, onSkillThree) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    /// <summary>Every hit on somebody who has little life left is critical.</summary>
    public override bool getCritical(ref float critical, SceneObject? target)
    {
        critical = 1;
        if (!IsWeakened(target?.Get<ActorBase>()) && !mIsCriticalState && Runtime.Random.Next(10000) >= CriticalRateAgainst(target))
            return false;
        critical = CriticalFactor;
        return true;
    }

    public void onSkillOne() => Strike(One, 120, then: [ShowHit]);

    public void startRush() =>
        Begin(new Rush { Reach = Two.EffectRange, Meets = PushAside }, ahead: 6);

    /// <summary>The cut after the slide. A kill readies the skill again.</summary>
    public void onSkillTwo()
    {
        Shake(Light);
        onRushEnd();
        var hasKilled = false;
        Strike(Two, 120, then: [ShowHit, (enemy, _) => hasKilled |= !enemy.mIsAlive]);
        if (hasKilled && Two.IsUpgraded)
            ReadyAgain(Two);
    }

    public void onSkillThree() => Strike(Ultimate, 120, shake: Light, then: [ShowHit]);

    private bool IsWeakened(ActorBase? target) =>
        target is { mIsAlive: true } && Passive is { } skill &&
        IsBelow(target, skill.EffectNumber);

    private void PushAside(ActorBase enemy)
    {
        Shake(Heavy);
        var skill = Two;
        enemy.onHit(this, skill.ID, true, DamageOf(skill, enemy), false, true, 3, true, true);
    }
}
