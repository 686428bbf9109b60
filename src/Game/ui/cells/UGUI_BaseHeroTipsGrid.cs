using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows one hero from whatever a screen knows of it. A template may leave out any part.</summary>
public class UGUI_BaseHeroTipsGrid : Component, IPress
{
    public string ResourceDirectory = "HeadIcon";

    /// <summary>The head or, in large cells, the hero down to the waist.</summary>
    public Image? mIconImage;
    public Image? mBorderTextureImage;
    public Label? mLevelTextLabel;
    public Label? levelWithLv;
    public Image? mStarRectTransform;
    public Image? cardType;
    public Image? cardCamp;
    public Label? name;
    public Label? nameWithoutQuality;
    public SceneObject? mUpBorderQualityPointObj;
    public SceneObject? mDownBorderQualityPointObj;
    public Label? mNameTextLabel;
    public Layout? mStarGrid;
    public SceneObject? mStarElement;
    public Image? mQualification;

    /// <summary>Tells more of <see cref="mReward"/> while the cell is held.</summary>
    public bool needShowTips;

    public Reward? mReward { get; set; }

    /// <summary>The hero that was shown last.</summary>
    public int CardID { get; set; }

    /// <summary>Shows a hero without anything that changes as it grows; nothing for an unknown one.</summary>
    public void Attach(int cardID)
    {
        if (CardTemplateSet.Instance.getCardTemplate(cardID).ID >= 0)
            Setup(cardID);
    }

    public virtual void Attach(Card cardInfo) => Attach(cardInfo, isSmall: true);

    /// <summary>Shows a hero in a large cell.</summary>
    public void AttachByVS(Card cardInfo) => Attach(cardInfo, isSmall: false);

    public void AttachSummitCard(SummitArena.CardInfo cardInfo) =>
        Setup(cardInfo.ID, cardInfo.Qualifications, cardInfo.Quality, cardInfo.Level, cardInfo.Star);

    public void Attach(Card.MetaData theMetaData) =>
        Setup(theMetaData.ID, theMetaData.Qualifications, theMetaData.Quality, theMetaData.Level, theMetaData.Star);

    public void Attach(BattleGame.FighterInfo theFighterInfo, bool isSmall = true) =>
        Setup(theFighterInfo.CardID, 0, theFighterInfo.CardQuality, theFighterInfo.Level, theFighterInfo.CardStar, isSmall: isSmall);

    public void AttachByVS(BattleGame.FighterInfo theFighterInfo) => Attach(theFighterInfo);

    public void Attach(BattleGame.ActorInfo theActorInfo, bool isSmall = true) =>
        Setup(theActorInfo.ID, 0, theActorInfo.Quality, theActorInfo.Level, theActorInfo.Star, isSmall: isSmall);

    public void AttachByVS(BattleGame.ActorInfo theActorInfo, bool isSmall) => Attach(theActorInfo, isSmall);

    /// <summary>Shows a hero under a name in a large cell.</summary>
    public void Attach(BattleGame.ActorInfo theActorInfo, string nameStr, bool isAddQuality) =>
        Setup(theActorInfo.ID, 0, theActorInfo.Quality, theActorInfo.Level, theActorInfo.Star, nameStr, false, isAddQuality);

    public void SetIcon(string headUrl, float qualification, bool isSmall)
    {
        if (isSmall)
            mIconImage.Show(HeroLook.HeadOf(headUrl, qualification, ResourceDirectory));
        else
            mIconImage.ShowPicture(Global.loadHalfBodySprite(headUrl), isNativeSize: true);
    }

    public void SetQuality(int quality, bool isSmall) => mBorderTextureImage.Show(HeroLook.FrameOf(quality, isSmall));

    /// <summary>Shows a hero's head in its frame, also one that he has yet to earn.</summary>
    public void AttachHead(Card card, int? quality = null, float? aptitude = null)
    {
        SetIcon(CardTemplateSet.Instance.getCardTemplate(card.ID).HeadUrl, aptitude ?? card.Qualifications, isSmall: true);
        SetQuality(quality ?? card.Quality, isSmall: true);
    }

    public void SetLevel(int level)
    {
        mLevelTextLabel.Show($"Lv.{level}");
        levelWithLv.Show($"Lv.{level}");
    }

    /// <summary>Shows so many stars; none leaves the strip as it is.</summary>
    public void SetStar(int starNum)
    {
        if (starNum > 0)
            mStarRectTransform.ShowStars(starNum);
    }

    public void SetHeroTypeImage(Card cardInfo)
    {
        var look = HeroLook.Of(cardInfo);
        if (look.RoleMark is { } role)
            cardType.Show(role);
        cardCamp.Show(look.CampMark);
    }

    public virtual void OnPointerDown(Pointer pointer)
    {
        if (needShowTips)
            Message.Instance.SendItemTipsBox(this, mReward, Object.Position);
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        if (needShowTips)
            Message.Instance.CloseITemTipsBox(this);
    }

    public void OnPointerCancel(Pointer pointer) => OnPointerUp(pointer);

    protected void SetName(string nameStr, int quality, bool isAddQuality)
    {
        name.Show(isAddQuality ? Card.GetQualityNameLabel(nameStr, quality) : nameStr);
        nameWithoutQuality.Show(nameStr);
    }

    /// <summary>Shows what is given; a negative number leaves its part as it is.</summary>
    protected void Setup(
        int cardId, float qualifications = 0, int quality = -1, int level = -1, int star = -1, string cardName = "", bool isSmall = true,
        bool isAddQuality = false)
    {
        CardID = cardId;
        var template = CardTemplateSet.Instance.getCardTemplate(cardId);
        if (template.ID < 0)
            return;
        SetIcon(template.HeadUrl, qualifications > 0 ? qualifications : template.Qualifications, isSmall);
        if (cardName.Length > 0)
            SetName(cardName, quality, isAddQuality);
        if (quality >= 0)
            SetQuality(quality, isSmall);
        if (level >= 0)
            SetLevel(level);
        SetStar(star);
    }

    private void Attach(Card card, bool isSmall) =>
        Setup(card.ID, card.Qualifications, card.Quality, card.Level, card.Star, card.Name, isSmall, isAddQuality: true);
}
