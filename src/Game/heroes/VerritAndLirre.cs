/*
 * Joins two heroes in one kit, with Verrit as partner A and Lirre as partner B. The skills in the
 * table carry no handlers; each has an A and a B method instead, which read the same numbers but
 * may use them differently. Common blows meet in OnBlowLanded, where mIsHeroA decides whose count
 * grows and whose gift the friends receive.
 */
using Engine;

namespace Game;

/// <summary>Every few blows Verrit makes all friends stronger, and Lirre heals them.</summary>
public sealed class VerritAndLirre : CoupleKit
{
    private const float Earshot = 30;
    private const float Reach = 6;

    // The blows that landed since the passive skill last acted.
    private int mCommonACount;
    /// <summary>
    /// Kept apart from the other count, so that one partner's blows never bring the other's gift
    /// nearer.
    /// </summary>
    private int mCommonBCount;

    public Animator mVerritAnimator = null!;
    public SceneObject mVerritHitPos = null!;
    public SceneObject[] mVerritCommonEffect = [];
    public SceneObject mVerritCommonHitEffect = null!;
    public SceneObject[] mVerritSkillEffects = [];
    public Animator mLirreAnimator = null!;
    public SceneObject mLirrehitPos = null!;
    public SceneObject[] mLirreCommonEffect = [];
    public SceneObject mLirreCommonHitEffect = null!;
    public SceneObject[] mLirreSkillEffects = [];

    public VerritAndLirre() => Skills =
    [
        new(2) { Range = Reach, Mark = AimMark.Half, Reads = "param" },
        new(3) { Range = Reach, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime" },
        new(10) { Range = Reach, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime castTime" },
        new(4) { Reads = "damage effectNumber effectDamage effectTime targets" },
    ];

    /// <summary>
    /// Built anew at each read from the fields as they are then, so it is of use only once they
    /// have been filled.
    /// </summary>
    protected override Partner PartnerA => new(
        mVerritAnimator, mVerritHitPos, mVerritCommonEffect, mVerritCommonHitEffect, mVerritSkillEffects, KeepsFirstEffect: true);

    protected override Partner PartnerB =>
        new(mLirreAnimator, mLirrehitPos, mLirreCommonEffect, mLirreCommonHitEffect, mLirreSkillEffects);

    protected override float LeavingTime => 0.5f;

    public override void onSkill2A() => Strike(One, 120, shake: Light);

    public override void onSkill2B() => onSkill2A();

    /// <summary>
    /// For each enemy the hit is followed by the stun; falls is off for this hit, unlike in Lirre's
    /// version, which strikes and slows.
    /// </summary>
    public override void onSkill3A() =>
        Each(Enemies(Two.Range, 120), Two, (enemy, skill) => Hit(enemy, skill, falls: false), Stun);

    public override void onSkill3B() =>
        Strike(Two, 120, shake: Light, then: [static (enemy, skill) => ChangePace(enemy, -skill.EffectNumber, skill.CastTime)]);

    public override void onSkill10A()
    {
        Strike(Ultimate, 360, shake: Brief);
        // Friends are strengthened whether or not the strike found an enemy.
        Each(Friends(Earshot), Ultimate, Strengthen);
    }

    public override void onSkill10B()
    {
        Strike(Ultimate, 120, shake: Brief);
        var skill = Ultimate;
        // For this gift Damage is the amount of defence and CastTime its length.
        foreach (var friend in Friends(Earshot))
            ChangeDefence(friend, skill, skill.Damage, skill.CastTime);
    }

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (Passive is not { } skill)
            return;
        // The increment comes after the test of mIsHeroA, so a blow by Lirre leaves this count
        // alone. With a TargetNumber of 4, Verrit's fourth landed blow acts and the count starts
        // again.
        if (mIsHeroA && ++mCommonACount >= skill.TargetNumber)
        {
            mCommonACount = 0;
            Each(Friends(Earshot), skill, Strengthen);
        }
        else if (!mIsHeroA && ++mCommonBCount >= skill.Damage)
        {
            // Lirre's limit is read from Damage, which here is a number of blows and not harm.
            mCommonBCount = 0;
            // EffectDamage counts in ten-thousandths of each friend's own full life: 500 heals 400
            // of 8000.
            foreach (var friend in Friends(Earshot))
                Heal(friend, skill.EffectDamage / 10000d * friend.Info.MaxLife);
        }
    }
}
