using ClientCore;
using Engine;

namespace Game;

/// <summary>A box that opens at a number of stars in a chapter. While it is locked, holding it shows what is in it.</summary>
public sealed class UGUI_DungeonStarBox : RewardBox
{
    public Image mBoxImage = null!;

    /// <summary>Locked, ready to be opened, empty.</summary>
    public Picture[] mBoxSprites = null!;

    /// <summary>Shines around a box that can be opened.</summary>
    public SceneObject mEffect = null!;

    /// <summary>Shakes a box that can be opened.</summary>
    public Tween mShake = null!;
    public Label mBoxText = null!;

    public UGUI_DungeonSceneUI? mDungeonSceneUI { get; set; }

    public Dungeon.Type mDungeonType { get; set; }

    public int mDungeonGroupID { get; set; }

    public Dungeon.StarReward? mReward { get; set; }

    public ClientDungeonData.DungeonStarReward? starReward { get; set; }

    private bool IsReached => starReward?.mCurStar >= mReward?.Star;

    public void setBox()
    {
        if (mReward is null)
            return;
        var isReady = !mReward.IsGot && IsReached;
        mEffect.SetActive(isReady);
        mShake.IsEnabled = isReady;
        if (!isReady)
            mShake.Sample(0.5f, false);
        mBoxText.Text = $"{mReward.Star}";
        mBoxImage.OverridePicture = mBoxSprites[mReward.IsGot ? 2 : isReady ? 1 : 0];
        mBoxImage.SetNativeSize();
    }

    public override void OnPointerDown(Pointer pointer)
    {
        if (mReward is not { IsGot: false } reward)
            return;
        if (IsReached)
            GameUpdate.Instance.Client?.getDungeonStarReward(mDungeonType, mDungeonGroupID, reward.Star);
        else
            ShowRewards(mDungeonSceneUI?.GetRewardByStarDetailInfoPage, page => page.ShowPage(reward));
    }
}
