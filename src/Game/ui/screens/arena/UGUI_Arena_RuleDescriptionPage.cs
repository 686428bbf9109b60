/*
 * Fills the rules page from an Arena.Info each time InitArenaInfo is called: the present rank with
 * its rewards, the highest rank, and one row for each band of ranks in ArenaRankDisplaySet.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The rules of the arena, and what each place brings.</summary>
public sealed class UGUI_Arena_RuleDescriptionPage : ArenaPage
{
    public Label mCorrentRankingsInfoLabel = null!;
    public SceneObject mCurrentDiamondObj = null!;
    public Label mCurrentRankDiamondValueLabel = null!;
    public Label mCurrentRankGoldCoinValueLabel = null!;
    public Label mCurrentRankArenaCoinValueLabel = null!;
    public Label mHighestRankingInfoValueLabel = null!;
    public UGUI_ArenaRuleElement mRankElement = null!;

    public void InitArenaInfo(Arena.Info theArenaInfo)
    {
        Appear();
        mCorrentRankingsInfoLabel.Text = $"Your Arena rank is No.{theArenaInfo.Rank + 1}. Maintain this ranking to get the following rewards: ";
        mHighestRankingInfoValueLabel.Text = $"{theArenaInfo.MaxRank + 1}";
        // The key is the rank counted from 0, unlike the number shown; a rank without an entry
        // gets an empty list instead of failing.
        var rewards = theArenaInfo.Rewards.GetValueOrDefault(theArenaInfo.Rank) ?? [];
        // Only the diamonds are hidden when there are none; gold and arena coins keep their
        // labels.
        mCurrentDiamondObj.SetActive(AmountOf(AttributeType.AT_Gems) > 0);
        mCurrentRankDiamondValueLabel.Text = $"{AmountOf(AttributeType.AT_Gems):N0}";
        mCurrentRankGoldCoinValueLabel.Text = $"{AmountOf(AttributeType.AT_Gold):N0}";
        mCurrentRankArenaCoinValueLabel.Text = $"{AmountOf(AttributeType.AT_ArenaCoin):N0}";
        mRankElement.SetActive(false);
        // With reuse on, opening the page again takes up the rows already made for the bands.
        foreach (var band in ArenaRankDisplaySet.Instance.GetArenaRankDisplay().Values)
            UIManager.Instance.AddChildElementByTemplete(mRankElement.Object, band.RankDesc, reuse: true).Get<UGUI_ArenaRuleElement>()!.Attach(band);

        int AmountOf(AttributeType kind) => Reward.AmountOf(kind, rewards);
    }
}
