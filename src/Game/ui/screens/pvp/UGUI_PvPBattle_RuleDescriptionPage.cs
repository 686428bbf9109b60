/*
 * Builds the panel from the top down: the text is set and measured, the rewards are placed under
 * it, and their height is added to that of the whole. The ID given to ShowRuleDescriptionPanel
 * decides on the text, and PointsRule and SeasonRule bring rewards too.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The rules of a battle or of the season, some with the rewards that belong to them. It lies over everything else.</summary>
public sealed class UGUI_PvPBattle_RuleDescriptionPage : FadingPage
{
    public const int PointsRule = 10;
    public const int SeasonRule = 20;

    private const float Gap = 24;

    /// <summary>
    /// Leads from a rule's ID to that of its explanation: 5 reads explanation 11. An ID that isn't
    /// listed is used as it is, so SeasonRule reads 20.
    /// </summary>
    private static readonly Dictionary<int, int> explanations = new() { [1] = 2, [3] = 1, [4] = 10, [5] = 11, [6] = 28 };

    public Label mRuleContentLabel = null!;
    public Rect mRect = null!;
    public SceneObject mSiegeReward = null!;
    public Label mRewardText = null!;
    public GridLayout mSiegeRewardGrid = null!;
    public UGUI_SiegeRewardElement mSiegeRewardElement = null!;

    public void ShowRuleDescriptionPanel(int RuleDescriptionID)
    {
        FadeIn();
        Object.SiblingIndex = int.MaxValue;
        mRuleContentLabel.Text = RuleDescriptionID is 0 or 2
            ? ""
            : SystemExplainSet.Instance.getSystemExplain(explanations.GetValueOrDefault(RuleDescriptionID, RuleDescriptionID)).RuleContent;
        // Measured only after the text is set, since it depends on it.
        var height = mRuleContentLabel.PreferredHeight + Gap;
        mRuleContentLabel.Rect.Height = height;
        mSiegeReward.SetActive(RuleDescriptionID is PointsRule or SeasonRule);
        if (RuleDescriptionID is PointsRule or SeasonRule)
        {
            // Down is negative: a height of 324 puts the rewards at -324.
            mSiegeReward.Get<Rect>()!.Position = new(0, -height);
            height += RuleDescriptionID == PointsRule
                ? ShowRewards("Point Reward", Global.siegeRewards.Select(static stage => ($"Reach {stage.Key:N0} points:", stage.Value)))
                : ShowRewards("Tier Reward", Global.seasonRewards.Values.Select(static (rewards, tier) => ($"Reach Tier {PVPSeasonConfig.GetGroupName(tier + 1)}:", rewards)));
        }

        mRect.Height = height;
        // Undoes any shift from an earlier reading.
        mRect.Position = System.Numerics.Vector2.Zero;
    }

    public void OnClickExit() => Object.SetActive(false);

    /// <returns>The height of all that is shown.</returns>
    private float ShowRewards(string title, IEnumerable<(string Title, List<Reward> Rewards)> rows)
    {
        mRewardText.Text = title;
        UIManager.Instance.Fill(mSiegeRewardGrid, mSiegeRewardElement.Object, "reward", rows,
            static (UGUI_SiegeRewardElement cell, (string Title, List<Reward> Rewards) row) => cell.Attach(row.Title, row.Rewards));
        // Measured after filling. A grid 200 high gives 248 with both gaps.
        return UIManager.Instance.getReCalculateGridRectSize(mSiegeRewardGrid) + 2 * Gap;
    }
}
