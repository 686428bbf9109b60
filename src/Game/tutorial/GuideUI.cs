using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Lies over all other windows and leads the player: somebody talks, or one button is lit and the rest of the screen is
/// dark. It knows no tutorial; what comes next is up to whoever asked.
/// </summary>
public sealed partial class GuideUI : UGUI_UIBase
{
    private const float CommonMask = 0.2f;

    /// <summary>Around the only button that works, where nobody fights. What was won keeps its colours: nobody says anything there.</summary>
    private const float RestingMask = 0.4f;
    private const float ClearMask = 0.01f;
    private const string SkipKnown = "SkipKnown";
    private const string SkipsStep = "Do you want to skip this step?";

    public Image mMaskPanel = null!;

    /// <summary>Catches all presses while somebody talks.</summary>
    public Button mClickPanel = null!;
    public SceneObject SkipGuideButton = null!;

    /// <summary>What follows when the player does without what is shown; none where that can't be.</summary>
    private Action? skipped;

    /// <summary>Says what that is.</summary>
    private string? skipQuestion;

    private string SkipQuestion => skipQuestion ?? GameUpdate.Instance.Get<GuideStepBase>()?.OwnSkipQuestion ?? SkipsStep;

    /// <summary>What follows when the player wants no more words; none where there is more to lose.</summary>
    private Action? passed;

    /// <summary>The open window; none before the sign-in screen.</summary>
    public static GuideUI? Instance => UIManager.Instance.getUI<GuideUI>("GuideUI");

    /// <summary>Somebody has skipped something here and meant it, also before the game was started anew.</summary>
    public static bool isSkipKnown
    {
        get => Runtime.Current.Single<Preferences>().Int(SkipKnown) == 1;
        private set => Runtime.Current.Single<Preferences>().Set(SkipKnown, value ? 1 : 0);
    }

    public override void InitUI()
    {
        base.InitUI();
        mTipsBasePos = mTipsPanel.LocalPosition;
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        mSkipMovieButton.SetActive(false);
        ClearAll();
    }

    public override void CloseWindow()
    {
        ClearAll();
        base.CloseWindow();
    }

    public override void OnLogout()
    {
        said = "";
        followed.Clear();
    }

    /// <summary>Puts away what is shown, and leaves the screen dark for the next step.</summary>
    public void ClearForNextStepGuide()
    {
        mMaskPanel.Color = Color.White.WithAlpha(CommonMask);
        mMaskPanel.SetActive(true);
        SkipGuideButton.SetActive(false);
        mStepAside.SetActive(false);
        mTalkPanel.SetActive(false);
        HidePointer();
        talkContentQueue.Clear();
        (mLightButtonConfig, skipped, passed, makeWay, skipQuestion) = (null, null, null, null, null);
        GuideManager.Instance.RecoverButtonOfOverMaskPanel();
    }

    /// <summary>What was said last will be news again.</summary>
    public void ForgetWords() => said = "";

    /// <summary>Gives the screen back to the player.</summary>
    public void ClearAll()
    {
        ClearForNextStepGuide();
        CloseMask();
    }

    public void CloseMask()
    {
        mMaskPanel.SetActive(false);
        mClickPanel.SetActive(false);
        SkipGuideButton.SetActive(false);
        mStepAside.SetActive(false);
    }

    /// <summary>Catches all presses without a sign of it.</summary>
    public void SetNoColorMask()
    {
        mMaskPanel.SetActive(true);
        mMaskPanel.Color = Color.White.WithAlpha(ClearMask);
        mClickPanel.SetActive(true);
    }

    /// <summary>Lets the player do without what is shown now, for as long as it holds them.</summary>
    /// <param name="makeWay">Called when the player presses another button than the lit one, which they get then; none to hold them.</param>
    /// <param name="question">Says all that the player does without; none for what the lesson asks.</param>
    public void OfferSkip(Action then, Action? makeWay = null, string? question = null)
    {
        (skipped, this.makeWay, skipQuestion) = (then, makeWay, question);

        // What is dark doesn't work.
        if (makeWay is not null)
            mMaskPanel.Color = Color.White.WithAlpha(ClearMask);
        ShowSkip();
    }

    /// <summary>Lets the player go past what is said now.</summary>
    public void OfferToPass(Action then)
    {
        passed = then;
        ShowSkip();
    }

    /// <summary>
    /// Asks whether the player means it, until they have said so once: whoever has skipped a battle may not want to lose all lessons.
    /// Nobody asks about mere words.
    /// </summary>
    public void SkipGuide()
    {
        if (passed is { } goOn)
        {
            ClearAll();
            goOn();
            return;
        }

        if (Runtime.Single<Preferences>().Int(SkipKnown + SkipQuestion) == 1)
        {
            AskForSkip(isClickOk: true, isSelect: false);
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            type = eMessageBoxType.MB_BothWithoutSel,
            szContent = SkipQuestion,
            szOkBtnText = "Skip",
            szCancelBtnText = "Cancel",
            callback = AskForSkip,
        });
    }

    public void AskForSkip(bool isClickOk, bool isSelect)
    {
        if (!isClickOk)
            return;
        isSkipKnown = true;
        Runtime.Single<Preferences>().Set(SkipKnown + SkipQuestion, 1);
        DoWithout();
    }

    /// <summary>Ends what is shown as "Skip" does, without a question.</summary>
    public void DoWithout()
    {
        var then = skipped ?? (() => GameUpdate.Instance.Get<GuideStepBase>()?.onSkipGuide());
        ClearAll();
        then();

        // What the tutorial would have unlocked is there now.
        UIManager.Instance.getUI<UGUI_MainUI>("MainUI")?.UpdateMainZoneButton();
    }

    /// <summary>Windows have purses in the upper right corner, battles the life of a boss in the middle.</summary>
    private void ShowSkip()
    {
        var corner = new Vector3(Screen.CanvasWidth, Screen.CanvasHeight, 0) / 2;
        SkipGuideButton.LocalPosition = Battle.Current is null ? new Vector3(-28, corner.Y - 6, 0) : corner - new Vector3(88, 20, 0);
        SkipGuideButton.SetActive(true);

        // Escape reads on while somebody talks.
        SkipGuideButton.Get<Hotkey>()?.IsEnabled = !mTalkPanel.IsActive && makeWay is null;
        mStepAside.SetActive(makeWay is not null);
    }

    protected override void OnFrame()
    {
        if (mLightButtonConfig is { } wanted)
            LookForButton(wanted);
        if (bCheckPlayerPos)
            WatchPlayer();
    }
}
