/*
 * Fights as a couple of which one is active at a time; mIsHeroA tells which, and the A and B
 * methods carry out their skills. Both share one sheet and one mustCritical flag, so what one sets
 * up the other can use. A's ultimate sets the flag, and the next skill 2 or 3 spends it. A's skill
 * 3 leaves a mark that B's throws turn into extra damage. The passive changes the shared sheet, so
 * it is applied again at each jump in and taken out by RestoreSheet.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Dorvel stuns and marks, Quiltra dances through and strikes the marked ones harder.</summary>
public sealed class DorvelAndQuiltra : CoupleKit
{
    /// <summary>The next skill hit is critical.</summary>
    private bool mustCritical;
    /// <summary>
    /// StealLife as it was before the passive; setPassiveSkill adds to this and not to the current
    /// value, so repeated calls don't pile up.
    /// </summary>
    private int nInitStealLife;
    /// <summary>
    /// The passive's part in CriticalRate, kept by Adjust so that a change of partner swaps it
    /// instead of adding to it.
    /// </summary>
    private int addedRate;

    public Animator mDorvelAnimator = null!;
    public SceneObject mDorvelHitPos = null!;
    public SceneObject[] mDorvelCommonEffect = [];
    public SceneObject mDorvelCommonHitEffect = null!;
    public SceneObject[] mDorvelSkillEffects = [];
    public Animator mQuiltraAnimator = null!;
    public SceneObject mQuiltrahitPos = null!;
    public SceneObject[] mQuiltraCommonEffect = [];
    public SceneObject mQuiltraCommonHitEffect = null!;
    public SceneObject[] mQuiltraSkillEffects = [];

    public DorvelAndQuiltra() => Skills =
    [
        new(2) { Mark = AimMark.Half, Reads = "param (effectRange)" },
        new(3) { Mark = AimMark.Half, Reads = "param effectNumber effectTime (effectRange)" },
        new(10) { Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent effectRange)" },
        new(4) { Reads = "damage effectNumber effectDamage effectTime (percent)" },
    ];

    /// <summary>
    /// Built anew at each read, so it takes the fields as they are at that moment.
    /// </summary>
    protected override Partner PartnerA =>
        new(mDorvelAnimator, mDorvelHitPos, mDorvelCommonEffect, mDorvelCommonHitEffect, mDorvelSkillEffects);

    protected override Partner PartnerB => new(
        mQuiltraAnimator, mQuiltrahitPos, mQuiltraCommonEffect, mQuiltraCommonHitEffect, mQuiltraSkillEffects, KeepsFirstEffect: true);

    public override void Init()
    {
        base.Init();
        // Must come before setPassiveSkill, which computes StealLife from this value.
        nInitStealLife = Info.StealLife;
        setPassiveSkill();
    }

    /// <summary>Dorvel lives on his hits, Quiltra strikes well more often.</summary>
    public void setPassiveSkill()
    {
        if (Passive is not { } skill)
            return;
        // With a saved value of 100 and an EffectDamage of 50, A fights with 150 and B with 100.
        Info.StealLife = nInitStealLife + (mIsHeroA ? (int)skill.EffectDamage : 0);
        // B asks for skill.Damage and A for 0, so a jump from B to A takes the bonus back out.
        Info.CriticalRate += Adjust(ref addedRate, mIsHeroA ? 0 : skill.Damage);
    }

    /// <summary>A kill makes Dorvel stronger and readies Quiltra's dance.</summary>
    public override void uKillActor(ActorBase deadman)
    {
        base.uKillActor(deadman);
        // Only an upgraded passive answers a kill, and a fallen wreck doesn't count as one.
        if (Passive is not { IsUpgraded: true } skill || deadman.mType == ActorType.AT_Wreck)
            return;
        if (mIsHeroA)
            Strengthen(this, skill);
        else if (mSkillDict.TryGetValue(KitSkill.One, out var dance))
            ReadyAgain(dance);
    }

    public override void onSkill2A()
    {
        Shake(Light);
        var skill = One;
        foreach (var enemy in Enemies(skill.Range, 120))
            Deal(enemy, skill, mustCritical);
        // Cleared after the loop, so everyone in this blow gets the sure critical. It is spent
        // even when nobody was in reach.
        mustCritical = false;
    }

    /// <summary>
    /// The damage is done by DanceThrough for those met on the way, not here.
    /// </summary>
    public override void onSkill2B() => Begin(new Rush { Meets = DanceThrough, EndsWithCast = true }, ahead: One.EffectRange);

    public override void onSkill3A()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            Deal(enemy, skill, mustCritical);
            Stun(enemy, skill);
            // The mark is set only where the battle is decided; GetOrAdd keeps it to one per
            // enemy, however often the skill lands.
            if (Battle.IsDecidedHere)
                enemy.GetOrAdd<DorvelQuiltraCoupleState>();
        }

        mustCritical = false;
    }

    /// <summary>One of five throws.</summary>
    public override void onSkill3B()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.EffectRange, 120))
        {
            // The f matters, since 1 / 5 in whole numbers would be 0.
            var share = 1 / 5f;
            if (enemy.Get<DorvelQuiltraCoupleState>() is { } mark)
            {
                mark.onStateEnd();
                // The first throw to find the mark ends it and gains from it: an EffectNumber of
                // 2500 turns the share of 0.2 into 0.2 * 1.25 = 0.25.
                share *= 1 + skill.EffectNumber / 10000;
            }

            Deal(enemy, skill, mustCritical, share);
        }

        // Each throw runs this method, so a sure critical covers the first throw and not the four
        // after it.
        mustCritical = false;
    }

    public override void onSkill10A()
    {
        Shake(Brief);
        // Stays set until a skill 2 or 3 spends it, and survives a change of partner because the
        // field belongs to the couple.
        mustCritical = true;
        var skill = Ultimate;
        Strike(skill, 120, then: [OpenCover]);
    }

    public override void onSkill10B()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.EffectRange, 120))
        {
            // Passes false and leaves mustCritical alone, so B's ultimate doesn't use up a waiting
            // sure critical.
            Deal(enemy, skill, false);
            OpenCover(enemy, skill);
        }
    }

    protected override void RestoreSheet()
    {
        Info.StealLife = nInitStealLife;
        Info.CriticalRate += Adjust(ref addedRate, 0);
    }

    protected override void OnJumpedIn() => setPassiveSkill();

    /// <summary>What must be critical at the beginning of a dance is so for everybody whom its first step meets.</summary>
    protected override void OnStep()
    {
        // Read before the base step, so the flag falls only if the dance was already under way
        // when this step began.
        var dances = IsRushing;
        base.OnStep();
        // After a step of the dance this makes the flag false; otherwise it stays as it was.
        mustCritical &= !dances;
    }

    private void DanceThrough(ActorBase enemy)
    {
        Shake(Heavy);
        Deal(enemy, One, mustCritical, push: 2);
    }

    /// <summary>Dorvel's hits are critical only when they must be, Quiltra's also by chance.</summary>
    private void Deal(ActorBase target, Skill skill, bool isSure, float share = 1, float? push = null)
    {
        // A sure critical skips the roll in getCritical, which could otherwise change factor
        // through the ref. The product is cut to a whole number: factor 1, share 0.2 and 333
        // damage give 66.
        var factor = isSure ? CriticalFactor : 1;
        var isCritical = isSure || !mIsHeroA && Passive is not null && getCritical(ref factor, target.Object);
        Hurt(target, skill, (int)(factor * share * DamageOf(skill, target)), isCritical, push);
    }

    /// <summary>Lowers the defence of those whose defence nobody has changed yet.</summary>
    private void OpenCover(ActorBase target, Skill skill)
    {
        if (skill.IsUpgraded && target.Get<defenseState>() is null)
            Weaken(target, skill);
    }
}
