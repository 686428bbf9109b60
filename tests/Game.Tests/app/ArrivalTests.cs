/*
 * Checks which window opens when the player arrives in the city after a battle, a story or signing
 * in. A test first sets what is pending, either in the global state or by beginning a dungeon and
 * leaving it with onLeaveDungeon. Arrive then loads the city and takes the name of the window that
 * opened last from TestWindow.Story. Where a test arrives twice, the second time shows that the
 * pending thing has been used up.
 */
using ClientCore;
using static Game.NextNormalDungeonOver;

namespace Game.Tests;

/// <summary>Which window the player finds in the city.</summary>
public sealed class ArrivalTests : IDisposable
{
    private readonly MapStage stage = new();

    private static SceneManager Maps => SceneManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void WhoeverComesFromABattleIsLedBackOnce()
    {
        WayBack.Current.Errand = new ArenaErrand();
        Assert.Equal("ArenaUI", Arrive());
        // The errand has done its work with the first arrival, so the next one ends at the main
        // window.
        Assert.Equal("MainUI", Arrive());
    }

    [Fact]
    public void TheStoryOfABattleEndsInTheCity()
    {
        Global.EndDungeonAnimationID = 5;
        Assert.Equal("MainUI", Arrive());
        // The story opens on the way and the main window after it. Arrive tells only of the last,
        // so the story is looked for in the notes.
        Assert.Contains("StoryDialogUI opens", TestWindow.Story);
        Assert.Equal((5, false), (StoryDialogUI.mStoryID, StoryDialogUI.isBgAlpha));
    }

    [Fact]
    public void NewsComeFirstAfterSigningIn()
    {
        Global.player = new Player { Level = 2 };
        Global.features = [GameFeature.GF_MineText];
        Global.isLogining = true;
        Assert.Equal("SystemNoticeUI", Arrive());
        // The news are shown for the sign-in only, not for each arrival.
        Assert.Equal("MainUI", Arrive());
    }

    /// <param name="from">The window that led to the stage.</param>
    [Theory]
    [InlineData(typeof(WorldBossErrand), Continue, "HolloksExpulsionUI")]
    [InlineData(typeof(WorldBossErrand), None, "HolloksExpulsionUI")]
    [InlineData(typeof(CrusadeErrand), Continue, "OstrevandCrusadeUI")]
    [InlineData(typeof(CitySearchErrand), Continue, "VesmarSearchUI")]
    [InlineData(typeof(CavernsErrand), Continue, "ActiveDungeonUI", "ActiveDungeonUI")]
    [InlineData(typeof(WayOfTowerErrand), None, "WayOfTower")]
    [InlineData(typeof(WayOfTowerErrand), Cycle, "DungeonInfoUI")]
    [InlineData(typeof(StageErrand), Continue, "DungeonSceneUI")]
    [InlineData(typeof(StageErrand), Cycle, "DungeonInfoUI")]
    [InlineData(typeof(StageErrand), Continue, "HeroDetailInfoUI", "HeroDetailInfoUI")]
    [InlineData(typeof(StageErrand), Cycle, "DungeonInfoUI", "HeroDetailInfoUI")]
    [InlineData(typeof(StageErrand), None, "MainUI", "HeroDetailInfoUI")]
    public void ABattleLeadsOnOrAgain(Type errand, NextNormalDungeonOver next, string window, string? from = null)
    {
        // Only some rows name a window. With "HeroDetailInfoUI" a StageErrand leads back there on
        // Continue, to the main window on None, and to DungeonInfoUI on Cycle, where the window
        // makes no difference.
        if (from is not null)
            Global.mCurrentMainUI = from;
        // An invitation waits in each row, so that it has to be shown whatever window the battle
        // leads to.
        Global.mFriendNameAndGuildName.Add("Ann", new ChatTypes.WorldTypeNormalMsgJoinGuildInvitation("guild-1", "Dawn"));
        DungeonManager.Begin(new Dungeon(), (Errand)Activator.CreateInstance(errand)!, 60).onLeaveDungeon(next);
        // The parts of a tuple are worked out from left to right: Arrive runs first, and only then
        // is nextNormalDungeonOver read, which the arrival must have set back to None.
        Assert.Equal((window, None), (Arrive(), Maps.nextNormalDungeonOver));
        Assert.StartsWith("Your friend Ann invites you", Message.Instance.Shown?.Box.szContent);
    }

    [Fact]
    public void TheTowersPathHasMovedOnAfterAVictory()
    {
        stage.AddTestWindows("FightUI");
        var run = DungeonManager.Begin(new Dungeon(), new WayOfTowerErrand(), 60);
        Battle.Begin().Dungeon = run;
        // The victory has to come before the leaving. Without it the same errand and the same
        // Cycle lead to DungeonInfoUI, as a row of ABattleLeadsOnOrAgain shows.
        run.onPlayDungeonWinAnim();
        run.onLeaveDungeon(Cycle);
        Assert.Equal("WayOfTower", Arrive());
    }

    [Fact]
    public void AHeroWhoHasJoinedIsPresentedOnTheWay()
    {
        stage.AddTestWindows("ContinuePage");
        CardTemplate hero = new();
        DungeonManager.Begin(new Dungeon(), new StageErrand { Newcomer = hero }, 60).onLeaveDungeon(NextNormalDungeonOver.Continue);
        Assert.Equal("ContinuePage", Arrive());
        // The window of the errand opens as well, but before ContinuePage, which Arrive reports as
        // the last. The page gets the hero, and isOnTheWay is set.
        Assert.Contains("DungeonSceneUI opens", TestWindow.Story);
        Assert.Equal((hero, true), (UGUI_ContinuePage.mCard, UGUI_ContinuePage.isOnTheWay));
    }

    /// <returns>The window that opened.</returns>
    private string Arrive()
    {
        // Windows of an earlier arrival must not count. If none opens this time, Last throws and
        // the test fails.
        TestWindow.Story.Clear();
        Maps.OnRealStartLoadMap(1, MapType.MT_City);
        stage.Arrive();
        // A line such as "MainUI opens" gives "MainUI". Other lines of the story are passed over.
        return TestWindow.Story.Last(static line => line.EndsWith(" opens", StringComparison.Ordinal)).Split(' ')[0];
    }
}
