using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A monster that shoots. One that knows more than that lets the ground burst near its target, or sends out something that
/// hurts whom it touches.
/// </summary>
public sealed class mon_nvgui : HeroKit
{
    private HashSet<SceneObject> mDragonSlaveList = [];

    /// <summary>Shown on it when it shoots.</summary>
    public SceneObject? mSelfEffect;
    public SceneObject mFireBall = null!;

    /// <summary>Where its shots leave from.</summary>
    public SceneObject mFireBallPos = null!;
    public SceneObject? mFireBallHitEffect;

    /// <summary>Of skill 2: on itself, and where the ground will burst.</summary>
    public SceneObject? mSkill1SelfEffect;
    public SceneObject? mSkill1TargetEffect;

    /// <summary>Of skill 3: at its beginning, and what tells whom it touches.</summary>
    public SceneObject? mSkill2CastEffect;
    public SceneObject? mSkill2TargetEffect;

    public mon_nvgui()
    {
        mActorHeight = 1.6f;
        Skills = [new(2, () => Run(onSkill1())), new(3, onSkill2)];
    }

    public override void Init()
    {
        mIsHero = false;
        base.Init();
    }

    public override void cast(int nSkillID)
    {
        base.cast(nSkillID);
        if (nSkillID == 3 && ActingKey == 3)
            Show(mSkill2CastEffect, 2);
    }

    public override void commonAttack()
    {
        PooledEffect.ShowFor(0.5f, $"{Object.Name}_-1s", mSelfEffect, Object);
        var ball = new Shot(mFireBall, mFireBallPos, mFireBallHitEffect)
        {
            Speed = 4, DamagesTowers = false, SetsOffPassives = false, Shakes = false,
        };
        if (AttackTarget is { } target)
            Shoot(ball, target);
        else
            ShootAhead(ball, 10);
    }

    public override void commonRangeAttack() => commonAttack();

    /// <summary>Marks a place near the target; two seconds later the ground bursts there.</summary>
    public IEnumerator<Wait?> onSkill1()
    {
        var skill = mSkillDict[2];
        var aim = GoalOf(skill);
        Show(mSkill1SelfEffect, 2);
        if (!mSkill1TargetEffect.Exists())
            yield break;
        Leave(mSkill1TargetEffect, 4);
        mSkill1TargetEffect.Position = aim + new Vector3(Astray(), 0, Astray());
        mSkill1TargetEffect.Snap();
        yield return Wait.Seconds(2);
        Strike(skill, EnemiesAround(mSkill1TargetEffect, skill.EffectRange, withCenter: false), then: [Numb]);

        float Astray() => Runtime.Random.NextSingle() * 8 - 4;
    }

    public void onSkill2()
    {
        mDragonSlaveList.Clear();
        Leave(mSkill2TargetEffect, 4.25f);
    }

    public override void OnGameCollisionEnter(SceneObject obj)
    {
        if (mSkillDict.TryGetValue(KitSkill.Two, out var skill) && NewlyTouched(obj, mDragonSlaveList) is { } unit)
            Hit(unit, skill);
    }

    public override void onCastEnd()
    {
        ActingKey = -1;
        mAnimator?.Play("stand");
        base.onCastEnd();
    }

    /// <summary>Called by the clip of a fall: who lives gets up.</summary>
    public void fallOver()
    {
        if (Info.Life > 0)
            mAnimator?.SetBool(_paramisFall, false);
    }
}
