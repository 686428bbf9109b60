using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest that so many turned cards open.</summary>
public sealed class UGUI_LuckFlipBoxItem : CountBox
{
    public Label num = null!;

    private UGUI_LuckyFlipCard? mCumulativeReward;
    private List<Reward> mReward = [];
    private int rewardsCount;

    public void Attach(UGUI_LuckyFlipCard page, Json box)
    {
        mCumulativeReward = page;
        rewardsCount = box["Count"].Int;
        mReward = UIManager.Instance.ParseRewards(box["Rewards"]);
        num.Text = $"{rewardsCount}";
        ShowStatus(box["Status"].Int);
    }

    protected override void showPage()
    {
        if (mCumulativeReward is { } page)
            ShowTip(page.getRewardObj, page.mItemrGrid, page.mItemTemplate, mReward);
    }

    protected override void HidePage() => mCumulativeReward?.HideDtailInfo();

    protected override void Claim()
    {
        // It can't be claimed again until the server has told what has become of it.
        if (UGUI_LuckyFlipCard.Do(Json.Object(("Type", "AccReward"), ("Count", rewardsCount))))
            ShowStatus(Claimed);
    }
}
