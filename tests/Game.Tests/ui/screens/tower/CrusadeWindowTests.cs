/*
 * Checks the window of a crusade of twelve levels: its figures, the sweep of levels already won,
 * the reset and the way to the fight. Open shows the window and then answers with the state built
 * by Info and with the list of levels; from there a test presses buttons and plays the server's
 * answers by hand. A sweep is a chain in which the next request waits for the answer to the last,
 * so the tests count requests through Swept and answer them one by one.
 */
using ClientCore;
using static ClientCore.Dungeon.Type;

namespace Game.Tests;

/// <summary>The window of the crusade, where the test is the game server.</summary>
public sealed class CrusadeWindowTests : IDisposable
{
    private const int FirstLevel = 301001;

    private readonly SessionStage game = new();

    public CrusadeWindowTests()
    {
        game.AddTestWindows("OstrevandCrusadeShopUI", "EndlessTowerUI");
        game.SignIn();
        // Gives the signed-in player the BattlePoint that the window must show with a separator,
        // as 12,345.
        Global.player = new Player { Name = "Ann", Level = 20, BattlePoint = 12345 };
    }

    /// <summary>
    /// The values themselves mean nothing; what counts is how many there are. The requests are read
    /// again at each use, so the loops that wait see new ones.
    /// </summary>
    private IEnumerable<int> Swept => game.Requests.OfType<C2S_RaidsOstrevandCrusade>().Select(static _ => 1);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ItAsksForAllThatItShows()
    {
        var window = Open(Info(passed: 3));
        game.UntilAsked<C2S_GetEndlessTowerCards>();
        // Both the three requests and their order are checked. Take(3) leaves out later ones that
        // would pass the same filter.
        Assert.Equal(
            ["GetOstrevandCrusadeInfo", "GetDungeons 6", "GetDisposableCommodities T_OstrevandCrusade"],
            game.Requests.Select(RequestText.Of).Where(static r => r.Contains("Crusade") || r.StartsWith("GetDungeons") || r.Contains("Disposable")).Take(3));
        // Open gives three stars to each of the first three levels, hence x9.
        Assert.Equal(("Team Vemt: 12,345", "x9", "Challenge"), (window.textTotalBattlePoint.Text, window.mTotalStarNum.Text, window.mFightBtnText.Text));
        Assert.Equal("Free Reset Attempts: 1", window.mLastChallengeNum.Text);
        // Cells that are switched off are skipped, and exactly one of the others may be selected.
        // With three levels passed, that is the fourth.
        var next = window.mStageScroll.Cells.Single(static c => c.Object.IsSwitchedOn && c.Object.Get<UGUI_OstrevandCrusadeElement>()!.mSelect.IsSwitchedOn);
        Assert.Equal("4", next.Object.Get<UGUI_OstrevandCrusadeElement>()!.floor.Text);
    }

    [Fact]
    public void OnePressSweepsAllThatWasWonWell()
    {
        // One level is passed and three can be swept, so levels 2 and 3 remain, which makes two
        // requests.
        var window = Open(Info(passed: 1, sweepable: 3));
        Assert.Equal("Sweep", window.mFightBtnText.Text);
        // The second click of the pair must not start another sweep: the count below has to be
        // exactly 1 and then 2.
        game.DoubleClick("fight");
        for (var i = 1; i <= 2; i++)
        {
            game.Until(() => Swept.Count() == i);
            game.Receive(new S2C_RaidsOstrevandCrusade { Info = { Result = DungeonRaids.Result.R_Ok, Settlement = new() { Gold = 100 * i, ChallengeCoin = i } } });
        }

        Assert.Contains("Stage 2", game.Texts);
        Assert.Contains("+200", game.Texts);
        // Two seconds without a further answer show that the chain ends after the last level that
        // can be swept.
        game.Runtime.Advance(2);
        Assert.Equal(2, Swept.Count());
        game.Click("closeRaid");
        // An answer that arrives after the list was closed carries no result, and it must not be
        // reported as a failure.
        game.Receive(new S2C_RaidsOstrevandCrusade());
        Assert.DoesNotContain("Sweep failed.", game.Texts);
    }

    [Fact]
    public void TheListOfALongSweepFollowsItsNewestRow()
    {
        var window = Open(Info(passed: 0, sweepable: 7));
        game.Click("fight");
        // Six of seven sweeps are answered, so the chain is still running while the position of
        // the list is checked.
        for (var i = 1; i <= 6; i++)
        {
            game.Until(() => Swept.Count() == i);
            game.Receive(new S2C_RaidsOstrevandCrusade { Info = { Result = DungeonRaids.Result.R_Ok, Settlement = new() } });
        }

        game.Runtime.Advance(0.5);
        // A vertical position of 0 is the end of the list where the newest row stands.
        Assert.Equal(0, window.mSweepGrid.Object.GetInParents<Engine.ScrollView>()!.NormalizedPosition.Y, 0.01);
    }

    [Fact]
    public void WhoClosesTheSweepStopsIt()
    {
        Open(Info(passed: 0, sweepable: 3));
        game.Click("fight");
        game.Until(() => Swept.Any());
        game.Receive(new S2C_RaidsOstrevandCrusade { Info = { Result = DungeonRaids.Result.R_Ok, Settlement = new() } });
        game.Click("closeRaid");
        game.Runtime.Advance(2);
        // Another request is sent as a marker. Once it has arrived, a second sweep would have been
        // seen too, so a single one proves that closing has broken the chain.
        game.Client.getEndlessTowerInfo();
        game.UntilAsked<C2S_GetEndlessTowerInfo>();
        Assert.Single(Swept);
    }

