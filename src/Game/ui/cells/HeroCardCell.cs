using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the cards of owned heroes and of the collection share. A template may leave out any part.</summary>
public abstract class HeroCardCell : Component
{
    private const float SpecialAptitude = 15;
    private const int StarWidth = 29;
    private const int StarHeight = 28;

    public Image? mQualityBg;
    public Image? mHeadIcon;
    public Label? mName;
    public Label? mLevel;
    public Image? mType;
    public Image? mCamp;
    public Image? mQualification;
    public Image? mStar;
    public Label? mFragText;
    public SceneObject? mCardEffect;
    public SceneObject? mHightSSREffect;

    public Card? CardInfo { get; set; }

    /// <summary>The entry of the collection that is shown; none for an owned hero.</summary>
    public HandBookHero? mItemInfo { get; private set; }

    public void SetIcon(string szUrl, float qualification)
    {
        if (mHeadIcon is null)
            return;
        mHeadIcon.OverridePicture = szUrl.Length == 0 ? null : Global.loadHalfBodySprite(qualification > SpecialAptitude ? $"vip{szUrl}" : szUrl);
        mHeadIcon.SetNativeSize();
    }

    /// <summary>Shows the frame of a quality; below 1 there is none.</summary>
    public void SetQuality(int theQuality) => mQualityBg.Show(
        theQuality < 1 ? null : $"{Global.QualityBorderResourceDirectoryPrefix}/Common_{Card.GetRoundHeroQualityBorderNamePrefix(theQuality)}");

    public void SetStar(int nStar) => mStar?.Rect.Size = new Vector2(StarWidth, StarHeight * nStar);

    /// <summary>Shows a hero of the collection, with the shards that the player has and needs.</summary>
    public virtual void setHandBook(HandBookHero infoData)
    {
        mItemInfo = infoData;
        var row = infoData.tmpTemplate;
        SetQuality(row.Quality);
        SetStar(row.Star);
        SetIcon(row.HeadUrl, row.Qualifications);
        mName.Show(row.Name);
        mFragText.Show($"{infoData.cardinfo.ItemNumOwned}/{infoData.cardinfo.ItemNum}");
    }

    /// <summary>Calls the hero when all shards are there, and otherwise tells more of them.</summary>
    public void handbookItemClick()
    {
        if (mItemInfo is { } hero)
            UGUI_HandBook.Choose(hero);
    }
}
