using ClientCore;
using Engine;

namespace Game;

/// <summary>Presents a hero who has just come otherwise than by a draw, and leads on to all heroes.</summary>
public sealed partial class UGUI_ContinuePage : UGUI_UIBase
{
    private const float PictureTime = 0.4f;
    private const float DoorTime = 0.8f;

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

    /// <summary>The picture with all behind it, which makes way for the gate where there is one.</summary>
    public SceneObject mStill = null!;

    /// <summary>The hero who walks out of the gate.</summary>
    public UGUI_HeroModleInUI heroModleInUI = null!;
    public AudioSource mGateAudio = null!;

    /// <summary>The light in which the hero appears.</summary>
    public SceneObject mArrival = null!;
    public Label mContinueText = null!;
    public SceneObject mBtn = null!;

    public override void OpenWindow()
    {
        mHeroEffectObject.SetActive(false);
        mArrival.SetActive(false);
        mContinueText.IsEnabled = false;
        SetBtnActive(false);
        base.OpenWindow();
        WhileOpen.Run(this, SetContinueText());
        if (mCard is { } hero && Global.mMainCityDrawScene is { IsActive: false } stage && stage.Get<HeroGate>() is { } gate)
            WhileOpen.Run(this, LetIn(hero, stage, gate));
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

    /// <summary>The picture comes alive: it dissolves before the gate, and the hero walks out.</summary>
    private IEnumerator<Wait?> LetIn(CardTemplate hero, SceneObject stage, HeroGate gate)
    {
        UIManager.Instance.ShowSceneBehind(this);
        stage.SetActive(true);
        gate.Turn(isOpen: false);
        WhileOpen.Add(() =>
        {
            heroModleInUI.ClearModel();
            gate.Darken();
            gate.Turn(isOpen: false);
            stage.SetActive(false);
        });
        yield return Wait.Seconds(PictureTime);
        mGateAudio.PlaySound();
        gate.Open(DoorTime);
        TweenAlpha.Begin(mStill, DoorTime / 2, 0);
        yield return Wait.Seconds(DoorTime);
        heroModleInUI.mHeroAnchor = gate.mPlace;
        heroModleInUI.setScale(1);
        heroModleInUI.LoadHeroModle(hero.ID, true, true);
        mArrival.SetActive(true);
        gate.Run(gate.Receive(heroModleInUI, hero.ID, HeroLook.Of(hero).Grade));
    }

    private void Show(CardTemplate hero)
    {
        var look = HeroLook.Of(hero);
        mHeroName.Text = look.Name;
        mHeroNameColor.bottomColor = look.Tint;
        mHeroDuty.Text = HeroLook.RoleOf(hero.SubType);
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
