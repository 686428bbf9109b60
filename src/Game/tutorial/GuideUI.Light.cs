using System.Numerics;
using Engine;

namespace Game;

// One button is lit, with an arrow and words beside it.
public partial class GuideUI
{
    /// <summary>Seconds in which a button appears or its press leads on. After that the player is not held any longer.</summary>
    private const double Patience = 4;

    /// <summary>Seconds between two looks whether the words still leave free what one reads.</summary>
    private const double Glance = 0.25;

    /// <summary>How far a button's middle goes before it counts as moved. What only glows or breathes stays.</summary>
    private const float Stir = 2;

    /// <summary>How much longer one side of a button is than the other that isn't round.</summary>
    private const float Oblong = 1.3f;

    /// <summary>How far its light reaches beyond it.</summary>
    private const float RimWidth = 30;

    /// <summary>How much larger the light of a round button is. What is larger than the largest, such as the wheel to steer with, shines by itself.</summary>
    private const float ShareOfLight = 2.2f;
    private const float LargestLight = 420;

    private const int TipsWidth = 300;
    private const int TipsMargin = 35;

    public SceneObject mTipsPanel = null!;
    public Image mTipsBackground = null!;
    public Label mTipsText = null!;
    public Image mTipsHeadImg = null!;

    /// <summary>Who gives advice that does not come from the guide herself.</summary>
    public Picture mTipsHeadSpr = null!;

    /// <summary>The arrow, which turns about its own place.</summary>
    public SceneObject mArrowParent = null!;

    /// <summary>The light behind the button.</summary>
    public Image mArrowEffect = null!;

    /// <summary>That of an oblong button. A round one would lie over what stands on it.</summary>
    public Picture mRim = null!;

    private LightButtonParams? mLightButtonConfig;

    /// <summary>The player has just read this, and is not told it once more.</summary>
    private string said = "";

    /// <summary>What stands at the lit button.</summary>
    private string advice = "";

    /// <summary>What the player has done once when he was told. From then on, the arrow alone says it.</summary>
    private readonly HashSet<string> followed = [];
    private Vector3 mTipsBasePos;

    /// <summary>Nobody talks, and no button of an open window is to be pressed.</summary>
    public bool IsIdle => !mMaskPanel.Object.IsActive && !mClickPanel.Object.IsActive
        && (mLightButtonConfig is null || UIManager.Instance.getUI(mLightButtonConfig.UIBaseName) is null);

    /// <summary>The button that the player is to press, whether it is there yet or not.</summary>
    public (string Window, string Button)? Wanted => mLightButtonConfig is { } wanted ? (wanted.UIBaseName, wanted.Buttonname) : null;

    /// <summary>Lights a button as soon as it is there, and darkens the rest.</summary>
    /// <param name="tipsIsLeft">Words without a button stand to the left.</param>
    /// <param name="PositionNoChange">Without effect: a lit button stays in its window.</param>
    /// <param name="canSkip">Without effect.</param>
    /// <inheritdoc cref="LightButtonParams"/>
    public void SetLightButton(
        string UIBaseName, string Buttonname, bool tipsIsLeft, string tips, int arrowAngle, int distanceArrowFromButton,
        bool PositionNoChange, bool noMask, bool useGirl, bool canSkip)
    {
        ClearForNextStepGuide();
        mClickPanel.SetActive(false);
        if (Battle.Current is null && tips.Length > 0)
            mMaskPanel.Color = Color.White.WithAlpha(RestingMask);
        var news = tips == said || followed.Contains(tips) ? "" : tips;
        if (tips.Length > 0)
            said = tips;
        mLightButtonConfig = new LightButtonParams(UIBaseName, Buttonname, tipsIsLeft, tips, arrowAngle, distanceArrowFromButton, noMask, useGirl)
        {
            News = news,
            PatienceEnd = Clock.RealTime + Patience,
        };
        if (noMask)
            CloseMask();
    }

    /// <summary>Gives the player time: the lit button waits in its place while other things are done in its window, and makes way for what opens above.</summary>
    public void LetWait()
    {
        mLightButtonConfig?.CanWait = true;
        GuideManager.Instance.RecoverButtonOfOverMaskPanel();
        CloseMask();
    }

    /// <summary>Shows words without a button.</summary>
    public void SetTips(bool tipsIsLeft, string tips, bool useGirl)
    {
        mTipsPanel.SetActive(tips.Length > 1);
        mTipsHeadImg.OverridePicture = useGirl ? null : mTipsHeadSpr;
        mTipsText.Text = tips;
        mTipsBackground.Rect.Size = new Vector2(TipsWidth, mTipsText.PreferredHeight + TipsMargin);
        mTipsPanel.LocalPosition = tipsIsLeft ? mTipsBasePos with { X = -mTipsBasePos.X } : mTipsBasePos;
    }

    public void OnClickLightButton()
    {
        followed.Add(advice);

        // The press may have asked for the next button already.
        if (mLightButtonConfig is { FoundButton: true } pressed)
            (pressed.IsPressed, pressed.PatienceEnd) = (true, Clock.RealTime + Patience);
        GuideManager.Instance.TryCompleteGuide(GuideDef.EGuideCompleteType.EGCT_CLICK_LIGHT_BUTTON);
    }

