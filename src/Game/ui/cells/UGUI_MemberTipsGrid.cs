using ClientCore;
using Engine;

namespace Game;

/// <summary>A member of a team. A template may leave out any part.</summary>
public class UGUI_MemberTipsGrid : UGUI_BaseTipsGrid
{
    /// <summary>For the window around it, which alone switches it.</summary>
    public SceneObject? mUpdateFlag;
    public SceneObject? mSelectedFlag;
    public Label? mNameText;
    public Label? mLevelText;

    /// <summary>The steps of the quality within its colour.</summary>
    public Label? mQualityAddText;

    protected Card? mCard;

    /// <summary>The hero that is shown; none for one that the player doesn't own.</summary>
    public Card? MyCard { get => mCard; set => mCard = value; }

    /// <summary>Shows a hero of the player; nothing changes for an unknown one.</summary>
    public virtual void Attach(Card cardInfo, bool SelectFlag)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(cardInfo.ID);
        if (row.ID == -1)
            return;
        mCard = cardInfo;
        SetIcon(row.HeadUrl);
        SetQuality(cardInfo.Quality);
        SetStar(cardInfo.Star);
        SetName(cardInfo.Name);
        SetLevel(cardInfo.Level);
        mSelectedFlag?.SetActive(SelectFlag);
    }

    /// <inheritdoc cref="Attach(Card, bool)"/>
    public virtual void Attach(int cardID, int quality, int starnum)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(cardID);
        if (row.ID == -1)
            return;
        SetIcon(Global.HeroIconResourceDirectoryPrefix, row.HeadUrl);
        SetQuality(quality);
        SetStar(starnum);
        SetName(row.Name);
    }

    public virtual void Clear()
    {
        ClearBase();
        mNameText.Show("");
        mLevelText.Show("");
        mQualityAddText.Show("");
        mCard = null;
    }

    public override void SetQuality(int quality)
    {
        base.SetQuality(Card.GetIconQuality(quality));
        mQualityAddText.Show(UIManager.Instance.GetQualityLabel(quality));
    }

    public void SetName(string cardName) => mNameText.Show(cardName);

    public void SetLevel(int level) => mLevelText.Show($"Lv.{level}");
}
