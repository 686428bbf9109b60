/*
 * Tests how a player gets out of windows: through buttons bound to Escape, through LeadTo and
 * LeadBack, and through HasWayBack, which tells whether there is anything to go back from. Each
 * test runs on a GameStage of its own, since xUnit builds the class anew per test and Dispose ends
 * the stage. A typical test registers windows, opens one, leads on from it, and then reads where
 * the player stands from UIManager.getUI and Global.mCurrentMainUI.
 */
using Engine;

namespace Game.Tests;

/// <summary>Escape.</summary>
public sealed class WayBackTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>A window that a player can close by hand must have a button that takes Escape. Nobody gets by without a name.</summary>
    [Fact]
    public void EveryWindowWithButtonsHasAWayBack()
    {
        var without = Windows.All
            .Where(static w => !w.Marks.HasFlag(WindowMarks.Outermost) && UIManager.Instance.Has(w.Name))
            .Select(w => (w.Name, Template: stage.Runtime.Single<Packages>().Resource<SceneObject>($"ui/{w.Name}")!))
            .Where(static w => w.Template.GetInChildren<Button>(withInactive: true).Any() &&
                !w.Template.GetInChildren<Hotkey>(withInactive: true).Any(static h => h.Keys.Contains(Key.Escape)))
            .Select(static w => w.Name);
        // The list is exact and in the order of Windows.All: a further window with buttons but no
        // Escape fails here, and so does one of these three once it gets a Hotkey for it.
        Assert.Equal(["BlackScreen", "CreatePlayerNameUI", "UpPartResource"], without);
    }

    [Fact]
    public void AWayThatLeadsNowhereLeavesAllAsItWas()
    {
        stage.AddTestWindows("ItemDetailUI");
        // With both targets removed, LeadTo and GotoDungeonByName have nowhere to go, so
        // ItemDetailUI must stay open. SystemNoticeUI further down can open, and there the window
        // does close.
        stage.Remove("VIPShopUI");
        stage.Remove("MonthCardUI");
        var window = stage.Open<UIBase>("ItemDetailUI");
        window.LeadTo("VIPShopUI");
        UGUI_Utility.GotoDungeonByName("MonthCardUI", BulidNameType.none, true);
        Assert.NotNull(UIManager.Instance.getUI("ItemDetailUI"));
        Assert.Equal("MainUI", Global.mCurrentMainUI);
        Assert.Contains("Not open yet.", stage.Texts);

        window.LeadTo("SystemNoticeUI");
        Assert.Null(UIManager.Instance.getUI("ItemDetailUI"));
    }

    [Fact]
    public void TheWayBackPassesOverAWindowThatIsGone()
    {
        stage.AddTestWindows("BagUI", "ArenaUI", "MailUI");
        var bag = stage.Open<UIBase>("BagUI");
        bag.LeadTo("ArenaUI");
        // This window was never opened here, so LeadBack from ArenaUI has to skip it and go on to
        // BagUI.
        Global.mCurrentMainUI = "HeroesCraftUI";
        UIManager.Instance.getUI("ArenaUI")!.LeadBack();
        Assert.NotNull(UIManager.Instance.getUI("BagUI"));
    }

    [Fact]
    public void WhoeverIsLedToAWindowAgainHasGoneBackThere()
    {
        stage.AddTestWindows("BagUI", "ArenaUI");
        stage.Open<UIBase>("BagUI").LeadTo("ArenaUI");
        UIManager.Instance.getUI("ArenaUI")!.LeadTo("BagUI");
        Assert.Equal("MainUI", Global.mCurrentMainUI);
    }

    [Fact]
    public void AWindowComesBackWithWhatItShowedThen()
    {
        stage.AddTestWindows("VIPUI", "ArenaUI");
        UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 5 });
        UIManager.Instance.getUI("VIPUI")!.LeadTo("ArenaUI");

        // In a battle it opens again, which is no part of the way.
        var battle = Battle.Begin();
        // This overwrites the static currentLevelIndex with 2. LeadBack must still bring back 5,
        // the value that VIPUI had when it led to ArenaUI.
        UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 2 });
        UIManager.Instance.CloseUI("VIPUI");
        battle.End();
        UIManager.Instance.getUI("ArenaUI")!.LeadBack();
        Assert.Equal(5, UGUI_VIPUI.currentLevelIndex);
    }

    [Fact]
    public void NobodyIsAskedToLeaveWhileABattleHasNoScreenYet()
    {
        SceneManager.Instance.mMapType = MapType.MT_EndlessTower;
        Assert.True(UIManager.Instance.HasWayBack);
    }

    /// <summary>The player gets the city's screen, and whoever looks after the game hears of it.</summary>
    [Fact]
    public void AnEmptyCityIsAFaultThatMendsItself()
    {
        stage.AddTestWindows("MainUI", "BagUI");
        (SceneManager.Instance.mMapType, Global.isInCityMap) = (MapType.MT_City, true);
        stage.Open<UIBase>("BagUI").CloseSelf();
        var mark = LogBook.Mark();
        // The exception comes out of Advance itself, so the caller learns of the fault although
        // MainUI has been opened again.
        Assert.Throws<InvalidOperationException>(() => stage.Runtime.Advance(2));
        Assert.Contains(LogBook.OwnSince(mark), static line => line.Contains("The city was left without a window", StringComparison.Ordinal));
        Assert.NotNull(UIManager.Instance.getUI("MainUI"));
    }

    /// <summary>
    /// LoginUI alone leaves nothing to go back from, but a second window over it does. In the first
    /// row LoginUI is asked for twice and still counts as one.
    /// </summary>
    [Theory]
    [InlineData("LoginUI", false)]
    [InlineData("SystemNoticeUI", true)]
    [InlineData("ReconnectUI", true)]
    public void LeavingIsAskedForWhereNothingIsLeftToClose(string window, bool hasWayBack)
    {
        Assert.False(UIManager.Instance.HasWayBack);
        stage.AddTestWindows("LoginUI");
        UIManager.Instance.OpenUIAsync("LoginUI");
        UIManager.Instance.OpenUIAsync(window);
        stage.Runtime.Advance();
        Assert.Equal(hasWayBack, UIManager.Instance.HasWayBack);
    }
}
