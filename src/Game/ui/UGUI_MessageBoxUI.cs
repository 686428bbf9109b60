/*
 * Puts the first waiting question on the screen and turns a press into its answer. Message holds
 * the queue and opens the window; OpenWindow registers it there, and displayUI fills it anew for
 * each question. A button leads through OnGetClickBtnMsg to Answer, which takes the question out,
 * runs its callback and lets GoOn show the next one or close. Offers of gold or stamina have a
 * page of their own, and their answer asks for the next offer.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows the first question that waits, <see cref="Message.Shown"/>, and the next one after the answer.</summary>
public sealed class UGUI_MessageBoxUI : UGUI_UIBase
{
    /// <summary>OK waits for the next offer.</summary>
    public bool isLockingBtn;

    private const float lineSpaceOffset = 15;
    private const float MostHeight = 680;

    /// <summary>Seconds for which news rests, so that no press that was under way answers it.</summary>
    private const double Glance = 1;

    private static readonly Vector3 mBtnLeftPos = new(-140, 0, 0);
    private static readonly Vector3 mBtnRightPos = new(140, 0, 0);
    private static readonly Vector3 downBesideCheckBox = new(0, -73, 0);
    private static readonly Vector2 mBgOrgSize = new(100, 100);

    private Rect mScalePanel = null!;
    private Rect mBgRect = null!;
    private ScrollView mView = null!;
    private Label mContent = null!;
    private SceneObject mOkBtn = null!;
    private SceneObject mCancelBtn = null!;
    private Label mOkBtnLabel = null!;
    private Label mCancelBtnLabel = null!;
    private SceneObject mSelectObject = null!;
    private SceneObject mSelectImage = null!;
    private SceneObject mNewStylePage = null!;
    private Label mGoldOrVatilityContent = null!;
    private Image mNewSytleGoodIcon = null!;
    private SceneObject mBuyGoldText = null!;
    private SceneObject mBuyVitalityText = null!;
    private Label mNewStyleResaurceLabel = null!;
    private Label mNewstyleGoodLabel = null!;
    private Picture mGoldIconSprite = null!;
    private Picture mVatilityIconSprite = null!;
    /// <summary>
    /// Which offer was shown last: ShowOffer sets both flags, and reGetShopInfoWhenNotAchieve reads
    /// them. Both are false until the first offer.
    /// </summary>
    private bool isGoldAddThisTime;
    private bool isVatiltyAddThisTime;

    public override bool TakesClicks => base.TakesClicks && !IsBusy;

    protected override IEnumerable<Button> Lockable => [mOkBtn.Get<Button>()!, mCancelBtn.Get<Button>()!];

    private static Question? Shown => Message.Instance.Shown;

    public override void OpenWindow()
    {
        base.OpenWindow();
        WhileOpen.Add(Battle.PauseAny(this));
        Message.Instance.mMesBox = this;
        // The question may have been taken back before the window opened, and then there is
        // nothing to show.
        if (Shown is not null)
            displayUI();
        else
            CloseSelf();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        Message.Instance.OnBoxClosed();
    }

    /// <summary>Shows the first question.</summary>
    public void displayUI()
    {
        if (Shown?.Box is not { } box)
            return;
        CanvasRoot.Current.Pointers.Renew();
        Get<Canvas>()!.LeavesKeyboard = box.IsUnexpected;
        var isOffer = box.type == eMessageBoxType.MB_addGoldNewStyle;
        mPanel!.SetActive(!isOffer);
        mNewStylePage.SetActive(isOffer);
        PopIn(isOffer ? mNewStylePage.Child("page")! : mPanel);
        // The tick of the last question must not pass to this one. ShowButtons brings the check
        // box back where it is wanted.
        mSelectObject.SetActive(false);
        mSelectImage.SetActive(false);
        mScalePanel.SizeOffset = mBgOrgSize;
        mBgRect.Size = new Vector2(780, 317);
        mContent.Text = box.szContent;
        mOkBtnLabel.Text = box.szOkBtnText;
        mCancelBtnLabel.Text = box.szCancelBtnText;
        if (isOffer)
            ShowOffer(box);
        else
            ShowButtons(box);
        // Comes after ShowButtons, since the height that is left depends on whether the check box
        // made the background taller.
        MakeRoom();
        if (box.IsUnexpected)
            Watch(Wait.RealSeconds(Glance));
    }

    /// <summary>Shows a new offer in the open window, and asks for the next one when the player was quicker.</summary>
    public void displayUIWhenNotClose()
    {
        displayUI();
        // An offer that follows quickly starts the second anew, so that no earlier routine asks as
        // well.
        StopRoutine(nameof(reGetShopInfoWhenNotAchieve));
        Run(reGetShopInfoWhenNotAchieve());
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        switch (obj.Name)
        {
            case "okBtn":
                Answer(true, mSelectImage.IsActive);
                break;
            case "cancelBtn":
                Answer(false, false);
                break;
            // Any other object withdraws the question: its callback does not run, Unanswered does.
            // Without a question this closes a gold offer that was left standing after its answer.
            default:
                if (Shown is { } question)
                    question.Dispose();
                else
                    CloseSelf();
                break;
        }
    }

    /// <summary>An answer that buys gold ten times at once.</summary>
    public void onConfirmBuyGoldTen(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            GameUpdate.Instance.Client?.buyRes((int)ResShop.Type.T_Gold, 10);
    }

    private void onClickSelect() => mSelectImage.SetActive(!mSelectImage.IsSwitchedOn);

    private void onClickBackgroundCommon()
    {
        // A click beside the box refuses if there is a cancel button, and accepts if OK stands
        // alone. News has to be answered by its button.
        if (Shown is not { Box.IsUnexpected: true })
            Answer(!mCancelBtn.IsActive, false);
    }

    private void onClickBackgroundRes() => OnGetClickBtnMsg(mNewStylePage);

    private void Answer(bool isOk, bool isSelected)
    {
        // Only OK is held back, and the question stays in the queue. Message.sendMessageBox
        // releases the lock when a new question comes.
        if (isOk && isLockingBtn)
        {
            Message.Instance.sendNotice("Too quick!");
            return;
        }

        // Taken out first: the callback may ask the same again.
        if (Message.Instance.Take() is not { } question)
            return;
        try
        {
            CanvasRoot.Current.Pointers.GoOn(question.Box.Clicked, () => question.Answer(isOk, isSelected));
        }
        finally
        {
            // Runs even if the callback throws, or the window would go on showing a question that
            // is no longer queued.
            GoOn(question.Box);
        }
    }

    private void GoOn(sMessageBoxInfo answered)
    {
        var isOffer = answered.type == eMessageBoxType.MB_addGoldNewStyle;
        if (isOffer)
        {
            // Locked before the request: a listener may send the next offer at once, which unlocks
            // OK. The other way round, OK would stay locked over that offer.
            isLockingBtn = true;
            Message.Instance.WantNextOffer(answered.isAddGold ? ResShop.Type.T_Gold : ResShop.Type.T_Vitality);
        }

        // Checked after the request, which may have queued a question. If none waits, a gold offer
        // stays for its successor, and anything else closes.
        if (Shown is not null)
            displayUI();
        else if (!isOffer || !answered.isAddGold)
            CloseSelf();
    }

    private void ShowButtons(sMessageBoxInfo box)
    {
        var (hasOk, hasCancel) = box.type switch
        {
            eMessageBoxType.MB_OkWithoutSel => (true, false),
            eMessageBoxType.MB_CancelWithoutSel => (false, true),
            _ => (true, true),
        };
        var place = Vector3.Zero;
        if (box.type == eMessageBoxType.MB_BothWithSel)
        {
            mSelectObject.SetActive(true);
            mBgRect.Size = new Vector2(780, 390);
            // The background grows by 390 - 317 = 73 and the buttons go down by as much: cancel to
            // (-140, -73), OK to (140, -73).
            place = downBesideCheckBox;
        }

        // Where there is nothing to refuse, OK is the way back.
        mOkBtn.Get<Hotkey>()!.Keys = box.IsUnexpected ? [] : hasCancel ? [Key.Enter] : [Key.Enter, Key.Escape];
        // News has no keys at all, so Enter or Escape meant for something else can't answer it.
        mCancelBtn.Get<Hotkey>()!.Keys = box.IsUnexpected ? [] : [Key.Escape];
        mOkBtn.SetActive(hasOk);
        mCancelBtn.SetActive(hasCancel);
        mOkBtn.LocalPosition = hasCancel ? mBtnRightPos + place : place;
        mCancelBtn.LocalPosition = hasOk ? mBtnLeftPos + place : place;
    }

    private void ShowOffer(sMessageBoxInfo box)
    {
        mGoldOrVatilityContent.Text = box.szContent;
        mBuyGoldText.SetActive(box.isAddGold);
        mBuyVitalityText.SetActive(!box.isAddGold);
        mNewSytleGoodIcon.OverridePicture = box.isAddGold ? mGoldIconSprite : mVatilityIconSprite;
        mNewSytleGoodIcon.SetNativeSize();
        (isGoldAddThisTime, isVatiltyAddThisTime) = (box.isAddGold, !box.isAddGold);
        mNewStyleResaurceLabel.Text = $"{box.mNewStyleResaurceNum:N0}";
        mNewstyleGoodLabel.Text = $"{box.mNewStyleGoodNum:N0}";
    }

    /// <summary>Makes the box taller for texts of more than two lines. Whole pages are scrolled.</summary>
    private void MakeRoom()
    {
        var twoLines = (mContent.LineSpacing * mContent.FontSize + lineSpaceOffset) * 2;
        // With font size 24 and line spacing 1, two lines take (24 + 15) * 2 = 78, so a text of
        // 130 adds 52. A background of 317 can grow by 363 at most, up to 680.
        var more = MathF.Round(mContent.PreferredHeight - twoLines);
        if (more > 0)
            mScalePanel.SizeOffset = mBgOrgSize + new Vector2(0, MathF.Min(more, MostHeight - mBgRect.Height));
        mContent.FitToText();
        mView.NormalizedPosition = Vector2.One;
    }

    private static void PopIn(SceneObject page)
    {
        var tween = TweenScale.Begin(page, 0.2f, Vector3.One);
        tween.from = new Vector3(0.7f, 0.7f, 1);
        tween.Easing = Easing.Out;
        tween.ResetToBeginning();
    }

    private IEnumerator<Wait?> reGetShopInfoWhenNotAchieve()
    {
        yield return Wait.RealSeconds(1);
        // A question that still waits needs no successor yet. Only an offer that was gone within
        // the second leads to another request.
        if (Shown is not null)
            yield break;
        if (isGoldAddThisTime)
            Message.Instance.WantNextOffer(ResShop.Type.T_Gold);
        if (isVatiltyAddThisTime)
            Message.Instance.WantNextOffer(ResShop.Type.T_Vitality);
    }
}
