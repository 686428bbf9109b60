using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Keeps the fight at a distance: whoever is near flies back, and whoever is far comes slowly.</summary>
public sealed partial class Sniper : HeroKit
{
    private const float Push = 2;

    /// <summary>What he shoots with common attacks, and what shows where it arrives.</summary>
    public SceneObject mBullet = null!;
    public SceneObject mHitEffect = null!;

    /// <summary>Where shots leave from.</summary>
    public SceneObject mFirePos = null!;

    /// <summary>A grenade bursts before him, and its splinters rain down further away.</summary>
    public SceneObject mGrenade = null!;
    [Shown("onSharpnelFire", 2)]
    public SceneObject mSharpnelFire = null!;
    public SceneObject mSharpnel = null!;

    /// <summary>Of skill 3: he aims, the shot leaves, and it arrives.</summary>
    public SceneObject mTakeAim = null!;
    public SceneObject mTakeAimBullet = null!;
    public SceneObject mTakeAimHit = null!;

    /// <summary>Of the shot that ends skill 3; what it leaves on the target, and on the ground.</summary>
    public SceneObject mHeadShootFire = null!;
    public SceneObject mHeadShootBullet = null!;
    public SceneObject mHeadShootEffect = null!;
    public SceneObject mHeadShootEffectEx = null!;

    /// <summary>The place that his ultimate lays waste.</summary>
    public SceneObject mCalldownFire = null!;

    private Routine? splinters;

    public Sniper()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, () => Run(onGrenade())) { Mark = AimMark.Line, Reads = "param effectNumber effectTime castTime (percent effectRange)" },
            new(3, onTakeAim) { Mark = AimMark.Line, Reads = "param effectTime (effectRange)" },
            new(10, () => Run(onCallDown())) { Range = 8, Mark = AimMark.Line, Reads = "param effectNumber effectTime" },
            new(4) { Range = 30, Aura = LendStrength, Reads = "damage effectNumber" },
        ];
    }

    private Shot Bullet => new(mBullet, mFirePos, mHitEffect);

    /// <summary>One of three shots.</summary>
    public override void commonAttack() => Shoot(Bullet with { Share = 1 / 3f, HitBack = 0.6f, Shakes = false });

    /// <summary>One of six.</summary>
    public override void commonRangeAttack() => Shoot(Bullet with { Share = 1 / 6f, HitBack = 1, Falls = true });

    /// <summary>Stuns the target and whoever stands beside it.</summary>
    public void onTakeAim()
    {
        if (TargetOf(Two)?.Object is not { } target)
            return;
        Leave(mTakeAim, 1);
        Leave(mTakeAimBullet, 1);
        foreach (var enemy in EnemiesAround(target, Two.EffectRange))
        {
            Stun(enemy, Two);
            Hit(enemy, Two, Push);
            ShowWound(enemy);
        }

        Leave(mTakeAimHit, 2);
        mTakeAimHit.Position = target.Position;
    }

    /// <summary>Called by the clip of skill 3: one more shot, for the target alone.</summary>
    public void onHeadShoot()
    {
        if (TargetOf(Two) is not { } target)
            return;
        Show(mHeadShootFire, 1);
        Shoot(new Shot(mHeadShootBullet, mFirePos, null) { Speed = 13, Pool = $"{Object.Name}_head" }, target, Two);
    }

    /// <summary>Only the shot of a skill leaves something behind.</summary>
    public override void bulletHitCallback(SceneObject? target, int nSkillID)
    {
        if (nSkillID == -1 || target?.Get<ActorBase>() is not { } struck)
            return;
        Splash(1, "headHit", mHeadShootEffect, target, Vector3.UnitY * (struck.ActorHeight * 2 / 3));
        Splash(3, "headGround", mHeadShootEffectEx, Battle.Root!, target.Position);

        void Splash(float seconds, string name, SceneObject template, SceneObject on, Vector3 at)
        {
            var pool = $"{Object.Name}_{name}";
            if (PooledEffect.Show(pool, template, on, at)?.Object is not { } effect)
                return;
            effect.LookAt(Object.Position with { Y = effect.Position.Y });
            GameManager.Instance.recycleActorEffectDelay(pool, effect, seconds);
        }
    }

    /// <summary>Called by the clip of skill 2: for a while splinters hurt and slow whoever stands where they fall.</summary>
    public void onSharpnel()
    {
        var skill = One;
        Leave(mSharpnel, skill.CastTime);
        mSharpnel.Position = GoalOf(skill);
        splinters?.Stop();
        splinters = Run(sharpnelHit(skill));
    }

    private IEnumerator<Wait?> sharpnelHit(Skill skill)
    {
        for (var end = Now + skill.CastTime; Now < end;)
        {
            Strike(skill, EnemiesAround(mSharpnel, skill.EffectRange, withTowers: true), then: [Numb]);
            yield return Wait.Seconds(0.5);
        }
    }

    /// <summary>Throws back and weakens everyone near; the slow are perhaps hit harder.</summary>
    private IEnumerator<Wait?> onGrenade()
    {
        var skill = One;
        Leave(mGrenade, 2);
        yield return Wait.Seconds(0.19);
        foreach (var enemy in EnemiesAround(mGrenade, skill.EffectRange))
        {
            Enfeeble(enemy, skill);
            var isCritical = skill.IsUpgraded && IsSlowed(enemy);
            Hit(enemy, skill, Push, factor: isCritical ? CriticalFactor : 1, isCritical: isCritical);
            ShowWound(enemy);
        }
    }

    /// <summary>Three blasts on one place, whatever becomes of him meanwhile.</summary>
    private IEnumerator<Wait?> onCallDown()
    {
        var skill = Ultimate;
        Leave(mCalldownFire, 4);
        mCalldownFire.Position = GoalOf(skill) + Vector3.UnitY * 0.1f;
        yield return Wait.Seconds(1);
        playSound(4);
        Blast(skill);
        yield return Wait.Seconds(0.25);
        Blast(skill);
        yield return Wait.Seconds(1.15);
        Blast(skill);
    }

    /// <summary>Everybody's ground shakes, whoever called the blast.</summary>
    private void Blast(Skill skill)
    {
        Each(EnemiesAround(mCalldownFire, 6), skill, Hurt, Slow);
        CameraManager.Instance.ShakeCamera(0.2f, 0.4f, 3, false);
    }

    private void ShowWound(ActorBase enemy) => enemy.playOtherHitEffect($"{Object.Name}_wound", mTakeAimHit);
}
