using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>Which buttons a player finds in the city, and how new ones come.</summary>
public sealed class CityTutorialTests : IDisposable
{
    private readonly CityScreen city = new("TrainingUI", "ActiveDungeonUI", "WayOfTower", "PvPBattleUI", "ArenaSelectUI", "ArenaUI", "MailUI");

    public void Dispose() => city.Dispose();

    [Theory]
    [InlineData(1, 0, "halloffame jewel training special")]
    [InlineData(1, 1, "cardDraw halloffame jewel training special")]
    [InlineData(2, 0, "cardDraw HeroFormation halloffame jewel training special")]
    [InlineData(12, 18, "cardDraw HeroFormation DailyAchieve Arena Friend halloffame jewel training special")]
    [InlineData(61, 0, "cardDraw HeroFormation Halidon Recycle DailyAchieve Arena Activity Ranking Guild Achieve Friend halloffame jewel training special")]
    public void ButtonsAppearAsThePlayerGetsOn(int level, int step, string seen)
    {
        (CityScreen.Player.Level, Global.GuideStep) = (level, step);
        city.Main.setGuideData();

        // News of the player changes nothing about it.
        city.Main.onGetPlayer(CityScreen.Player);
        UGUI_MainUIIconHide[] buttons = [.. city.Main.Object.GetInChildren<UGUI_MainUIIconHide>()];
        Assert.Equal(seen.Split(' ').Length, buttons.Length);
        Assert.All(seen.Split(' '), name => Assert.Contains(buttons, b => b.Object.Name.Contains(name, StringComparison.Ordinal)));
        Assert.Equal(1140 - 92 * city.Main.rightBottomHideBtnList.Count(static b => !b.IsActive), city.Main.mRightBottomImageRect.Width);
    }

    [Theory]
    [InlineData(2, "")]
    [InlineData(3, "Sign SevenDaysGoal")]
    [InlineData(8, "Sign SevenDaysGoal Festival")]
    [InlineData(10, "Sign SevenDaysGoal Festival InitialRecharge monthCard")]
    public void BeginnersFindFewEvents(int level, string seen)
    {
        CityScreen.Player.Level = 1;
        city.Main.onGetActivityList([.. new[] { 5, 13, 22, 101 }.Select(static id => new Activity { ID = id, HasReward = true })]);
        CityScreen.Player.Level = level;
        city.Main.UpdateMainZoneButton();
        Assert.Equal(seen, string.Join(' ', city.Find("events").Children.Where(static c => c.IsSwitchedOn).Select(static c => c.Name)));

        // Whoever isn't taught knows such games.
        Global.OpenGuide = false;
        city.Main.UpdateMainZoneButton();
        Assert.True(city.Find("InitialRecharge").IsActive);
    }

    [Fact]
    public void RankingsNeedAServerThatHasThem()
    {
        CityScreen.Player.Level = 61;
        Global.features = [];
        city.Main.setGuideData();
        Assert.DoesNotContain("Rankings", city.Texts);
    }

    [Theory]
    [InlineData(8, 17, null)]
    [InlineData(9, 17, "GuideStepArena")]
    [InlineData(20, 17, "GuideStepArena")]
    [InlineData(20, 18, "GuideActivityDungeon")]
    [InlineData(20, 12, "GuideStep12")]
    [InlineData(26, 18, null)]
    [InlineData(40, 18, "GuideMoba")]
    [InlineData(50, 18, "GuidePVP")]
    [InlineData(61, 17, null)]
    public void ALessonComesAtItsLevel(int level, int step, string? lesson)
    {
        (CityScreen.Player.Level, Global.GuideStep) = (level, step);
        city.Main.setGuideData();
        city.Runtime.Advance(1);
        Assert.Equal(lesson, GameUpdate.Instance.Get<GuideStepBase>()?.GetType().Name);
    }

    [Fact]
    public void ALessonComesOnceAndInPeace()
    {
        GuideManager.Instance.InitManager();
        (CityScreen.Player.Level, Global.GuideStep) = (10, 17);
        SystemsOnOff.Instance.OnGetInfos([new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_Arena, OpenLevel = 11 }], [], []);
        Assert.False(Begins());

        CityScreen.Player.Level = 11;
        city.Open<TestWindow>("MailUI");
        Assert.False(Begins());
        UIManager.Instance.CloseUI("MailUI");
        city.Runtime.Advance(4);
        Assert.Equal("btn_Arena", GuideManager.Instance.GetMaskPanelButtons()?.Name);

        city.Click("skip");
        city.Click("okBtn");
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        Assert.False(Begins());

        bool Begins()
        {
            city.Main.setGuideData();
            city.Runtime.Advance(2);
            return GameUpdate.Instance.Get<GuideStepBase>() is not null;
        }
    }

    [Fact]
    public void ANewButtonComesIntoItsColours()
    {
        (CityScreen.Player.Level, Global.GuideStep) = (1, 0);
        city.Main.setGuideData();
        city.Main.Run(city.Main.showUnlockEffect(MainUIIconHideType.MUIHT_CardDrawBtnHide));
        city.Runtime.Advance(1);
        Assert.DoesNotContain("Draw", city.Texts);
        Assert.Equal(Looks.Grey, city.Find("cardDrawBtn").Get<Image>()!.Look);
        city.Runtime.Advance(1.2);
        Assert.Contains("Draw", city.Texts);
        Assert.Null(city.Find("cardDrawBtn").Get<Image>()!.Look);
        city.Main.onGetPlayer(CityScreen.Player);
        city.Click("cardDrawBtn");
    }
}
