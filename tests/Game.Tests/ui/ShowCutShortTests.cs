/*
 * Plays through actions whose outcome appears a moment after the server was asked, and interrupts
 * them in between. The table of shows names for each the window, the request and the presses. The
 * theory runs each through the same interruptions with Open, Begin and HearOfIt, in that order:
 * Begin insists that no reward box is open yet, and HearOfIt waits for the outcome and clears it
 * away. The facts after it treat single windows around a lost connection, where a page may have to
 * come back or has to stay closed. The game and its server side state come from the base class.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>
/// Something is shown that the player has begun, and he turns the page, leaves, or loses the connection: he hears all the same what came of
/// it, and can begin anew.
/// </summary>
public sealed class ShowCutShortTests : WindowTests
{
    private const int Sword = 1001003;
    private const int Chest = 2001004;
    private const int Doom = 100021;

    /// <summary>Some challenges that are there in every week.</summary>
    private const int AlwaysOpen = 601;

    /// <summary>In the dungeon of a guild.</summary>
    private const int FirstBoss = 8001001;

    /// <summary>
    /// The key is also the name of the test case, so the theory passes a plain text and looks the
    /// show up again. The table is shared by the cases, which is why a Begin gets the test as its
    /// argument. Begin runs many times in one case and therefore has to supply again whatever the
    /// action uses up.
    /// </summary>
    private static readonly Dictionary<string, Show> shows = new()
    {
        ["gear that is split"] = new("EquipRecycleUI", nameof(C2S_EquipDeconstruct), static t =>
        {
            // A grant lists kind, item type, id and number, the same order in which rewards are
            // parsed; a semicolon starts the next one.
            t.Tell($"grant 8,0,{Sword},1");
            t.Press("auto", "split", "okBtn", "confirm");
        })
        {
            Home = "equipResolve", Pages = ["equipReset", "heroReset"],
        },
        ["gear that is reset"] = new("EquipRecycleUI", nameof(C2S_EquipReset), static t =>
        {
            t.Tell($"grant 8,0,{Sword},1");
            // A sword without enchantment would have nothing to take back, so the level is set on
            // the server before the presses.
            t.game.Change("Ann", static state => state.Items.ForEach(static item => item.EnchantLevel = 9));
            t.Press("add", "thing", "reset", "okBtn", "confirm");
        })
        {
            Home = "equipReset", Pages = ["equipResolve", "halidomReset"],
        },
        ["a hero who is reset"] = new("EquipRecycleUI", nameof(C2S_CardRecycle), static t =>
        {
            // The level is raised on each round, since an earlier reset may have taken it back.
            t.game.Change("Ann", static state => state.Cards.ForEach(static hero => hero.Level = 9));
            UIManager.Instance.getUI<UGUI_EquipRecycleUI>("EquipRecycleUI")!.SetHero(ClientData.CardsData.Cards[0].ID);
            t.Press("reset", "confirm");
        })
        {
            Home = "heroReset", Pages = ["fragments"],
        },
        ["an artifact that becomes whole"] = new("HuntingUI", nameof(C2S_ItemCombine), static t =>
        {
            // The three pieces that make up 6001000. Combining uses them, so they are granted anew
            // each time.
            t.Tell("grant 8,4,6001001,1;8,4,6001002,1;8,4,6001003,1");
            t.Press("6001000", "combine");
        }),
        ["a chest with a key"] = new("BagUI", nameof(C2S_UseItem), static t =>
        {
            // Chest and key share one id and differ in their item type, 8 and 9.
            t.Tell($"grant 8,8,{Chest},1;8,9,{Chest},1");
            UIManager.Instance.getUI<UGUI_BagUI>("BagUI")!.showLotteryPage(ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_Lottery, Chest));
            t.Press("one");
        }),
        ["the treasure hunt"] = new("WinTreasureUI", nameof(C2S_DoActivityAction), static t => t.Press("once")) { Comes = static me => me.Feature<TreasureHunt>().Running.Any() },
        ["the wheel"] = new("WheelOfFortuneUI", nameof(C2S_DoActivityAction), static t => t.Press("once")) { Comes = static me => me.Feature<Wheel>().Running.Any() },
    };

    /// <summary>
    /// The items that Ann starts with are removed, so the gear that a show picks is the gear it was
    /// granted.
    /// </summary>
    public ShowCutShortTests()
    {
        Tell("level 60", "grant 0,900000;1,9000");
        game.Change("Ann", static state => state.Items.Clear());
    }

    public static TheoryData<string> Shows => [.. shows.Keys];

    [Theory]
    [MemberData(nameof(Shows))]
    public void WhatItBringsIsToldAndNothingStaysLocked(string name)
    {
        var show = shows[name];
        // Days pass until the activity is running. A show without a condition of its own goes on
        // at once.
        while (!Ask(show.Comes))
            Tell("next-day");
        SceneManager.Instance.mMapType = MapType.MT_City;
        Open(show);
        // The page is left before the outcome appears, which must reach the player on the other
        // page. Going back to the home tab prepares the next Begin.
        foreach (var page in show.Pages)
        {
            Begin(show);
            game.Click(page);
            HearOfIt();
            game.Click(show.Home!);
        }

        Begin(show);
        // The window that asked is gone by the time the outcome is due, so the telling cannot
        // depend on it.
        UIManager.Instance.CloseUI(show.Window);
        HearOfIt();
        Open(show);

        // On the way to another map, it waits for the first window there.
        Begin(show);
        UIManager.Instance.CloseAllUI();
        UIManager.Instance.OpenUIAsync(show.Window);
        HearOfIt();

        Begin(show);
        // Begin has just made sure that nothing is shown yet, so the outcome has to outlive the
        // new connection.
        GameUpdate.Instance.Client!.close();
        AwaitConnection();
        HearOfIt();

        // The answer comes again.
        Tell($"lose {show.Question}");
        // Begin of the record is called directly here, because the next thing to wait for is the
        // reconnect window that the lost answer brings about. The window is then closed as well,
        // and the outcome must still be told.
        show.Begin(this);
        AwaitConnection();
        UIManager.Instance.CloseUI(show.Window);
        HearOfIt();
        Open(show);
        // One more start with no outcome awaited: it would fail if a button had stayed locked
        // after the interruptions.
        Begin(show);
    }

    [Fact]
    public void WhoeverSignsInNextHearsNothingOfIt()
    {
        var show = shows["gear that is split"];
        Open(show);
        Begin(show);
        // Ann leaves while her outcome is pending. The five seconds give it time to turn up, and
        // Ben must not see it.
        GameUpdate.Instance.DealLogout();
        game.Enter("Ben");
        game.Runtime.Advance(5);
        Assert.Null(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
    }

    [Fact]
    public void AStarRisesWhileTheConnectionIsLost()
    {
        Tell("grant 8,7,1001021,25");
        ClientData.CardsData.getCards(true);
        game.Until(static () => HeadlessGame.HasAllData);
        UIManager.Instance.Open(new ShownHero(ClientData.CardsData.GetCardByID(Doom)!));
        game.Click("stars");
        game.Click("risesAstral");
        // Long enough for the request to go out, but the panel that shows the risen star is still
        // to come when the connection ends.
        game.Runtime.Advance(0.2);
        GameUpdate.Instance.Client!.close();
        AwaitConnection();
        game.Until(static () => UIManager.Instance.getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")!.heroRiseStarPanel.Object.IsActive);
        Press("ok", "closeButton");
        // The star has risen once. A request repeated after the reconnect must not raise it again.
        Assert.Equal(2, CardOf(Doom).Star);
    }

    [Fact]
    public void ASeriesOfSweepsGoesOnBehindALostAnswer()
    {
        const int Stage = 1001005;
        game.Change("Ann", static state => state.Stars[Stage] = 7);
        // The answer to a sweep is lost in the middle of a series. The text 3rd appears only if
        // the window goes on asking after the reconnect.
        Tell("grant 8,5,30010,9", $"lose {nameof(C2S_RaidsDungeon)}");
        UIManager.Instance.Open(new UGUI_DungeonRaidsResultUI.Arguments { mDungeonID = Stage, mNeedSendCount = 2 });
        AwaitConnection();
        game.UntilText("3rd");
    }

    [Fact]
    public void NewHeroesAreSeenAlthoughTheConnectionIsLost()
    {
        Tell("grant 14,9", "set draw 100065");
        UIManager.Instance.OpenUIAsync("CardDrawUI");
        Press("OnceJuniorButton");
        // Skip shows that the presentation of the heroes has begun, so the connection is cut in
        // the middle of it.
        game.UntilText("Skip");
        GameUpdate.Instance.Client!.close();
        AwaitConnection();
        Press("skip", "anywhere");
        game.UntilText("You drew");

        // The next ones come, too, although their answer is lost.
        Tell($"lose {nameof(C2S_CardDraw)}");
        Press("once");
        AwaitConnection();
        game.UntilText("Skip");
    }

    [Fact]
    public void WhatThePlayerHasClosedStaysClosedWhenItIsAskedAnew()
    {
        UIManager.Instance.OpenUIAsync("HuntingUI");
        var window = UIManager.Instance.getUI<UGUI_HuntingUI>("HuntingUI")!;
        Press("6001000", "piece1", "log");
        // Closing has a meaning only once the answer has opened the log page, hence the wait.
        game.Until(() => window.mLogPage.IsActive);
        window.mLogPage.SetActive(false);
        Press("back");
        Assert.False(window.mHuntPage.IsActive);
        // After a reconnect the window gets its data anew, and those answers must not reopen the
        // two pages.
        LoseConnection();
        Assert.Equal((false, false), (window.mHuntPage.IsActive, window.mLogPage.IsActive));
    }

    /// <summary>Some answers open a page, or lead to another window.</summary>
    [Fact]
    public void WhatAnAnswerHasOpenedOnceDoesNotComeAgainByItself()
    {
        UIManager.Instance.OpenUIAsync("ChallengeDungeonUI");
        var challenges = UIManager.Instance.getUI<UGUI_ChallengeDungeonUI>("ChallengeDungeonUI")!;
        // The request goes out without a press. Its answer opens the page, which the player then
        // leaves, so a repeated answer would show itself by opening it again.
        GameUpdate.Instance.Client!.getChallengeDungeonGroup(AlwaysOpen);
        game.Until(() => challenges.mDungeonPage.IsActive);
        challenges.OnClickBackToMain();
        LoseConnection();
        Assert.False(challenges.mDungeonPage.IsActive);

        UIManager.Instance.CloseUI("ChallengeDungeonUI");
        // The guild window needs a guild, so one is founded for Ann directly in the world.
        game.Ask(static w => w.Guilds.Found("Sleepers", Doom, w.ResidentOf("Ann").State.Player.UUID));
        UIManager.Instance.OpenUIAsync("GuildDungeonSceneUI");
        var boss = UIManager.Instance.getUI<UGUI_GuildDungeonUI>("GuildDungeonSceneUI")!.mBattleInfoPage;
        GameUpdate.Instance.Client!.getGuildDungeonInfo(FirstBoss);
        game.Until(() => boss.Object.IsActive);
        boss.OnExitButtonClick();
        LoseConnection();
        Assert.False(boss.Object.IsActive);

        UIManager.Instance.CloseUI("GuildDungeonSceneUI");
        UIManager.Instance.OpenUIAsync("MineMainUI");
        var mines = UIManager.Instance.getUI<UGUI_MineMainUI>("MineMainUI")!;
        mines.onClickMine(0);
        game.UntilOpen("DungeonArrayUI");
        UIManager.Instance.CloseUI("DungeonArrayUI");
        // Set after the window for choosing heroes is closed, and followed by a wait for the mine
        // page, which must be there before the mine is asked for again.
        UGUI_MineMainUI.bUpdateCards = true;
        game.Until(() => mines.mMinePage.IsActive);
        GameUpdate.Instance.Client!.getMine(0);
        // Half a second lets the answer arrive before the mine is closed. Otherwise it could come
        // late and be mistaken for one caused by the reconnect.
        game.Runtime.Advance(0.5);
        mines.onCloseMine();
        LoseConnection();
        Assert.Null(UIManager.Instance.getUI("DungeonArrayUI"));
    }

    private void LoseConnection()
    {
        GameUpdate.Instance.Client!.close();
        AwaitConnection();
        // Answers that follow the new connection get a second to do their work, so a check that
        // something stayed closed does not come too early.
        game.Runtime.Advance(1);
    }

    private void Open(Show show)
    {
        UIManager.Instance.OpenUIAsync(show.Window);
        game.UntilOpen(show.Window);
        if (show.Home is { } home)
            game.Click(home);
    }

    /// <summary>
    /// The tenth of a second lets the request leave. If the box were open by then, the interruption
    /// that follows would come too late to test anything.
    /// </summary>
    private void Begin(Show show)
    {
        show.Begin(this);
        game.Runtime.Advance(0.1);
        Assert.Null(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
    }

    private void HearOfIt()
    {
        // The wheel tells it on a page of its own where the player stays.
        game.Until(static () => UIManager.Instance.getUI("GetRewardPromptBoxUI") is not null || UIManager.Instance.getUI<UGUI_WheelOfFortuneUI>("WheelOfFortuneUI")?.mRewardsPanel.IsActive == true);
        // The reward box and the wheel's own panel are closed by different buttons. The box is
        // looked for first.
        game.Click(UIManager.Instance.getUI("GetRewardPromptBoxUI") is null ? "accept" : "OK-Button");
        // A second telling would appear within these four seconds, so this proves that the player
        // hears of it once.
        game.Runtime.Advance(4);
        Assert.Null(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
    }

    /// <summary>
    /// Waits first for the reconnect window to open. Without that, its absence would be taken at
    /// once for a finished reconnect. The data of the player must be complete as well, since the
    /// next presses rely on it.
    /// </summary>
    private void AwaitConnection()
    {
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        game.Until(static () => HeadlessGame.HasAllData);
    }

    private void Press(params ReadOnlySpan<string> buttons)
    {
        foreach (var button in buttons)
            game.Click(button);
    }

    /// <param name="Window">Where it is begun.</param>
    /// <param name="Question">What the last press asks the server.</param>
    /// <param name="Begin">Brings what it takes, and presses all that begins it.</param>
    private sealed record Show(string Window, string Question, Action<ShowCutShortTests> Begin)
    {
        /// <summary>The tab of its page, and some others.</summary>
        public string? Home { get; init; }

        /// <summary>
        /// Where this is not empty, Home must be set too, because the test clicks back to it after
        /// each page. Empty skips that part of the test.
        /// </summary>
        public string[] Pages { get; init; } = [];

        /// <summary>Some are there on certain days only.</summary>
        public Func<Resident, bool> Comes { get; init; } = static _ => true;
    }
}
