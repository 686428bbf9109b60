using ClientCore;
using Engine;

namespace Game;

/// <summary>What the cards of owned heroes and of the collection share. A template may leave out any part.</summary>
public abstract class HeroCardCell : Component
{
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

    public void SetIcon(string szUrl, float qualification) => mHeadIcon.ShowPicture(HeroLook.BodyOf(szUrl, qualification), isNativeSize: true);

    /// <summary>Shows the frame of a quality; below 1 there is none.</summary>
    public void SetQuality(int theQuality) => mQualityBg.Show(theQuality < 1 ? null : HeroLook.FrameOf(theQuality));

    public void SetStar(int nStar) => mStar.FitStars(nStar, isUpright: true);

    /// <summary>Shows a hero of the collection, with the shards that the player has and needs.</summary>
    public virtual void setHandBook(HandBookHero infoData)
    {
        mItemInfo = infoData;
        var look = HeroLook.Of(infoData);
        ShowBody(look);
        mName.Show(look.Name);
        mFragText.Show($"{infoData.cardinfo.ItemNumOwned}/{infoData.cardinfo.ItemNum}");
    }

    /// <summary>Shows what all cards do: the hero in a frame, with stars.</summary>
    private protected void ShowBody(HeroLook look)
    {
        mHeadIcon.ShowPicture(look.Body, isNativeSize: true);
        SetQuality(look.Quality);
        SetStar(look.Star);
    }

    /// <summary>Shows the marks that the window brings along.</summary>
    internal void ShowMarks(HeroLook look, Picture[] types, Picture[] camps, Picture[] aptitudes)
    {
        mType.ShowOneOf(types, (int)look.Role);
        mCamp.ShowOneOf(camps, (int)look.Camp);
        mQualification.ShowOneOf(aptitudes, look.Grade);
        mHightSSREffect?.SetActive(look.IsRadiant);
    }

    /// <summary>Calls the hero when all shards are there, and otherwise tells more of them.</summary>
    public void handbookItemClick()
    {
        if (mItemInfo is { } hero)
            UGUI_HandBook.Choose(hero);
    }
}
