using Engine;

namespace Game;

/// <summary>A box of rewards. While it is locked, holding it shows what is in it.</summary>
public abstract class RewardBox : Component, IPress
{
    private UGUI_DungeonScene_GetRewardByStarDetailInfoPage? shown;

    /// <summary>The page is open for this box.</summary>
    protected bool mIsShowGetRewardDetailInfo => shown is not null;

    public abstract void OnPointerDown(Pointer pointer);

    public void OnPointerUp(Pointer pointer) => HideRewards();

    public void OnPointerCancel(Pointer pointer) => HideRewards();

    /// <param name="show">False when the page belongs to another box.</param>
    protected void ShowRewards(UGUI_DungeonScene_GetRewardByStarDetailInfoPage? page, Func<UGUI_DungeonScene_GetRewardByStarDetailInfoPage, bool> show)
    {
        if (shown is null && page is not null && show(page))
            shown = page;
    }

    protected void HideRewards()
    {
        shown?.ExitPage();
        shown = null;
    }

    protected override void OnDisable() => HideRewards();
}
