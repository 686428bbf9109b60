using ClientCore;
using Engine;

namespace Game;

/// <summary>Charges like his rams, stomps until nobody stands, and chips armour with every hit.</summary>
public sealed class IvostDreskinTamsk : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonBlade = [];

    /// <summary>Shown on him while he charges.</summary>
    public SceneObject mRushObject = null!;
    public SceneObject mRushObjectEx = null!;
    public SceneObject mDoubleEdgeSelfEffect = null!;
    public SceneObject mDoubleEdgeObject = null!;

    /// <summary>Effects of stomps, by the number that clips pass.</summary>
    public SceneObject[] mReturenEffects = [];

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitObject = null!;

    public IvostDreskinTamsk()
    {
        mActorHeight = 1.75f;
        HitPool = "IvostDreskinTamsk";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Circle },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack()
    {
        Shake(0.2f, 0.3f, 2);
        Blow(1, falls: true, shakes: false);
    }

    public void onDoubleEdge()
    {
        var skill = mSkillDict[2];
        Strike(skill, Enemies(skill.Range, 120, withTowers: true), ShowHit, checkPassiveSkill);
    }

    /// <summary>The second edge: he hardens, and throws back whoever stands before him.</summary>
    public void onSkill2Buff()
    {
        var skill = mSkillDict[2];
        Shake(0.2f, 0.4f, 3);
        Harden(this, skill);
        Strengthen(this, skill);
        foreach (var enemy in Enemies(skill.Range, 180, withTowers: true))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
            checkPassiveSkill(enemy);
        }
    }

    /// <summary>The horns strike the nearest enemy ahead.</summary>
    public void onStampede()
    {
        var skill = mSkillDict[3];
        if (FindEnemy(skill.Range, 120, withInvisible: true, withTowers: false) is { } nearest)
            Strike(skill, [nearest], ShowHit, checkPassiveSkill);
    }

    public void startRush()
    {
        var skill = mSkillDict[3];
        Show(mRushObject, 2);
        Begin(new Rush { Reach = skill.EffectRange, Meets = Trample }, getForwardPositionByRange(skill.Range));
    }

    public void onHoofStomp()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.4f, 3);
        foreach (var enemy in Enemies(skill.Range, withTowers: true))
        {
            Stun(enemy, skill);
            Hit(enemy, skill);
            ShowHit(enemy);
            checkPassiveSkill(enemy);
        }
    }

    /// <summary>The other hoof, which stuns nobody.</summary>
    public void onHoofStompEx()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.4f, 3);
        Strike(skill, Enemies(skill.Range, withTowers: true), ShowHit, checkPassiveSkill);
    }

    public override void disableEffect()
    {
        onRushEnd();
        mRushObject.SetActive(false);
        mDoubleEdgeObject.SetActive(false);
        base.disableEffect();
    }

    // Clips call these.
    public override void playCommonEffect(int nID) => Show(mCommonBlade[nID], 1.5f);

    public void playSkillOneEffect() => Leave(mRushObjectEx, 1);

    public void playSkillTwoEffect() => Leave(mDoubleEdgeSelfEffect, 3);

    public void playSkillThreeEffect(int nID) => Leave(mReturenEffects[nID], 3);

    public void playDoubleEdgeEffect() => Show(mDoubleEdgeObject, 3);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => checkPassiveSkill(target);

    private void Trample(ActorBase enemy)
    {
        var skill = mSkillDict[3];
        Shake(0.2f, 0.4f, 3);
        if (skill.EffectTime > 0)
            Stun(enemy, skill);
        Hit(enemy, skill, push: 2);
        checkPassiveSkill(enemy);
    }

    /// <summary>May lower the defence of whom he hit.</summary>
    private void checkPassiveSkill(ActorBase target)
    {
        if (onHeroPassiveSkill() && mSkillDict[4] is var skill && Rolls(skill))
            Weaken(target, skill);
    }

    private void checkPassiveSkill(ActorBase target, Skill struckWith) => checkPassiveSkill(target);
}
