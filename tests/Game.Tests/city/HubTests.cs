/*
 * Tests the hub window, ActionSelectUI: how it opens modes, locks them, and shows what the server
 * reports. The constructor signs in and sets level and gates; tests then open the hub, click its
 * buttons and pass server messages in through Receive. No real server answers, so a reply exists
 * only when a test sends it.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game.Tests;

/// <summary>The window that leads to the modes besides the campaign, where the test is the game server.</summary>
public sealed class HubTests : IDisposable
{
    private readonly SessionStage game = new();

    public HubTests()
    {
        game.AddTestWindows("OstrevandCrusadeUI", "HolloksExpulsionUI", "WayOfTower", "PvPBattleUI");
        game.SignIn();
        // Level 20 meets the first two gates exactly and misses the two at 21 by one, which is
        // what the lock test relies on.
        Global.player = new Player { Level = 20 };
        GameStage.OpenAt((SOFT_EndlessTower, 20), (SOFT_HolloksExpulsion, 20), (SOFT_Mine, 21), (SOFT_PVP_Siege, 21));
    }

    private static bool IsOpen(string window) => UIManager.Instance.getUI(window) is not null;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AModeTakesThePlaceOfTheHubAndLeadsBackToIt()
    {
        game.Open<UGUI_ActionSelectUI>("ActionSelectUI");
        game.Click("endlessTowerBtn");
        Assert.Equal((true, false, "ActionSelectUI"), (IsOpen("OstrevandCrusadeUI"), IsOpen("ActionSelectUI"), Global.mCurrentMainUI));
        UIManager.Instance.CloseUI("OstrevandCrusadeUI");
        // Leaving the mode brings the hub back and resets mCurrentMainUI, so the hub's own exit
        // leads to the city.
        UIManager.Instance.ClickExcitOneUI("OstrevandCrusadeUI");
        Assert.Equal((true, "MainUI"), (IsOpen("ActionSelectUI"), Global.mCurrentMainUI));
    }

    [Fact]
    public void WhatIsStillClosedSaysWhen()
    {
        var hub = game.Open<UGUI_ActionSelectUI>("ActionSelectUI");
        Assert.Equal(["PvEBtn", "mineBtn"], hub.mModes.Where(static mode => mode.mLock.IsSwitchedOn).Select(static mode => mode.Object.Name));
        game.Click("mineBtn");
        Assert.Contains("Feeding Ground unlocks at Lv.21.", game.Texts);
        // With its window removed, the mode can't open, and the hub must stay rather than leave
        // the player with nothing.
        game.Remove("ActiveDungeonUI");
        game.Click("activeBtn");
        Assert.True(IsOpen("ActionSelectUI"));
    }

    [Fact]
    public void TheBossIsMetWhileItIsThere()
    {
        game.Open<UGUI_ActionSelectUI>("ActionSelectUI");
        game.Click("holloksExpulsion");
        game.Receive(new S2C_GetHolloksExpulsionInfo());
        // The reply just received has Valid unset, so this click is refused; the same click after
        // a valid one opens the window.
        game.Click("holloksExpulsion");
        Assert.Contains("Holloks Expulsion is not started yet.", game.Texts);
        Assert.False(IsOpen("HolloksExpulsionUI"));
        game.Receive(new S2C_GetHolloksExpulsionInfo { Info = { Valid = true } });
        game.Click("holloksExpulsion");
        Assert.True(IsOpen("HolloksExpulsionUI"));
    }

    [Fact]
    public void ATowerThatCanBeClimbedHasADot()
    {
        var hub = game.Open<UGUI_ActionSelectUI>("ActionSelectUI");
        var dot = hub.mModes.First(static mode => mode.Object.Name == "wayoftower").mHint;
        // Names 7 as the tower's dungeon. An attempt left in dungeon 8 must not light the dot, nor
        // must a count of -1 for dungeon 7; only 7 with a count of 1 does.
        game.Receive(new S2C_RequestActivityTowerDungeon { DungeonID = 7 });
        game.Receive(new S2C_GetDungeonInfo { Detail = { ID = 8, ChallengeNum = 1 } });
        game.Receive(new S2C_GetDungeonInfo { Detail = { ID = 7, ChallengeNum = -1 } });
        Assert.False(dot.Object.IsActive);
        game.Receive(new S2C_GetDungeonInfo { Detail = { ID = 7, ChallengeNum = 1 } });
        Assert.True(dot.Object.IsActive);

        // News about other things leave it there.
        game.Receive(new S2C_NotifyWhatCanDo());
        Assert.True(dot.Object.IsActive);
    }
}
