/*
 * Builds attacks from two kinds of Shot, a light arrow for common attacks and an ice arrow for
 * skill 2, while gust and arrowRain strike an area directly. An ice arrow settles hit or miss
 * before it flies and carries its slowing state along. Critical hits come back through OnCritical,
 * which strengthens friends if she has the passive. DamageOf multiplies the ultimate alone by its
 * EffectNumber, so 200 with a number of 1.5 becomes 300.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shoots many light arrows in place of one. Each that hits well makes her friends stronger.</summary>
public sealed partial class DrowRanger : HeroKit
{
    [Shown("playCommonEffects", 0.5f)]
    public SceneObject[] mCommonSelfEffects = [];
    public SceneObject mArrowObject = null!;
    public SceneObject mIceArrowObject = null!;
    public SceneObject mArrowHitObject = null!;
    public SceneObject mIceArrowHitObject = null!;
    [Shown("playSkill2Effect", 1)]
    public SceneObject mIceArrowSelfEffect = null!;
    [Shown("playGustJumpEffect", 1)]
    public SceneObject mGustJump = null!;
    [Shown("playGustEffect", 2)]
    public SceneObject mGust = null!;

    /// <summary>Where the arrows of her ultimate come down.</summary>
    public SceneObject mArrowRain = null!;
    [Shown("playSkill10Effect", 2)]
    public SceneObject[] mSkill10Effects = [];

    /// <summary>Where arrows leave from.</summary>
    public SceneObject mArrowParent = null!;

    public DrowRanger()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, iceArrowShoot) { Mark = AimMark.Half, Reads = "param effectNumber effectTime (effectRange)" },
            new(3, gust) { Mark = AimMark.Half, Reads = "param effectTime (effectNumber)" },
            new(10, arrowRain) { Range = 5, Mark = AimMark.Half, Reads = "param (effectNumber effectRange)" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    protected override SceneObject HitEffect => mArrowHitObject;

    /// <summary>
    /// Made afresh at each read; the attacks change their own copy by with, so one attack's push
    /// never reaches another.
    /// </summary>
    private Shot Arrow => new(mArrowObject, mArrowParent, mArrowHitObject) { Share = 0.25f };

    private Shot IceArrow => new(mIceArrowObject, mArrowParent, mIceArrowHitObject) { Pool = $"{Object.Name}_2" };

    public override void Init()
    {
        base.Init();
        // The range follows her sheet, so it can be set only once base.Init has run; without skill
        // 2 nothing happens.
        if (mSkillDict.TryGetValue(KitSkill.One, out var skill))
            skill.Range = Info.AttackRange;
    }

    public override void commonAttack() => Shoot(Arrow with { HitBack = 0.6f, Shakes = false });

    public override void commonRangeAttack() => Shoot(Arrow with { HitBack = 1, Falls = true });

    /// <summary>A slow arrow that bursts on whom it meets.</summary>
    public void iceArrowShoot()
    {
        var skill = One;
        if (TargetOf(skill) is not { } target)
        {
            // Without a target the arrow still flies, straight ahead as far as a common attack
            // reaches.
            ShootAhead(IceArrow, Info.AttackRange);
            return;
        }

        if (Ready(IceArrow) is not { } arrow)
            return;
        var flight = arrow.GetOrAdd<iceArrowExplosion>();
        // Asked once and kept, since the state, the skill and the hit effect must all agree on the
        // answer.
        var misses = getMiss(target);
        if (misses)
            onMiss(target.Object);
        else
            flight.setState(Object.Id, StateEffetType.SET_Ice, 0, skill.EffectNumber, skill.EffectTime, skill.ID, null, null, null);
        // An arrow that misses still flies to the target, but with no skill, hit effect or ice
        // state.
        flight.setTarget(
            this, target.Object, misses ? null : skill, misses ? null : mIceArrowHitObject, 4, false, IceArrow.Pool!, null);
    }

    /// <summary>Throws everyone ahead back and silences them.</summary>
    public void gust()
    {
        var skill = Two;
        // The push is at least 1: an EffectNumber of 0 gives 1, and one of 3 gives 3.
        Strike(skill, 90, withTowers: true, push: MathF.Max(1, skill.EffectNumber), then: [Silence]);
    }

    /// <summary>
    /// Whom it strikes is measured from mArrowRain, not from where she stands.
    /// </summary>
    public void arrowRain() =>
        Strike(Ultimate, EnemiesAround(mArrowRain, Ultimate.EffectRange, withTowers: true), shake: Light, then: [ShowHit]);

    /// <summary>Each critical hit makes all friends stronger for a while.</summary>
    protected override void OnCritical(SceneObject? target)
    {
        if (Passive is not { } skill)
            return;
        // The bonus is a share of her own damage, not the friend's. GetOrAdd uses the state a
        // friend already has, so further critical hits don't add a second one.
        foreach (var friend in Friends(40))
            friend.GetOrAdd<damageIncreaseNumState>().setState(skill.ID, skill.EffectTime, ShareOf(Info.Damage, skill), true);
    }

    /// <summary>The number of her ultimate is a plain factor.</summary>
    protected override int DamageOf(Skill skill, ActorBase target) =>
        (int)(base.DamageOf(skill, target) * (skill == mSkillDict.GetValueOrDefault(KitSkill.Ultimate) ? skill.EffectNumber : 1));
}
