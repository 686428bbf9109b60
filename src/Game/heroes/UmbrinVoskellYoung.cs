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
            new(2, onSkillOne) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkillTwo) { Range = 6, Mark = AimMark.Line, Reads = "param" },
            new(10, onSkillThree) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "damage effectNumber effectTime" },
        ];
    }

    /// <summary>The passive skill while it makes blows heavier.</summary>
    private Skill? Strength => nCommonStrengthState > 0 ? Passive : null;

    public override void onCastSkill()
    {
        base.onCastSkill();
        if (mCurSkillID != 1)
            checkPassiveSkillState();
    }

    public void checkPassiveSkillState() => nCommonStrengthState = StrongBlows;

    public void onSkillOne() => Strike(One, 120, shake: Light, then: [ShowHit]);

    public void onSkillTwo() => Strike(Two, 120, shake: Light, then: [ShowHit, ShowHit]);

    /// <summary>Whoever is hit lets him strike faster.</summary>
    public void onSkillThree() => Strike(
        Ultimate, 120, shake: Light,
        then: [ShowHit, (_, skill) => ChangeAttackSpeed(this, skill.EffectNumber, skill.EffectTime)]);

    /// <summary>Blows that miss use up his strength too.</summary>
    public override bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, float fDamageReduce, bool bHitBack,
        float fHitBack, bool bFall)
    {
        var hasLanded = base.handleCommonAttack(target, quat, hitEffect, szPath, fDamageReduce, bHitBack, fHitBack, bFall);
        nCommonStrengthState--;
        if (hasLanded && bHitBack)
            Shake(new(0.075f, 0.1f, 1));
        return hasLanded;
    }

    protected override void heroPassiveSkill(Skill skill) => (Info.DodgeRate, Info.CriticalMulti) = (2000, 15000);

    protected override int CommonDamage(ActorBase target) =>
        (int)((1 + (Strength?.Damage ?? 0) / 10000f) * base.CommonDamage(target));

    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        if (Strength is { } skill)
            ChangeHeals(target, -skill.EffectNumber, skill.EffectTime);
    }
}
