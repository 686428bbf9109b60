using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// Evolution and stars.
public partial class UGUI_HeroDetailInfoUI
{
    private static readonly Refusals<SysError> evolveRefusals = new("System error")
    {
        [E_NoEnoughMaterial] = "Not enough materials",
        [E_NoEnoughLevel] = "Level is too low",
        [E_Cannot] = "Cannot evolve",
    };

    private static readonly Refusals<SysError> starRefusals = new("System error")
    {
        [E_NoEnoughMaterial] = "Not enough hero shards",
        [E_Cannot] = "Cannot upgrade stars!",
    };

    private const float FlightTime = 0.5f;
    private const float BetweenFlights = 0.2f;
    private const int FlyingStars = 3;
    private const float GrowEffectTime = 2.2f;

    public SceneObject mGrowEffect = null!;
    public SceneObject mUpstarEffect = null!;

    /// <summary>Copied for every star that flies to its place.</summary>
    public SceneObject mRiseStarEffect = null!;
    public AudioSource mEvolutionAudio = null!;

    /// <summary>Shines behind the hero in the colour of the quality.</summary>
    public Image mHalo = null!;

    /// <summary>What a new star brought, until its flight is over.</summary>
    private Card.AttrChangeInfo? mCardWakenInfo;

    /// <summary>What an evolution brought, until it is known whether the hero can evolve again: no button moves below a finger.</summary>
    private (List<int> Skills, Card.AttrChangeInfo Change)? evolved;

    public void ClickEvolution()
    {
        if (!mIsHaveCard || currentCard is not { } card || UGUI_HeroMaterialUI.cardUpgradeInfo is not { } next)
            return;
        if (next.CanUpgrade)
            Client?.cardUpgrade(card.Index);
        else
            Message.Instance.sendNotice(next.IsMax ? "Already evolved to the highest level" : "Not enough materials, press the material to start auto path-finding.");
    }

    /// <summary>Shows all that the next quality takes, hero by hero.</summary>
    public void openMaterials() => LeadTo("HeroMaterialsUI");

