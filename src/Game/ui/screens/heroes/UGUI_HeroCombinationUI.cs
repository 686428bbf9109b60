/*
 * Shows one hero at a time, a card of the player's or a hero from the handbook, on one of two
 * pages: their fates, or what their next star takes. Opening and paging lead to InitAllData, which
 * draws what is known at once and asks the server for the rest. The answers arrive later in
 * onGetCardRelation and onGetCardWakenInfo, which drop those that belong to a hero no longer
 * shown. mIsHaveCard decides whether currentCard or mHandBookInfo is read, so it has to be set
 * together with them.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The fates of a hero: whom they belong with, and what that brings. Pages turn through all heroes, also those still to be won.</summary>
public sealed partial class UGUI_HeroCombinationUI : UGUI_HeroUIBase
{
    /// <summary>
    /// The row has at least this many places, lit or grey.
    /// </summary>
    private const int MostStars = 6;
    private const int PageOfStars = 3;

    public UGUI_HeroModelTexture heroModleInUI = null!;
    public Label cardName = null!;
    public Label cardLevel = null!;
    public Layout mStarParent = null!;
    public SceneObject mStarLight = null!;
    public SceneObject mStarGray = null!;

    /// <summary>What all fates together bring at present, a line for each attribute.</summary>
    public Label[] attributes = null!;

    /// <summary>In place of the lines while there are none.</summary>
    public SceneObject mNoAddition = null!;
    public GridLayout combinationDetailGrid = null!;
    public UGUI_HeroCombinationDetail[] heroCombinationDetail = null!;
    public SceneObject combination = null!;

    /// <summary>In place of the fates, for a hero who was chosen from them.</summary>
    public SceneObject mStarPage = null!;
    public UGUI_HeroFragmentSource heroFragmentSource = null!;

    /// <summary>Those who are still to be won, the nearest ahead, and then the player's own.</summary>
    private static List<int> Everybody => [.. UGUI_HandBook.mAllHeroList.Select(static h => h.tmpTemplate.ID), .. ClientData.CardsData.Cards.Select(static c => c.ID)];

    public override void OpenWindow()
    {
        UIManager.Instance.checkUIOpened(Object.Name);
        ShowHeroCombination();
        heroModleInUI.RotateHeroInit();
        // Read before base.OpenWindow, so the choice below rests on the state from before that
        // call. When it is true, InitAllData isn't called from here.
        var waits = HasEntryWay;
        base.OpenWindow();
        // Without a handbook in the client's data the one known before stays. It has to be in
        // place before LoadDataInLoacl runs, and both come before the window is filled.
        UGUI_HandBook.m_HandbookInfo = ClientData.handbookData.GetHandbook() ?? UGUI_HandBook.m_HandbookInfo;
        UGUI_HandBook.LoadDataInLoacl();
        if (!waits)
            InitAllData();
    }

    public override void CloseWindow()
    {
        heroModleInUI.ClearModel();
        base.CloseWindow();
    }

    /// <summary>The level may have risen meanwhile.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    private void DrawLevel() => cardLevel.Text = mIsHaveCard && currentCard is { } card ? $"Lv.{card.Level}" : "";

    public override void InitAllData()
    {
        // Asked for owned and missing heroes alike; onGetCardRelation draws the answer. The star
        // page differs: for a card it waits for onGetCardWakenInfo, while for a missing hero
        // ShowCollection fills it at once from the handbook.
        Client?.getCardRelation(ShownID);
        if (mIsHaveCard && currentCard is { } card)
        {
            cardName.Text = HeroLook.Of(card).ColouredName;
            heroModleInUI.LoadHeroModle(card);
            SetStar(card.Star);
            Client?.getCardWakenInfo(card.Index);
        }
        else if (mHandBookInfo is { } hero)
        {
            cardName.Text = hero.tmpTemplate.Name;
            heroModleInUI.LoadHeroModle(hero.tmpTemplate.ID, false);
            SetStar(hero.tmpTemplate.Star);
            heroFragmentSource.ShowCollection(hero);
        }

        DrawLevel();
    }

    public override void ChangeCardPageDown() => Turn(-1);

    public override void ChangeCardPageUp() => Turn(1);

    /// <summary>Turns to a hero of a fate, and to what their next star takes.</summary>
    public void ShowHeroFragmentSource(UGUI_BaseHeroTipsGrid heroTipsGrid)
    {
        // A hero who is neither in the handbook list nor among the player's cards can't be shown,
        // so the page stays as it is.
        if (!Everybody.Contains(heroTipsGrid.CardID))
            return;
        combination.SetActive(false);
        mStarPage.SetActive(true);
        Show(heroTipsGrid.CardID);
    }

    public void ShowHeroCombination()
    {
        combination.SetActive(true);
        mStarPage.SetActive(false);
    }

    public void ReturnToHeroDetailInfoUI() => LeadTo("HeroDetailInfoUI");

    /// <summary>The star is won where the hero is seen to shine.</summary>
    public void ClickRisesAstral() => LeadToStars(static hero => hero.ClickRisesAstral());

    public void clickToFind() => LeadToStars(static hero => hero.clickToFind());

    /// <summary>
    /// Builds the row anew from the two templates, which stay switched off themselves. With 4 stars
    /// it adds 4 lit and 2 grey ones; with 7 it adds 7 lit ones and no grey.
    /// </summary>
    public void SetStar(int lightStar)
    {
        mStarLight.SetActive(false);
        mStarGray.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mStarParent);
        for (var i = 0; i < Math.Max(lightStar, MostStars); i++)
            UIManager.Instance.AddChildElementByTemplete(i < lightStar ? mStarLight : mStarGray);
    }

    private void Turn(int step)
    {
        // Kept in a local because every read of Everybody builds a new list, and place and count
        // must belong to the same one.
        var everybody = Everybody;
        // Adding the count keeps the index from going below zero: with 10 heroes, a step of -1
        // from place 0 gives (0 - 1 + 10) % 10 = 9. If the hero isn't in the list, nothing
        // happens, which also keeps an empty list from dividing by zero.
        if (everybody.IndexOf(ShownID) is >= 0 and var place)
            Show(everybody[(place + step + everybody.Count) % everybody.Count]);
    }

    private void Show(int hero)
    {
        // The player's own card goes before the handbook entry. For a missing hero currentCard
        // keeps the former card, which is why readers test mIsHaveCard before they use it.
        if (ClientData.CardsData.GetCardByID(hero) is { } card)
            (mIsHaveCard, currentCard) = (true, card);
        else
            (mIsHaveCard, mHandBookInfo) = (false, UGUI_HandBook.mAllHeroList.Find(h => h.tmpTemplate.ID == hero));
        InitAllData();
    }

    private void LeadToStars(Action<UGUI_HeroDetailInfoUI> then)
    {
        // Set before the window is asked for, so that it is there when the window opens. The
        // callback then closes this window and runs the action on the one that has opened.
        UGUI_HeroDetailInfoUI.defaultIndexSubSelect = PageOfStars;
        UIManager.Instance.OpenUIAsync("HeroDetailInfoUI", (_, window) =>
        {
            CloseSelf();
            then((UGUI_HeroDetailInfoUI)window);
        });
    }

    [Hears]
    public void onGetCardRelation(int index, List<CardRelation> relation)
    {
        // The player may have turned to another hero while the question was under way. An answer
        // that isn't tied to such a question is let through.
        if (Client?.Question is C2S_GetCardRelation { CardID: var asked } && asked != ShownID)
            return;
        ShowAdditions(AdditionsOf(ShownID, relation));
        var list = combinationDetailGrid.Get<Rect>()!;
        // Back to the top, since the grid may still be scrolled from the hero before; the sideways
        // place is kept.
        list.Position = new Vector2(list.Position.X, 0);
        UIManager.Instance.Fill(heroCombinationDetail, relation, static (cell, fate) => cell.SetCombinationInfo(fate));
    }

    [Hears]
    private void onGetCardWakenInfo(CardWaken.Info info)
    {
        // A star answer is of use only for an owned card, and only for the one shown now. A
        // missing hero's page was filled by ShowCollection and mustn't be overwritten.
        if (!mIsHaveCard || (Client?.Question is C2S_GetCardWakenInfo { CardIndex: var asked } && asked != currentCard?.Index))
            return;
        // setPage gets no argument, so the shared info has to be stored first.
        UGUI_HeroFragmentSource.mInfo = info;
        heroFragmentSource.setPage();
    }

    private void ShowAdditions(IReadOnlyList<KeyValuePair<MagicAttribute, float>> additions)
    {
        mNoAddition.SetActive(additions.Count == 0);
        // The cast drops what is left below one ten thousandth, so 333.3 is worded as 333. The
        // plus signs of the shared texts are taken out for these lines.
        UIManager.Instance.Fill(attributes, additions, static (line, addition) => line.Text = GetAttributeValueStr(addition.Key, (int)addition.Value).Replace("+", "", StringComparison.Ordinal));
    }
}
