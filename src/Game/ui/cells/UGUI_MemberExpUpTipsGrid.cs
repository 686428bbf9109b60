/*
 * Extends the team member cell with parts for growing experience and keeps the id of the hero that
 * is shown. Both Attach overloads look the hero up before anything else and leave the cell as it
 * was for an unknown id; otherwise the base fills the cell and MyCardID follows. Clear empties the
 * cell and sets the id back to −1.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero whose experience grows before the player's eyes.</summary>
public sealed class UGUI_MemberExpUpTipsGrid : UGUI_MemberTipsGrid
{
    public UGUI_ProgressBar mExpProgress = null!;

    /// <summary>A strip of stars.</summary>
    public Image? mStarImage;
    public Image? mCardTypeSpr;

    /// <summary>Says that the hero can't grow further now.</summary>
    public Label? mMaxExpNotice;
    public bool isAlreadyMaxLevel;

    /// <summary>The hero that is shown; −1 for none.</summary>
    public int MyCardID { get; set; } = -1;

    public override void Attach(Card cardInfo, bool SelectFlag)
    {
        // The base makes the same check, but its return can't stop this override, which would then
        // store an id whose hero isn't on show.
        if (CardTemplateSet.Instance.getCardTemplate(cardInfo.ID).ID == -1)
            return;
        base.Attach(cardInfo, SelectFlag);
        MyCardID = cardInfo.ID;
    }

    public override void Attach(int cardID, int quality, int starnum)
    {
        if (CardTemplateSet.Instance.getCardTemplate(cardID).ID == -1)
            return;
        base.Attach(cardID, quality, starnum);
        SetMemberQuality(quality);
        MyCardID = cardID;
    }

    public override void Clear()
    {
        base.Clear();
        MyCardID = -1;
    }

    public void SetMemberQuality(int quality)
    {
        QualityImage.Show($"{Global.QualityBorderResourceDirectoryPrefix}/{Card.GetHeroQualityBorderNamePrefix(quality)}");
        mQualityAddText.Show(UIManager.Instance.GetQualityLabel(quality));
    }

    private void OnProgressMax()
    {
        if (mCard is not null && mLevelText is not null)
            mLevelText.Text = $"Lv {++mCard.Level}";
    }
}
