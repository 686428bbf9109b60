/*
 * Fills one row of the sweep list, by Attach for a stage and by mineRaidsAttach for the rewards of
 * other sweeps. Both copy a hidden template for each reward cell, and the templates are switched
 * off when the row is created.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What one run of a sweep brought.</summary>
public sealed class UGUI_DungeonRaidsResultElmentUI : Component
{
    public Label? LabelNumber;
    public Label? LabelExp;
    public Label? LabelGold;

    /// <summary>Shown for a run that brought nothing.</summary>
    public Label? LabelNotAchive;
    public GridLayout mGrid = null!;
    public SceneObject? mItemTemplate;
    public SceneObject? mMineRaidsReward;

    public void Attach(Dungeon.Settlement run, int number)
    {
        ShowNumber(number);
        LabelExp.Show($"+{run.Experience:N0}");
        LabelGold.Show($"+{run.Gold:N0}");
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        // Drops of one type and ID share a cell: 3 and 2 of the same item show as x5.
        foreach (var kind in run.Items.GroupBy(static i => (i.ItemType, i.ID)))
        {
            // Without a template, or without the grid component on the copy, the item is skipped.
            if (AddCell(mItemTemplate, "item") is not { } cell)
                continue;
            cell.Attach(kind.Key.ItemType, kind.Key.ID);
            cell.mRewardInfoCountValueLabel.Show($"x{kind.Sum(static i => i.Num)}");
        }
    }

    public void mineRaidsAttach(List<Reward> rewards, int number)
    {
        // Without this template nothing is filled in, not even the number.
        if (mMineRaidsReward is null)
            return;
        ShowNumber(number);
        LabelNotAchive.SetActive(rewards.Count == 0);
        // Unlike in Attach, equal rewards are not merged here.
        foreach (var reward in rewards)
            AddCell(mMineRaidsReward, "mineReward")?.Attach(reward);
    }

    protected override void OnCreate()
    {
        mItemTemplate?.SetActive(false);
        mMineRaidsReward?.SetActive(false);
    }

    private static UGUI_BaseRewardTipsGrid? AddCell(SceneObject? template, string name) =>
        template is null ? null : UIManager.Instance.AddChildElementByTemplete(template, name).Get<UGUI_BaseRewardTipsGrid>();

    private void ShowNumber(int number) => LabelNumber.Show(number switch
    {
        1 => "1st",
        2 => "2nd",
        3 => "3rd",
        _ => $"{number}th",
    });
}