    private void LookForButton(LightButtonParams wanted)
    {
        var guide = GuideManager.Instance;
        if (wanted.CanWait)
        {
            if (UIManager.Instance.getUI(wanted.UIBaseName) is not { } window)
            {
                // It may open yet, or lead on.
                if ((wanted.FoundButton && !wanted.IsPressed) || Clock.RealTime > wanted.PatienceEnd)
                    ClearAll();
                else
                    HidePointer();
                return;
            }

            if (!UIManager.Instance.IsInFront(window) || guide.GetTargetButton(wanted.UIBaseName, wanted.Buttonname)?.Get<Rect>() is not { } place || !CanvasRoot.Current.Pointers.Reaches(place))
            {
                guide.RecoverButtonOfOverMaskPanel();
                HidePointer();
                return;
            }
        }

        var button = guide.GetMaskPanelButtons();
        if (wanted.IsPressed && button is null)
        {
            ClearAll();
            return;
        }

        if ((wanted.IsPressed || button is null) && Clock.RealTime > wanted.PatienceEnd)
            CloseMask();

        if (button is null)
        {
            guide.RecoverButtonOfOverMaskPanel();
            button = guide.GetTargetButton(wanted.UIBaseName, wanted.Buttonname);
            if (button is null || HasMoved(wanted, button))
            {
                // Nothing is lit before its window stands still.
                HidePointer();
                return;
            }

            OnFoundButton(wanted, button);
        }

        PointAt(wanted, button);
    }

    private void OnFoundButton(LightButtonParams wanted, SceneObject button)
    {
        (wanted.FoundButton, wanted.IsPlaced, advice) = (true, false, wanted.tips);
        if (wanted.NoMask || wanted.CanWait)
            GuideManager.Instance.BindButtonClickEvent(button);
        else if (GuideManager.Instance.MoveButtonToOverMaskPanel(button))
            Hold();
        mArrowParent.SetActive(wanted.arrowAngle >= 0);
        mArrowEffect.SetActive(wanted.arrowAngle >= 0);

        // Whoever does other things first may have forgotten what they have read.
        SetTips(wanted.tipsIsLeft, wanted.CanWait && !followed.Contains(wanted.tips) ? wanted.tips : wanted.News, wanted.useGirl);
        if (needFindPlayTeamLeaderChangeAnimation)
            StartGuideTeamLeaderChangeAnimation(button);
    }

    /// <summary>The screen may have been given back while the button was missing.</summary>
    private void Hold()
    {
        mMaskPanel.SetActive(true);
        if (skipped is not null)
            ShowSkip();
    }

    private static bool HasMoved(LightButtonParams wanted, SceneObject button)
    {
        var middle = button.Get<Rect>()?.OnCanvas.Center ?? default;
        if (wanted.Middle is { } before && Vector2.Distance(before, middle) < Stir)
            return false;
        wanted.Middle = middle;
        return true;
    }

    /// <summary>Arrow and words stay where they are until the button moves, or something to read or to press has come below them.</summary>
    private void PointAt(LightButtonParams wanted, SceneObject button)
    {
        var isPlaced = !HasMoved(wanted, button) && wanted.IsPlaced;
        if (isPlaced && Clock.RealTime < wanted.LookAgain)
            return;
        var room = new GuideRoom(button, SkipGuideButton);
        var size = mTipsBackground.Rect.Size;
        wanted.LookAgain = Clock.RealTime + Glance;
        if (isPlaced && ThingsBelow() <= wanted.ThingsBelow)
            return;
        wanted.IsPlaced = true;
        if (wanted.arrowAngle >= 0)
        {
            var arrow = room.Arrow(wanted.Arrow?.Angle ?? wanted.arrowAngle);
            wanted.Arrow = arrow;
            mArrowParent.LocalPosition = new Vector3(room.ArrowPlace(arrow), 0);
            mArrowParent.LocalDegrees = new Vector3(0, 0, arrow.Angle);
            mArrowParent.LocalScale = new Vector3(arrow.Size, arrow.Size, 1);
        }

        var middle = wanted.Middle ?? default;
        mArrowEffect.Object.LocalPosition = mFlash.Object.LocalPosition = new Vector3(middle, 0);
        ShineAround(button.Get<Rect>()!.OnCanvas);
        if (mTipsPanel.IsActive)
        {
            var way = room.WordsWay(size, wanted.Arrow, Math.Max(0, wanted.distanceArrowFromButton), wanted.Words);
            wanted.Words = way;
            mTipsPanel.LocalPosition = new Vector3(middle + way, 0);
        }

        wanted.ThingsBelow = ThingsBelow();

        int ThingsBelow() => room.ThingsBelow(wanted.Arrow, wanted.Words, size);
    }

    private void ShineAround(in Area button)
    {
        var (longer, shorter) = (MathF.Max(button.Width, button.Height), MathF.Min(button.Width, button.Height));
        var isOblong = longer > shorter * Oblong;
        mArrowEffect.OverridePicture = isOblong ? mRim : null;
        mArrowEffect.Rect.Size = isOblong ? new Vector2(button.Width + 2 * RimWidth, button.Height + 2 * RimWidth) : new Vector2(longer * ShareOfLight);
        mArrowEffect.IsEnabled = isOblong || longer * ShareOfLight < LargestLight;
    }

    private void HidePointer()
    {
        mTipsPanel.SetActive(false);
        mArrowParent.SetActive(false);
        mArrowEffect.SetActive(false);
        mFlash.SetActive(false);
    }
}
