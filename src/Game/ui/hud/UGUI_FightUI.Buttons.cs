/*
 * Keeps the attack and skill buttons in step with the steered hero. The skills have the fixed keys
 * 2, 3 and 10, which mSkillDict and ButtonOf map to buttons. updateSkillBtns binds them after a
 * change of hero: first pictures, then the locks remembered in the hero's ActorHeadInfo. Locks set
 * by a hero's name go to that memory and, if he is steered, to the buttons as well. ShowCooldowns
 * and StepCharge work out the time left from Clock.Time at each call.
 */
using ClientCore;
using Engine;

namespace Game;

// What the buttons of attacks and skills show: pictures, cooldowns, locks and highlights.
public partial class UGUI_FightUI
{
    private const float FlashTime = 0.5f;
    private const string Charging = "Releasing magic.";

    private SceneObject mCommBtnEffectObj = null!;
    private SceneObject mSkill2BtnEffectObj = null!;
    private SceneObject mSkill3BtnEffectObj = null!;
    private SceneObject mSkill10BtnEffectObj = null!;
    private SceneObject mSkill2CDEffect = null!;
    private SceneObject mSkill3CDEffect = null!;
    private SceneObject mSkill10CDEffect = null!;
    private SceneObject mCastSkillProcess = null!;
    private Image mCastSkillProcessBar = null!;
    private Label mCastSkillLabel = null!;
    private Image mCastSkillImg = null!;
    private SceneObject mChargeObject = null!;
    private Image mChargeSlider = null!;
    /// <summary>
    /// The moment on the clock when the charge ends, not its length.
    /// </summary>
    private double mChargeTime;
    private float mTotalChargeTime;

    /// <summary>Binds the buttons to the skills of the steered hero.</summary>
    public void updateSkillBtns()
    {
        (mSkillDict[2], mSkillDict[3], mSkillDict[10]) = (mSkill2, mSkill3, mSkill10);
        // Pictures come first because setSkillIcon also sets the lock by whether the skill exists;
        // the remembered locks must have the last word.
        foreach (var (key, button) in mSkillDict)
            setSkillIcon(button, key);
        if (mDict.GetValueOrDefault(szCurMainActorName) is not { } head)
            return;
        setSkillLock(head.isSkillLocked);
        setCommonLock(head.isCommonLocked);
    }

    public void setSkillIcon(UGUI_FightUISkillElement element, int nSkillID)
    {
        var skill = mMainActor?.SkillDict.GetValueOrDefault(nSkillID);
        element.mSkillIcon.IsEnabled = skill is not null;
        element.mLock.SetActive(skill is null);
        element.mCDLabel.SetActive(skill is not null);
        // Clears the shade that the cooldown of the hero before may have left.
        element.mColdDown.fillAmount = 0;
        if (skill is null)
            element.mColdDownOverEffect?.SetActive(false);
        else
            ShowIcon(element, mMainActor!.PictureOf(nSkillID));
    }

    /// <summary>
    /// Changes the picture of the button alone; SetSkillIconByID also changes the one used for the
    /// cooldown and resets the colour.
    /// </summary>
    public void changeSkillIcon(int nSkillID, string szUrl) => ButtonOf(nSkillID)?.mSkillIcon.Show(IconPath(szUrl));

    public void SetSkillIconByID(int nSkillID, string icoUrl)
    {
        if (ButtonOf(nSkillID) is not { } button)
            return;
        button.mSkillIcon.IsEnabled = true;
        ShowIcon(button, icoUrl);
    }

    public void setSkillLock(bool bLock)
    {
        // Without a living hero every skill button turns grey, and ShowLock then takes the lock
        // just as it was asked for.
        var canAct = mMainActor is { Info.Life: > 0 };
        foreach (var button in SkillButtons)
        {
            button.ShowGrey(!canAct);
            ShowLock(button, bLock);
        }
    }

    public void setSkillLock(bool bLock, int nSkillID)
    {
        // With the hero dead or missing, a call for one skill is widened to all buttons, which
        // also greys them.
        if (mMainActor is not { Info.Life: > 0 })
            setSkillLock(bLock);
        else if (ButtonOf(nSkillID) is { } button)
            ShowLock(button, bLock);
    }

    public void setCommonLock(bool bLock) => mSkillCommon.mLock.SetActive(bLock);

    public void setActorSkillLock(string szName, bool bLock)
    {
        if (szName == szCurMainActorName)
            setSkillLock(bLock);
        // The head remembers the lock even while another hero is steered, so that updateSkillBtns
        // can show it after a switch.
        if (mDict.GetValueOrDefault(szName) is { } head)
            head.isSkillLocked = bLock;
    }

    public void setActorSkillLockByID(string szName, int nSkillID, bool bLock)
    {
        // The lock of a single skill isn't remembered in the head; it only reaches the buttons of
        // the steered hero.
        if (szName == szCurMainActorName)
            setSkillLock(bLock, nSkillID);
    }

    public void setActorCommonLock(string szName, bool bLock)
    {
        if (szName == szCurMainActorName)
            setCommonLock(bLock);
        if (mDict.GetValueOrDefault(szName) is { } head)
            head.isCommonLocked = bLock;
    }

    public void SetCommBtnEffectObj(bool isShown) => mCommBtnEffectObj.SetActive(isShown);

    public void SetSkillBtn2QTEEffect(bool isShown) => mSkill2BtnEffectObj.SetActive(isShown);

    public void SetSkillBtn3QTEEffect(bool isShown) => mSkill3BtnEffectObj.SetActive(isShown);

    public void SetSkillBtn10QTEEffect(bool isShown) => mSkill10BtnEffectObj.SetActive(isShown);

