using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A window about one hero, from whom the player turns to the one before or after.</summary>
public abstract partial class UGUI_HeroUIBase : UGUI_UIBase
{
    private const float dividingScreenRatio = 1.334f;
    private const double NoticePause = 0.3;
    private const float NoticeTime = 1.5f;
    private const float FadedNotice = 0.2f;

    public SceneObject? pageButtonSmallRatio;
    public SceneObject? pageButtonBigRatio;

    /// <summary>Copied for every value that changes.</summary>
    public Label? notice;

    private double latestNoticeTime = double.NegativeInfinity;

    /// <summary>The hero is still to be found, in data that may be on its way.</summary>
    protected static bool HasEntryWay => enterWithoutSpecifyCard || enterWithSpecifyCardIndex != -1;

    /// <summary>The id of the shown hero; -1 for none.</summary>
    protected static int ShownID => (mIsHaveCard ? currentCard?.ID : currentHandBookCard?.CardID) ?? -1;

    /// <summary>The index of the hero to whom the pages have turned, who may still be on the way.</summary>
    protected static int WantedIndex => currentIndexInAllCards >= 0 && currentIndexInAllCards < allCardsIndex.Count ? allCardsIndex[currentIndexInAllCards] : currentCard?.Index ?? -1;

    /// <summary>A number with at most two decimals; "0" for what is next to nothing.</summary>
    public static string SetTwoDecimalPlaceAndReturnString(float value) => Text(value, 0.001f, "0.##");

    /// <summary>A number with at most one decimal; "0" for what is next to nothing.</summary>
    public static string SetOneDecimalPlaceAndReturnString(float value) => Text(value, 0.01f, "0.#");

    public static void GetAllCards() => ClientData.CardsData.getCards(false);

    public override void InitUI()
    {
        CheckScreenDecidePageButton();
        base.InitUI();
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        heroUIName = Object.Name;
        CheckEnterWay();
    }

    public override void CloseWindow()
    {
        (enterWithoutSpecifyCard, enterWithSpecifyCardIndex) = (false, -1);
        if (heroUIName == Object.Name)
            mIsHaveCard = true;
        base.CloseWindow();
    }

    internal override WindowArguments? Remember() => base.Remember() ?? Visit.Single<ShownHero>().Copy();

    /// <summary>Turns to the hero before.</summary>
    public virtual void ChangeCardPageDown() => Turn(isNext: false);

    /// <summary>Turns to the next hero.</summary>
    public virtual void ChangeCardPageUp() => Turn(isNext: true);

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    public virtual void OnGetCards(List<Card> cards)
    {
        ClassifyCards(cards);
        if (enterWithoutSpecifyCard && enterWithSpecifyCardIndex == -1)
            currentCard = cards.FirstOrDefault() ?? currentCard;

        // Pages go on turning in the order of the list that led here.
        List<int> indexes = [.. cards.Select(static c => c.Index)];
        allCardsIndex = [.. allCardsIndex.Intersect(indexes), .. indexes.Except(allCardsIndex)];
        var wanted = enterWithSpecifyCardIndex != -1 ? enterWithSpecifyCardIndex : currentCard?.Index;
        if (allCardsIndex.FindIndex(i => i == wanted) is >= 0 and var place)
            currentIndexInAllCards = place;
        if (enterWithSpecifyCardIndex != -1 && allCardsIndex.Count > 0)
            currentCard = cards.Find(c => c.Index == allCardsIndex.ElementAtOrDefault(currentIndexInAllCards)) ?? currentCard;
        StartInit();
    }

    [Hears(nameof(ClientData.handbookData.OnGetHandbook))]
    public virtual void onGetHandbook(Handbook? handbook)
    {
        if (handbook?.Cards is not { Count: > 0 } entries)
            return;
        currentHandBookCard = enterWithoutSpecifyCard && enterWithSpecifyCardIndex == -1
            ? entries[0]
            : entries.Find(static e => e.CardID == enterWithSpecifyCardIndex) ?? currentHandBookCard;
        StartInit();
    }

    /// <summary>Shows the hero who was chosen.</summary>
    public abstract void InitAllData();

    /// <summary>Tells of a value that changed; several follow one another.</summary>
    public void NoticeChangedVaule(string context)
    {
        if (notice is null || !Object.IsActive)
            return;
        var now = Clock.Time;
        latestNoticeTime = Math.Max(now, latestNoticeTime + NoticePause);
        Run(StartNotice(context, (float)(latestNoticeTime - now)));
    }

    private static string Text(float value, float least, string format)
    {
        if (value < least)
            return "0";
        return (value + least) % 1 < 2 * least
            ? MathF.Round(value).ToString("0", CultureInfo.InvariantCulture)
            : value.ToString(format, CultureInfo.InvariantCulture);
    }

    /// <summary>Sorts the player's heroes by their roles, in the order in which pages turn.</summary>
    internal static void ClassifyCards(IEnumerable<Card> cards)
    {
        allCards = [.. cards.Distinct()];
        defenseTypeCards = OfType(Card.SubType.ST_Defense);
        attackTypeCards = OfType(Card.SubType.ST_Attack);
        supportTypeCards = OfType(Card.SubType.ST_Support);

        static List<Card> OfType(Card.SubType role) => allCards.FindAll(c => c.CardSubType == role);
    }

    private static bool checkIfInFormation(int cardIndex, bool isNext) =>
        UGUI_HeroDetailInfoUI.checkWhatIsAdjaCardIndex(isNext) is var neighbour && (neighbour == -1 || neighbour == cardIndex);

    private void CheckEnterWay()
    {
        if (!HasEntryWay)
            return;
        if (mIsHaveCard)
            GetAllCards();
        else
            onGetHandbook(ClientData.handbookData.GetHandbook());
    }

    private void StartInit()
    {
        if (!HasEntryWay)
            return;
        (enterWithoutSpecifyCard, enterWithSpecifyCardIndex) = (false, -1);
        if (mIsHaveCard ? currentCard is not null : currentHandBookCard is not null)
            InitAllData();
    }

    private void Turn(bool isNext)
    {
        var count = allCardsIndex.Count;
        if (currentIndexInAllCards == -1 || count == 0)
            return;
        var place = currentIndexInAllCards;
        for (var steps = 0; steps < count; steps++)
        {
            place = isNext ? (place + 1 < count ? place + 1 : 0) : (place > 0 ? Math.Min(place, count) - 1 : count - 1);
            if (UGUI_HeroDetailInfoUI.isFromFormationUI != HeroDetailCloseType.HDCT_Formation || checkIfInFormation(allCardsIndex[place], isNext))
                break;
        }

        currentIndexInAllCards = place;
        if (allCardsIndex[place] != currentCard?.Index)
            ClientData.CardsData.getCard(allCardsIndex[place], true);
    }

    private IEnumerator<Wait?> StartNotice(string context, float waitTime)
    {
        if (waitTime > 0.001f)
            yield return Wait.Seconds(waitTime);
        CreateNoticeObject(context);
    }

    private void CreateNoticeObject(string context)
    {
        var copy = UIManager.Instance.AddChildElementByTemplete(notice!.Object);
        copy.Get<Label>()!.Text = context;
        TweenAlpha.Begin(copy, NoticeTime, FadedNotice);
        copy.DestroyAfter(NoticeTime);
    }

    private void CheckScreenDecidePageButton()
    {
        if (pageButtonSmallRatio is null || pageButtonBigRatio is null)
            return;
        var isWide = Screen.Aspect > dividingScreenRatio;
        pageButtonBigRatio.SetActive(isWide);
        pageButtonSmallRatio.SetActive(!isWide);
    }
}
