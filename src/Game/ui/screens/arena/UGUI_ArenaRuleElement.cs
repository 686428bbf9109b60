/*
 * Fills one row of the arena's rules from a band of ranks; Attach overwrites all four labels, so a
 * row can be filled again for another band.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a band of places brings.</summary>
public sealed class UGUI_ArenaRuleElement : Component
{
    public Label mRankText = null!;
    public Label mDiamondText = null!;
    public Label mGoldText = null!;
    public Label mArenaPointText = null!;

    public void Attach(ArenaRankDisplay band)
    {
        mRankText.Text = band.RankDesc;
        mDiamondText.Text = $"{band.Diamond:N0}";
        mGoldText.Text = $"{band.Gold:N0}";
        mArenaPointText.Text = $"{band.ArenaPoint:N0}";
    }
}
