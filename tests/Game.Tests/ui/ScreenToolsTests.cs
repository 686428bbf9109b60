/*
 * Checks the small services of UIManager: texts for times, numbers and qualities, the parsing of
 * rewards, cells of a grid, click sounds, head pictures, the resource bar and the jump to a stage.
 * The test framework makes a new object for each case, and the stage is built before the UIManager
 * is fetched, because fields start in the order they are written. Tests of pure texts just call
 * the manager. The others describe a window as text, open it on the stage, act on it and look at
 * what became of its objects. Dispose ends the stage after each case.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class ScreenToolsTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly UIManager tools = UIManager.Instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The three texts treat the same seconds differently. 90061 is one day, one hour, one minute
    /// and one second: the words name the largest unit alone, the full form lets its hours run past
    /// a day to 25, and the small form drops the hours and keeps 1:01. Thirty days already read as
    /// a month.
    /// </summary>
    [Theory]
    [InlineData(59, "59 sec", "00:00:59", "<size=32>0</size>:59")]
    [InlineData(60, "1 min", "00:01:00", "<size=32>1</size>:00")]
    [InlineData(3725, "1 hour", "01:02:05", "<size=32>2</size>:05")]
    [InlineData(90061, "1 day", "25:01:01", "<size=32>1</size>:01")]
    [InlineData(2592000, "1 month", "720:00:00", "<size=32>0</size>:00")]
    public void TimesRead(int seconds, string inWords, string full, string small)
    {
        Assert.Equal(inWords, tools.GetCountDownTime(seconds));
        Assert.Equal(full, tools.ShowTimeBySecond(seconds));
        Assert.Equal(small, tools.GetCountDownWithoutHour(seconds));
    }

    [Fact]
    public void NumbersNamesAndQualitiesRead()
    {
        // Time that has run out reads as zero, without a minus sign.
        Assert.Equal("<size=32>0</size>:00", tools.GetCountDownWithoutHour(-5));
        Assert.Equal("1,234,567", tools.getNumLagerLakh(1234567));
        // This second falls at 01:46:40 UTC, so a conversion to a zone two hours or more west of
        // UTC would give the day before.
        Assert.Equal("2001.09.09", tools.GetTimeUnixTimestamp(1000000000));
        // A Chinese character counts double: three of them make 6, and the two Latin letters bring
        // it to 8.
        Assert.Equal(8, tools.CountStringNum("英雄们ab"));
        Assert.Equal("<color=#c236e0>x</color>", tools.setTextColor(3, "x"));
        Assert.All([1, 5, 10, 16, 21], q => Assert.Equal("", tools.GetQualityLabel(q)));
        Assert.Equal("<color=#02c530>+3</color>", tools.GetQualityLabel(4));
        Assert.Equal("<color=#ec6f00>+4</color>", tools.GetQualityLabel(20));
    }

    [Fact]
    public void RewardsComeAsTexts()
    {
        // The middle entry, a lone empty text, yields no reward, so the item that follows it moves
        // up to index 1. Its fields are the kind 8, the item type 7, the id and the number.
        var rewards = tools.ParseRewards(JsonForm.Parse("""[["0","500"],[""],["8","7","1001021","10"]]"""));
        Assert.Equal((AttributeType.AT_Gold, 500), rewards[0] is NReward gold ? (gold.Type, gold.Value) : default);
        Assert.Equal((Item.Type.T_Fragment, 1001021, 10), rewards[1] is IReward item ? (item.ItemType, item.ItemID, item.ItemNum) : default);
        Assert.Equal(2, rewards.Count);
        // A number that cannot be read ends the parsing with an exception, unlike the empty entry
        // above.
        Assert.Throws<FormatException>(() => tools.ParseRewards(JsonForm.Parse("""[["0","many"]]""")));
    }

    [Fact]
    public void CellsAreCopiedCountedAndUsedAgain()
    {
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              grid cells size=400,10 cell=90,100 gap=10,10 margin=0,5 columns=4
                button cell active=no
            """);
        var grid = stage.Open<TestWindow>("BagUI").Object.Find("cells")!.Get<GridLayout>()!;
        var template = grid.Object.Child("cell")!;
        var cells = Enumerable.Range(0, 5).Select(i => tools.AddChildElementByTemplete(template, $"{i}")).ToArray();
        // Five cells in four columns need two rows.
        tools.ReCalculateGridRect(grid);
        Assert.Equal(230, grid.Object.Get<Rect>()!.Height);

        tools.DisableAllChildElement(grid.Object);
        // With reuse, the switched off child of that name comes back. Without it, a second child
        // of the same name is made.
        Assert.Same(cells[2], tools.AddChildElementByTemplete(template, "2", reuse: true));
        Assert.NotSame(cells[2], tools.AddChildElementByTemplete(template, "2"));
        tools.ClearNoActiveChildElment(grid);
        // Of the five cells, those still switched off are gone, and what remains fits into one
        // row. The template is switched off too, but has to survive.
        Assert.Equal(110, tools.getReCalculateGridRectSize(grid));
        Assert.True(template.Exists());
    }

    [Fact]
    public void EveryButtonClicksUnlessThePlayerWantsSilence()
    {
        stage.AddTestWindows("BagUI");
        var sounds = stage.Runtime.Single<SoundStage>().Sources;
        // PlayCount adds up over both rounds, so the silent one must leave it at 1. With the order
        // turned round, the first round would end at 0.
        foreach (var wantsSound in new[] { true, false })
        {
            Global.isAudioOpen = wantsSound;
            var window = stage.Open<TestWindow>("BagUI");
            window.InitUI();
            stage.Click("BagUIBtn");
            Assert.Equal(1, sounds.Where(static s => s.Sound == "click").Sum(static s => s.PlayCount));
        }
    }

    [Fact]
    public void RowsOfLongListsClickToo()
    {
        stage.Add("BagUI", "window BagUI\n  TestWindow\n  list rows size=400,300\n    box content top=0 pivot=0.5,1 size=400,100\n      button row size=400,100");
        var window = stage.Open<TestWindow>("BagUI");
        window.InitUI();
        var list = window.Object.Find("rows")!.Get<RecycledList>()!;
        (list.Count, list.Fill) = (2, static (row, index) => row.Name = $"row{index}");
        // Refill is what makes the rows and lets Fill name them, so row1 cannot be clicked before.
        // It runs after InitUI, and the new rows must click as well.
        list.Refill();
        stage.Click("row1");
        Assert.Equal(1, stage.Runtime.Single<SoundStage>().Sources.Where(static s => s.Sound == "click").Sum(static s => s.PlayCount));
    }

    /// <summary>
    /// An id with an item row, such as the crown in TestTables, takes the icon of that row. 1021 is
    /// used as the picture's own name, and 0 falls back to a default head.
    /// </summary>
    [Theory]
    [InlineData(TestTables.HeadIcon, "Icon/crown")]
    [InlineData(1021, "HeadIcon/1021")]
    [InlineData(0, "HeadIcon/100021")]
    public void PlayersShowTheHeadThatTheyChose(int head, string picture) =>
        Assert.Equal(picture, tools.GetHeadSprite(head, "HeadIcon")?.Path);

    [Fact]
    public void TheUpperWindowShowsTheResourceBar()
    {
        stage.AddTestWindows("JewelUI", "MailUI", "FriendUI");
        var jewels = Bar("JewelUI");
        jewels.showFrag();
        Assert.Equal(("JewelUI", new Vector2(1280, 100), new Vector2(0, 360)),
            (jewels.mParentUIName, jewels.Get<Rect>()!.Size, jewels.Get<Rect>()!.PointToCanvas(Vector2.Zero)));
        var mail = Bar("MailUI");
        var friends = Bar("FriendUI");
        Assert.Equal((false, false, true), Seen());
        // MailUI lies below FriendUI, so closing it must not move the bar.
        tools.CloseUI("MailUI");
        Assert.Equal((false, false, true), Seen());

        // It is as the window left it.
        tools.CloseUI("FriendUI");
        Assert.Equal((true, false, false), Seen());
        Assert.True(jewels.mJewelFragObject.IsActive);

        UGUI_UpPartResource Bar(string window) => tools.GetUpPartResaurcePanel(stage.Open<TestWindow>(window).Object)!.Get<UGUI_UpPartResource>()!;

        (bool, bool, bool) Seen() => (jewels.mTopResurcePart.IsActive, mail.mTopResurcePart.IsActive, friends.mTopResurcePart.IsActive);
    }

    [Fact]
    public void AStageLeadsBackToWhereItWasLookedFor()
    {
        stage.AddTestWindows("DungeonInfoUI", "ActiveDungeonUI", "ItemDetailUI");
        tools.JumpToDungeonByID(5);
        Assert.Contains("The dungeon does not exist.", stage.Texts);

        stage.Open<TestWindow>("ItemDetailUI");
        tools.JumpToDungeonByID(TestTables.Stage);
        // The info window replaces ItemDetailUI, whose name is kept as the place to return to.
        Assert.Equal(("ItemDetailUI", TestTables.Stage), (Global.mCurrentMainUI, UGUI_DungeonInfoUI.mDungeonID));
        Assert.Equal((true, false), (tools.getUI("DungeonInfoUI") is not null, tools.getUI("ItemDetailUI") is not null));

        // This stage differs from the one above in its second column in TestTables, and that leads
        // to the other window.
        tools.JumpToDungeonByID(TestTables.ActivityStage);
        Assert.NotNull(tools.getUI("ActiveDungeonUI"));
    }
}
