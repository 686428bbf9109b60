/*
 * Plays the hall of fame, the spirit page of a hero and the ranking window as a player would, and
 * checks them against the world behind them. Clicks and waits go through the game stage, Ask reads
 * or changes the player's state in the world, and Tell gives it commands as text. A change made
 * through Ask or Tell is the world's own, so a test waits until the client shows it before it goes
 * on.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The hall of fame and the spirits of heroes, against the world.</summary>
public sealed class FameTests : WindowTests
{
    private const int Doom = 100021;

    /// <summary>
    /// xUnit makes a new instance for each test, so each one starts by being put on level 60.
    /// </summary>
    public FameTests()
    {
        Tell("level 60");
    }

    /// <summary>
    /// Reads the first row of the level ladder from the world, so that the ranking window is
    /// compared with the real best value and not with a fixed number.
    /// </summary>
    private string HighestLevel => Ask(static me => $"{new Ladder(me.World, RankSystem.RankType.RT_Level).Rows[0].Value}");

    /// <summary>
    /// Looks the card up again at each use, so a value from before a change has to be kept in a
    /// local.
    /// </summary>
    private Card Hero => CardOf(Doom);

    [Fact]
    public void HeroesWithStarsOpenAGalleryAndItsPointsAMilestone()
    {
        // Four stars are enough for the gallery, which asks for star level 2.
        Raise(4);
        var life = Hero.Life;
        UIManager.Instance.OpenUIAsync("HallOfFameUI");
        game.UntilText("Galleries Activated: 0");
        game.UntilText("Activate 6 Basic Galleries");
        game.Click("achievements");
        game.UntilText("Highest Fame Points Record: 0");
        Assert.False(Hall.mAchieveBtn.IsInteractable);
        Hall.onClickCloseAchieve();

        game.Click("btn");
        game.UntilText("The following heroes' star level reaches 2");
        var asked = 0;
        // Counts the activation requests that leave the client. The double click that follows may
        // send only one, and the points must stand at 20.
        GameUpdate.Instance.Client!.OnAsked += question => asked += question is C2S_ActiveHallOfFameHandbook ? 1 : 0;
        game.DoubleClick("activate");
        game.UntilText("Fame Points: 20");
        Assert.Equal(1, asked);
        game.Click("activate");
        game.UntilText("Fame Points: 30");
        // The two activations together give 150 life on top of the value kept at the start.
        game.Until(() => Hero.Life == life + 50 + 100);
        Hall.onClickCloseSelect();
        game.Click("achievements");
        game.UntilText("Highest Fame Points Record: 30");
        // A second click must not claim twice: life ends at 250 above the start, 150 from the
        // galleries and 100 from here. The next milestone needs 100 points, and with a record of
        // 30 its button stays off.
        game.DoubleClick("claim");
        game.UntilText("Obtain 100 Fame Points");
        Assert.False(Hall.mAchieveBtn.IsInteractable);
        Assert.Equal(life + 50 + 100 + 100, Hero.Life);
    }

    [Fact]
    public void TheMilestoneInTheMiddleIsDescribedHoweverItCameThere()
    {
        UIManager.Instance.OpenUIAsync("HallOfFameUI");
        game.Click("achievements");
        game.UntilText("Highest Fame Points Record: 0");
        game.Runtime.Advance(0.5);
        var first = Hall.mAchieveNumberText.Text;
        var strip = Hall.mAchieveStrip.Get<Rect>()!;
        // The pointer has to be over the strip before the input is turned, so its centre is
        // converted to canvas coordinates.
        var middle = strip.PointToCanvas(strip.Area.Center);
        game.Move(middle.X, middle.Y);
        game.Runtime.Single<Input>().Turn(new(0, -2));
        game.Runtime.Advance(1);
        game.UntilText("Obtain 100 Fame Points");

        // Drags 500 units to the right, which brings the strip back to where it began, so the
        // first description must return.
        game.Press(middle.X - 250, middle.Y);
        game.Move(middle.X + 250, middle.Y);
        game.Release(middle.X + 250, middle.Y);
        game.Runtime.Advance(1);
        Assert.Equal(first, Hall.mAchieveNumberText.Text);
    }

    [Fact]
    public void ASpiritGrowsAndItsPointsAreGivenAndTakenBack()
    {
        game.Until(static () => HeadlessGame.HasAllData);
        UIManager.Instance.Open(new ShownHero(ClientData.CardsData.GetCardByID(Doom)!));
        game.UntilOpen("HeroDetailInfoUI");
        game.Click("spirit");
        game.UntilText("Spirits awaken at 6 stars.");

        Raise(6);
        Tell("grant 0,15000;1,50;8,5,30050,2");
        // Raise changed the cards in the world only. The card is asked for again and the test
        // waits for its six stars before it opens the spirit page.
        ClientData.CardsData.getCard(UGUI_HeroUIBase.currentCard!.Index, true);
        game.Until(static () => UGUI_HeroUIBase.currentCard?.Star == 6);
        game.Click("spirit");
        game.UntilText("2/2");
        var attack = Hero.Attack;
        game.DoubleClick("rise");
        game.UntilText("0/3");
        // An answer about card 100024 arrives while 100021 is shown, so the page must keep its
        // 0/3.
        game.Hear("""S2C_GetCardSpiritInfo {"Info":{"CardID":100024,"SpiritLevel":9}}""");
        game.UntilText("0/3");
        game.Click("add");
        game.UntilText("+30");
        Assert.Equal(attack + 30, Hero.Attack);
        game.Click("reset");
        game.UntilOpen("MessageBoxUI");
        game.Click("okBtn");
        // The reset gives the 30 points of attack back once it is confirmed, so attack equals the
        // value kept before the growth.
        game.Until(() => Hero.Attack == attack);
        game.Click("all");
        game.UntilText("Needs spirit level 10");
    }

    [Fact]
    public void TheRankingOfTheHallLeadsBackToIt()
    {
        UIManager.Instance.OpenUIAsync("HallOfFameUI");
        game.UntilText("Galleries Activated: 0");
        game.Click("ranks");
        game.UntilText("My ranking:");
        var window = UIManager.Instance.getUI<UGUI_rankingUI>("rankingUI")!;
        Assert.Equal(("Fame", true), (window.mBattleArrayTitle.Text, window.mTipsToggle.Single(static tab => tab.IsOn).Object.Name == "Fame"));
        game.Click("Level");
        game.UntilText("My ranking:");
        // The cells may come later than the text, and First would throw on an empty list.
        game.Until(() => window.mInfoScrollRect.Cells.Any());
        var best = window.mInfoScrollRect.Cells.First().Object.GetInChildren<rankingElementGrid>().First();
        Assert.Equal(("Level", HighestLevel), (window.mBattleArrayTitle.Text, best.mValueInfo.Text));
        game.Click("closeButton");
        game.UntilOpen("HallOfFameUI");
        Assert.Null(UIManager.Instance.getUI("rankingUI"));
    }

    private static UGUI_HallOfFameUI Hall => UIManager.Instance.getUI<UGUI_HallOfFameUI>("HallOfFameUI")!;

    /// <summary>Gives all heroes their stars.</summary>
    private void Raise(int stars) => Assert.True(Ask(me =>
    {
        // Works in two passes, so all cards have their new stars before the first one is
        // refreshed.
        me.State.Cards.ForEach(card => card.Star = stars);
        me.State.Cards.ForEach(me.Refresh);
        return true;
    }));
}
