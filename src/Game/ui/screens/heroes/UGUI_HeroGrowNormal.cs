using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells what a step of growth brought the shown hero.</summary>
public class UGUI_HeroGrowNormal : Component
{
    private const float BeforeTurning = 1;
    private const float HalfTurn = 0.5f;
    private const float SecondHalf = 0.25f;
    private const float Pause = 0.25f;

    public UGUI_BaseHeroTipsGrid? headBeforeGrow;
    public UGUI_BaseHeroTipsGrid? headAfterGrow;
    public Label lifeBefore = null!;
    public Label lifeAfter = null!;
    public Label lifePlus = null!;
    public Label attackBefore = null!;
    public Label attackAfter = null!;
    public Label attackPlus = null!;
    public Label phyDefenseBefore = null!;
    public Label phyDefenseAfter = null!;
    public Label pyhDefensePlus = null!;
    public Label magDefenseBefore = null!;
    public Label magDefenseAfter = null!;
    public Label magDefensePlus = null!;

    /// <summary>Turns over to a new aptitude.</summary>
    public UGUI_HeroCard? mHeroCard;

    /// <summary>Shines while the card turns.</summary>
    public SceneObject? mAwakenEffect;

    /// <summary>There once it is known that the hero can evolve again, and what that takes.</summary>
    public SceneObject? mAgain;
    public Label? mCostText;
    public GridLayout? mMaterialGrid;

    /// <summary>Copied for every material.</summary>
    public SceneObject? mMaterialElement;

    /// <summary>The hero whose growth is shown.</summary>
    protected Card? card;

    /// <summary>How much of a step of growth the hero shows already: after a lost answer, he is known anew before it comes again.</summary>
    public static int StepsKnown(Card hero, Card.AttrChangeInfo step) => hero.Life == step.DstLife ? 1 : 0;

    /// <summary>Shows a new quality.</summary>
    public void HeroEvolution(Card.AttrChangeInfo info)
    {
        if (!Begin(info))
            return;
        var quality = card!.Quality - StepsKnown(card, info);
        UGUI_HeroMaterails.ShowHead(headBeforeGrow!, card, quality);
        UGUI_HeroMaterails.ShowHead(headAfterGrow!, card, quality + 1);
    }

    /// <summary>Offers the quality after the new one, if the hero can have it.</summary>
    public void OfferNext(CardUpgrade.Info next)
    {
        mAgain?.SetActive(next.CanUpgrade);
        mCostText.Show($"{next.Gold:N0}");
        UIManager.Instance.ShowMaterials(mMaterialGrid, mMaterialElement, next.Materials);
    }

    /// <summary>Shows a higher aptitude.</summary>
    public void HeroQualification(Card.AttrChangeInfo info, float preQua, float curQua)
    {
        if (!Begin(info))
            return;
        ShowCard(preQua);
        Run(awakenEffect(card!, curQua));
    }

    public void ClosePanel()
    {
        card = null;
        this.SetActive(false);
        GuideStepBase.TryComplete("GuideStep7.ShowWayBack", "GuideStep12.TryCompleteStep6");
    }

    /// <summary>Opens the panel with the hero's values; false without a hero.</summary>
    protected bool Begin(Card.AttrChangeInfo info)
    {
        card = UGUI_HeroUIBase.currentCard;
        if (card is null)
            return false;
        ShowGains(info);
        this.SetActive(true);

        // What is lit beneath waits until this is read, and leaves the keys to it.
        GuideUI.Instance?.ClearAll();
        return true;
    }

    /// <summary>Shows the main values before and after.</summary>
    internal void ShowGains(Card.AttrChangeInfo info)
    {
        Show(info.SrcLife, info.DstLife, lifeBefore, lifeAfter, lifePlus);
        Show(info.SrcAttack, info.DstAttack, attackBefore, attackAfter, attackPlus);
        Show(info.SrcPhysicsDefense, info.DstPhysicsDefense, phyDefenseBefore, phyDefenseAfter, pyhDefensePlus);
        Show(info.SrcMagicDefense, info.DstMagicDefense, magDefenseBefore, magDefenseAfter, magDefensePlus);
    }

    private static void Show(int before, int after, Label was, Label now, Label gain) =>
        (was.Text, now.Text, gain.Text) = ($"{before}", $"{after}", $"+{after - before}");

    private void ShowCard(float aptitude)
    {
        var window = Object.GetInParents<UGUI_HeroDetailInfoUI>()!;
        mHeroCard!.Fill(card!, window.cardSprites, window.mCardCampSprites, window.mQualificationSprs, aptitude);
    }

    private IEnumerator<Wait?> awakenEffect(Card grown, float aptitude)
    {
        var turning = mHeroCard!.Object;
        mAwakenEffect?.SetActive(false);
        turning.LocalScale = Vector3.One;
        yield return Wait.Seconds(BeforeTurning);
        TweenScale.Begin(turning, HalfTurn, new Vector3(0, 1, 1));
        mAwakenEffect?.SetActive(true);
        yield return Wait.Seconds(HalfTurn + Pause);
        if (card == grown)
            ShowCard(aptitude);
        TweenScale.Begin(turning, SecondHalf, Vector3.One);
        yield return Wait.Seconds(BeforeTurning);
        mAwakenEffect?.SetActive(false);
    }
}
