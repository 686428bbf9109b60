/*
 * Lists the player's heroes under four role tabs, in order of level or quality, and places the
 * collection below them. OpenWindow asks for the cards and locks the tabs; Draw, called on
 * ClientData.OnChanged, sorts the cards by role into the lists held by UGUI_HeroUIBase, shows the
 * chosen tab and unlocks the tabs. A click on a tab goes through Choose and ShowTab to
 * ShowCardsInfo, which fills the cells. The order shown there is also stored in allCardsIndex, so
 * the lists and that order are shared with the hero pages.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Card.SubType;

namespace Game;

/// <summary>The player's heroes, with those of the collection below them.</summary>
public sealed partial class UGUI_HeroListingUI : UGUI_UIBase
{
    private const int NoTab = -1;

    /// <summary>The role that each tab shows.</summary>
    private static readonly Card.SubType[] roles = [ST_Unknown, ST_Defense, ST_Attack, ST_Support];

    public ScrollView scrollRect = null!;

    /// <summary>What is scrolled: the player's heroes and the collection.</summary>
    public Rect dragContent = null!;
    public GridLayout heroGrid = null!;
    public SceneObject heroGridTemeplate = null!;

    /// <summary>All, defence, attack, support.</summary>
    public Toggle[] cardClassifyToggles = null!;
    public Picture[] mAttackTypeSpr = null!;
    public Picture[] mCampTypeSpr = null!;
    public Picture[] mQualifications = null!;
    public Label mSortText = null!;
    public SceneObject mSortChoose = null!;
    public UGUI_HandBook mHandBook = null!;

    private readonly List<UGUI_HeroCard> cells = [];
    private int currentSelectSubIndex = NoTab;
    private bool bSortByLevel = true;
    /// <summary>
    /// SetToggleOn switches the toggles before it stores the index, so a Choose called in between
    /// would still compare with the old tab. While this is true, Choose returns at once and opening
    /// neither plays the click sound nor fills the list.
    /// </summary>
    private bool isOpenWindow;

    public override void OpenWindow()
    {
        isDefiningCards = false;
        isOpenWindow = true;
        base.OpenWindow();
        Global.showHandBookInfo = true;
        Global.activeHero = false;
        mHandBook.OpenWindow();
        mSortChoose.SetActive(false);
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        UGUI_HandBook.m_HandbookInfo = ClientData.handbookData.GetHandbook();
        UGUI_HandBook.m_HeroType = ST_Unknown;

        // What lies in the bag decides who can grow, so what is kept may be old.
        ClientData.CardsData.getCards(true);
        // The tabs stay locked until Draw has sorted the cards, since CloseWindow left the role
        // lists classified from nothing.
        DisableToggles();
        SetToggleOn(0);
        SetGridInTop();
        isOpenWindow = false;
    }

    public override void CloseWindow()
    {
        Clear();
        mHandBook.SetHandBookGridActive(false, false);
        mHandBook.CloseWindow();
        dragContent.SetActive(false);
        base.CloseWindow();
    }

    /// <summary>Shows the heroes as they are now.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    internal void Draw()
    {
        // Returning here also skips EnableToggles, so the tabs stay locked until a change arrives
        // with the cards loaded.
        if (ClientData.CardsData.IsLoading())
            return;
        UGUI_HeroUIBase.ClassifyCards(ClientData.CardsData.Cards);
        UGUI_HandBook.LoadDataInLoacl();
        if (UGUI_HeroUIBase.allCards.Count == 0)
            Message.Instance.sendNotice("You have not recruited any heroes. Draw cards to obtain heroes.");
        // The role lists above are renewed even while the window is hidden; just the filling of
        // cells waits for an active window.
        if (Object.IsActive)
            ShowTab();
        EnableToggles();
    }

    public void EnableToggles() => SetToggles(true);

    public void DisableToggles() => SetToggles(false);

    public void SetToggleOn(int index)
    {
        for (var i = 0; i < cardClassifyToggles.Length; i++)
            cardClassifyToggles[i].IsOn = i == index;
        currentSelectSubIndex = index;
    }

    public void SetGridInTop()
    {
        scrollRect.Stop();
        dragContent.Position = Vector2.Zero;
    }

    public void GetAllCards() => Choose(0);

    public void GetDefenseTypeCards() => Choose(1);

    public void GetAttackTypeCards() => Choose(2);

    public void GetSupportTypeCards() => Choose(3);

    public void onClickSortBtn() => mSortChoose.SetActive(!mSortChoose.IsSwitchedOn);

    /// <summary>
    /// Nothing is sorted here: the new order is seen when ShowCardsInfo next runs, which Draw
    /// brings about after a change of the client's data.
    /// </summary>
    public void onClickSortType(bool bByLevel)
    {
        bSortByLevel = bByLevel;
        mSortText.Text = bByLevel ? "Level" : "Quality";
        mSortChoose.SetActive(false);
        ClientData.CardsData.getCards(false);
    }

    public void EnterHeroDetailInfo(UGUI_HeroCard heroGridInfo)
    {
        if (heroGridInfo.CardInfo is not { } card)
            return;
        LeadTo(new ShownHero(card));
        GuideStepBase.TryComplete("GuideStep11.TryCompleteStep2");
    }

    public void Back()
    {
        LeadBack();
        GuideStepBase.TryComplete("GuideStep12.TryCompleteStep8");
    }

    /// <summary>
    /// Forgets the tab and classifies an empty list, so that the shared role lists hold no heroes
    /// of the closed window.
    /// </summary>
    private void Clear()
    {
        currentSelectSubIndex = NoTab;
        UGUI_HeroUIBase.ClassifyCards([]);
    }

    private void SetToggles(bool on)
    {
        foreach (var toggle in cardClassifyToggles)
            toggle.IsInteractable = on;
    }

    /// <summary>
    /// Going from tab 1 to tab 2 may call this for both toggles: tab 1 is no longer on and returns,
    /// tab 2 is on and differs from the stored index, so it is shown. A second click on tab 2 finds
    /// its index stored and changes nothing, which also keeps the scroll position.
    /// </summary>
    private void Choose(int tab)
    {
        if (isOpenWindow || !cardClassifyToggles[tab].IsOn || currentSelectSubIndex == tab)
            return;
        currentSelectSubIndex = tab;
        UIManager.Instance.PlayerAudioOnClickButton();
        ShowTab();
        SetGridInTop();
    }

    private void ShowTab()
    {
        // Without a tab the index is -1; Max turns it into 0, which gives ST_Unknown, and the
        // switch below falls to allCards, so both agree on showing all heroes.
        UGUI_HandBook.m_HeroType = roles.ElementAtOrDefault(Math.Max(0, currentSelectSubIndex));
        ShowCardsInfo(currentSelectSubIndex switch
        {
            1 => UGUI_HeroUIBase.defenseTypeCards,
            2 => UGUI_HeroUIBase.attackTypeCards,
            3 => UGUI_HeroUIBase.supportTypeCards,
            _ => UGUI_HeroUIBase.allCards,
        });
    }

    private void ShowCardsInfo(List<Card> cards)
    {
        isDefiningCards = true;
        mHandBook.Stop();
        mHandBook.TakeBack();
        mHandBook.SetHandBookGridActive(false, false);
        dragContent.SetActive(true);
        // Sorts into a new list, which leaves the shared role list in its own order.
        List<Card> shown = [.. cards.Order(Comparer<Card>.Create(bSortByLevel ? Card.SortCard : Card.SortCardEx))];
        UIManager.Instance.Fill(cells, heroGridTemeplate, shown, Show);

        // The pages of the heroes turn in this order, too.
        UGUI_HeroUIBase.allCardsIndex = [.. shown.Select(static c => c.Index)];
        // The grid has to be measured after its cells are filled, because the scrolled content
        // takes its height from the result on the next line.
        UIManager.Instance.ReCalculateGridRect(heroGrid);
        dragContent.Height = heroGrid.Get<Rect>()!.Height;
        if (Global.showHandBookInfo)
            mHandBook.UpdateHeroInfo();
        else
            isDefiningCards = false;
        GuideStepBase.TryComplete("GuideStep11.TryCompleteStep1", "GuideStep12.TryCompleteStep2");
    }

    private void Show(UGUI_HeroCard cell, Card card)
    {
        cell.Object.Name = $"{card.ID}";
        cell.Fill(card, mAttackTypeSpr, mCampTypeSpr, mQualifications);
        cell.mNotice?.SetActive(card.CanUpgrade || card.CanWaken || card.CanUpgradeSkill);

        // Tutorials find the hero by this name.
        cell.Object.GetInChildren<Button>(withInactive: true).First().Object.Name = $"{card.ID}";
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The list is being filled.</summary>
        public bool isDefiningCards;
    }
}