    public void ClickRisesAstral()
    {
        if (!mIsHaveCard || currentCard is not { } card)
            return;
        Client?.cardWaken(card.Index);
        GuideStepBase.TryComplete("GuideStep12.TryCompleteStep5");
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardUpgradeInfo(CardUpgrade.Info info)
    {
        if (Client?.Question is C2S_GetCardUpgradeInfo { CardIndex: var asked } && asked != wantedIndex)
            return;
        UGUI_HeroMaterialUI.cardUpgradeInfo = info;
        heroMaterials.Draw();
        heroGrowNormal.OfferNext(info);
        heroGrowRequireSkill.OfferNext(info);
        if (evolved is var (skills, change))
            ShowEvolution(skills, change);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardUpgrade(SysError result, List<int> skills, Card.AttrChangeInfo info)
    {
        if (evolveRefusals.Tell(result) || (Client?.Question is C2S_CardUpgrade { CardIndex: var asked } && !StillShows(asked)))
            return;

        // The others of the team may gain by it.
        foreach (var member in mFormationHerosIndex.Where(i => i != -1 && i != wantedIndex && ClientData.CardsData.GetCardByIndex(i) is not null))
            ClientData.CardsData.getCard(member, true);
        evolved = (skills, info);
        UGUI_HeroMaterialUI.cardUpgradeInfo = null;
        Refresh();
        Client?.getCardUpgradeInfo(wantedIndex);
        Client?.getCardSkillUpgradeInfo(wantedIndex);
    }

    private void ShowEvolution(List<int> skills, Card.AttrChangeInfo info)
    {
        evolved = null;
        ShowGrowth(mGrowEffect);
        if (currentCard is { } card)
            Shine(card, card.Quality + 1 - UGUI_HeroGrowNormal.StepsKnown(card, info));
        if (skills is [.., > 0 and var skill])
            heroGrowRequireSkill.HeroEvolution(skill, info);
        else
            heroGrowNormal.HeroEvolution(info);
        GuideStepBase.TryComplete("GuideStep7.TryCompleteStep10");
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardWakenInfo(CardWaken.Info info)
    {
        // While a new star flies, the page still knows what that one brings. The next one is asked for when it has landed.
        if (mCardWakenInfo is not null || (Client?.Question is C2S_GetCardWakenInfo { CardIndex: var asked } && asked != wantedIndex))
            return;
        UGUI_HeroFragmentSource.mInfo = info;
        if (IsShown(heroFragmentSource))
            heroFragmentSource.setPage();
        else if (IsShown(mSourcePage))
            ShowSources(info.Materials);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardWaken(SysError result, int srcSkillID, int dstSkillID, Card.AttrChangeInfo info)
    {
        if (starRefusals.Tell(result) || (Client?.Question is C2S_CardWaken { CardIndex: var asked } && !StillShows(asked)) || currentCard is not { } card)
            return;

        var stars = card.Star - UGUI_HeroGrowNormal.StepsKnown(card, info);
        ShowTabs(stars + 1);
        mCardWakenInfo = info;
        Watch(Run(showRiseStarEffect(stars)), starAnimationCallBack);
    }

    /// <summary>Three stars fly, one behind the other, to where the new one lights up.</summary>
    private IEnumerator<Wait?> showRiseStarEffect(int stars)
    {
        var place = mStars[Math.Min(stars, mStars.Length - 1)].Object;
        for (var i = 0; i < FlyingStars; i++)
        {
            var star = UIManager.Instance.AddChildElementByTemplete(mRiseStarEffect);
            star.Position = heroFragmentSource.risesAstralButton.Object.Position;
            Run(EffectMovement(star, place.Position, FlightTime));
            star.DestroyAfter(FlightTime);
            yield return Wait.Seconds(i < FlyingStars - 1 ? BetweenFlights : FlightTime);
        }

        SetStar(stars + 1);
    }

    private IEnumerator<Wait?> EffectMovement(SceneObject effect, Vector3 destination, float duration) => BezierCurve.Instance.Fly(effect, destination, duration);

    private void starAnimationCallBack()
    {
        if (mCardWakenInfo is not { } info)
            return;
        mCardWakenInfo = null;
        ShowGrowth(mUpstarEffect);
        heroRiseStarPanel.HeroRisesStar(info);
        Refresh();
        Client?.getCardWakenInfo(wantedIndex);
        Client?.getCardSkillUpgradeInfo(wantedIndex);
    }

    private void ShowGrowth(SceneObject effect)
    {
        CloseResults();
        Play(mEvolutionAudio);
        effect.SetActive(true);
        GameManager.Instance.disableGameObject(effect, GrowEffectTime, effect.Parent);
        heroModleInUI.HeroObj?.Get<HeroAnimations>()?.RandomPlaySingleAnimation(false);
    }

    /// <summary>Lets the hero stand in the light of a quality, the brighter the better that is.</summary>
    private void Shine(Card card, int quality)
    {
        if (heroModleInUI.HeroObj is not { } hero ||
            HeroHolyHalo.PutUnder(hero, $"newcomer{Card.GetRoundHeroQualityBorderNamePrefix(quality)}", 0, card.ID) is not { } light)
            return;
        GameManager.Instance.SetEachChildObj(light, hero.Layer);
        light.DestroyAfter(GrowEffectTime);
    }

    private void Refresh() => ClientData.CardsData.getCard(wantedIndex, true);

    /// <summary>Whether a hero who has grown is the one whom the player still looks at. Another one is only known anew.</summary>
    private bool StillShows(int index)
    {
        if (index != wantedIndex)
            ClientData.CardsData.getCard(index, true);
        return index == wantedIndex;
    }

    private bool StillShowsID(int id) => ClientData.CardsData.GetCardByID(id) is { } grown && StillShows(grown.Index);
}
