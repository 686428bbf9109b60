/*
 * Joins two figures into one couple hero. The fields hold each figure's animator, hit position and
 * effects, and PartnerA and PartnerB bundle them for the base class. Only Dreskin's charge has its
 * own code here: onSkill2A begins a Rush, which hands those it meets to Provoke.
 */
using Engine;

namespace Game;

/// <summary>Dreskin butts through the crowd and gathers it, Sollit spears what stands there.</summary>
public sealed class SollitAndDreskin : ElusiveCoupleKit
{
    public Animator mDreskinAnimator = null!;
    public SceneObject mDreskinHitPos = null!;
    public SceneObject[] mDreskinCommonEffect = [];
    public SceneObject mDreskinCommonHitEffect = null!;
    public SceneObject[] mDreskinSkillEffects = [];
    public Animator mSollitAnimator = null!;
    public SceneObject mSollithitPos = null!;
    public SceneObject[] mSollitCommonEffect = [];
    public SceneObject mSollitCommonHitEffect = null!;
    public SceneObject[] mSollitSkillEffects = [];

    public SollitAndDreskin() => Skills =
    [
        new(2) { Mark = AimMark.Half, Reads = "param effectTime" },
        new(3) { Mark = AimMark.Half, Reads = "param (effectRange)" },
        new(10) { Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent effectRange)" },
        new(4) { Reads = "damage effectNumber effectDamage effectTime (percent)" },
    ];

    /// <summary>
    /// Built anew at each read from the fields as they are then, so a read before they are filled
    /// would pass nulls on.
    /// </summary>
    protected override Partner PartnerA =>
        new(mDreskinAnimator, mDreskinHitPos, mDreskinCommonEffect, mDreskinCommonHitEffect, mDreskinSkillEffects, KeepsFirstEffect: true);

    protected override Partner PartnerB =>
        new(mSollitAnimator, mSollithitPos, mSollitCommonEffect, mSollitCommonHitEffect, mSollitSkillEffects);

    /// <summary>Dreskin charges, and whoever he meets must fight him.</summary>
    public override void onSkill2A() => Begin(new Rush { Meets = Provoke, EndsWithCast = true }, ahead: 6);

    /// <summary>
    /// Taunt and damage both take their numbers from skill One, so a change to that skill alters
    /// both.
    /// </summary>
    private void Provoke(ActorBase enemy)
    {
        Shake(Heavy);
        Taunt(enemy, One);
        Hurt(enemy, One, push: 2);
    }
}
