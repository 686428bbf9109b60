/*
 * Drives one reward chest that looks locked, unlocked or empty. Attach binds it to a star reward
 * and AttachByDonatedPage to a guild donation reward; both go through Begin, which sets the
 * number, the lock flag and the look. Later OpenChestByStar compares a new number with Threshold
 * and starts a shake that ends in OpenChest, while EmptyByStar marks a star reward as taken. A
 * press either claims the reward or shows what is in it, and mCurrentShowType decides which set of
 * fields it reads.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.GuildSystem.GuildRewardStatus;
using static Game.UGUI_DungeonScene_TreasureChest.TreasureChestShowType;

namespace Game;

/// <summary>
/// A chest on a bar, which opens at a number of stars or at what a guild has given together. While it is locked,
/// holding it shows what is in it.
/// </summary>
public sealed class UGUI_DungeonScene_TreasureChest : RewardBox
{
    private const float ShakeTime = 0.5f;
    private const float ShakeWidth = 3;

    public SceneObject? mTreasureChestLockStateObj;

    /// <summary>Open, with the reward in it.</summary>
    public SceneObject? mTreasureChestUnLockStateObj;
    public SceneObject? mTreasureChestEmptyStateObj;
    public Label? mGetRewardStarNumLabel;

    /// <summary>
    /// Selects which reward counts. Attaching in one mode leaves the fields of the other as they
    /// were, so check this before reading them.
    /// </summary>
    private TreasureChestShowType mCurrentShowType;
    /// <summary>
    /// False for an empty chest as well as for an open one, so it doesn't tell by itself that
    /// something can be claimed.
    /// </summary>
    private bool mChestIsLockState = true;
    private bool mISCurrentAtShakeState;
    /// <summary>
    /// Holds the resting place only while mISCurrentAtShakeState is true; before the first shake it
    /// is zero.
    /// </summary>
    private Vector3 mChestBeforeShakePositon;
    private Routine? shaking;
    private Dungeon.StarReward? mDungeonStarReward;
    private Dungeon.Type mDungeonType;
    private int mDungeonGroupID;
    private GuildSystem.GuildDonationdRewardDetail? mGuildDonationdRewardDetail;
    private GuildSystem.GuildRewardStatus mGuildRewardStatus;
    private int mID = -1;
    private SceneObject? mGetRewardReceiverObj;
    private UGUI_DungeonScene_GetRewardByStarDetailInfoPage? mGetRewardByStarDetailInfoPage;

    public enum TreasureChestShowType
    {
        T_None = 0,
        T_DungeonScene = 1,
        T_GuildDonated = 2,
    }

    public GuildSystem.GuildDonationdRewardDetail? MyGuildDonationdRewardDetail => mGuildDonationdRewardDetail;

    /// <summary>What opens the chest; none once it was emptied.</summary>
    internal int? Threshold => mCurrentShowType switch
    {
        T_DungeonScene when mDungeonStarReward is { IsGot: false } reward => reward.Star,
        T_GuildDonated when mGuildRewardStatus != GAS_CLAIMED => mGuildDonationdRewardDetail?.NeedContribution,
        _ => null,
    };

    /// <summary>Shows what a number of stars in a chapter earns.</summary>
    /// <returns>True when it can be claimed.</returns>
    public bool Attach(Dungeon.Type dungeonType, int groupID, int curStar, Dungeon.StarReward rewardInfo, float theXAxisPosition)
    {
        (mCurrentShowType, mDungeonStarReward, mDungeonType, mDungeonGroupID) = (T_DungeonScene, rewardInfo, dungeonType, groupID);
        Begin(rewardInfo.Star, rewardInfo.IsGot, curStar < rewardInfo.Star, theXAxisPosition);
        // With 10 stars needed, 9 give false and 10 give true, unless the reward was already
        // taken.
        return !rewardInfo.IsGot && !mChestIsLockState;
    }

    /// <summary>Shows what a guild's gifts of the day earn.</summary>
    /// <param name="receiver">Gets "OnclaimGuildDonationRewardClick" with the number of the chest.</param>
    public void AttachByDonatedPage(
        GuildSystem.GuildDonationdRewardDetail? detail, GuildSystem.GuildRewardStatus status, int theCurrentGuildDonationdNum, SceneObject? receiver,
        float theXAxisPosition, UGUI_DungeonScene_GetRewardByStarDetailInfoPage? rewardPage)
    {
        (mCurrentShowType, mGuildDonationdRewardDetail, mGuildRewardStatus) = (T_GuildDonated, detail, status);
        // Begin stops the shake too, but it isn't reached without a detail, and a routine left
        // running would open the chest on its own.
        StopShaking();
        mGetRewardByStarDetailInfoPage = rewardPage;
        if (detail is null)
            return;
        (mID, mGetRewardReceiverObj) = (detail.Index, receiver);
        // The look follows the donated number, while a press follows the status that was passed
        // in.
        Begin(detail.NeedContribution, status == GAS_CLAIMED, theCurrentGuildDonationdNum < detail.NeedContribution, theXAxisPosition);
    }

    public void EmptyByStar(int star)
    {
        // The flag is written into the very object given to Attach, so whoever else holds it sees
        // the reward as taken. Threshold is null from then on, which keeps OpenChestByStar from
        // shaking an empty chest.
        if (mDungeonStarReward?.Star != star)
            return;
        mDungeonStarReward.IsGot = true;
        ShowOnly(mTreasureChestEmptyStateObj);
    }

    /// <summary>Opens the chest, with a shake, once the number is reached.</summary>
    public void OpenChestByStar(int starNum)
    {
        // The chest stays locked until the shake is over, so the shake flag is what stops a second
        // routine, which would take a displaced position for the resting one. A null Threshold
        // makes the comparison false.
        if (!mISCurrentAtShakeState && mChestIsLockState && starNum >= Threshold)
            shaking = Run(ShakeStateAndThenOpenChest(ShakeTime));
    }

    public void OpenChest()
    {
        mChestIsLockState = mISCurrentAtShakeState = false;
        ShowOnly(mTreasureChestUnLockStateObj);
    }

    public override void OnPointerDown(Pointer pointer)
    {
        if (mCurrentShowType == T_DungeonScene && mDungeonStarReward is { IsGot: false } reward)
        {
            // An unlocked chest only sends the request here; its look changes when EmptyByStar is
            // called.
            if (!mChestIsLockState)
                GameUpdate.Instance.Client?.getDungeonStarReward(mDungeonType, mDungeonGroupID, reward.Star);
            else if (UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI") is { } map)
                ShowRewards(map.GetRewardByStarDetailInfoPage, page => page.ShowPage(reward));
            else
                Log.Error("Script is NULL!");
        }
        else if (mCurrentShowType == T_GuildDonated)
        {
            // A claimable reward goes to the receiver with mID, an invalid status shows the
            // contents, and any other status ignores the press.
            if (mGuildRewardStatus == GAS_CANCLAIM)
                mGetRewardReceiverObj?.Send("OnclaimGuildDonationRewardClick", mID);
            else if (mGuildRewardStatus == GAS_INVALID)
                ShowRewards(mGetRewardByStarDetailInfoPage, page => page.ShowPageByGuildDonated(mGuildDonationdRewardDetail));
        }
    }

    /// <summary>
    /// A chest that is hidden in mid-shake goes back to its place and opens at once, so it is
    /// neither shifted nor locked when it is shown again.
    /// </summary>
    protected override void OnDisable()
    {
        base.OnDisable();

        // The shake ends here, too.
        if (mISCurrentAtShakeState)
            EndShake();
    }

    private IEnumerator<Wait?> ShakeStateAndThenOpenChest(float theShakeTime)
    {
        mISCurrentAtShakeState = true;
        mChestBeforeShakePositon = mTreasureChestLockStateObj?.LocalPosition ?? default;
        for (var end = Clock.Time + theShakeTime; Clock.Time <= end;)
        {
            // The offset is added to the saved position, not the current one, so the chest can't
            // drift away. One random value from 0 up to, but not including, 3 moves all three axes
            // alike.
            mTreasureChestLockStateObj?.LocalPosition = mChestBeforeShakePositon + new Vector3(Runtime.Random.NextSingle() * ShakeWidth);
            yield return null;
        }

        EndShake();
    }

    private void EndShake()
    {
        mTreasureChestLockStateObj?.LocalPosition = mChestBeforeShakePositon;
        OpenChest();
    }

    /// <summary>
    /// Unlike EndShake, this doesn't open the chest, because the caller is about to give it a new
    /// state.
    /// </summary>
    private void StopShaking()
    {
        // The routine has to stop before the position is restored, or it could move the chest
        // again.
        shaking?.Stop();
        if (mISCurrentAtShakeState)
            mTreasureChestLockStateObj?.LocalPosition = mChestBeforeShakePositon;
        mISCurrentAtShakeState = false;
    }

    /// <summary>
    /// Being empty outranks being locked: a taken reward shows the empty look even if the number is
    /// below the threshold.
    /// </summary>
    private void Begin(int threshold, bool isEmpty, bool isLocked, float x)
    {
        StopShaking();
        mGetRewardStarNumLabel.Show($"{threshold}");
        mChestIsLockState = !isEmpty && isLocked;
        ShowOnly(isEmpty ? mTreasureChestEmptyStateObj : isLocked ? mTreasureChestLockStateObj : mTreasureChestUnLockStateObj);
        Object.LocalPosition = Object.LocalPosition with { X = x };
    }

    /// <summary>
    /// If the wanted look is null, the others are still hidden and nothing is shown.
    /// </summary>
    private void ShowOnly(SceneObject? look)
    {
        foreach (var other in (ReadOnlySpan<SceneObject?>)[mTreasureChestLockStateObj, mTreasureChestUnLockStateObj, mTreasureChestEmptyStateObj])
            other?.SetActive(other == look);
    }
}
