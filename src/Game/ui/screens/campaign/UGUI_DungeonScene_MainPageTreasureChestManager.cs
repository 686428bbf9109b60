/*
 * Places chests along a progress bar and moves the bar to the number reached. Attach and
 * AttachByDonated store the last, current and maximum numbers, hand each chest its reward and
 * position, then call SetDungeonSceneStarProgressBar. That draws the last number at once and, if
 * the current one is higher, starts a routine that fills the rest and tells the chests of each
 * number on the way. Bar, chests and background share the scale of ShareOf, so the maximum must be
 * stored before anything is placed.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A bar with chests at the numbers that open them. When the number has grown, the bar fills before the player's eyes.</summary>
public sealed class UGUI_DungeonScene_MainPageTreasureChestManager : Component
{
    /// <summary>
    /// The part of the remaining way covered in each step: from 0 to 100 the bar shows 15, then
    /// 27.75, then about 38.6.
    /// </summary>
    private const float ShareOfWay = 0.15f;
    /// <summary>
    /// Steps that shrink with the rest would creep towards the target, so a rest this small is
    /// skipped.
    /// </summary>
    private const float NearEnough = 0.03f;

    public SceneObject? mDungeonSceneTreasureChestObj;
    public Image mDungeonSceneStarProgressBarImage = null!;

    /// <summary>Follows the end of the bar.</summary>
    public SetObjPositionByPercent? mSetObjPositionByPercent;

    /// <summary>The ground of the bar, as long as the way to the last chest.</summary>
    public SetObjPositionByPercent? mProgressBarBgTextures;
    public float mDungeonSceneStarProgressBarXAxisMinValue;
    public float mDungeonSceneStarProgressBarXAxisMaxValue;
    public Label? mDungeonGroupAllStarInfoLabel;

    /// <summary>In the order of their numbers.</summary>
    public UGUI_DungeonScene_TreasureChest?[] mTreasureChestScripts = [];

    private int mCurrentShowPageLastStarNum = -1;
    private int mCurrentShowPageCurrentStarNum = -1;
    private int mCurrentShowPageMaxStarNum = -1;
    private Routine? filling;

    /// <summary>Shows what the stars of a chapter earn.</summary>
    public void Attach(Dungeon.Type dungeonType, int dungeonGroupID, int curStar, int maxStar, List<Dungeon.StarReward> rewards)
    {
        // Last and current are stored as the same number below, so the bar stands still at once
        // and no filling starts.
        mDungeonSceneTreasureChestObj?.SetActive(true);
        (mCurrentShowPageLastStarNum, mCurrentShowPageCurrentStarNum, mCurrentShowPageMaxStarNum) = (curStar, curStar, maxStar);
        for (var i = 0; i < Math.Min(rewards.Count, mTreasureChestScripts.Length); i++)
            mTreasureChestScripts[i]?.Attach(dungeonType, dungeonGroupID, curStar, rewards[i], PlaceOf(rewards[i].Star));
        SetDungeonSceneStarProgressBar();
        mDungeonGroupAllStarInfoLabel.Show($"{curStar}/{maxStar}");
    }

    /// <summary>Shows what a guild has given today, beginning with what the player saw last.</summary>
    public void AttachByDonated(
        int last, int current, int max, List<GuildSystem.GuildRewardStatus> statuses, List<GuildSystem.GuildDonationdRewardDetail> tiers,
        SceneObject? receiver, UGUI_DungeonScene_GetRewardByStarDetailInfoPage? rewardPage)
    {
        (mCurrentShowPageLastStarNum, mCurrentShowPageCurrentStarNum, mCurrentShowPageMaxStarNum) = (last, current, max);
        for (var i = 0; i < Math.Min(tiers.Count, mTreasureChestScripts.Length); i++)
        {
            // The chests start from the last number, not the current one, so that those in between
            // are left for the filling to open.
            mTreasureChestScripts[i]?.AttachByDonatedPage(
                tiers[i], statuses.ElementAtOrDefault(i), last, receiver, PlaceOf(tiers[i].NeedContribution), rewardPage);
        }

        // Relies on the tiers being in ascending order: with a maximum of 1000 and a last tier of
        // 800 the background gets 0.8.
        mProgressBarBgTextures?.PercentValue = tiers.Count > 0 ? ShareOf(tiers[^1].NeedContribution) : 0;
        SetDungeonSceneStarProgressBar();
        mDungeonGroupAllStarInfoLabel.Show($"Today's Organization Contribution: {current:N0}");
    }

    /// <param name="empty">Without effect.</param>
    public void UpdateDungeonBox(int star, bool empty)
    {
        foreach (var chest in mTreasureChestScripts)
            chest?.EmptyByStar(star);
    }

    public void SetDungeonSceneStarProgressBar()
    {
        // A filling still under way would go on overwriting the bar with its older numbers.
        filling?.Stop();
        Show(mCurrentShowPageLastStarNum);
        if (mCurrentShowPageLastStarNum < mCurrentShowPageCurrentStarNum)
            filling = Run(StarProgressBarSlider());
    }

    private IEnumerator<Wait?> StarProgressBarSlider()
    {
        float shown = mCurrentShowPageLastStarNum, target = mCurrentShowPageCurrentStarNum;
        while (true)
        {
            shown += (target - shown) * ShareOfWay;
            if (target - shown <= NearEnough)
                shown = target;
            Show(shown);
            // The cast cuts off the fraction, so 9.9 still counts as 9. Chests may be told the
            // same number in several steps running.
            foreach (var chest in mTreasureChestScripts)
                chest?.OpenChestByStar((int)shown);
            // Checked only after drawing, so the target itself is shown and told to the chests
            // before the routine ends.
            if (shown >= target)
                yield break;
            yield return Wait.Seconds(0.05);
        }
    }

    private void Show(float value)
    {
        var share = ShareOf(value);
        mDungeonSceneStarProgressBarImage.FillAmount = share;
        mSetObjPositionByPercent?.PercentValue = share;
    }

    /// <summary>
    /// A maximum of 0, or the -1 from before the first attach, gives 0 instead of a division.
    /// Values above the maximum give more than 1.
    /// </summary>
    private float ShareOf(float value) => mCurrentShowPageMaxStarNum > 0 ? value / mCurrentShowPageMaxStarNum : 0;

    /// <summary>
    /// Between -300 and 300, a threshold of 30 out of 120 has a share of 0.25 and lies at -150.
    /// </summary>
    private float PlaceOf(int threshold) => mDungeonSceneStarProgressBarXAxisMinValue
        + (mDungeonSceneStarProgressBarXAxisMaxValue - mDungeonSceneStarProgressBarXAxisMinValue) * ShareOf(threshold);
}
