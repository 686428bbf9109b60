/*
 * Draws one mine cell as locked, free, working or completed, and counts the working time down by
 * itself. The window calls setState, which sets colours, texts and visible parts and turns the
 * remaining seconds into an end time. OnFrame then refreshes the countdown through ShowTime, which
 * calls setState again when the time is up, so the cell completes without a new answer from the
 * server.
 */
using ClientCore;
using Engine;
using static Game.MineWorkState;

namespace Game;

/// <summary>One of the player's mines: what opens it, or how far the heroes in it are.</summary>
public sealed class UGUI_MineMainElement : Component
{
    private const int PlateMargin = 20;
    private const int PlateHeight = 32;

    public Image mBackground = null!;
    public Image mStateBackgound = null!;
    public Image mArrow = null!;
    public Image mArrowBg = null!;
    public Label mMineName = null!;
    public Label mStateName = null!;
    public SceneObject mFreeObject = null!;
    public SceneObject mTimeObject = null!;
    public Label mTimeText = null!;
    public SceneObject mRewardObject = null!;
    public Label mRewardText = null!;
    public SceneObject mExtraRewardObject = null!;
    public Label mExtraRewardText = null!;
    public SceneObject? mClosedDescObject;
    public Label? mClosedDescText;
    public Color closeColor;
    public Color freeColor;
    public Color workingColor;
    public Color completeColor;
    public Color closeBgColor;
    public Color freeBgColor;
    public Color workingBgColor;
    public Color completeBgColor;

    /// <summary>When the heroes have finished; none while nobody works here.</summary>
    private double? end;

    /// <summary>The mine's place; −1 for one that is closed.</summary>
    public int mMineIndex { get; set; } = -1;

    /// <summary>
    /// Both rewards are kept so that ShowTime can hand them back to setState when the countdown
    /// ends.
    /// </summary>
    public int mRewardNum { get; private set; }

    public int mExtraRewardNum { get; private set; }

    /// <param name="nCountDown">The seconds that the work still takes.</param>
    /// <param name="slotInfo">What opens a closed mine.</param>
    public void setState(MineWorkState state, int nCountDown, int nReward, int nExtraReward, MineSystem.MineSlotInfo? slotInfo)
    {
        // Work without time left counts as complete, so a caller may pass MWS_Working with 0 for a
        // finished mine.
        if (state == MWS_Working && nCountDown <= 0)
            state = MWS_Complete;
        (mRewardNum, mExtraRewardNum) = (nReward, nExtraReward);
        // A fixed moment on the clock needs no counting per frame. The other states clear it,
        // which makes ShowTime return at once.
        end = state == MWS_Working ? Clock.RealTime + nCountDown : null;
        mStateBackgound.SetActive(true);
        var (name, tint, ground) = state switch
        {
            MWS_Free => ("Enter", freeColor, freeBgColor),
            MWS_Working => ("Hunting", workingColor, workingBgColor),
            MWS_Complete => ("Completed", completeColor, completeBgColor),
            _ => ("Locked", closeColor, closeBgColor),
        };
        mStateName.Text = name;
        mStateName.Object.Get<Gradient>()?.bottomColor = tint;
        // A closed plate stays white; only the gradient of its label takes closeColor.
        mStateBackgound.Color = state == MWS_Close ? Color.White : tint;
        mBackground.Color = ground;
        mFreeObject.SetActive(state == MWS_Free);
        mTimeObject.SetActive(state == MWS_Working);
        mRewardObject.SetActive(state is MWS_Working or MWS_Complete);
        mExtraRewardObject.SetActive(state is MWS_Working or MWS_Complete);
        mRewardText.Text = $"{nReward}";
        mExtraRewardText.Text = $"{nExtraReward}";
        mClosedDescObject?.SetActive(state == MWS_Close);
        if (state == MWS_Close && slotInfo is not null)
            mClosedDescText.Show(WhatOpens(slotInfo));
        // The width is measured after the new text is set, because the plate has to fit that text.
        mStateBackgound.Rect.Size = new(mStateName.PreferredWidth + PlateMargin, PlateHeight);
        ShowTime();
    }

    protected override void OnFrame() => ShowTime();

    /// <summary>
    /// The first limit above zero wins: a slot with VIP level 4 and a price of 200 reads "Open at
    /// VIP 4". Without any limit the text is empty.
    /// </summary>
    private static string WhatOpens(MineSystem.MineSlotInfo slot) => slot switch
    {
        { VipLevelLimitation: > 0 and var level } => $"Open at VIP {level}",
        { LevelLimitation: > 0 and var level } => $"Open at Lv.{level}",
        { Gems: > 0 and var price } => $"Need {price:N0} diamonds to open",
        _ => "",
    };

    /// <summary>
    /// When no time is left, setState clears the end and calls this method once more; that inner
    /// call finds no end and returns, so the two don't call each other forever.
    /// </summary>
    private void ShowTime()
    {
        if (end is not { } time)
            return;
        var left = Clock.SecondsUntil(time);
        if (left > 0)
            mTimeText.Text = $"Complete in: {UIManager.Instance.ShowTimeBySecond(left)}";
        else
            setState(MWS_Complete, 0, mRewardNum, mExtraRewardNum, null);
    }
}
