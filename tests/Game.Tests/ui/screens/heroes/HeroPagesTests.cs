/*
 * Runs paging, entry and number formatting of UGUI_HeroUIBase through a bare subclass that only
 * counts its starts. Show opens a ShownHero entry through UIManager and then hands a card list
 * straight to OnGetCards, as a reply would. Results are read from static fields of UGUI_HeroUIBase
 * and from requests recorded by the stage. Those statics outlive a window, so a test has to set
 * what it relies on before it acts.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>Turning from one hero to the next.</summary>
public sealed class HeroPagesTests : IDisposable
{
    private readonly SessionStage game = new();
    private readonly HeroWindow window = new();

    public HeroPagesTests()
    {
        game.AddTestWindows("HeroDetailInfoUI");
        game.SignIn();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The list 10, 11, 12, 13 wraps at both ends: next after 13 asks for 10. The team order is 10,
    /// 12, 13 with the gaps skipped, so next after 10 is 12. Hero 11 is not in the team, so next
    /// starts at its first member, 10, and back starts at its last, 13.
    /// </summary>
    [Theory]
    [InlineData(13, true, false, 10)]
    [InlineData(10, false, false, 13)]
    [InlineData(11, true, false, 12)]
    [InlineData(13, true, true, 10)]
    [InlineData(10, false, true, 13)]
    [InlineData(10, true, true, 12)]
    [InlineData(11, true, true, 10)]
    [InlineData(11, false, true, 13)]
    public void PagesTurnThroughTheListOrTheTeam(int shown, bool isNext, bool isTeam, int asked)
    {
        // An empty team place holds -1, and CopyTo overwrites the first six places of the shared
        // array.
        new[] { 10, -1, 12, -1, -1, 13 }.CopyTo(UGUI_HeroDetailInfoUI.mFormationHerosIndex, 0);
        Show(new() { isFromFormationUI = isTeam ? HeroDetailCloseType.HDCT_Formation : HeroDetailCloseType.HDCT_HeroListing }, shown, 10, 11, 12, 13);
        if (isNext)
            window.ChangeCardPageUp();
        else
            window.ChangeCardPageDown();
        game.UntilAsked<C2S_GetCard>();
        Assert.Equal(asked, game.Requests.OfType<C2S_GetCard>().Single().CardIndex);
    }

    [Fact]
    public void AWindowBeginsWithTheWantedHeroOnce()
    {
        Show(new() { enterWithSpecifyCardIndex = 12 }, 10, 10, 11, 12);
        // The wanted index beats the shown hero 10 and falls back to -1, so it can't steer a later
        // entry.
        Assert.Equal((12, 1, -1), (UGUI_HeroUIBase.currentCard!.Index, window.Shown, UGUI_HeroUIBase.enterWithSpecifyCardIndex));
        Show(new() { enterWithoutSpecifyCard = true }, 12, 11, 12);
        Assert.Equal((11, 2), (UGUI_HeroUIBase.currentCard!.Index, window.Shown));
    }

    /// <summary>
    /// The handbook holds 101 and 102 while the entry shows 103. An unknown 109 keeps 103 but still
    /// starts the window; with neither wish given, InitAllData is not called.
    /// </summary>
    [Theory]
    [InlineData(false, 102, 102, 1)]
    [InlineData(true, -1, 101, 1)]
    [InlineData(false, 109, 103, 1)]
    [InlineData(false, -1, 103, 0)]
    public void TheCollectionIsEnteredAtTheWantedHero(bool atFirst, int wanted, int shown, int times)
    {
        UIManager.Instance.Open(new ShownHero(HandBookHero.Of(new() { CardID = 103 })) { enterWithoutSpecifyCard = atFirst, enterWithSpecifyCardIndex = wanted });
        window.onGetHandbook(new Handbook { Cards = [new() { CardID = 101 }, new() { CardID = 102 }] });
        Assert.Equal((shown, times), (UGUI_HeroUIBase.currentHandBookCard!.CardID, window.Shown));
    }

    /// <summary>
    /// A tie such as 1.25 goes up to 1.3, trailing zeros are dropped, and a negative value gives 0.
    /// </summary>
    [Theory]
    [InlineData(0.0005f, "0", "0")]
    [InlineData(2.9995f, "3", "3")]
    [InlineData(1.004f, "1", "1")]
    [InlineData(1.5f, "1.5", "1.5")]
    [InlineData(1.25f, "1.25", "1.3")]
    [InlineData(12.34f, "12.34", "12.3")]
    [InlineData(-3, "0", "0")]
    public void NumbersAreShort(float value, string two, string one) =>
        Assert.Equal((two, one), (UGUI_HeroUIBase.SetTwoDecimalPlaceAndReturnString(value), UGUI_HeroUIBase.SetOneDecimalPlaceAndReturnString(value)));

    private void Show(ShownHero entry, int shown, params int[] heroes)
    {
        List<Card> cards = [.. heroes.Select(static i => new Card { Index = i, ID = 100000 + i })];
        // Find leaves currentCard null when the shown index is not among the heroes.
        entry.currentCard = cards.Find(c => c.Index == shown);
        UIManager.Instance.Open(entry);
        window.OnGetCards(cards);
    }

    private sealed class HeroWindow : UGUI_HeroUIBase
    {
        public int Shown { get; private set; }

        public override void InitAllData() => Shown++;
    }
}
