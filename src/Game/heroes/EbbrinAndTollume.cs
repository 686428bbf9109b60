using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Ebbrin slows enemies and makes friends stronger, Tollume weakens enemies and guards friends.</summary>
public sealed class EbbrinAndTollume : CoupleKit
{
    private const float Earshot = 30;
    private const float AuraTime = 6;

    /// <summary>The ball of the ultimate while a battle server leads it.</summary>
    private chainFrost? mChainFrost;

    public Animator mEbbrinAnimator = null!;
    public SceneObject mEbbrinHitPos = null!;
    public SceneObject[] mEbbrinCommonEffect = [];
    public SceneObject mEbbrinCommonHitEffect = null!;
    public SceneObject[] mEbbrinSkillEffects = [];
    public Animator mTollumeAnimator = null!;
    public SceneObject mTollumehitPos = null!;
    public SceneObject[] mTollumeCommonEffect = [];
    public SceneObject mTollumeCommonHitEffect = null!;
    public SceneObject[] mTollumeSkillEffects = [];

    /// <summary>The ball that leaps between friend and foe.</summary>
    public SceneObject mSkill10Effect = null!;

    public EbbrinAndTollume() => Skills =
    [
        new(2) { Mark = AimMark.Half },
        new(3) { Mark = AimMark.Half },
        new(10) { Mark = AimMark.Half },
    ];

    protected override Partner PartnerA =>
        new(mEbbrinAnimator, mEbbrinHitPos, mEbbrinCommonEffect, mEbbrinCommonHitEffect, mEbbrinSkillEffects);

    protected override Partner PartnerB => new(
        mTollumeAnimator, mTollumehitPos, mTollumeCommonEffect, mTollumeCommonHitEffect, mTollumeSkillEffects, KeepsFirstEffect: true);

    protected override float SwitchThreshold => 2;

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    public override void onSkill2A()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, checkAPassive);
    }

    public override void onSkill2B()
    {
        Shake(0.2f, 0.3f, 2);
        var skill = mSkillDict[2];
        Strike(skill, Enemies(skill.EffectRange), checkBPassive);
    }

    public override void onSkill3A()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 360, Stun, checkAPassive);
    }

    /// <summary>Takes away what helps the enemies.</summary>
    public override void onSkill3B()
    {
        Shake(0.2f, 0.3f, 2);
        var skill = mSkillDict[3];
        Strike(skill, Enemies(skill.EffectRange), static (enemy, _) => enemy.removeAllBuffState(), checkBPassive);
    }

    public override void onSkill10A()
    {
        if (!Global.isPvPBattle)
            createSkill10AEffect();
    }

    public override void onSkill10B()
    {
        Shake(0.2f, 0.1f, 2);
        var skill = mSkillDict[10];
        Strike(skill, Enemies(skill.EffectRange, 120), checkBPassive);
    }

    /// <summary>Lets the ball go.</summary>
    public chainFrost? createSkill10AEffect()
    {
        var path = $"{Object.Name}_{mCurSkillID}";
        if (!mSkillDict.TryGetValue(10, out var skill) || GameManager.Instance.getActorEffect(path, mSkill10Effect, true) is not { } ball)
            return null;
        ball.SetParent(Battle.Root);
        ball.Position = Object.Position + Vector3.UnitY * ActorHeight / 2;
        var flight = ball.GetOrAdd<chainFrost>();
        flight.setEffect(this, skill, 2, mEbbrinCommonHitEffect, path);
        return flight;
    }

    /// <summary>Times up to 0 are orders for the ball: -2 gives it a target, -4 ends it.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (duration > 0)
        {
            base.onPvPApplySkillEffect(skillID, duration, target);
            return;
        }

        mChainFrost ??= createSkill10AEffect();
        switch ((int)MathF.Floor(duration))
        {
            case -2:
                mChainFrost?.setTarget(target);
                break;
            case -4:
                mChainFrost?.end();
                mChainFrost = null;
                break;
        }
    }

    /// <summary>Whoever of them fights gives all friends something of his own.</summary>
    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        foreach (var friend in Friends(Earshot))
        {
            if (mIsHeroA)
                ChangeAttack(friend, skill, skill.EffectDamage, AuraTime, isAura: true);
            else
                friend.GetOrAdd<defenseState>().setState(this, skill.ID, skill.Damage, AuraTime, true, false, true);
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }

    private void checkAPassive(ActorBase target, Skill skill)
    {
        if (mSkillDict.TryGetValue(4, out var passive) && passive.Percent > 0)
            Slow(target, passive);
    }

    private void checkBPassive(ActorBase target, Skill skill)
    {
        if (mSkillDict.TryGetValue(4, out var passive) && passive.Percent > 0)
            ChangeAttack(target, passive, -passive.TargetNumber, passive.CastTime);
    }
}
