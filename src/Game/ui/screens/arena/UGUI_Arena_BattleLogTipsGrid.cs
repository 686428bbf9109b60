/*
 * Draws one row of the battle log from a record. Attach derives the change of rank once, and its
 * sign decides the arrow, the wording and the numbers; the rest of the row tells of the opponent,
 * the outcome and the time.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A fight of late: who attacked whom, how it ended, and what became of the player's rank.</summary>
public sealed class UGUI_Arena_BattleLogTipsGrid : Component
{
    /// <summary>The folder of <see cref="SetIcon"/>.</summary>
    public string ResourceDirectory = Global.HeroIconResourceDirectoryPrefix;
    public SceneObject mWinIconTexutreImageObj = null!;
    public SceneObject mLoseIconTextureImageObj = null!;
    public SceneObject mRankingUpArrowIconTextureImageObj = null!;
    public SceneObject mRankingDownArrowIconTextureImageObj = null!;
    public SceneObject mRankingInvariantlyIconTextureImageObj = null!;
    public Label mRankingVariantValueLabel = null!;
    public Label mRankingVariantDescriptionLabel = null!;
    public Label mRankingValueLabel = null!;
    /// <summary>
    /// Colours both the change and the new rank after a climb.
    /// </summary>
    public Color mRankingUpColor = Color.White;
    public Image mPlayerHeadIconImage = null!;

    /// <summary>Points from whoever attacked to the other.</summary>
    public SceneObject mBattleDirectionObj = null!;
    public Image mChallangerHeadIconImage = null!;
    public Label mChallangerNameLabel = null!;
    public Label mChallangerGradeInfoLabel = null!;
    public Label mBattleTimeValueLabel = null!;

    public void Attach(Arena.RecordInfo record)
    {
        // Ranks count from 0 and a smaller one is better, so a climb is positive. From 52 to 45
        // gives "+7" and the new rank 46; from 45 to 46 gives "-1" and 47.
        var climb = record.LastRank - record.Rank;
        mWinIconTexutreImageObj.SetActive(record.Win);
        mLoseIconTextureImageObj.SetActive(!record.Win);
        mRankingUpArrowIconTextureImageObj.SetActive(climb > 0);
        mRankingDownArrowIconTextureImageObj.SetActive(climb < 0);
        mRankingInvariantlyIconTextureImageObj.SetActive(climb == 0);
        // A negative number brings its own minus sign, so only the plus is written out.
        mRankingVariantValueLabel.Text = climb switch { > 0 => $"+{climb}", 0 => "", _ => $"{climb}" };
        mRankingVariantDescriptionLabel.Text = climb switch { > 0 => "Ranking increased to", 0 => "Ranking not changed", _ => "Ranking drops to" };
        mRankingValueLabel.Text = climb == 0 ? "" : $"{record.Rank + 1}";
        if (climb > 0)
            mRankingVariantValueLabel.Color = mRankingValueLabel.Color = mRankingUpColor;

        // A record without a head of its own, below 1, falls back to the player's present head,
        // and to 0 without a player.
        var own = record.HeadIconID < 1 ? Global.player?.HeadIconID ?? 0 : record.HeadIconID;
        mPlayerHeadIconImage.ShowPicture(UIManager.Instance.GetHeadOrDefault(own));
        // Mirrors the arrow by the sign of X alone, keeping the other axes: 1 when the player
        // attacked, -1 when he was attacked.
        mBattleDirectionObj.LocalScale = mBattleDirectionObj.LocalScale with { X = record.Attacker ? 1 : -1 };
        mChallangerHeadIconImage.ShowPicture(UIManager.Instance.GetHeadOrDefault(record.CardID));
        mChallangerNameLabel.Text = Label.Plain(record.Name);
        mChallangerGradeInfoLabel.Text = $"Lv.{record.Level}";
        mBattleTimeValueLabel.Text = $"{UIManager.Instance.GetCountDownTime(record.BattleTime)} ago";
    }

    /// <summary>The picture of a hero; none for an unknown one.</summary>
    public Picture? SetIcon(int CardID) => UIManager.Instance.GetHeadSpriteByID(CardID, ResourceDirectory);
}
