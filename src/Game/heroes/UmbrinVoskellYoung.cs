using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Three cuts in front of him. After each skill his next blows are heavier and keep wounds open.</summary>
public sealed class UmbrinVoskellYoung : HeroKit
{
    private const int StrongBlows = 3;

    /// <summary>How many of the next blows are heavier.</summary>
    private int nCommonStrengthState;

    public UmbrinVoskellYoung()
    {
        mActorHeight = 1.7f;
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkillOne) { Range = 6, Mark = AimMark.Half },
            new(3, onSkillTwo) { Range = 6, Mark = AimMark.Line },
            new(10, onSkillThree) { Range = 6, Mark = AimMark.Half },
        ];
    }

    private bool IsStrong => nCommonStrengthState > 0 && mSkillDict.ContainsKey(4);

    public override void onCastSkill()
    {
        base.onCastSkill();
        if (mCurSkillID != 1)
            checkPassiveSkillState();
    }

    public void checkPassiveSkillState() => nCommonStrengthState = StrongBlows;

    public void onSkillOne()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, ShowHit);
    }

    public void onSkillTwo()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, ShowHit, ShowHit);
    }

    /// <summary>Whoever is hit lets him strike faster.</summary>
    public void onSkillThree()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(10, 120, ShowHit, (_, skill) =>
        {
            if (skill.EffectTime > 0)
                this.GetOrAdd<OffsetAttackSpeedPerState>().setState(-skill.EffectNumber, skill.EffectTime, false, true, null, 0, "");
        });
    }

    /// <summary>Blows that miss use up his strength too.</summary>
    public override bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, float fDamageReduce, bool bHitBack,
        float fHitBack, bool bFall)
    {
        var hasLanded = base.handleCommonAttack(target, quat, hitEffect, szPath, fDamageReduce, bHitBack, fHitBack, bFall);
        nCommonStrengthState--;
        if (hasLanded && bHitBack)
            Shake(0.075f, 0.1f, 1);
        return hasLanded;
    }

    protected override void heroPassiveSkill(Skill skill) => (Info.DodgeRate, Info.CriticalMulti) = (2000, 15000);

    protected override int CommonDamage(ActorBase target) =>
        IsStrong ? (int)((1 + mSkillDict[4].Damage / 10000f) * base.CommonDamage(target)) : base.CommonDamage(target);

    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        if (IsStrong && mSkillDict[4] is var skill)
            target.GetOrAdd<reduceHeal>().setState(skill.EffectNumber, skill.EffectTime);
    }
}
