using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero down to the waist, as a card of a list.</summary>
public sealed class UGUI_HeroCard : Component
{
    private const float SpecialAptitude = 15;

    public Image? mPortrait;
    public Image? mFrame;
    public Label? mName;
    public Label? mLevel;
    public Image? mType;
    public Image? mCamp;
    public Image? mQualification;
    public Image? mStar;
    public Label? mFragText;
    public SceneObject? mCardEffect;
    public SceneObject? mNotice;
    public SceneObject? mHightSSREffect;

    public Card? CardInfo { get; set; }

    public void SetIcon(string szUrl, float qualification)
    {
        if (mPortrait is null)
            return;
        mPortrait.OverridePicture = szUrl.Length == 0 ? null : Global.loadHalfBodySprite(qualification > SpecialAptitude ? $"vip{szUrl}" : szUrl);
        mPortrait.SetNativeSize();
    }

    /// <summary>Shows the frame of a quality; below 1 there is none.</summary>
    public void SetQuality(int theQuality) => mFrame.Show(
        theQuality < 1 ? null : $"{Global.QualityBorderResourceDirectoryPrefix}/Common_{Card.GetRoundHeroQualityBorderNamePrefix(theQuality)}");
}
