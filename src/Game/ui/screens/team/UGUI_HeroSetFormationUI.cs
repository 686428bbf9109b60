using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's heroes, one of whom is chosen for a place in the main team.</summary>
public sealed partial class UGUI_HeroSetFormationUI : UGUI_UIBase
{
    private const int StarWidth = 29;
    private const int StarHeight = 28;

    public ScrollView scrollRect = null!;
    public GridLayout heroGrid = null!;
    public SceneObject heroGridTemeplate = null!;

    /// <summary>All, defence, attack, support.</summary>
    public Toggle[] cardClassifyToggles = null!;
    public Picture[] mAttackTypeSpr = null!;
    public Picture[] mCampTypeSpr = null!;
    public Picture[] mQualifications = null!;

    private List<Card> allCards = [];
    private List<Card> onTeamCards = [];
    private int currentSelectSubIndex;
    private int cardIndex = -1;
    private bool canClick = true;

    private static Client? Client => GameUpdate.Instance.Client;

    public override void OpenWindow()
    {
        base.OpenWindow();
        (cardIndex, canClick, currentSelectSubIndex) = (-1, true, 0);
        heroGridTemeplate.SetActive(false);
        cardClassifyToggles[0].SetSilently(true);
        var heroes = ClientData.CardsData;
        WhileOpen.Add(() => heroes.OnGetCards += OnGetCards, () => heroes.OnGetCards -= OnGetCards);
        if (Client is { } client)
            WhileOpen.Add(() => client.OnSetMainTeam += onSetMainTeam, () => client.OnSetMainTeam -= onSetMainTeam);
        heroes.getCards(false);
    }

    public override void OnReconnected() => canClick = true;

    public void OnGetCards(List<Card> cards)
    {
        var team = UGUI_FormationMainUI.mInfos ?? [];
        onTeamCards = [.. team.Select(slot => cards.Find(c => c.Index == slot.CardIndex)).OfType<Card>()];
        allCards = [.. onTeamCards, .. cards.Except(onTeamCards).Order(Comparer<Card>.Create(Card.SortCardEx))];
        if (cards.Count == 0)
            Message.Instance.sendNotice("You have not recruited any heroes. Draw cards to obtain heroes.");
        ShowCardsInfo();
    }

    /// <summary>Shows all heroes (0) or those of one role (1 to 3).</summary>
    public void OnTab(Toggle tab)
    {
        var index = Array.IndexOf(cardClassifyToggles, tab);
        if (!tab.IsOn || index == currentSelectSubIndex)
            return;
        currentSelectSubIndex = index;
        UIManager.Instance.PlayerAudioOnClickButton();
        ShowCardsInfo();
    }

    public void onClickSetHero(UGUI_HeroCard cell)
    {
        if (!canClick || cell.CardInfo is not { } hero)
            return;
        canClick = false;
        cardIndex = hero.Index;
        Client?.setMainTeam(cardIndex, UGUI_FormationMainUI.mCurrentSelectSlotIndex);
    }

    public void Back()
    {
        UIManager.Instance.CloseUI(Object.Name);
        if (openUIWhenClose.Length > 0)
            UIManager.Instance.OpenUIAsync(openUIWhenClose);
    }

    private void ShowCardsInfo()
    {
        scrollRect.Stop();
        heroGrid.Object.LocalPosition = heroGrid.Object.LocalPosition with { Y = 0 };
        UIManager.Instance.ClearNoActiveChildElment(heroGrid);
        foreach (var card in allCards.Where(c => currentSelectSubIndex == 0 || (int)c.CardSubType == currentSelectSubIndex - 1))
            Show(UIManager.Instance.AddChildElementByTemplete(heroGridTemeplate, $"{card.Index}").Get<UGUI_HeroCard>()!, card);
        UIManager.Instance.ReCalculateGridRect(heroGrid);
        GuideStepBase.TryComplete("GuideStep2.TryCompleteStep6", "GuideStep13.TryCompleteStep4");
    }

    private void Show(UGUI_HeroCard cell, Card card)
    {
        var isInTeam = onTeamCards.Contains(card);
        cell.CardInfo = card;
        cell.mFragText.Show("");
        cell.mNotice?.SetActive(isInTeam);
        cell.mCardEffect?.SetActive(false);
        cell.Object.GetInChildren<Button>().First().Object.Name = isInTeam ? "inUse" : $"{card.ID}";
        cell.mName.Show(Card.GetQualityNameLabel(card.Name, card.Quality));
        cell.SetIcon(CardTemplateSet.Instance.getCardTemplate(card.ID).HeadUrl, card.Qualifications);
        cell.SetQuality(card.Quality);
        cell.mStar?.Rect.Size = new Vector2(StarWidth, StarHeight * card.Star);
        cell.mLevel.Show($"Lv.{card.Level}");
        cell.mQualification?.OverridePicture = mQualifications.ElementAtOrDefault(Card.GetCardAptitudeInt(card.Qualifications));
        cell.mType?.OverridePicture = mAttackTypeSpr.ElementAtOrDefault((int)card.CardSubType);
        cell.mCamp?.OverridePicture = mCampTypeSpr.ElementAtOrDefault((int)card.CardCampType);
    }

    private void onSetMainTeam(SysError result)
    {
        canClick = true;
        if (result != SysError.E_Ok)
        {
            Message.Instance.sendNotice("System error, please try again later.");
            return;
        }

        UGUI_FormationMainUI.openPostion = UGUI_FormationMainUI.mCurrentSelectSlotIndex;
        Message.Instance.sendNotice("Set successfully.");
        UIManager.Instance.CloseUI(Object.Name);
        UIManager.Instance.OpenUIAsync("FormationMainUI", (_, _) =>
        {
            GuideStepBase.TryComplete("GuideStep2.TryCompleteStep7", "GuideStep13.TryCompleteStep5");
            NoticeCardAttributesChanged();
        });
    }

    private void NoticeCardAttributesChanged()
    {
        var change = (ClientData.CardsData.GetCardByIndex(cardIndex)?.BattlePoint ?? preCardBattlePoint) - preCardBattlePoint;
        if (change != 0)
            Message.Instance.sendHighNotice($"Team Vemt {change.ToString("+0;-0", CultureInfo.InvariantCulture)}");
    }
}
