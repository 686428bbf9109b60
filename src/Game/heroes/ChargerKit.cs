using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero with horns or hooves, who charges through everybody.</summary>
public abstract partial class ChargerKit : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 1.5f)]
    public SceneObject[] mCommonBlade = [];

    /// <summary>Shown on him while he charges.</summary>
    public SceneObject mRushObject = null!;
    [Left("playSkillOneEffect", 1)]
    public SceneObject mRushObjectEx = null!;
    [Left("playSkillTwoEffect", 3)]
    public SceneObject mDoubleEdgeSelfEffect = null!;
    public SceneObject mDoubleEdgeObject = null!;

    /// <summary>Effects of stomps, by the number that clips pass.</summary>
    [Left("playSkillThreeEffect", 3)]
    public SceneObject[] mReturenEffects = [];

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitObject = null!;

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Swing();

    public override void disableEffect()
    {
        onRushEnd();
        mRushObject.SetActive(false);
        mDoubleEdgeObject.SetActive(false);
        base.disableEffect();
    }

    /// <summary>The second edge: he hardens, and throws back whoever stands before him.</summary>
    /// <param name="then">What those suffer.</param>
    protected void StrikeWithSecondEdge(params ReadOnlySpan<Action<ActorBase, Skill>> then)
    {
        var skill = One;
        Shake(Heavy);
        Harden(this, skill);
        Strengthen(this, skill);
        Strike(skill, 180, withTowers: true, push: 1, then: [ShowHit, .. then]);
    }

    /// <summary>The horns strike the nearest enemy ahead.</summary>
    /// <inheritdoc cref="StrikeWithSecondEdge"/>
    protected void StrikeNearest(params ReadOnlySpan<Action<ActorBase, Skill>> then)
    {
        var skill = Two;
        if (FindEnemy(skill.Range, 120, withInvisible: true, withTowers: false) is { } nearest)
            Strike(skill, [nearest], then: [ShowHit, .. then]);
    }

    /// <summary>The hooves stun everyone around.</summary>
    /// <inheritdoc cref="StrikeWithSecondEdge"/>
    protected void StompAround(params ReadOnlySpan<Action<ActorBase, Skill>> then)
    {
        Shake(Heavy);
        Each(Enemies(Ultimate.Range, withTowers: true), Ultimate, [Stun, (enemy, skill) => Hit(enemy, skill), ShowHit, .. then]);
    }

    /// <summary>Runs ahead.</summary>
    /// <param name="reach">How close to his way enemies are met.</param>
    protected void Charge(float distance, float reach, Action<ActorBase> meets)
    {
        Show(mRushObject, 2);
        Begin(new Rush { Reach = reach, Meets = meets }, ahead: distance);
    }

    /// <summary>Stuns whom he meets while he charges, and throws him aside.</summary>
    protected void Trample(ActorBase enemy)
    {
        Shake(Heavy);
        Stun(enemy, Two);
        Hit(enemy, Two, push: 2);
    }
}
