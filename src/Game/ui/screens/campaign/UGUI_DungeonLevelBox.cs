using ClientCore;
using Engine;

namespace Game;

/// <summary>A box that opens once its stage was won. Until then, holding it shows what is in it.</summary>
public sealed class UGUI_DungeonLevelBox : RewardBox, IHover
{
    public Image mBoxImage = null!;
    public SceneObject? mOpenEffect;

    public Dungeon.BoxReward? levelReward { get; set; }

    public Dungeon.Type dungeonType { get; set; }

    public int groupID { get; set; }

    /// <summary>The stage was won.</summary>
    public bool isLevelPassed { get; set; }

    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage? rewardPage { get; set; }

    public UGUI_DungeonSceneUI? mDungeonSceneUI { get; set; }

    public override void OnPointerDown(Pointer pointer)
    {
        if (levelReward is not { IsGot: false } reward)
            return;
        if (isLevelPassed)
            GameUpdate.Instance.Client?.getDungeonBoxReward(dungeonType, groupID, reward.DungeonID);
        else
            ShowRewards(rewardPage, page => page.ShowLevelReward(reward, Object.Position));
    }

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
}
