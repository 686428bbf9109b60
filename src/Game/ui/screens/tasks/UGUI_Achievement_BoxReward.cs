using ClientCore;
using Engine;

namespace Game;

/// <summary>A box that the activity points of a day open. Until then, holding it shows what is in it.</summary>
public sealed class UGUI_Achievement_BoxReward : RewardBox, IHover
{
    private const int Locked = 0;
    private const int Full = 1;
    private const int Empty = 2;

    /// <summary>The points that open it.</summary>
    public Label mPoint = null!;
    public SceneObject mCloseState = null!;
    public SceneObject mOpenState = null!;
    public SceneObject mEmptyState = null!;

    public Achievement.DailyActiveReward? mReward { get; set; }

    /// <summary>The page that tells what is in the box.</summary>
    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage? mInfoPage { get; set; }

    public override void OnPointerDown(Pointer pointer)
    {
        if (mReward is { Status: Full })
            GameUpdate.Instance.Client?.getAchiDailyReward(mReward.Point);
        else if (mReward is { Status: Locked } reward)
            ShowRewards(mInfoPage, page => page.ShowDailyAchiPage(reward));
    }

    public void OnPointerEnter(Pointer pointer)
    {
    }

    public void OnPointerExit(Pointer pointer) => HideRewards();

    internal void Attach(Achievement.DailyActiveReward reward)
    {
        mReward = reward;
        mPoint.Text = $"{reward.Point}";
        mCloseState.SetActive(reward.Status == Locked);
        mOpenState.SetActive(reward.Status == Full);
        mEmptyState.SetActive(reward.Status == Empty);
    }
}
