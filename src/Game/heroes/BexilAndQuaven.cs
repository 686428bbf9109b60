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
        new(2) { Mark = AimMark.Half },
        new(3) { Mark = AimMark.Half },
        new(10) { Mark = AimMark.Half },
    ];

    protected override Partner PartnerA =>
        new(mBexilAnimator, mBexilHitPos, mBexilCommonEffect, mBexilCommonHitEffect, mBexilSkillEffects, KeepsFirstEffect: true);

    protected override Partner PartnerB =>
        new(mQuavenAnimator, mQuavenHitPos, mQuavenCommonEffect, mQuavenCommonHitEffect, mQuavenSkillEffects);

    /// <summary>Bexil only explains what one could do.</summary>
    public override void onSkill2A()
    {
    }
}
