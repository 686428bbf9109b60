using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Leaps at whoever stands first in line. In love he dances: every blow sweeps, and a second of him dances along.</summary>
public sealed class VinskPelgrandValentine : HeroKit
{
    private float skill3StateTime;
    private float skill10StateTime;

    /// <summary>What the double does.</summary>
    private string figure = "";

    /// <summary>What the blows of a sweep give back.</summary>
    private int stolen;

    /// <summary>What the latest blow deals without the dance; those beside its target suffer a share of it.</summary>
    private int plain;

    /// <summary>Moves the double of him that shows while he dances.</summary>
    public Animator mSkill10Animation = null!;

    public VinskPelgrandValentine()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        EffectsOnUnit = [1];
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "damage effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "damage effectNumber effectTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    private bool IsDancing => skill10StateTime > Now;

    public override void commonRangeAttack() => commonAttack();

    /// <summary>While he dances, a blow strikes everyone in front of him and gives a part of it back to him at once.</summary>
    public override bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, float fDamageReduce, bool bHitBack,
        float fHitBack, bool bFall)
    {
        if (!IsDancing)
            return Reaches(target);
        stolen = 0;
        var partners = Enemies(Info.AttackRange + 1, 120, withInvisible: false, withTowers: true);
        foreach (var partner in partners)
            Reaches(partner.Object);
        onHeal(this, stolen, false, true, true);
        return partners.Count > 0;

        // An earlier blow of the same sweep may have ended him.
        bool Reaches(SceneObject struck) => struck.Get<ActorBase>() is { mIsAlive: true } &&
            base.handleCommonAttack(struck, quat, hitEffect, szPath, fDamageReduce, bHitBack, fHitBack, bFall);
    }

    public void onSkill2()
    {
        var first = Enemies(One.Range, 120).FirstOrDefault();
        Leap(first?.Object.Position ?? getForwardPositionByRange(6));
        Strike(One, 120, shake: Light, then: [Slow]);
    }

    /// <summary>He is faster, and for as long nobody may heal whom he strikes.</summary>
    public void onSkill3()
    {
        var skill = Two;
        ChangePace(this, skill.EffectNumber, skill.EffectTime);
        ChangeAttackSpeed(this, skill.Damage, skill.EffectTime);
        if (skill.IsUpgraded)
            skill3StateTime = Now + skill.EffectTime;
    }

    public void onSkill10()
    {
        Shake(Brief);
        skill10StateTime = Now + Ultimate.EffectTime;
        mSkill10Animation.Object.SetActive(true);
    }

    protected override void heroPassiveSkill(Skill skill) => Info.Damage = Info.RealDamage += ShareOf(Info.RealDamage, skill);

    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        plain = blow.Damage;
        if (!IsDancing)
            return;
        blow = blow with { Damage = blow.Damage + ShareOf(blow.Damage, Ultimate) };
        if (Ultimate.IsUpgraded)
            stolen += ShareOf(blow.Damage, Ultimate.Damage);
    }

    /// <summary>Critical blows hurt everyone beside the target too.</summary>
    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (skill3StateTime > Now)
            target.GetOrAdd<forbiddenHealState>().setState(Two.CastTime);
        if (!blow.IsCritical || Passive is not { IsUpgraded: true } skill)
            return;
        foreach (var near in EnemiesAround(target.Object, 3))
            Hurt(near, skill, ShareOf(plain, skill.Damage));
    }

    protected override void OnStep()
    {
        if (!IsDancing)
        {
            mSkill10Animation.Object.SetActive(false);
        }
        else if (mAnimator is { } own && own.StateName != figure)
        {
            figure = own.StateName;
            mSkill10Animation.Play(figure);
        }

        base.OnStep();
    }
}
