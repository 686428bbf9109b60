using Engine;

namespace Game;

/// <summary>Slows them first and then strikes. The more he is hit, the harder his ultimate becomes.</summary>
public sealed class Gyrocopter : HeroKit
{
    private int mPokerFaceCount;

    /// <summary>Until when the hits that he took count.</summary>
    private float mPokerFaceTime;

    public Gyrocopter()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 5, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Reads = "effectNumber effectTime targets" },
        ];
    }

    public override void commonRangeAttack() => Swing();

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Slow]);

    /// <summary>Takes from everyone around what helps them, and grows stronger himself.</summary>
    public void onSkill3()
    {
        Strike(Two, 360, shake: Light, then: [static (enemy, _) => enemy.removeAllBuffState()]);
        Strengthen(this, Two);
    }

    /// <summary>Stuns the slow ones, strikes them critically at higher levels, and is ready sooner after a kill.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        var isUpgraded = skill.IsUpgraded;
        var factor = Passive is { } passive ? 1 + passive.EffectNumber * mPokerFaceCount / 10000 : 1;
        var kills = false;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            var damage = (int)(factor * DamageOf(skill, enemy));
            var isCritical = isUpgraded && enemy.Get<OffsetMoveSpeedPerState>() is not null;
            if (isCritical)
                damage = (int)(CriticalFactor * damage);
            Hurt(enemy, skill, damage, isCritical);
            if (enemy.Get<OffsetMoveSpeedPerState>() is { mDebuffDict.Count: > 0 })
                Stun(enemy, skill);
            kills |= !enemy.mIsAlive;
        }

        if (!isUpgraded || !kills)
            return;
        foreach (var key in mSkillDict.Keys.Where(static key => key is 2 or 3 or 10))
            setColdDown(key, skill.EffectNumber / 10000);
    }

    /// <summary>Takes a share of its whole rest off a skill that still rests.</summary>
    public void setColdDown(int skillID, float effectNum)
    {
        var skill = mSkillDict[skillID];
        if (skill.CurColdDown > Now)
            ShortenRest(this, skillID, skill.ColdDown * effectNum);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        checkPassiveSkill();
        base.OnStruck(hit);
    }

    protected override void OnStep()
    {
        if (mPokerFaceCount > 0 && Now > mPokerFaceTime)
        {
            mPokerFaceCount = 0;
            removeBuffLevel(Passive!.ID);
        }

        base.OnStep();
    }

    /// <summary>Every hit counts, even one that does nothing to him.</summary>
    private void checkPassiveSkill()
    {
        if (Passive is not { } skill)
            return;
        mPokerFaceCount = Math.Min(mPokerFaceCount + 1, skill.TargetNumber);
        mPokerFaceTime = Now + skill.EffectTime;
        addBuffLevel(skill.ID, skill.EffectTime, mPokerFaceCount);
    }
}
