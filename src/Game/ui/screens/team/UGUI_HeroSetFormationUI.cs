/*
 * Lists the player's heroes and passes the clicked one on. OpenWindow resets the choice and asks
 * for the cards; OnGetCards sorts them in ClassifyCards, and ShowCardsInfo draws those of the
 * chosen tab. A click in onClickSetHero goes one of three ways: to the window where heroes are
 * reset, to the search, or through Place to the server. In the last case the list stays open until
 * onSetMainTeam hears of success, leads back and tells the gain. The slot to fill and the present
 * team come from UGUI_FormationMainUI's static state, which must be set beforehand.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's heroes, one of whom is chosen: for a place in the main team, or for a search in the city.</summary>
public sealed partial class UGUI_HeroSetFormationUI : UGUI_UIBase
{
    private const int FirstSupporter = 3;

    public ScrollView scrollRect = null!;
    public GridLayout heroGrid = null!;
    public SceneObject heroGridTemeplate = null!;

    /// <summary>All, defence, attack, support.</summary>
    public Toggle[] cardClassifyToggles = null!;
    public Picture[] mAttackTypeSpr = null!;
    public Picture[] mCampTypeSpr = null!;
    public Picture[] mQualifications = null!;

    /// <summary>Said in place of an empty list.</summary>
    public Label mNobody = null!;

    private readonly List<UGUI_HeroCard> cells = [];
    private List<Card> allCards = [];
    /// <summary>
    /// Stays empty for a search or a reset, so no hero is marked there.
    /// </summary>
    private List<Card> onTeamCards = [];
    /// <summary>
    /// 0 shows all; any other tab shows the CardSubType one lower, so tab 2 shows type 1.
    /// </summary>
    private int currentSelectSubIndex;
    /// <summary>
    /// The chosen hero's Index, kept from the click until the server's answer, where onSetMainTeam
    /// needs it; -1 before a click.
    /// </summary>
    private int cardIndex = -1;

    private static bool IsForSearch => mOpenType == SetFormationOpenType.SFOT_VesmarSearch;

    /// <summary>The team has a place for one more.</summary>
    private static bool IsForEmptyPlace => UGUI_FormationMainUI.mInfos?.ElementAtOrDefault(UGUI_FormationMainUI.mCurrentSelectSlotIndex) is { CardIndex: -1 };

    public override void OpenWindow()
    {
        base.OpenWindow();
        (cardIndex, currentSelectSubIndex) = (-1, 0);
        cardClassifyToggles[0].SetSilently(true);
        ScrollToTop();
        ClientData.CardsData.getCards(false);
    }

    public override void CloseWindow()
    {
        // Otherwise a search would leave its type behind for the next opening.
        mOpenType = SetFormationOpenType.SFOT_Default;
        base.CloseWindow();
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    public void OnGetCards(List<Card> cards)
    {
        ClassifyCards(cards);
        if (cards.Count == 0)
            Message.Instance.sendNotice("You have not recruited any heroes. Draw cards to obtain heroes.");
        ShowCardsInfo();
    }

    public void GetAllCards() => ShowTab(0);

    public void GetDefenseTypeCards() => ShowTab(1);

    public void GetAttackTypeCards() => ShowTab(2);

    public void GetSupportTypeCards() => ShowTab(3);

    public void onClickSetHero(UGUI_HeroCard cell)
    {
        if (cell.CardInfo is not { } hero)
            return;
        if (resetHero)
        {
            (UIManager.Instance.getUI("EquipRecycleUI") as IEquipRecycle)?.SetHero(hero.ID);
            Back();
            return;
        }

        // Set before the question, because Place runs later as its callback and takes no argument.
        cardIndex = hero.Index;
        if (IsForSearch)
        {
            SendOut(hero);
            return;
        }

        // Only a move into an empty place is asked about, as it leaves a gap; with both places
        // filled the choice is sent at once.
        if (IsForEmptyPlace && onTeamCards.Contains(hero))
            Message.Instance.Ask($"{hero.Name} is in your team already. Move this hero here? The old place will be empty.", Place, "Move");
        else
            Place();
    }

    public void Back()
    {
        LeadBack();
        if (resetHero)
            (UIManager.Instance.getUI("EquipRecycleUI") as IEquipRecycle)?.SetMask(false);
    }

    private void Place() => Client?.setMainTeam(cardIndex, UGUI_FormationMainUI.mCurrentSelectSlotIndex);

    /// <summary>
    /// Whoever is in the team leads the list, in its own order, as they may change places. For an empty place they come last: it is for
    /// somebody else. A list that isn't for the team knows none of this.
    /// </summary>
    private void ClassifyCards(List<Card> cards)
    {
        onTeamCards = [];
        if (IsForSearch)
        {
            allCards = UGUI_VesmarSearchUI.sortCardByVesmarSearch(cards.Where(UGUI_VesmarSearchUI.IsAdmitted));
            return;
        }

        // Slots 7, -1, 3 give cards 7 and 3: Find returns null for an empty slot or an unknown
        // card, and OfType drops it.
        if (!resetHero)
            onTeamCards = [.. (UGUI_FormationMainUI.mInfos ?? []).Select(slot => cards.Find(c => c.Index == slot.CardIndex)).OfType<Card>()];
        // Index breaks ties so that equal heroes keep a fixed order.
        var others = cards.Except(onTeamCards).Order(Comparer<Card>.Create(Card.SortCardEx)).ThenBy(static card => card.Index);
        // With 7 and 3 in the team and 5 and 9 outside it, an empty place lists 5, 9, 7, 3 and a
        // filled one 7, 3, 5, 9.
        allCards = IsForEmptyPlace ? [.. others, .. onTeamCards] : [.. onTeamCards, .. others];
    }

    private void ShowTab(int index)
    {
        // Does nothing for a toggle being switched off, nor for the tab that is shown already.
        if (!cardClassifyToggles[index].IsOn || index == currentSelectSubIndex)
            return;
        currentSelectSubIndex = index;
        UIManager.Instance.PlayerAudioOnClickButton();
        ScrollToTop();
        ShowCardsInfo();
    }

    private void SendOut(Card hero)
    {
        // A hero who already supports can't be sent again; the list stays open.
        if (UGUI_VesmarSearchUI.curSupportingHeroList.Contains(hero.ID) || UIManager.Instance.getUI("VesmarSearchUI") is not IVesmarSearch search)
            return;
        search.updateSelectHero(hero.Index);
        Back();
    }

    private void ScrollToTop()
    {
        scrollRect.Stop();
        heroGrid.Object.LocalPosition = heroGrid.Object.LocalPosition with { Y = 0 };
    }

    private void ShowCardsInfo()
    {
        var shown = allCards.FindAll(c => currentSelectSubIndex == 0 || (int)c.CardSubType == currentSelectSubIndex - 1);
        mNobody.Show(shown.Count > 0 ? "" : IsForSearch ? "No hero of this camp is free." : "You have no such hero yet.");
        UIManager.Instance.Fill(cells, heroGridTemeplate, shown, Show);
        GuideStepBase.TryComplete("GuideStep2.TryCompleteStep6", "GuideStep13.TryCompleteStep4");
    }

    private void Show(UGUI_HeroCard cell, Card card)
    {
        var isInTeam = onTeamCards.Contains(card);
        cell.Object.Name = $"{card.Index}";
        cell.mFragText.Show(IsForSearch ? UGUI_VesmarSearchUI.BonusText(UGUI_VesmarSearchUI.BonusOf(card)) : "");
        cell.mNotice?.SetActive(isInTeam);
        cell.mCardEffect?.SetActive(IsForSearch && UGUI_VesmarSearchUI.curSupportingHeroList.Contains(card.ID));
        // The button's name carries the hero's state; First needs a button in the cell and throws
        // without one.
        cell.Object.GetInChildren<Button>().First().Object.Name = IsForSearch ? "support" : isInTeam ? "inUse" : $"{card.ID}";
        cell.Fill(card, mAttackTypeSpr, mCampTypeSpr, mQualifications);
    }

    [Hears]
    private void onSetMainTeam(SysError result)
    {
        // On an error the list stays open, so another hero can be chosen.
        if (result != SysError.E_Ok)
        {
            Message.Instance.sendNotice("System error, please try again later.");
            return;
        }

        if (UGUI_FormationMainUI.mCurrentSelectSlotIndex >= FirstSupporter)
            GuideStepBase.TryComplete("GuideSupport.TryCompleteStep6");
        // Has to come before LeadBack, so that the team's window reopens at the place just filled.
        WayBack.Current.Change(new UGUI_FormationMainUI.Arguments { openPostion = UGUI_FormationMainUI.mCurrentSelectSlotIndex });
        LeadBack();
        // Asked after LeadBack, so the answer depends on the window that it led to.
        if (UIManager.Instance.getUI("FormationMainUI") is not null)
            GuideStepBase.TryComplete("GuideStep2.TryCompleteStep7", "GuideStep13.TryCompleteStep5");
        else
            GuideStepBase.TryComplete("GuideStep13.TryCompleteStep7"); // Whoever fills the team on the way to a battle knows how to.

        // Whoever only changes places makes the team no stronger, and wears what he wore.
        var newcomer = onTeamCards.Exists(hero => hero.Index == cardIndex) ? null : ClientData.CardsData.GetCardByIndex(cardIndex);
        if (newcomer is not null)
            NoticeCardAttributesChanged(newcomer);

        // A notice would lie on the buttons of the question, which says as much.
        if (newcomer is null || !OfferEquipment(newcomer))
            Message.Instance.sendNotice("Set successfully.");
    }

    /// <returns>False where there is nothing for the newcomer, or a lesson goes on in the team's window.</returns>
    private static bool OfferEquipment(Card newcomer)
    {
        // The server has yet to tell the new team.
        var former = UGUI_FormationMainUI.mInfos?.ElementAtOrDefault(UGUI_FormationMainUI.mCurrentSelectSlotIndex)?.CardIndex ?? -1;
        if ((UIManager.Instance.getUI("FormationMainUI") ?? UIManager.Instance.getUI("FormationFightUI")) is not { } team
            || GuideUI.Instance?.Wanted?.Window == team.Object.Name || Handover.ForNewcomer(newcomer, ClientData.CardsData.GetCardByIndex(former)) is not { } offer)
            return false;
        team.WhileOpen.Add(offer.Ask(team));
        return true;
    }

    private static void NoticeCardAttributesChanged(Card newcomer)
    {
        // A newcomer of 5200 for one of 5000 gives +200, one of 4800 gives -200 in colour; for an
        // empty place the former power is 0, so all of his counts.
        var change = newcomer.BattlePoint - preCardBattlePoint;
        if (change == 0)
            return;
        var notice = $"Team Vemt {change.ToString("+0;-0", CultureInfo.InvariantCulture)}";
        Message.Instance.sendHighNotice(change > 0 ? notice : $"<color=#FF9A80>{notice}</color>");
    }
}
