using Engine;

namespace Game;

/// <summary>Runs people over, hugs them, and is so lucky that they hardly hurt him.</summary>
public sealed partial class Ogremagi : HeroKit
{
    /// <summary>Of the hero with that card only the movements are left of the second skill and the ultimate.</summary>
    private const int BareCard = 2;

    private List<ActorBase> mRushTargetList = [];

    /// <summary>What the skills of marked enemies deal less to him.</summary>
    private int mPassiveReduceDamage;

    /// <summary>Shown on whom he strikes.</summary>
    public SceneObject mHitObject = null!;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonBlade = [];
    public SceneObject mRushObject = null!;
    [Left("playSkillTwoOneEffect", 1)]
    public SceneObject mskill21fEffect = null!;
    [Left("playSkillTwoTwoEffect", 1)]
    public SceneObject mskill22fEffect = null!;
    [Left("playSkillThreeOneEffect", 1)]
    public SceneObject mskill31fEffect = null!;
    [Left("playSkillThreeTwoEffect", 1)]
    public SceneObject mskill32fEffect = null!;
    [Left("playSkillThreeThreeEffect", 1)]
    public SceneObject mskill33fEffect = null!;
    public SceneObject? mPassiveShieldEffect;

    public Ogremagi()
    {
        HitPool = "Ogremagi";
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2) { Range = 4, Mark = AimMark.Line, Reads = "param effectNumber effectTime" },
            new(3, onCast3Skill) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(10, onCast10Skill) { Range = 4.5f, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber effectTime percent (param1)" },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void onCastSkill()
    {
        if (mCardID == BareCard && mCurSkillID is KitSkill.Two or KitSkill.Ultimate)
            return;
        base.onCastSkill();
        if (mCurSkillID == 1 && AttackTarget?.Get<ActorBase>() is { } enemy)
            TryLuck([enemy]);
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Swing();

    // Clips call this.
    public override void playCommonEffect(int nID) => Show(mCommonBlade[nID], CommonEffectTime);

    /// <summary>Called by the clip of his first skill: shields himself and runs into everyone ahead.</summary>
    public void startRush()
    {
        const float Seconds = 7 / 30f, Longest = 8 / 30f;
        var skill = One;
        Show(mRushObject, 1);
        mRushTargetList.Clear();
        Begin(new Rush { Speed = skill.Range / Seconds, Seconds = Longest, Meets = RunInto, EndsWithCast = true }, ahead: skill.Range);
        Shield(this, "HeroPassiveShield_Ogremagi", mPassiveShieldEffect, ShareOf(Info.RealMaxLife, skill), skill.EffectTime);
    }

    public override void onRushEnd()
    {
        var hasRushed = IsRushing;
        base.onRushEnd();
        if (hasRushed && mIsAlive)
            TryLuck(mRushTargetList);
    }

    /// <summary>Heals him, whether or not he strikes anybody.</summary>
    public void onCast3Skill()
    {
        TryLuck(Strike(Two, 180, withInvisible: false, then: [ShowHit]));
        Heal(this, ShareOf(Info.RealMaxLife, Two));
    }

    /// <summary>Called by the clip of his ultimate, some time before he strikes: draws everyone around to him.</summary>
    public void onDragTargetBegin() => Haul(Enemies(Ultimate.Range, withInvisible: false), Object.Position, room: 1, seconds: 2 / 3f);

    /// <summary>Strikes all whom he has drawn to him.</summary>
    public void onCast10Skill() => TryLuck(Strike(Ultimate, Hauled, push: 1, shake: Heavy, then: [ShowHit]));

    /// <summary>Only the plain hits of marked enemies are weaker.</summary>
    protected override void OnStruck(in HitInfo hit) => base.OnStruck(
        hit.Entry == HitEntry.Direct && hit.Attacker.OrNone()?.Get<OgremagiPassive>() is not null
            ? hit with { Damage = hit.Damage - mPassiveReduceDamage }
            : hit);

    private void RunInto(ActorBase enemy)
    {
        Shake(Heavy);
        mRushTargetList.Add(enemy);
        Hit(enemy, One, push: 4);
        ShowHit(enemy);
        Taunt(enemy, One);
    }

    /// <summary>
    /// After whatever he does, unless his luck rests: those whom he has just struck deal less damage, either to everybody
    /// or, by their skills, to him.
    /// </summary>
    private void TryLuck(List<ActorBase> struck)
    {
        const int WeakensEveryHit = 1;
        if (Passive is not { } skill || Now <= skill.CurColdDown)
            return;
        skill.CurColdDown = Now + skill.ColdDown;
        if (!Rolls(skill))
            return;
        mPassiveReduceDamage = ShareOf(Info.MaxLife, skill);
        foreach (var enemy in struck)
        {
            if (skill.Params[0] == WeakensEveryHit)
                enemy.GetOrAdd<damageIncreaseNumState>().setState(skill.ID, skill.EffectTime, -ShareOf(Info.RealMaxLife, skill), true);
            else
                enemy.GetOrAdd<OgremagiPassive>().SetSkillTime(skill.ID, enemy, skill.EffectTime);
        }
    }
}
