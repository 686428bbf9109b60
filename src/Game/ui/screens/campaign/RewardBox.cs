using Engine;

namespace Game;

/// <summary>A box of rewards. While it is locked, holding it shows what is in it.</summary>
public abstract class RewardBox : Component, IPress
{
    /// <summary>Whoever lets go earlier has read nothing.</summary>
    private const double ReadingTime = 0.4;

    private UGUI_DungeonScene_GetRewardByStarDetailInfoPage? shown;
    private double shownSince;

    /// <summary>The page is open for this box.</summary>
    protected bool mIsShowGetRewardDetailInfo => shown is not null;

    public abstract void OnPointerDown(Pointer pointer);

    public void OnPointerUp(Pointer pointer)
    {
        if (shown is not null && Clock.RealTime < shownSince + ReadingTime)
            Message.Instance.sendNotice("Hold the chest to see what is in it.");
        HideRewards();
    }

    public void OnPointerCancel(Pointer pointer) => HideRewards();

    /// <param name="show">False when the page belongs to another box.</param>
    protected void ShowRewards(UGUI_DungeonScene_GetRewardByStarDetailInfoPage? page, Func<UGUI_DungeonScene_GetRewardByStarDetailInfoPage, bool> show)
    {
        if (shown is null && page is not null && show(page))
            (shown, shownSince) = (page, Clock.RealTime);
    }

    protected void HideRewards()
    {
        shown?.ExitPage();
        shown = null;
    }

    protected override void OnDisable() => HideRewards();
}
