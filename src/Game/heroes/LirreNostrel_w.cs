using ClientCore;
using Engine;

namespace Game;

/// <summary>Slides through her enemies, again after each kill, and never misses the weak spot of the wounded.</summary>
public sealed class LirreNostrel_w : HeroKit
{
    /// <summary>Shown while she slides.</summary>
    public SceneObject mRushHitEffect = null!;

    public LirreNostrel_w()
    {
        mActorHeight = 1.7f;
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkillOne) { Range = 5, Mark = AimMark.Half },
            new(3, onSkillTwo) { Range = 5, Mark = AimMark.Line },
            new(10, onSkillThree) { Range = 5, Mark = AimMark.Half },
        ];
    }

    /// <summary>Every hit on somebody who has little life left is critical.</summary>
    public override bool getCritical(ref float critical, SceneObject? target)
    {
        critical = 1;
        if (!IsWeakened(target?.Get<ActorBase>()) && !mIsCriticalState && Runtime.Random.Next(10000) >= Info.CriticalRate)
            return false;
        critical += Info.CriticalMulti / 10000f;
        return true;
    }

    public void onSkillOne() => Strike(2, 120, ShowHit);

    public void startRush() =>
        Begin(new Rush { Reach = mSkillDict[3].EffectRange, Meets = PushAside }, getForwardPositionByRange(6));

    /// <summary>The cut after the slide. A kill readies the skill again.</summary>
    public void onSkillTwo()
    {
        Shake(0.2f, 0.3f, 2);
        onRushEnd();
        var hasKilled = false;
        Strike(3, 120, ShowHit, (enemy, _) => hasKilled |= !enemy.mIsAlive);
        var skill = mSkillDict[3];
        if (!hasKilled || skill.Percent <= 0)
            return;
        skill.CurColdDown = 0;
        onSkillCDReduce(3);
    }

    public void onSkillThree()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(10, 120, ShowHit);
    }

    // Clips call this.
    public void playRushHitEffect() => Show(mRushHitEffect, 1);

    private bool IsWeakened(ActorBase? target) =>
        target is { mIsAlive: true } && mSkillDict.TryGetValue(4, out var skill) &&
        (float)target.Info.Life / target.Info.MaxLife < skill.EffectNumber / 10000;

    private void PushAside(ActorBase enemy)
    {
        Shake(0.2f, 0.4f, 3);
        var skill = mSkillDict[3];
        enemy.onHit(this, skill.ID, true, DamageOf(skill, enemy), false, true, 3, true, true);
    }
}