    /// <summary>
    /// Puts out all four highlights at once.
    /// </summary>
    public void HitBtnEffect()
    {
        SetSkillBtn3QTEEffect(false);
        SetCommBtnEffectObj(false);
        SetSkillBtn10QTEEffect(false);
        SetSkillBtn2QTEEffect(false);
    }

    /// <summary>Flashes at a button whose cooldown became shorter.</summary>
    public void onSkillCDReduce(int nIdx)
    {
        var flash = nIdx switch
        {
            2 => mSkill2CDEffect,
            3 => mSkill3CDEffect,
            10 => mSkill10CDEffect,
            _ => null,
        };
        // Keys other than 2, 3 and 10 have no flash.
        if (flash is null)
            return;
        flash.SetActive(true);
        GameManager.Instance.disableGameObject(flash, FlashTime, flash.Parent);
    }

    /// <summary>Shows how long the hero still casts.</summary>
    public void showCastProcess(int nSkillID, float fSkillTime)
    {
        mCastSkillProcess.SetActive(true);
        mCastSkillImg.Show(IconPath(SkillTemplateSet.Instance.getSkillTemplate(nSkillID).IconUrl));
        // The bar starts full and empties over the time of the cast; its tween then calls
        // onShowCastProcessEnd by name on this object, which hides the whole display.
        mCastSkillProcessBar.FillAmount = 1;
        var bar = TweenImageProcess.Begin(mCastSkillProcessBar.Object, fSkillTime, 0);
        (bar.IsRealTime, bar.Receiver, bar.FinishMessage) = (false, Object, nameof(onShowCastProcessEnd));
        // The invariant culture writes 1.5 with a point, also where a comma is usual.
        mCastSkillLabel.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{fSkillTime}");
        TweenLabelNum.Begin(mCastSkillLabel.Object, fSkillTime, 0, Charging).IsRealTime = false;
    }

    public void onShowCastProcessEnd() => mCastSkillProcess.SetActive(false);

    /// <summary>Shows how long the player has left to break the skill of a boss.</summary>
    public void SetChargeSliderActive(bool active, float value)
    {
        (mTotalChargeTime, mChargeTime) = (value, Clock.Time + value);
        mChargeObject.SetActive(active);
    }

    /// <param name="value">How far the charge has come, from 0 to 1.</param>
    public void RefreshSliderValue(float value) => mChargeSlider.FillAmount = value;

    /// <summary>Brings in the buttons of the tutorial one after the other.</summary>
    public void ShowSkill(int id)
    {
        Global.IsGuideFight = true;
        var button = id == 1 ? mSkillCommon : ButtonOf(id);
        if (button is null)
            return;
        // Bringing in a skill stops the hero's movement, while the common attack, id 1, leaves him
        // free.
        if (id != 1)
            mMainActor?.setMove(false);
        button.SetActive(true);
        FightUIGuideStr = $"{id}";
    }

    /// <summary>Takes the attack and the skills off the screen until the tutorial shows them.</summary>
    private void HideSkillBtns()
    {
        (mSkillDict[2], mSkillDict[3], mSkillDict[10]) = (mSkill2, mSkill3, mSkill10);
        foreach (var button in ActionButtons)
            button.SetActive(false);
    }

    /// <summary>What a hero can't do looks locked at all times.</summary>
    private void ShowLock(UGUI_FightUISkillElement button, bool isLocked)
    {
        if (mMainActor is { Info.Life: > 0 } hero)
        {
            // Some ultimates can be cast whatever holds the hero.
            var isFree = button == mSkill10 && !hero.mIsLockSkill10;
            // A missing skill is locked even when an unlock was asked for. For the ultimate, a
            // lock is ignored while mIsLockSkill10 is false, but only if the hero has the skill.
            isLocked = !hero.SkillDict.ContainsKey(button.nSkillID) || isLocked && !isFree;
        }

        button.mLock.SetActive(isLocked);
    }

    private UGUI_FightUISkillElement? ButtonOf(int key) => key switch
    {
        2 => mSkill2,
        3 => mSkill3,
        10 => mSkill10,
        _ => null,
    };

    private void StepCharge()
    {
        if (!mChargeObject.IsActive)
            return;
        var left = (float)(mChargeTime - Clock.Time);
        // Ending at zero first keeps a charge with a length of 0 from reaching the division below.
        // With 1 of 4 seconds left the slider stands at 0.75.
        if (left <= 0)
            mChargeObject.SetActive(false);
        else
            mChargeSlider.FillAmount = 1 - left / mTotalChargeTime;
    }

    private void ShowCooldowns(ActorBase hero)
    {
        foreach (var (key, button) in mSkillDict)
        {
            // CurColdDown is the moment the cooldown ends: at 12 with the clock at 10, 2 seconds
            // are left, and a negative result means it is over. A dead hero gets a fixed pair
            // instead, and a button whose skill a living hero lacks is left alone.
            if (!hero.mIsAlive)
                button.ShowCooldown(1, 0);
            else if (hero.SkillDict.TryGetValue(key, out var skill))
                button.ShowCooldown((float)(skill.CurColdDown - Clock.Time), skill.ColdDown);
        }

        if (hero.mIsAlive)
            mHeal.ShowCooldown((float)(hero.mRelifeSkill.CurColdDown - Clock.Time), hero.mRelifeSkill.ColdDown);
        else
            mHeal.ShowCooldown(1, 0);
    }

    private static string IconPath(string name) => $"SkillIcon/{name}";

    private static void ShowIcon(UGUI_FightUISkillElement button, string name)
    {
        button.mSkillIcon.Show(IconPath(name));
        button.mSkillIcon.Color = Color.White;
        // The cooldown uses the same picture, so that its shade fits the icon.
        button.mColdDown.mSprite.Show(IconPath(name));
    }
}
