using ClientCore;
using Engine;

namespace Game;

/// <summary>Presents a hero who has just come otherwise than by a draw, and leads on to all heroes.</summary>
public sealed partial class UGUI_ContinuePage : UGUI_UIBase
{
    public Image mHeroHalfBody = null!;

    /// <summary>Shows the same picture as a light that passes over the hero.</summary>
    public Image mHeroMaterial = null!;
    public Label mHeroName = null!;
    public Gradient mHeroNameColor = null!;

    /// <summary>Says what the hero is for.</summary>
    public Label mHeroDuty = null!;

    /// <summary>A strip of stars from top to bottom.</summary>
    public Image mHeroStar = null!;
    public Image mHeroQualification = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;
    public Image mHeroQuality = null!;

    /// <summary>The marks of quality, by its colour.</summary>
    public Picture[] mQualitySprs = null!;
    public SceneObject mHeroEffectObject = null!;
    public Label mContinueText = null!;
    public SceneObject mBtn = null!;

    public override void OpenWindow()
    {
        mHeroEffectObject.SetActive(false);
        mContinueText.IsEnabled = false;
        SetBtnActive(false);
        base.OpenWindow();
        WhileOpen.Run(this, SetContinueText());
    }

    public void SetBtnActive(bool bValue) => mBtn.SetActive(bValue);

    public void OnClickContinue()
    {
        mHeroEffectObject.SetActive(false);
        if (isOnTheWay)
            CloseSelf();
        else
            LeadTo("HeroListingUI");
        GuideStepBase.TryComplete("GuideStep10.TryCompleteStep5");
    }

    private IEnumerator<Wait?> SetContinueText()
    {
        if (mCard is { } hero)
            Show(hero);
        yield return null;
        mHeroEffectObject.SetActive(true);
        yield return Wait.Seconds(3);
        mContinueText.IsEnabled = true;
        SetBtnActive(true);
    }

    private void Show(CardTemplate hero)
    {
        var look = HeroLook.Of(hero);
        mHeroName.Text = look.Name;
        mHeroNameColor.bottomColor = look.Tint;
        mHeroDuty.Text = $"{Card.getSubTypeString(hero.SubType)}, {HeroLook.DutyOf(hero.SubType)}";
        mHeroHalfBody.ShowPicture(look.Body, isNativeSize: true);
        if (mHeroHalfBody.OverridePicture is { } picture)
            mHeroMaterial.OverridePicture = picture;
        mHeroStar.FitStars(look.Star, isUpright: true, isLarge: true);
        mHeroQualification.ShowOneOf(
            mQualificationSprs, Card.GetCardAptitudeInt(CardsOutputSet.Instance.GetCardOutput(hero.ID).Qualifications), isNativeSize: true);
        mHeroQuality.ShowOneOf(mQualitySprs, look.Colour);
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>Who is presented.</summary>
        public CardTemplate? mCard;

        /// <summary>True where the player goes on with what lies behind the page, in place of all heroes.</summary>
        public bool isOnTheWay;
    }
}
