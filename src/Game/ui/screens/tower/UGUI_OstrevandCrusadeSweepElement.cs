/*
 * Fills one row of the sweep page from a level's settlement: its number, coins and gold, and a
 * cell for each kind of item.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the sweep of one level of the crusade brought.</summary>
public sealed class UGUI_OstrevandCrusadeSweepElement : Component
{
    public Label LabelNumber = null!;

    /// <summary>The challenge coins.</summary>
    public Label LabelExp = null!;
    public Label LabelGold = null!;
    public GridLayout mGrid = null!;
    public SceneObject mItemTemplate = null!;

    /// <param name="count">The level, 0 for the first one.</param>
    public void Attach(Dungeon.Settlement run, int count)
    {
        LabelNumber.Text = $"Stage {count + 1}";
        LabelExp.Text = $"+{run.ChallengeCoin:N0}";
        LabelGold.Text = $"+{run.Gold:N0}";
        // Entries with the same type and ID are added up, so counts of 1, 2 and 2 become one cell
        // with x5. Items that share an ID but differ in type stay apart.
        var kinds = run.Items.GroupBy(static item => (item.ItemType, item.ID), static item => item.Num);
        UIManager.Instance.Fill(mGrid, mItemTemplate, "item", kinds, static (UGUI_BaseRewardTipsGrid cell, IGrouping<(Item.Type Type, int ID), int> kind) =>
        {
            cell.Attach(kind.Key.Type, kind.Key.ID);
            cell.mRewardInfoCountValueLabel.Show($"x{kind.Sum()}");
        });
    }
}
