using System.Numerics;
using Engine;
using static Game.UGUI_SlideControl.OperationState;

namespace Game;

/// <summary>Lets the player ask for more by pulling a list beyond one of its ends and letting go.</summary>
public sealed partial class UGUI_SlideControl : Component
{
    private const double LongestRefresh = 2;
    private const float Distance = 20;

    public ScrollView mScrollRect = null!;

    /// <summary>The content that moves.</summary>
    public Rect mGroupRectTransform = null!;
    public Label mUpperHintLabel = null!;
    public Label mDownHintLabel = null!;

    /// <summary>How far the list is pulled before the first hint shows.</summary>
    public float mShowHintOperationDistance = 10;

    /// <summary>How far it is pulled before letting go counts.</summary>
    public float mReFreshCriticalDistance = 50;

    private readonly Dictionary<OperationState, string> hints = new()
    {
        [S_ShowPullDownRefresh] = "Slide down to refresh.",
        [S_ShowPullUpRefresh] = "Slide up to refresh.",
        [S_ShowPullDownReleaseRefresh] = "Release to refresh at once.",
        [S_ShowPullUpReleaseRefresh] = "Release to refresh at once.",
        [S_ShowPullDownRefreshing] = "There is no opponent currently.",
        [S_ShowPullUpRefreshing] = "There is no opponent currently.",
        [S_ShowPullDownRefreshFinish] = "",
        [S_ShowPullUpRefreshFinish] = "",
    };

    private bool wasPressed;

    /// <param name="IsPullDown">The player pulled the top down, otherwise the bottom up.</param>
    public delegate void PHandleRefreshOperation(bool IsPullDown);

    /// <summary>Gets what the player asked for, and calls <see cref="ChangeGroupRectTransformContent"/> once that is there.</summary>
    public event PHandleRefreshOperation? mHandleRefreshOperation;

    public OperationState mOperationState { get; private set; }

    private bool IsRefreshing => mOperationState is S_ShowPullDownRefreshing or S_ShowPullUpRefreshing;

    /// <summary>Gives a state other words.</summary>
    public void ChangeAperationHintContent(OperationState theOperationState, string theNewHintContent)
    {
        if (hints.ContainsKey(theOperationState))
            hints[theOperationState] = theNewHintContent;
    }

    /// <summary>The list has new content, so nothing is waited for any more.</summary>
    public void ChangeGroupRectTransformContent() =>
        SetState(mOperationState == S_ShowPullDownRefreshing ? S_ShowPullDownRefreshFinish : S_ShowPullUpRefreshFinish);

    /// <summary>For the list, whenever it moves.</summary>
    public void OnValueChangeUpdate(Vector2 theChangeValue)
    {
        if (IsRefreshing)
            return;
        var ends = ScrollEnds.Of(mScrollRect.Get<Rect>()!, mGroupRectTransform);
        if (!mScrollRect.IsDragging)
        {
            if (ends is { BeyondTop: <= 0, BeyondBottom: <= 0 })
                SetState(S_None);
        }
        else if (ends.BeyondTop > mShowHintOperationDistance)
        {
            SetState(ends.BeyondTop > mReFreshCriticalDistance ? S_ShowPullDownReleaseRefresh : S_ShowPullDownRefresh);
        }
        else if (ends.BeyondBottom > mShowHintOperationDistance)
        {
            SetState(ends.BeyondBottom > mReFreshCriticalDistance ? S_ShowPullUpReleaseRefresh : S_ShowPullUpRefresh);
        }
    }

    protected override void OnCreate() => ChangeGroupRectTransformContent();

    protected override void OnFrame()
    {
        var top = ScrollEnds.TopOf(mGroupRectTransform);
        mUpperHintLabel.Object.LocalPosition = new Vector3(0, top + Distance, 0);
        mDownHintLabel.Object.LocalPosition = new Vector3(0, top - mGroupRectTransform.Height - Distance, 0);
        if (wasPressed && !mScrollRect.IsDragging)
            DetectionIsRefresh();
        wasPressed = mScrollRect.IsDragging;
    }

    private void DetectionIsRefresh()
    {
        if (mOperationState is not (S_ShowPullDownReleaseRefresh or S_ShowPullUpReleaseRefresh))
            return;
        var isPullDown = mOperationState == S_ShowPullDownReleaseRefresh;

        // The answer may be there at once.
        SetState(isPullDown ? S_ShowPullDownRefreshing : S_ShowPullUpRefreshing);
        mHandleRefreshOperation?.Invoke(isPullDown);
    }

    private void SetState(OperationState state)
    {
        if (state == mOperationState)
            return;
        mOperationState = state;
        if (state == S_None)
            mUpperHintLabel.Text = mDownHintLabel.Text = "";
        else
            ((int)state % 2 == 1 ? mUpperHintLabel : mDownHintLabel).Text = hints[state];
        if (IsRefreshing || state >= S_ShowPullDownRefreshFinish)
            StopRoutines();
        if (IsRefreshing)
            Run(FinishRefreshWaitForTime());
    }

    private IEnumerator<Wait?> FinishRefreshWaitForTime()
    {
        yield return Wait.RealSeconds(LongestRefresh);
        yield return Wait.Until(() => !mScrollRect.IsDragging);
        ChangeGroupRectTransformContent();
    }
}
