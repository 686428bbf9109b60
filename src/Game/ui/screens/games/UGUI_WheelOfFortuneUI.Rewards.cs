/*
 * Shows the rewards of a finished turn one by one and leaves the pointer in the sector won last.
 * OnFrame calls ShowRewards once the pointer rests; that hides the cells and runs
 * StartRewardsEffect, which CloseRewardsPanel can cut short. They work on rewardIndexs and
 * achievedRewards, which OnDone fills.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What the wheel has won, one thing after the other.
public partial class UGUI_WheelOfFortuneUI
{
    private const int MostShown = 10;
    private const float PopTime = 0.1f;

    public SceneObject mRewardsPanel = null!;
    public SceneObject mOncePart = null!;
    public UGUI_BaseRewardTipsGrid mOnceItem = null!;
    public SceneObject mTenPart = null!;
    public UGUI_BaseRewardTipsGrid[] mTenItems = null!;
    public AudioSource mRewardSound = null!;

    /// <summary>The pointer's, in degrees.</summary>
    private float angle;
    private List<int> rewardIndexs = [];
    private List<Reward> achievedRewards = [];

    public void ClickCloseRewardsPanel() => CloseRewardsPanel();

    /// <summary>
    /// A sector covers the 45 degrees below its upper edge. Sector 3 reaches from 90 to 135: a
    /// pointer at 120 stays, one at 300 is put a few degrees below 135.
    /// </summary>
    public void CloseRewardsPanel()
    {
        // The pointer ends in the sector that was won last, also for whoever didn't wait for it.
        if (rewardIndexs is [.., var last] && WheelSpin.UpperEdgeOf(last) is var edge && (angle > edge || angle < edge - WheelSpin.SectorAngle))
            Point(edge - Runtime.Current.Random.Next(5, 26));
        StopRoutine(nameof(StartRewardsEffect));
        mRewardsPanel.SetActive(false);
    }

    private void ShowRewards()
    {
        var isOne = achievedRewards.Count == 1;
        mOnceItem.SetActive(false);
        foreach (var cell in mTenItems)
            cell.SetActive(false);
        mOncePart.SetActive(isOne);
        mTenPart.SetActive(!isOne);
        mRewardsPanel.SetActive(true);
        Run(StartRewardsEffect());
    }

    private IEnumerator<Wait?> StartRewardsEffect()
    {
        var isOne = achievedRewards.Count == 1;
        // The wheel has stopped in the first sector drawn, so with several rewards the pointer
        // jumps on to the last.
        if (!isOne && rewardIndexs is [.., var last])
            Point(WheelSpin.RestIn(last));
        // The limit keeps i from 0 to 9, as it also picks the cell. Ten rewards take about 7
        // seconds.
        foreach (var (i, reward) in achievedRewards.Take(MostShown).Index())
        {
            mRewardSound.PlaySound(after: 0.35);
            yield return Wait.RealSeconds(0.7);
            var cell = isOne ? mOnceItem : mTenItems[i];
            cell.SetActive(true);
            cell.Attach(reward);
            TweenScale.Begin(cell.Object, PopTime, Vector3.One).from = new Vector3(3);
        }
    }
}
