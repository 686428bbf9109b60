/*
 * Describes two partners who fight as one hero and leaves their handling to ElusiveCoupleKit. Each
 * partner's fields are packed into a Partner record, and the skills name no handlers here.
 */
using Engine;

namespace Game;

/// <summary>Bexil has the ideas, Quaven has the scissors.</summary>
public sealed class BexilAndQuaven : ElusiveCoupleKit
{
    public Animator mBexilAnimator = null!;
    public SceneObject mBexilHitPos = null!;
    public SceneObject[] mBexilCommonEffect = [];
    public SceneObject mBexilCommonHitEffect = null!;
    public SceneObject[] mBexilSkillEffects = [];
    public Animator mQuavenAnimator = null!;
    public SceneObject mQuavenHitPos = null!;
    public SceneObject[] mQuavenCommonEffect = [];
    public SceneObject mQuavenCommonHitEffect = null!;
    public SceneObject[] mQuavenSkillEffects = [];

    public BexilAndQuaven() => Skills =
    [
        new(2) { Mark = AimMark.Half, Reads = "param" },
        new(3) { Mark = AimMark.Half, Reads = "param (effectRange)" },
        new(10) { Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent effectRange)" },
        new(4) { Reads = "damage effectNumber effectDamage effectTime (percent)" },
    ];

    /// <summary>
    /// The order of arguments matters: both single objects share a type, as do both arrays, so a
    /// swap would still compile. Only this partner sets KeepsFirstEffect.
    /// </summary>
    protected override Partner PartnerA =>
        new(mBexilAnimator, mBexilHitPos, mBexilCommonEffect, mBexilCommonHitEffect, mBexilSkillEffects, KeepsFirstEffect: true);

    protected override Partner PartnerB =>
        new(mQuavenAnimator, mQuavenHitPos, mQuavenCommonEffect, mQuavenCommonHitEffect, mQuavenSkillEffects);

    /// <summary>
    /// Sends A's second skill through B's handler, so both calls do the same.
    /// </summary>
    public override void onSkill2A() => onSkill2B();
}
