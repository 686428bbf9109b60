/*
 * Draws one row of the damage ranking, used both for the player's own place and for the rows of
 * the list. Attach sets every field, so a recycled row keeps nothing of its last member.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A member's place by damage.</summary>
public sealed class UGUI_GuildDungeon_HarmRankingPageTipsGrid : Component
{
    public Image mHeadIconImage = null!;
    public Label mMemberNameLabel = null!;
    public Label mHarmValueLabel = null!;
    public Label mRankingLabel = null!;

    /// <summary>For those who have done nothing yet.</summary>
    public SceneObject mNotRankObj = null!;

    public void Attach(GuildDungeon.HurtRankInfo place)
    {
        mHeadIconImage.ShowHead(place.HeadIcon);
        mMemberNameLabel.Text = place.Name;
        mHarmValueLabel.Text = $"Damage: {place.Hurt:N0}";
        // Ranks start at 1; anything lower leaves the number blank and shows the unranked mark.
        mRankingLabel.Text = place.Ranking < 1 ? "" : $"{place.Ranking}";
        mNotRankObj.SetActive(place.Ranking < 1);
    }
}
