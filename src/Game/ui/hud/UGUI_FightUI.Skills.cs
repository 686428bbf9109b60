using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Attacks and casts, from the press to the order. Orders go to the hero, or to the battle server where that decides.
public partial class UGUI_FightUI
{
    private const string IsCoolingDown = "Skill is on cooldown.";
    private const string HasFallen = "Your hero has fallen.";

    // By what the battle server knows the attack and the heal.
    private const int AttackOnServer = 1;
    private const int HealOnServer = 5;

    private static readonly Color idleText = new(0.75f, 0.75f, 0.75f);
    private static readonly Color idleZone = new(1, 1, 1, 0.5f);

    /// <summary>The buttons that the tutorial waits for, by key. The attack is cast with 0.</summary>
    public static IReadOnlyDictionary<int, string> FightUIGuideStrings { get; } =
        new Dictionary<int, string> { [0] = "1", [2] = "2", [3] = "3", [10] = "10" };

    private UGUI_FightUISkillElement mSkillCommon = null!;
    private UGUI_FightUISkillElement mSkill2 = null!;
    private UGUI_FightUISkillElement mSkill3 = null!;
    private UGUI_FightUISkillElement mSkill10 = null!;
    private UGUI_FightUISkillElement mHeal = null!;
    private SceneObject mCommonFightBtnEffect = null!;
    private Image mCancelSkill = null!;
    private SkillDescription mSkillDescObj = null!;

    private UGUI_FightUISkillElement[] SkillButtons => [mSkill2, mSkill3, mSkill10];

    private UGUI_FightUISkillElement[] ActionButtons => [mSkillCommon, .. SkillButtons];

    /// <summary>A click on the button of an attack or skill.</summary>
    public void onClickSkillBtn(int nSkillID)
    {
        // Whoever held the button has seen where the skill goes and decided by letting go.
        if (mSkillDict.GetValueOrDefault(nSkillID)?.WasHeld != true)
            onClickSkillBtn(nSkillID, false, Quaternion.Identity);
    }

    /// <param name="nSkillID">0 for the attack.</param>
    /// <param name="isChangeRotation">The hero turns to the angle first.</param>
    public void onClickSkillBtn(int nSkillID, bool isChangeRotation, Quaternion angle)
    {
        if (!canCast)
            return;
        if (Hero is not { } hero)
        {
            if (nSkillID != 0)
                Message.Instance.sendNotice(HasFallen, true);
            return;
        }

        if (FightUIGuideStr.Length > 0)
        {
            CastInTutorial(hero, nSkillID);
            return;
        }

        if (nSkillID != 0)
        {
            if (!hero.SkillDict.TryGetValue(nSkillID, out var skill))
                return;
            if (!IsReady(skill))
            {
                Message.Instance.sendNotice(IsCoolingDown, true);
                return;
            }
        }

        enterManualState();
        if (nSkillID == 0)
            return;
        if (isChangeRotation)
            hero.Object.Rotation = angle;
        if (Global.isPvPBattle)
            Fight?.Online?.Cast(nSkillID);
        else
            hero.PressSkill(nSkillID);
    }

    public void onClickHeal()
    {
        if (Hero is not { } hero)
        {
            Message.Instance.sendNotice(HasFallen, true);
            return;
        }

        if (Global.isPvPBattle)
        {
            Fight?.Online?.Cast(HealOnServer);
        }
        else if (!IsReady(hero.mRelifeSkill))
        {
            Message.Instance.sendNotice(IsCoolingDown, true);
        }
        else
        {
            // Its end is said first, and there is room for one notice.
            var endsAutoFight = Global.isAutoFight;
            cancelAutoFight(true);
            hero.relifeSkill();
            if (!endsAutoFight && GameManager.Instance.mRoles.Exists(friend => friend != hero && friend.mIsAlive && ShareOfLife(friend.Info) < WarnedLife))
                Message.Instance.sendNotice("Only the hero you steer is healed", true);
        }
    }

    public void OnPvPAttackEvent(ActorBase actor)
    {
        if (Global.isPvPBattle && actor == mMainActor)
            Fight?.Online?.Cast(AttackOnServer);
    }

