/*
 * Plays the server to the main team window and the hero list, and checks who is shown, who is
 * listed in which order and which C2S_SetMainTeam goes out. Teams are written as texts such as
 * "10,11,-1,-1,-1,-1", where the numbers are card indices and -1 is an empty place. Tests of the
 * main window call Open, which answers its request with such a team. Tests of the list alone write
 * the static fields of UGUI_FormationMainUI and then call OpenList, because the list takes the
 * team and the selected place from there.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The main team and the list of heroes for it, where the test is the game server.</summary>
public sealed class MainTeamTests : IDisposable
{
    private readonly SessionStage game = new();

    public MainTeamTests()
    {
        game.AddTestWindows("FormationFightUI", "HeroDetailInfoUI", "VesmarSearchUI", "EquipRecycleUI");
        game.SignIn();
        Global.player = new Player { Level = 20 };
        for (var i = 0; i < 5; i++)
            ClientData.CardsData.Cards.Add(Hero(i));
    }

    /// <summary>
    /// Reads a static field, so the value belongs to no particular window instance.
    /// </summary>
    private static int Shown => UGUI_FormationMainUI.mCurrentCardIndex;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Place 7 doesn't exist and place 2 is empty, so both fall back to the first hero found: 10 in
    /// one row, 11 in the other. A team without heroes gives -1.
    /// </summary>
    [Theory]
    [InlineData(7, "10,11,-1,-1,-1,-1", 10)]
    [InlineData(1, "10,11,-1,-1,-1,-1", 11)]
    [InlineData(2, "-1,11,-1,-1,-1,-1", 11)]
    [InlineData(0, "-1,-1,-1,-1,-1,-1", -1)]
    public void TheHeroOfTheWantedPlaceOrTheFirstOneShows(int wanted, string team, int shown)
    {
        Open(team, wanted);
        Assert.Equal(shown, Shown);
    }

    /// <summary>
    /// Place 5 opens at level 30 and the player has 20, so it only gives a notice. Place 3 is open
    /// and empty, so it brings up the list.
    /// </summary>
    [Theory]
    [InlineData("5", "Unlock at Lv.30", false)]
    [InlineData("3", null, true)]
    [InlineData("1", null, false)]
    public void APlaceShowsItsHeroOrAsksForOne(string place, string? notice, bool opensList)
    {
        Open("10,11,12,-1,-1,-1");
        game.Click(place);
        game.Runtime.Advance(0.2);
        Assert.Equal(opensList, UIManager.Instance.getUI("HeroSetFormationUI") is not null);
        // Only a press on an occupied place changes the shown hero; the other two leave 10 in
        // view.
        Assert.Equal(place == "1" ? 11 : 10, Shown);
        if (notice is not null)
            Assert.Contains(notice, game.Texts);
    }

    /// <summary>
    /// Five heroes exist, so a team of five leaves nobody to take a place and no dot shows. Place 5
    /// is locked and gets none in any row.
    /// </summary>
    [Theory]
    [InlineData("10,11,-1,-1,-1,-1", "2,3,4")]
    [InlineData("10,11,12,13,14,-1", "")]
    [InlineData("10,11,12,13,-1,-1", "4")]
    public void AnEmptyPlaceIsNewsWhileSomebodyCouldTakeIt(string team, string dotted)
    {
        Open(team);
        var places = UIManager.Instance.getUI<UGUI_FormationMainUI>("FormationMainUI")!.mHeros;
        Assert.Equal(dotted, string.Join(',', Enumerable.Range(0, 6).Where(i => places[i].mStarElement!.IsSwitchedOn)));
    }

    [Fact]
    public void OnlyAConfirmedHeroLeaves()
    {
        Open("10,11,12,-1,-1,-1");
        game.Click("offTeam");
        var question = Message.Instance.Shown!.Box;
        // The same question is answered twice, first with no and then with yes. Single below would
        // fail if the refusal had sent a request as well.
        question.callback!(false, false);
        question.callback(true, false);
        game.UntilAsked<C2S_SetMainTeam>();
        // Leaving is sent as card -1 for the place of the shown hero, here 0.
        Assert.Equal((-1, 0), game.Requests.OfType<C2S_SetMainTeam>().Select(static r => (r.CardIndex, r.SlotIndex)).Single());
        game.Receive(new S2C_SetMainTeam { Result = SysError.E_TeamEmpty });
        Assert.Contains("Somebody has to stay in your team.", game.Texts);
    }

    /// <summary>
    /// With 11 as the only member the notice comes at once, without a question and without the
    /// server's refusal that the test above needs.
    /// </summary>
    [Fact]
    public void NobodyIsAskedWhetherTheLastOneShallLeave()
    {
        Open("-1,11,-1,-1,-1,-1");
        game.Click("offTeam");
        Assert.Null(Message.Instance.Shown);
        Assert.Contains("Somebody has to stay in your team.", game.Texts);
    }

    [Fact]
    public void WhoeverJoinsIsShownAfterwards()
    {
        Open("10,11,12,-1,-1,-1");
        game.Click("3");
        game.Runtime.Advance(0.2);
        var list = UIManager.Instance.getUI<UGUI_HeroSetFormationUI>("HeroSetFormationUI")!;
        // Hero makes a new card object for the list; the battle points on the next line go to the
        // card with the same index in CardsData.
        list.OnGetCards([Hero(3)]);
        ClientData.CardsData.GetCardByIndex(13)!.BattlePoint = 1200;
        list.onClickSetHero(Cells(list)[0]);
        game.Receive(new S2C_SetMainTeam { Result = SysError.E_Ok });
        // The acceptance alone doesn't carry the team, so the new line-up follows as a message of
        // its own, with 13 in place 3.
        game.Receive(new S2C_GetMainTeam { Infos = Places("10,11,12,13,-1,-1") });
        game.UntilText("Team Vemt +1200");
        Assert.Equal(13, Shown);
    }

    [Fact]
    public void TheTeamLeadsTheListAndARefusalLetsThePlayerChooseAgain()
    {
        UGUI_FormationMainUI.mInfos = Places("13,-1,11,-1,-1,-1");
        var list = OpenList([.. Enumerable.Range(0, 5).Select(Hero)]);
        // Members come first in the order of their places, 13 and then 11; the free heroes follow
        // from the highest index down.
        Assert.Equal([13, 11, 14, 12, 10], Listed());
        game.Click("attack");
        // Hero gives the subtypes 0, 1, 2, 0, 1, so the filter keeps the second and the fifth
        // card.
        Assert.Equal([11, 14], Listed());
        game.Click("all");
        Assert.Equal([13, 11, 14, 12, 10], Listed());
        var cell = Cells(list).Last();
        list.onClickSetHero(cell);
        game.Receive(new S2C_SetMainTeam { Result = SysError.E_InvalidCard });
        Assert.Contains("System error, please try again later.", game.Texts);
        list.onClickSetHero(cell);
        // The first request is still in the record, so a count of two proves that the refusal let
        // the same cell be chosen again.
        game.Until(() => game.Requests.OfType<C2S_SetMainTeam>().Count() == 2);

        int[] Listed() => [.. Cells(list).Select(static c => c.CardInfo!.Index)];
    }

    /// <summary>Whoever is in the team already would leave a place as empty as the one he takes.</summary>
    [Fact]
    public void AnEmptyPlaceIsForThoseWhoAreFree()
    {
        (UGUI_FormationMainUI.mInfos, UGUI_FormationMainUI.mCurrentSelectSlotIndex) = (Places("13,-1,11,-1,-1,-1"), 1);
        var list = OpenList([.. Enumerable.Range(0, 5).Select(Hero)]);
        // Place 1 is selected and empty, which turns the order round: free heroes first, members
        // last.
        Assert.Equal([14, 12, 10, 13, 11], Cells(list).Select(static c => c.CardInfo!.Index));
        // The fourth cell is 13, who already stands in place 0. Choosing him must only ask, and
        // the request follows after the question's callback gets true.
        list.onClickSetHero(Cells(list)[3]);
        game.Runtime.Advance(0.5);
        Assert.Empty(game.Requests.OfType<C2S_SetMainTeam>());
        Message.Instance.Shown!.Box.callback!(true, false);
        game.UntilAsked<C2S_SetMainTeam>();
        Assert.Equal((13, 1), game.Requests.OfType<C2S_SetMainTeam>().Select(static r => (r.CardIndex, r.SlotIndex)).Single());
    }

    [Fact]
    public void ASearchInTheCityListsWhoAddsMostFirst()
    {
        UGUI_FormationMainUI.mInfos = Places("10,-1,-1,-1,-1,-1");
        // The fifth hero, 100025, isn't on this list, and the fourth drops out below through his
        // camp, so three cells remain.
        UGUI_VesmarSearchUI.curValidCardList = [100021, 100022, 100023, 100024];
        UGUI_VesmarSearchUI.curValidCampType = Card.CampType.CT_2;
        UGUI_VesmarSearchUI.curCardStartAdditions = new Dictionary<int, int> { [3] = 150 };
        UGUI_VesmarSearchUI.curCardQualificationAdditions = new Dictionary<int, int> { [2] = 150 };
        UGUI_VesmarSearchUI.curSupportingHeroList = [100023, -1, -1];
        var cards = Enumerable.Range(0, 5).Select(Hero).ToList();
        cards.ForEach(static c => c.CardCampType = Card.CampType.CT_2);
        cards[3].CardCampType = Card.CampType.CT_1;
        (cards[1].Star, cards[2].Star) = (3, 3);
        game.Open<TestWindow>("VesmarSearchUI");
        var list = OpenList(cards, new() { mOpenType = SetFormationOpenType.SFOT_VesmarSearch });
        // An addition of 150 reads as 1.50%. Both 11 and 12 have three stars and gain it; 12 gains
        // the second addition as well, which makes 3.00% and puts him first.
        Assert.Equal(["12 +3.00%", "11 +1.50%", "10"], Cells(list).Select(static c => $"{c.CardInfo!.Index} {c.mFragText!.Text}".Trim()));
        Assert.Equal([true, false, false], Cells(list).Select(static c => c.mCardEffect!.IsActive));
        // Hero 12 has ID 100023, which is among the supporting heroes already, so choosing him
        // passes nothing on.
        list.onClickSetHero(Cells(list)[0]);
        Assert.DoesNotContain("VesmarSearchUI gets 12", TestWindow.Story);
        list.onClickSetHero(Cells(list)[1]);
        Assert.Contains("VesmarSearchUI gets 11", TestWindow.Story);
        Assert.Null(UIManager.Instance.getUI("HeroSetFormationUI"));
        // The open type is static, so it has to return to the default, or the next list would open
        // in search mode.
        Assert.Equal(SetFormationOpenType.SFOT_Default, UGUI_HeroSetFormationUI.mOpenType);
        Assert.Empty(game.Requests.OfType<C2S_SetMainTeam>());
    }

    [Fact]
    public void AListForResettingHeroesLeavesTheTeamAlone()
    {
        UGUI_FormationMainUI.mInfos = Places("10,-1,-1,-1,-1,-1");
        game.Open<TestWindow>("EquipRecycleUI");
        var list = OpenList([.. Enumerable.Range(0, 5).Select(Hero)], new() { resetHero = true });
        // Member 10 gets no lead here; the order is by descending index alone.
        Assert.Equal([14, 13, 12, 11, 10], Cells(list).Select(static c => c.CardInfo!.Index));
        Assert.DoesNotContain("In the team", game.Texts);
        var chosen = Cells(list)[0].CardInfo!.ID;
        list.onClickSetHero(Cells(list)[0]);
        game.Runtime.Advance(0.5);
        // Only the last three entries count, and their order matters: the hero is handed over
        // before the window asks again and lights up.
        Assert.Equal([$"EquipRecycleUI gets hero {chosen}", "EquipRecycleUI asked again", "EquipRecycleUI lights up"], TestWindow.Story[^3..]);
        Assert.Null(UIManager.Instance.getUI("FormationMainUI"));
        Assert.Empty(game.Requests.OfType<C2S_SetMainTeam>());
    }

    /// <summary>
    /// The cells are read anew at each call, so a changed filter shows in the result.
    /// </summary>
    private static UGUI_HeroCard[] Cells(UGUI_HeroSetFormationUI list) => [.. list.heroGrid.Object.GetInChildren<UGUI_HeroCard>()];

    private UGUI_HeroSetFormationUI OpenList(List<Card> cards, UGUI_HeroSetFormationUI.Arguments? arguments = null)
    {
        var list = game.Open<UGUI_HeroSetFormationUI>("HeroSetFormationUI", arguments);
        list.OnGetCards(cards);
        game.Look();
        return list;
    }

    /// <summary>
    /// Each call makes a new card. For i = 3 it has index 13, ID 100024, subtype 0 and 15
    /// qualifications.
    /// </summary>
    private static Card Hero(int i) => new() { Index = 10 + i, ID = 100021 + i, CardSubType = (Card.SubType)(i % 3), Qualifications = 12 + i, Level = 3 };

    /// <summary>
    /// The position in the text becomes the place. The sixth place needs level 30, above the
    /// player's 20, and the others need none.
    /// </summary>
    private static List<Player.MainTeamSlotInfo> Places(string team) =>
        [.. team.Split(',').Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = int.Parse(card), OpenLevel = i == 5 ? 30 : 0 })];

    private void Open(string team, int wanted = 0)
    {
        game.Open<UGUI_FormationMainUI>("FormationMainUI", new UGUI_FormationMainUI.Arguments { openPostion = wanted });
        game.Receive(new S2C_GetMainTeam { Infos = Places(team) });
        game.Look();
    }
}