    /// <summary>
    /// At level 0 without a failure there is nothing to reset and a notice says so. A failure at
    /// level 0 is enough for the question, and the second row shows it without a price. In the
    /// third row two levels are passed and the price of 50 must be named first.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, false)]
    [InlineData(0, true, 0, true)]
    [InlineData(2, false, 50, true)]
    public void WhoFailedAtTheFirstLevelMayBeginAnewAsWell(int passed, bool hasFailed, int price, bool isAsked)
    {
        Open(Info(passed, hasFailed: hasFailed, price: price));
        game.Click("reset");
        Assert.Equal(isAsked, Message.Instance.Shown is not null);
        Assert.Equal(!isAsked, game.Texts.Contains("You are at the first stage already."));
        if (!isAsked)
            return;
        Assert.Equal(price > 0, Message.Instance.Shown!.Box.szContent.StartsWith($"This costs {price} Diamonds."));
        Message.Instance.Shown.Box.callback!(true, false);
        game.UntilAsked<C2S_ResetOstrevandCrusade>();
        // The server may still refuse after the player has agreed, and the reason has to be told.
        game.Receive(new S2C_ResetOstrevandCrusade { Result = SysError.E_MaxNum });
        Assert.Contains("There are no more resets left for your current VIP level.", game.Texts);
    }

    [Fact]
    public void TheFightLeadsToTheTeamWithItsWoundsAndBack()
    {
        Open(Info(passed: 2));
        game.Click("fight");
        game.UntilOpen("FormationFightUI");
        // The cards must be known before the main team arrives, because its slots name heroes by
        // index alone.
        for (var i = 0; i < 6; i++)
            ClientData.CardsData.Cards.Add(new Card { Index = 10 + i, ID = 100021 + i, Life = 100, CurLife = 100 });
        game.Receive(new S2C_GetMainTeam { Infos = [.. Enumerable.Range(0, 6).Select(static i => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = 10 + i })] });
        // Covers the three cases: 25 of 100 shows a life bar, no CurLife means 0 and so also the
        // mark of death, and 100 of 100 shows neither.
        game.Receive(new S2C_GetEndlessTowerCards { Cards = [new() { Index = 10, Life = 100, CurLife = 25 }, new() { Index = 11, Life = 100 }, new() { Index = 12, Life = 100, CurLife = 100 }] });
        var team = UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI")!.mheros;
        Assert.Equal([true, true, false], team.Take(3).Select(static place => place.mLifeBar!.Object.Parent!.IsActive));
        Assert.Equal([false, true, false], team.Take(3).Select(static place => place.mDeathState!.IsActive));
        Assert.Contains("Reserves – they step in for those who fall", game.Texts);
        game.Receive(new S2C_StartOstrevandCrusadeBattle { Result = Dungeon.StartResult.SR_OstrevandCrusadeFailed });
        game.UntilText("None of these heroes can fight on. Take others, or reset the crusade.");

        game.Click("closeBtn");
        // Closing takes a moment, and only then is the window gone and the crusade in sight again.
        game.Runtime.Advance(0.5);
        Assert.Null(UIManager.Instance.getUI("FormationFightUI"));
        Assert.Contains("Ostrevand Crusade", game.Texts);
    }

    [Fact]
    public void TheEndOfTheCrusadeIsTold()
    {
        // With all twelve levels passed there is no next one, which the server tells as -1.
        Open(Info(passed: 12, next: -1));
        game.Click("fight");
        Assert.Equal("All stages are cleared.", Message.Instance.Shown!.Box.szContent);
    }

    /// <summary>
    /// Unless next is given, the level to fight follows from those passed: 3 gives 301001 + 3 =
    /// 301004, the fourth. A price and a free reset exclude each other, so a price above 0 sets the
    /// free ones to 0.
    /// </summary>
    private static Dungeon.OstrevandCrusadeInfo Info(int passed, int sweepable = 0, bool hasFailed = false, int? next = null, int price = 0) =>
        new() { CurLevel = passed, MaxLevel = 12, CurDungeonID = next ?? FirstLevel + passed, MaxRaidsLevel = sweepable, FreeRefreshNum = price > 0 ? 0 : 1, RefreshPrice = price, Failed = hasFailed };

    /// <summary>
    /// The window must be open before the answers come. The stars don't depend on info: the first
    /// three of the twelve levels have three each, whatever was passed.
    /// </summary>
    private UGUI_OstrevandCrusadeUI Open(Dungeon.OstrevandCrusadeInfo info)
    {
        var window = game.Open<UGUI_OstrevandCrusadeUI>("OstrevandCrusadeUI");
        game.Receive(new S2C_GetOstrevandCrusadeInfo { Info = info });
        game.Receive(new S2C_GetDungeons
        {
            Selector = (int)T_OstrevandCrusade, Dungeons = [.. Enumerable.Range(0, 12).Select(i => new Dungeon.MetaData { ID = FirstLevel + i, Star = i < 3 ? 3 : 0 })]
        });
        return window;
    }
}