    // The relay of the attack button calls these.
    public void OnPressDown(SceneObject obj)
    {
        if (IsSkillAwaited)
            return;
        if (FightUIGuideStr == "1")
            GuideUI.Instance?.ClearAll();
        if (!IsAttack(obj))
            return;
        mCommonFightBtnEffect.SetActive(false);
        mCommonFightBtnEffect.SetActive(true);
        Global.AutoRun = Global.AutoCommonAttack = true;
    }

    public void OnPressed(SceneObject obj)
    {
        if (!IsSkillAwaited && !mbPress && IsAttack(obj))
            Global.AutoRun = Global.AutoCommonAttack = true;
    }

    public void OnPressUp(SceneObject obj)
    {
        if (IsAttack(obj))
            Global.AutoCommonAttack = false;
    }

    public void onShowSkillDesc(int nSkillID)
    {
        if (nSkillID is 2 or 3 or 10)
            mSkillDescObj.HoldSkill(nSkillID);
    }

    public void onHideSkillDesc() => mSkillDescObj.LetGoOfSkill();

    /// <summary>Shows where a skill goes while its button is held, if it could be cast now.</summary>
    public void onShowSkillRange(int nSkillID, UGUI_FightUISkillElement element)
    {
        if (Hero is not { } hero || !hero.SkillDict.TryGetValue(nSkillID, out var skill) || !IsReady(skill) || hero.Get<forbiddenState>() is not null)
            return;
        ShowCancelZone(false);
        mCancelSkill.SetActive(true);
        hero.ShowSkillEffect(nSkillID);
        element.isShowRange = true;
    }

    /// <summary>Takes away what shows while the player aims.</summary>
    public void HideSkillEffect()
    {
        if (Fight is { } battle)
        {
            foreach (var mark in (ReadOnlySpan<SceneObject?>)[battle.Marks.mDirectionEffect, battle.Marks.mHalfRangeEffect, battle.Marks.mRangeEffect])
                PutAway(mark, battle);
        }

        mCancelSkill.SetActive(false);
    }

    /// <summary>Takes away the ring around a boss.</summary>
    public void HideBossEffect()
    {
        if (Fight is { } battle)
            PutAway(battle.Marks.mRangeBossEffect, battle);
    }

    /// <param name="isOver">The finger rests on the zone: letting go there casts nothing.</param>
    internal void ShowCancelZone(bool isOver)
    {
        mCancelSkill.Color = isOver ? Color.White : idleZone;
        if (mCancelSkill.Object.GetInChildren<Label>().FirstOrDefault() is { } words)
            words.Color = isOver ? Color.White : idleText;
    }

    internal void BeginAiming()
    {
        canCast = true;
        if (mMainActor is { } hero)
            hero.bDirectState = false;
    }

    internal void Aim(Quaternion angle)
    {
        if (mMainActor is not { } hero)
            return;
        hero.bDirectState = true;
        hero.setSkillEffectDirection(angle);
    }

    /// <summary>Whoever aims by keys turns the hero itself.</summary>
    internal void AimAhead()
    {
        if (mMainActor is { } hero)
            hero.setSkillEffectDirection(hero.Object.Rotation);
    }

    private static void PutAway(SceneObject? mark, Battle battle)
    {
        if (!mark.Exists())
            return;
        mark.SetParent(battle.Object);
        mark.SetActive(false);
    }

    private static bool IsAttack(SceneObject button) => button.Name == "1";

    private bool IsReady(Skill skill) => skill.CurColdDown < Clock.Time;

    private void CastInTutorial(ActorBase hero, int key)
    {
        if (FightUIGuideStrings.GetValueOrDefault(key) != FightUIGuideStr)
            return;
        hero.setMove(true);
        FightUIGuideStr = "";
        if (key == 0)
        {
            enterManualState();
            return;
        }

        GuideUI.Instance?.ClearAll();
        hero.onSkillAttack(key, null);
    }

    private void RestSkills()
    {
        canCast = true;
        mCancelSkill.SetActive(false);
        foreach (var button in ActionButtons)
            button.SetActive(true);
        foreach (var button in SkillButtons)
            button.ShowCooldown(0, 1);
        HitBtnEffect();
        onShowCastProcessEnd();
        SetChargeSliderActive(false, 0);
        setSkillLock(false);
        setCommonLock(false);
        onHideSkillDesc();
        Global.AutoRun = Global.AutoCommonAttack = false;
    }
}
