/*
 * Draws an owned hero and tells what has changed about them since the last time. Draw runs when
 * the client's data change: it finds the card by wantedIndex, compares it with preCardInfo, fills
 * the labels and marks, and only then stores it as the new preCardInfo. The comparing steps start
 * the strength count, the level mark, the list of gains and the question about the spirit. A
 * different hero also gets a new figure and new pages. InitHandBook shares SetMarks, SetStar,
 * SetQualification and show3D for heroes the player doesn't have.
 */
using ClientCore;
using Engine;
using static ClientCore.ModifiedAttributeType;

namespace Game;

// Who the hero is: name, marks, stars, experience and figure.
public partial class UGUI_HeroDetailInfoUI
{
    private const float LevelUpTime = 2;
    private const float GainsTime = 2.5f;
    /// <summary>
    /// From this aptitude on, the button between figure and painting is offered, for owned and
    /// missing heroes alike.
    /// </summary>
    private const float SpecialAptitude = 16;
    /// <summary>
    /// Rates come in hundredths of a percent, so 1250 is written as 12.50%.
    /// </summary>
    private const int ValueOfWhole = 100;

    public Label cardName = null!;
    public Label cardLevel = null!;
    public Label expValue = null!;

    /// <summary>Tells why no potion raises the hero now.</summary>
    public Label mWaits = null!;
    public Image mPotionsWay = null!;
    public Image cardType = null!;
    public Image mCardCamp = null!;
    public Image mCardQualificationImg = null!;
    public Picture[] cardSprites = null!;
    public Picture[] mCardCampSprites = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;

    /// <summary>A place for every star.</summary>
    public Image[] mStars = null!;
    public Picture mStarSprite = null!;
    public UGUI_ExpProgressBar expBar = null!;
    public SceneObject mBattlePoint = null!;
    public SceneObject mExpObj = null!;

    /// <summary>Marks on the tabs behind which something can be done.</summary>
    public SceneObject mRefiningHint = null!;
    public SceneObject mWakeUpHint = null!;
    public SceneObject skillHint = null!;

    public UGUI_HeroModelTexture heroModleInUI = null!;

    /// <summary>The painted picture in place of the figure.</summary>
    public Image mSSRImage = null!;
    public Button mSwitchBtn = null!;
    public Label mSwitchBtnText = null!;

    /// <summary>The mark of a new level.</summary>
    public SceneObject lvUp = null!;

    /// <summary>What the hero has gained just now.</summary>
    public Label mGains = null!;
    public SceneObject mAttriPage = null!;
    public Label mLeftAttriText = null!;
    public Label mRightAttriText = null!;

    /// <summary>The hero as shown last.</summary>
    private Card? preCardInfo;

    /// <summary>Attack, life and both defences.</summary>
    private readonly int[] gains = new int[4];

    public void onClickSwitchBtn()
    {
        // The button's text is the only record of which view is on: "3D" means that the painting
        // is shown now. Whoever changes the wording in ShowFigure must change this test too.
        if (mSwitchBtnText.Text == "3D")
            show3D();
        else
            show2D(mIsHaveCard ? currentCard?.ID ?? 0 : mHandBookInfo?.tmpTemplate.ID ?? 0);
    }

    public void onClickAttributePage()
    {
        if (currentCard is not { } card)
            return;
        mAttriPage.SetActive(true);
        // A damage bonus below 1 gets no plus, since a negative value brings its own sign.
        mLeftAttriText.Text = Lines(
            ("ATK", $"+{card.Attack}"), ("PDEF", $"+{card.PhysicsDefense}"), ("Damage Bonus", (card.DamageAmplify < 1 ? "" : "+") + Rate(card.DamageAmplify)),
            ("Hit", "+" + Rate(card.Hit)), ("Crit", "+" + Rate(card.Critical)));
        mRightAttriText.Text = Lines(
            ("HP", $"+{card.Life}"), ("MDEF", $"+{card.MagicDefense}"), ("Damage Reduction", "+" + Rate(card.DamageResist)), ("Dodge", "+" + Rate(card.Dodge)),
            ("Crit Effect", "+" + Rate(card.CriticalEffect)));

        static string Lines(params (string Name, string Value)[] lines) => string.Join('\n', lines.Select(static l => $"<color=#7FFFF0>{l.Name}:</color> {l.Value}"));
        static string Rate(int value) => FormattableString.Invariant($"{value / (float)ValueOfWhole:0.00}%");
    }

