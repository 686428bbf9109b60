using ClientCore;
using Engine;

namespace Game;

/// <summary>A box that opens once its stage was won. Until then, holding it shows what is in it.</summary>
public sealed class UGUI_DungeonLevelBox : Component, IPress, IHover
{
    public Image mBoxImage = null!;
    public SceneObject? mOpenEffect;

    private bool mIsShowGetRewardDetailInfo;

    public Dungeon.BoxReward? levelReward { get; set; }

    public Dungeon.Type dungeonType { get; set; }

    public int groupID { get; set; }

    /// <summary>The stage was won.</summary>
    public bool isLevelPassed { get; set; }

    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage? rewardPage { get; set; }

    public UGUI_DungeonSceneUI? mDungeonSceneUI { get; set; }

    public void OnPointerDown(Pointer pointer)
    {
        if (mIsShowGetRewardDetailInfo || levelReward is null or { IsGot: true })
            return;
        if (isLevelPassed)
            GameUpdate.Instance.Client?.getDungeonBoxReward(dungeonType, groupID, levelReward.DungeonID);
        else if (rewardPage is not null)
            mIsShowGetRewardDetailInfo = rewardPage.ShowLevelReward(levelReward, Object.Position);
    }

    public void OnPointerUp(Pointer pointer) => HideRewards();

    public void OnPointerCancel(Pointer pointer) => HideRewards();

    public void OnPointerEnter(Pointer pointer)
    {
    }

    public void OnPointerExit(Pointer pointer) => HideRewards();

    /// <summary>Shows the box of a stage, or nothing where there is none.</summary>
    internal void Show(Dungeon.BoxReward? reward, bool isPassed)
    {
        (levelReward, isLevelPassed) = (reward, isPassed);
        Object.SetActive(reward is { IsGot: false });
        mOpenEffect?.SetActive(isPassed);
    }

    protected override void OnDisable() => HideRewards();

    private void HideRewards()
    {
        if (!mIsShowGetRewardDetailInfo)
            return;
        mIsShowGetRewardDetailInfo = false;
        rewardPage?.ExitPage();
    }
}
