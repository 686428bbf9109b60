using ClientCore;

namespace Game.Tests;

/// <summary>Which window the player finds in the city.</summary>
public sealed class ArrivalTests : IDisposable
{
    private readonly MapStage stage = new();

    private static SceneManager Maps => SceneManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OneWayBackIsTakenAtATime()
    {
        Global.IsBackFromArena = Global.IsBackFromPVP = true;
        Assert.Equal(("ArenaUI", "ArenaSelectUI"), Arrive());
        Assert.Equal(("PvPBattleUI", "MainUI"), Arrive());
        Assert.Equal(("MainUI", "MainUI"), Arrive());
    }

    [Fact]
    public void TheStoryOfABattleEndsInTheCity()
    {
        Global.EndDungeonAnimationID = 5;
        Assert.Equal("MainUI", Arrive().Window);
        Assert.Contains("StoryDialogUI opens", TestWindow.Story);
        Assert.Equal((5, false), (StoryDialogUI.mStoryID, StoryDialogUI.isBgAlpha));
    }

    [Fact]
    public void NewsComeFirstAfterSigningIn()
    {
        Global.player = new Player { Level = 2 };
        Global.features = [GameFeature.GF_MineText];
        Global.isLogining = true;
        Assert.Equal("SystemNoticeUI", Arrive().Window);
        Assert.Equal("MainUI", Arrive().Window);
    }

    [Theory]
    [InlineData(typeof(WorldBossErrand), false, "HolloksExpulsionUI")]
    [InlineData(typeof(CrusadeErrand), false, "OstrevandCrusadeUI")]
    [InlineData(typeof(CitySearchErrand), false, "VesmarSearchUI")]
    [InlineData(typeof(CavernsErrand), false, "ActiveDungeonUI")]
    [InlineData(typeof(WayOfTowerErrand), true, "WayOfTower")]
    [InlineData(typeof(StageErrand), false, "DungeonSceneUI")]
    [InlineData(typeof(StageErrand), true, "DungeonInfoUI")]
    [InlineData(typeof(StageErrand), false, "HeroDetailInfoUI", "HeroDetailInfoUI", "")]
    [InlineData(typeof(StageErrand), true, "DungeonInfoUI", "HeroDetailInfoUI", "HeroDetailInfoUI")]
    public void ABattleLeadsOnOrAgain(Type errand, bool isAgain, string window, string heroWindow = "", string heroWindowAfter = "")
    {
        DungeonManager.Begin(new Dungeon(), (Errand)Activator.CreateInstance(errand)!, 60).onLeaveDungeon(
            isAgain ? NextNormalDungeonOver.Cycle : NextNormalDungeonOver.Continue);
        UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = heroWindow;
        Assert.Equal(window, Arrive().Window);
        Assert.Equal((heroWindowAfter, NextNormalDungeonOver.None), (UGUI_HeroUIBase.heroUINameBeforeEnterDungeon, Maps.nextNormalDungeonOver));
    }

    [Fact]
    public void AHeroWhoHasJoinedIsPresentedOnTheWay()
    {
        stage.AddTestWindows("ContinuePage");
        CardTemplate hero = new();
        DungeonManager.Begin(new Dungeon(), new StageErrand { Newcomer = hero }, 60).onLeaveDungeon(NextNormalDungeonOver.Continue);
        Assert.Equal("ContinuePage", Arrive().Window);
        Assert.Contains("DungeonSceneUI opens", TestWindow.Story);
        Assert.Equal((hero, true), (UGUI_ContinuePage.mCard, UGUI_ContinuePage.isOnTheWay));
    }

    /// <returns>The window that opened, and the one that the way back leads to.</returns>
    private (string Window, string Main) Arrive()
    {
        TestWindow.Story.Clear();
        Maps.OnRealStartLoadMap(1, MapType.MT_City);
        stage.Arrive();
        return (TestWindow.Story.Last(static line => line.EndsWith(" opens", StringComparison.Ordinal)).Split(' ')[0], Global.mCurrentMainUI);
    }
}
