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
    [InlineData(NextNormalDungeonOver.Continue, DungeonTypeToScene.DT_HolloksExpulsion, "", "HolloksExpulsionUI", "")]
    [InlineData(NextNormalDungeonOver.Continue, DungeonTypeToScene.DT_Normal, "", "DungeonSceneUI", "")]
    [InlineData(NextNormalDungeonOver.Cycle, DungeonTypeToScene.DT_Normal, "", "DungeonInfoUI", "")]
    [InlineData(NextNormalDungeonOver.Continue, DungeonTypeToScene.DT_Hero, "HeroDetailInfoUI", "HeroDetailInfoUI", "")]
    [InlineData(NextNormalDungeonOver.Cycle, DungeonTypeToScene.DT_Hero, "HeroDetailInfoUI", "DungeonInfoUI", "HeroDetailInfoUI")]
    public void ABattleLeadsOnOrAgain(NextNormalDungeonOver choice, DungeonTypeToScene family, string heroWindow, string window, string heroWindowAfter)
    {
        (Maps.nextNormalDungeonOver, DungeonManager.Instance.mDungeonTypeToScene) = (choice, family);
        UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = heroWindow;
        Global.IsBackFromArena = true;
        Assert.Equal(window, Arrive().Window);
        Assert.Equal((heroWindowAfter, NextNormalDungeonOver.None, true), (UGUI_HeroUIBase.heroUINameBeforeEnterDungeon, Maps.nextNormalDungeonOver, Global.IsBackFromArena));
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