    public void onClickCloseAttributePage() => mAttriPage.SetActive(false);

    /// <summary>Shows the hero as they are now.</summary>
    [Hears(nameof(ClientData.OnChanged), While = nameof(whileFilled))]
    private void Draw()
    {
        // The stored card comes first. currentCard serves only if it is the wanted one, so a hero
        // who hasn't arrived yet isn't replaced on screen by the former one.
        if ((ClientData.CardsData.GetCardByIndex(wantedIndex) ?? currentCard) is not { } card || card.Index != wantedIndex)
            return;
        // Also true for the first hero, when preCardInfo is still null.
        var isOther = card.Index != preCardInfo?.Index;
        if (isOther)
        {
            Client?.getCardSkillUpgradeInfo(card.Index);
            // SetCardBaseInfo leaves the bar alone while it is moving, so the former hero's
            // animation has to end first.
            expBar.StopAnimation();
            ShowModel(card);
        }

        // From here until preCardInfo is set below, it must hold the former state: this call,
        // SetCardSpirit and NoticeAttributesChangedWhenLevelUp find out by it what is new.
        ControlCardBaseInfo(card);
        heroAttributes.SetCardAttributes(card);
        SetQualification(card.Qualifications);
        mSwitchBtn.SetActive(card.Qualifications >= SpecialAptitude);
        SetStar(card.Star);
        SetCardSpirit(card);
        NoticeAttributesChangedWhenLevelUp(card);
        SetCardBaseInfo(card);
        ShowExpBottlesNum();
        // Comes after all comparisons. Set any earlier, old and new would be equal, and no level,
        // gain or change of strength would be noticed.
        currentCard = preCardInfo = card;
        heroMaterials.Draw();
        if (isOther)
        {
            ShowPagesOf(card);
            GuideStepBase.TryComplete("GuideStep11.ShowAnother", "GuideStep12.ShowAnother");
        }

        AskForPage(card);
    }

    private void SetCardBaseInfo(Card card)
    {
        ShowWays(card);
        mRefiningHint.SetActive(card.CanUpgrade);
        mWakeUpHint.SetActive(card.CanWaken);
        skillHint.SetActive(card.CanUpgradeSkill && FeatureGate.Skills.IsOpen);
        cardName.Text = HeroLook.Of(card).ColouredName;
        mHalo.Color = HeroLook.Of(card).Tint;
        cardLevel.Text = $"Lv.{card.Level}";
        SetMarks(card.CardSubType, card.CardCampType);
        expValue.Text = card.MaxExperience == -1 ? "<color=#f00000>Max</color>" : $"{card.Experience:N0}/{card.MaxExperience:N0}";

        // A potion may still fill the bar, but whoever wants a level needs to know before they give it.
        var canRise = CanRise(card);
        // At the highest level MaxExperience is -1: the label says Max, and no reason for waiting
        // is given.
        mWaits.SetActive(card.MaxExperience > 0 && !canRise);
        mPotionsWay.Look = canRise ? null : Looks.Grey;
        // A moving bar isn't set here, or it would jump out of its animation.
        if (!expBar.IsAnimationPlaying)
            SetExpBar(card);
    }

    private void SetMarks(Card.SubType role, Card.CampType camp)
    {
        cardType.ShowOneOf(cardSprites, (int)role);
        mCardCamp.ShowOneOf(mCardCampSprites, (int)camp);
    }

    /// <summary>
    /// Without a positive maximum the bar is full, which also avoids dividing by zero. 250 of 1000
    /// gives 0.25, and more than the maximum is held at 1.
    /// </summary>
    private void SetExpBar(Card card) =>
        expBar.progressBar.FillAmount = card.MaxExperience <= 0 ? 1 : Math.Clamp((float)card.Experience / card.MaxExperience, 0, 1);

