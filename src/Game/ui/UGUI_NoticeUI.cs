using System.Numerics;
using Engine;

namespace Game;

/// <summary>Shows notices in passing, and what the player got for a purchase of gold.</summary>
public sealed class UGUI_NoticeUI : UGUI_UIBase
{
    private static readonly Curve inAndOut = new((0, 0), (0.08f, 1), (0.82f, 1), (1, 0));
    private static readonly Curve risingAtTheEnd = new((0, 0), (0.1f, 0.4f), (0.82f, 0.5f), (1, 1));

    /// <summary>From the middle of the screen, where heroes stand on many pages.</summary>
    private const float BelowFaces = -100;

    /// <summary>From the lower edge, for what is told as briefly as in a fight where none is.</summary>
    private const float Low = 122;

    /// <summary>How wide a notice's line may be and how much its frame adds. In a fight the time and the stage's name stand beside it.</summary>
    private static readonly (float Line, float Frame) usual = (1100, 100);
    private static readonly (float Line, float Frame) inFight = (450, 60);

    private SceneObject mNotice = null!;
    private Label mLabel = null!;
    private Rect mBackgroundRectTransform = null!;
    private SceneObject mGoldCritical = null!;
    private SceneObject mGoldCriticalAnim = null!;
    private Label mGoldCriticalText = null!;
    private SceneObject mBuyResultPage = null!;
    private AudioSource rewardSound = null!;
    private SceneObject mTweenPage = null!;
    private SceneObject mSingleBuyResultPage = null!;
    private SceneObject mMutliBuyResultPage = null!;
    private Label mSingleBuyResNumber = null!;
    private Label mMutliBuyResNumber = null!;
    private SceneObject mCritTip = null!;
    private Label mMutliBuyDesc = null!;
    private double sendNoticeTime;

    /// <summary>Holds a notice of the fight below the bars there, of which one may come while it is read.</summary>
    private TweenRectPosition? belowBars;

    private static Vector2? BelowBars => UIManager.Instance.getUI("FightUI") is IFightUI fight ? new(0, Screen.CanvasHeight / 2 - fight.NoticePlace) : null;

    /// <summary>Shows a notice in place of the one before, for as long as reading takes.</summary>
    /// <param name="playFightNotice">At the upper edge, where it covers nobody who fights, and no longer than it must be.</param>
    public void setNotice(string szText, bool playFightNotice)
    {
        mNotice.SetActive(true);
        mLabel.Text = szText;
        var (line, frame) = playFightNotice ? inFight : usual;
        mLabel.Rect.Width = line;
        mBackgroundRectTransform.Width = MathF.Min(mLabel.PreferredWidth, line) + frame;
        var seconds = Math.Max(playFightNotice ? 1.5f : 2.4f, (float)(szText.Length * StoryDialogUI.ReadingPace));
        var place = playFightNotice ? BelowBars : null;
        var start = place ?? new Vector2(0, playFightNotice ? Low - Screen.CanvasHeight / 2 : BelowFaces);

        var fade = TweenAlpha.Begin(mNotice, seconds, 1);
        (fade.from, fade.Curve) = (0, inAndOut);
        (fade.Receiver, fade.FinishMessage) = (Object, nameof(onFinish));
        fade.ResetToBeginning();
        var rise = TweenRectPosition.Begin(mNotice, seconds, place ?? start + new Vector2(0, 50));
        (rise.from, rise.Curve) = (start, risingAtTheEnd);
        rise.ResetToBeginning();
        belowBars = place is null ? null : rise;
    }

    internal void End(string text)
    {
        if (mLabel.Text == text)
            onFinish();
    }

    /// <summary>Ends a notice.</summary>
    public void onFinish()
    {
        mLabel.Text = "";
        mNotice.SetActive(false);
    }

    /// <summary>Shows a number for a second.</summary>
    public void sendGoldCritical(int nNum)
    {
        sendNoticeTime = Clock.Time + 1;
        mGoldCriticalText.Text = $"{nNum:N0}";
        mGoldCritical.SetActive(true);
        mGoldCriticalAnim.SetActive(true);
        Pop(mGoldCriticalAnim, 0.5f, new Vector3(0.2f), Easing.BounceIn);
    }

    public void showBuyGoldResult(int nCount, long nGold, int nCritCount)
    {
        mBuyResultPage.SetActive(true);
        rewardSound.PlaySound();
        Pop(mTweenPage, 0.2f, new Vector3(0.8f, 0.8f, 1), Easing.Linear);
        var isSingle = nCount <= 1;
        mSingleBuyResultPage.SetActive(isSingle);
        mMutliBuyResultPage.SetActive(!isSingle);
        mCritTip.SetActive(nCritCount > 0);
        mMutliBuyDesc.Text = nCritCount < 1
            ? $"Bought gold <color=#FF9D40>{nCount}</color> times"
            : $"Bought gold <color=#FF9D40>{nCount}</color> times, including <color=#FF9D40>{nCritCount}</color> Crit";
        (isSingle ? mSingleBuyResNumber : mMutliBuyResNumber).Text = $"+{nGold:N0}";
    }

    public void onClickCloseGoldResult()
    {
        mNotice.SetActive(false);
        mBuyResultPage.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (belowBars is { } notice && BelowBars is { } place && place.Y < notice.to.Y)
            notice.from = notice.to = place;
        if (!mGoldCritical.IsSwitchedOn || Clock.Time <= sendNoticeTime)
            return;
        mGoldCritical.SetActive(false);
        mGoldCriticalAnim.SetActive(false);
    }

    private static void Pop(SceneObject page, float seconds, Vector3 from, Easing easing)
    {
        var tween = TweenScale.Begin(page, seconds, Vector3.One);
        (tween.from, tween.Easing) = (from, easing);
        tween.ResetToBeginning();
    }
}
