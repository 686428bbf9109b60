using Engine;

namespace Game;

/// <summary>
/// A hero of two. One of them fights with skills of his own; an ultimate begins with the one and ends with the other, who
/// fights on.
/// </summary>
public abstract class CoupleKit : HeroKit
{
    private const float CutInTime = 2;

    private Routine? IEPrepareSkill10;

    /// <summary>The first of the two fights.</summary>
    public bool mIsHeroA { get; private set; } = true;

    protected abstract Partner PartnerA { get; }

    protected abstract Partner PartnerB { get; }

    /// <summary>How long the one who leaves can still be seen.</summary>
    protected virtual float LeavingTime => 2;

    /// <summary>A replayed battle names the first of the two by a longer time than this.</summary>
    protected virtual float SwitchThreshold => 1;

    protected override SceneObject? HitEffect => Active.HitEffect;

    private Partner Active => mIsHeroA ? PartnerA : PartnerB;

    private bool mCastingSkill => ActingKey != -1 || IEPrepareSkill10 is { IsEnded: false };

    public override void Init()
    {
        PartnerB.Body.Object.SetActive(false);
        StepIn(true);
        base.Init();
        RestHitsUnder(Object.Name + "a");
    }

    public override void ShowSkillEffect(int nSkillID)
    {
        if (nSkillID == 2 && !mIsHeroA)
            ShowDirectionEffect();
        else
            base.ShowSkillEffect(nSkillID);
    }

    public override string PictureOf(int nSkillID) =>
        base.PictureOf(nSkillID) + (nSkillID == 10 ? "" : mIsHeroA ? "1" : "2");

    // What each of them does.
    public abstract void onSkill2A();

    public abstract void onSkill2B();

    public abstract void onSkill3A();

    public abstract void onSkill3B();

    public abstract void onSkill10A();

    public abstract void onSkill10B();

    /// <summary>Skills belong to whose movement they are, also when the other one fights by now.</summary>
    public override void onCastSkill(bool isHeroA)
    {
        switch (mCurSkillID)
        {
            case 1:
                commonAttack();
                break;
            case 2 when isHeroA:
                onSkill2A();
                break;
            case 2:
                onSkill2B();
                break;
            case 3 when isHeroA:
                onSkill3A();
                break;
            case 3:
                onSkill3B();
                break;
            case 10 when isHeroA:
                onSkill10A();
                break;
            case 10:
                onSkill10B();
                break;
        }
    }

    public override void onJumpInA() => JumpIn(true);

    public override void onJumpInB() => JumpIn(false);

    public override void onCast10EndA() => Run(changeHeroDelay(PartnerA.Body));

    public override void onCast10EndB() => Run(changeHeroDelay(PartnerB.Body));

    /// <summary>After an ultimate all hits are critical until the next skill ends.</summary>
    public override void onCastEnd()
    {
        IEPrepareSkill10?.Stop();
        base.onCastEnd();
        mIsCriticalState = mCurSkillID == 10;
    }

    public override void playCommonEffectA(int nID) => Show(PartnerA.CommonEffects[nID], CommonEffectTime);

    public override void playCommonEffectB(int nID) => Show(PartnerB.CommonEffects[nID], CommonEffectTime);

    public override void playSkillEffectsA(int nID) => ShowSkill(PartnerA, nID);

    public override void playSkillEffectsB(int nID) => ShowSkill(PartnerB, nID);

    public override bool processPvPSkills(int nSkillID, SceneObject? target)
    {
        if (nSkillID != 10)
            return false;
        cast(10);
        return true;
    }

    /// <summary>The battle server tells who of the two fights.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        var isHeroA = duration > SwitchThreshold;
        if (mCastingSkill || isHeroA == mIsHeroA)
            return;
        Active.Body.Object.SetActive(false);
        StepIn(isHeroA);
        ActingKey = -1;
        mAnimator!.Play("stand");
        if (mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.updateSkillBtns();
    }

    protected override void PlaySkill(int key)
    {
        if (key != 10)
        {
            base.PlaySkill(key);
            return;
        }

        setColddownTime(10);
        IEPrepareSkill10?.Stop();
        IEPrepareSkill10 = Run(prepareCast10());
        if (mType == ActorType.AT_Self && GameManager.Instance.mFightUI is { } screen)
            Run(screen.ShowCoupleCardEffect(mCardID));
    }

    /// <summary>The other one comes into the fight.</summary>
    protected virtual void OnJumpedIn()
    {
    }

    /// <summary>The player sees a picture of both before they begin.</summary>
    private IEnumerator<Wait?> prepareCast10()
    {
        if (mType == ActorType.AT_Self && !Global.isPvPBattle)
        {
            // An attack that is under way would strike as the ultimate.
            Stand();
            using (Hold(Held.Peaceful))
                yield return Wait.Seconds(CutInTime);
        }

        PlaySkillClip(10);
    }

    private void JumpIn(bool isHeroA)
    {
        StepIn(isHeroA);
        ActingKey = 10;
        mAnimator!.Play("JumpIn");
        OnJumpedIn();
        if (mType != ActorType.AT_Self || GameManager.Instance.mFightUI is not { } screen)
            return;
        screen.updateSkillBtns();
        screen.onSkillCDReduce(2);
        screen.onSkillCDReduce(3);
    }

    /// <summary>Lets one of them be the hero, who goes on as the other one was.</summary>
    private void StepIn(bool isHeroA)
    {
        var (isRunning, speed) = (IsRun(), mAnimator?.Speed ?? 1);
        mIsHeroA = isHeroA;
        Active.Body.Object.SetActive(true);
        (mAnimator, mHitPos) = (Active.Body, Active.HitPos);
        RestHitsUnder(Object.Name + (isHeroA ? "a" : "b"));
        mAnimator.Speed = speed;
        mAnimator.SetBool(_paramisRun, isRunning);
        mAnimator.SetBool(_paramisFall, false);
        mAnimator.SetInt(_paramHashLife, mActorInfo?.Life ?? 1);
    }

    private IEnumerator<Wait?> changeHeroDelay(Animator body)
    {
        body.Play("JumpOut");
        yield return Wait.Seconds(LeavingTime);
        if (mAnimator != body)
            body.Object.SetActive(false);
    }

    private void ShowSkill(Partner partner, int index)
    {
        if (index == 0 && partner.KeepsFirstEffect)
            Show(partner.SkillEffects[index], SkillEffectTime);
        else
            Leave(partner.SkillEffects[index], SkillEffectTime);
    }

    /// <summary>One of the two.</summary>
    /// <param name="HitPos">Where hits show.</param>
    /// <param name="KeepsFirstEffect">The first effect of skills goes along instead of staying where it began.</param>
    protected readonly record struct Partner(
        Animator Body, SceneObject HitPos, SceneObject[] CommonEffects, SceneObject? HitEffect, SceneObject[] SkillEffects,
        bool KeepsFirstEffect = false);
}