    /// <summary>
    /// Places beyond the stars lose their override and show their own picture. More stars than
    /// places simply light them all.
    /// </summary>
    private void SetStar(int lightStar)
    {
        for (var i = 0; i < mStars.Length; i++)
            mStars[i].OverridePicture = i < lightStar ? mStarSprite : null;
    }

    private void SetQualification(float aptitude) =>
        mCardQualificationImg.ShowOneOf(mQualificationSprs, Card.GetCardAptitudeInt(aptitude), isNativeSize: true);

    /// <summary>The window of a hero who has just won the sixth star, or who has it, shows their spirit.</summary>
    private void SetCardSpirit(Card card)
    {
        // Draw runs often, so the comparison keeps this to one question: when the window turns to
        // such a hero, or when the star has just been added. The first hero drawn has nothing to
        // be compared with and asks nothing.
        if (preCardInfo is { } before && card.Star == FamousStars + 1 && (before.ID != card.ID || before.Star < card.Star))
            Client?.getCardSpiritInfo(card.ID);
    }

    private void CardLevelUpPrompt()
    {
        // While the mark is still up, a further level starts neither mark nor animation again.
        if (lvUp.IsSwitchedOn)
            return;
        lvUp.SetActive(true);
        GameManager.Instance.disableGameObject(lvUp, LevelUpTime, lvUp.Parent);
        heroModleInUI.HeroObj?.Get<HeroAnimations>()?.RandomPlaySingleAnimation(false);
    }

    private void NoticeAttributesChangedWhenLevelUp(Card card)
    {
        // Compared by ID, so turning to a hero of a higher level isn't taken for a gain.
        if (preCardInfo is { } before && before.ID == card.ID && before.Level < card.Level)
            TellGains(card.Attack - before.Attack, card.Life - before.Life, card.PhysicsDefense - before.PhysicsDefense, card.MagicDefense - before.MagicDefense);
    }

    /// <summary>Tells what the hero gained. What follows at once is added to it.</summary>
    private void TellGains(int attack, int life, int physicsDefense, int magicDefense)
    {
        // The label being visible means that the last gains are still being read. Attack +10 and
        // then +15 in that time are shown as +25; once it is gone, counting starts from zero.
        if (!mGains.Object.IsSwitchedOn)
            Array.Clear(gains);
        // This order must match the names below, as Zip pairs them by place. A sum of zero or less
        // gets no line.
        int[] more = [attack, life, physicsDefense, magicDefense];
        for (var i = 0; i < gains.Length; i++)
            gains[i] += more[i];
        string[] names = ["Attack", "HP", "PDEF", "MDEF"];
        mGains.Text = string.Join('\n', names.Zip(gains).Where(static g => g.Second > 0).Select(static g => $"{g.First} +{g.Second}"));
        mGains.SetActive(true);
        GameManager.Instance.disableGameObject(mGains.Object, GainsTime, mGains.Object.Parent);
    }

    [Hears(While = nameof(whileFilled))]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        // Only a rise in strength is told, and only while the fame page is open.
        if (attrType == MAT_BattlePoint && value > 0 && IsShown(heroFame))
            Message.Instance.sendNotice($"Vemt: +{value:N0}");
    }

    private void ShowModel(Card card)
    {
        // Another hero starts with the figure, even if the painting of the one before was open.
        show3D();
        heroModleInUI.LoadHeroModle(card);
    }

    private void show3D() => ShowFigure(true);

    private void show2D(int cardID)
    {
        ShowFigure(false);
        // The painting is loaded by a routine, after the views have been switched.
        Run(Global.loadHalfBodyTextureTo(mSSRImage, HeroLook.Of(cardID).Painting));
    }

    /// <summary>The button names the view that it leads to.</summary>
    private void ShowFigure(bool on)
    {
        mSwitchBtnText.Text = on ? "2D" : "3D";
        mSSRImage.SetActive(!on);
        heroModleInUI.SetActive(on);
    }
}
