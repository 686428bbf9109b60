/*
 * Tests UIManager's handling of windows: the order in which they open, their depth, what closing
 * leaves behind, when the city is hidden, and the box for waiting. The constructor registers
 * simple TestWindows under real names, and each of these writes its opening and closing into the
 * shared TestWindow.Story. Tests compare that story, or the open windows and their depths, with
 * what is expected. Some hook into WhenOpened or a Farewell component to act while a window is
 * just opening or closing.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class WindowManagerTests : IDisposable
{
    private readonly GameStage stage = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the stage already exists when the manager is
    /// fetched.
    /// </summary>
    private readonly UIManager windows = UIManager.Instance;

    public WindowManagerTests() => stage.AddTestWindows(
        "BagUI", "MailUI", "FriendUI", "SignUI", "FightUI", "GuideUI", "MainUI", "LoginUI", "VIPUI", "DailyAchieveUI",
        "HeroHalidomUI", "ItemDetailUI", "CardDrawUI", "FormationMainUI");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AWindowThatOpensAnotherEndsUpBelowIt()
    {
        // BagUI asks for MailUI while it is still opening. The request has to wait until BagUI is
        // done and its caller has been told, or MailUI would end up below at 100 instead of 200.
        TestWindow.WhenOpened["BagUI"] = () => windows.OpenUIAsync("MailUI", (name, _) => TestWindow.Story.Add($"told {name}"));
        windows.OpenUIAsync("BagUI", (name, _) => TestWindow.Story.Add($"told {name}"));
        Assert.Equal(["BagUI opens", "told BagUI", "MailUI opens", "told MailUI"], TestWindow.Story);
        Assert.Equal([100, 200], Depths("BagUI", "MailUI"));
    }

    [Fact]
    public void NothingIsInFrontOfAWindowThatOpensNow()
    {
        windows.OpenUIAsync("BagUI");
        stage.Runtime.Advance();
        var bag = windows.getUI("BagUI")!;
        Assert.True(windows.IsInFront(bag));
        // No frame passes after this call: the new window takes the front at once.
        windows.OpenUIAsync("MailUI");
        Assert.False(windows.IsInFront(bag));
    }

    [Fact]
    public void AWindowKeepsWhatItWasOpenedWithUntilItIsOpenedWithOthers()
    {
        TestWindow.WhenOpened["BagUI"] = () =>
        {
            // Arguments are taken over when their window opens, not when they are handed in. While
            // BagUI is still opening the index is therefore 0, and 2 only afterwards.
            windows.Open(new UGUI_ItemDetailUI.Arguments { defaultSubIndex = 2 });
            Assert.Equal(0, UGUI_ItemDetailUI.defaultSubIndex);
        };
        windows.OpenUIAsync("BagUI");
        Assert.Equal((2, ""), (UGUI_ItemDetailUI.defaultSubIndex, UGUI_ItemDetailUI.mItemOwner));
        windows.OpenUIAsync("ItemDetailUI");
        Assert.Equal(2, UGUI_ItemDetailUI.defaultSubIndex);
        // New arguments replace the former ones as a whole. Setting only the owner puts the index
        // back to 0, while the plain opening above kept the 2.
        windows.Open(new UGUI_ItemDetailUI.Arguments { mItemOwner = "Ann" });
        Assert.Equal((0, "Ann"), (UGUI_ItemDetailUI.defaultSubIndex, UGUI_ItemDetailUI.mItemOwner));
        windows.OpenAnew("ItemDetailUI");
        Assert.Equal("", UGUI_ItemDetailUI.mItemOwner);
    }

    /// <summary>
    /// Each type of arguments must be creatable without parameters and name a window that
    /// Windows.Find knows. A type that names none fails here and not first when it is used.
    /// </summary>
    [Fact]
    public void AllArgumentsBelongToAWindow() => Assert.All(
        typeof(WindowArguments).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(WindowArguments))),
        static t => Assert.NotNull(Windows.Find(((WindowArguments)Activator.CreateInstance(t)!).Window)));

    [Fact]
    public void WhatIsAskedForWhileTheWindowsLoadOpensInThatOrder()
    {
        // Loading now takes time, so all four requests are pending at once. Closing MailUI in that
        // state withdraws its request, and the others keep the order in which they were asked for.
        stage.Runtime.Single<Packages>().LoadsAtOnce = false;
        foreach (var name in new[] { "BagUI", "MailUI", "FriendUI", "SignUI" })
            windows.OpenUIAsync(name);
        windows.CloseUI("MailUI");
        Assert.Empty(TestWindow.Story);
        AdvanceUntil(() => TestWindow.Story.Count > 0);
        Assert.Equal(["BagUI opens", "FriendUI opens", "SignUI opens"], TestWindow.Story);
    }

    [Fact]
    public void ClosingAllForgetsWhatStillLoadsAndLetsTheNextWindowIn()
    {
        stage.Runtime.Single<Packages>().LoadsAtOnce = false;
        windows.OpenUIAsync("BagUI");
        // This has to drop the pending BagUI as well, or it would open over the login screen once
        // loaded.
        windows.CloseAllUI();
        windows.OpenLoginUI(false);
        AdvanceUntil(() => TestWindow.Story.Count > 0);
        Assert.Equal(["LoginUI opens"], TestWindow.Story);
        Assert.False(Global.showLoginScene);
    }

    /// <summary>
    /// A window opens 100 above the highest one that counts. Opened again, BagUI rises from 100 to
    /// 300, but a further time it is already on top and stays. SignUI lies at 2400 and counts, so
    /// MailUI gets 2500 above it. GuideUI at 2800 does not count, so MailUI lands at 100, just over
    /// FightUI.
    /// </summary>
    [Theory]
    [InlineData("BagUI MailUI", 100, 200)]
    [InlineData("BagUI MailUI BagUI BagUI", 300, 200)]
    [InlineData("BagUI SignUI MailUI", 100, 2400, 2500)]
    [InlineData("FightUI GuideUI MailUI", 0, 2800, 100)]
    public void WindowsOpenAboveThoseThatCount(string opened, params int[] depths)
    {
        var names = opened.Split(' ');
        foreach (var name in names)
            windows.OpenUIAsync(name);
        Assert.Equal(depths.Select(static d => (float)d), Depths([.. names.Distinct()]));
    }

    [Fact]
    public void KeptWindowsRestAndAllOthersGo()
    {
        var kept = stage.Open<TestWindow>("FightUI");
        var bag = stage.Open<TestWindow>("BagUI");
        stage.Click("BagUIBtn");
        windows.CloseUI("FightUI");
        stage.Runtime.Advance();
        // FightUI is one of the windows that are kept: it is told that it closes but survives, and
        // the next opening returns the same object. BagUI is destroyed.
        Assert.Equal((false, true), (kept.IsDestroyed, bag.IsDestroyed));
        Assert.Equal(
            ["FightUI opens", "BagUI opens", "BagUI ends", "BagUI closes", "FightUI ends", "FightUI closes"], TestWindow.Story);
        Assert.Same(kept, stage.Open<TestWindow>("FightUI"));
    }

    [Fact]
    public void WhatAClosingSetsOffMayOpenTheSameWindow()
    {
        var first = stage.Open<TestWindow>("BagUI");
        // Farewell runs when the closing window is disabled, so the new request arrives in the
        // middle of CloseUI. It must lead to a new window and not find the one that is going.
        first.Add<Farewell>().Said = () => windows.OpenUIAsync("BagUI");
        windows.CloseUI("BagUI");
        stage.Runtime.Advance();
        Assert.NotSame(first, windows.getUI("BagUI"));
        Assert.NotNull(windows.getUI("BagUI"));
    }

    [Fact]
    public void AMissingWindowOpensAsSoonAsItIsThere()
    {
        // Opening a window that has no template yet does nothing and does not throw. The failure
        // must not be remembered, or the later opening would fail too.
        windows.OpenUIAsync("CatActivityUI");
        Assert.Null(windows.getUI("CatActivityUI"));
        stage.Add("CatActivityUI", "window CatActivityUI\n  TestWindow");
        Assert.NotNull(stage.Open<TestWindow>("CatActivityUI"));
    }

    /// <summary>
    /// Both old names open the window of the new name, but closing is different. DailyTaskUI closes
    /// DailyAchieveUI, whereas HeroArtifactUI leaves HeroHalidomUI open, as the last assertion
    /// says.
    /// </summary>
    [Theory]
    [InlineData("HeroArtifactUI", "HeroHalidomUI")]
    [InlineData("DailyTaskUI", "DailyAchieveUI")]
    public void SomeWindowsHaveTwoNames(string asked, string name)
    {
        windows.OpenUIAsync(asked);
        Assert.NotNull(windows.getUI(name));
        windows.CloseUI("DailyTaskUI");
        windows.CloseUI("HeroArtifactUI");
        Assert.Equal(asked == "HeroArtifactUI", windows.getUI(name) is not null);
    }

    [Fact]
    public void TheWayBackClosesEverythingButTheScreenThatItLeadsTo()
    {
        SceneManager.Instance.mMapType = MapType.MT_City;
        foreach (var name in new[] { "BagUI", "ItemDetailUI", "SignUI" })
            windows.OpenUIAsync(name);
        Global.mCurrentMainUI = "CardDrawUI";
        // Leaving BagUI leads to the screen in mCurrentMainUI and closes ItemDetailUI as well,
        // while SignUI stays. Leaving that screen itself leads on to MainUI.
        windows.ClickExcitOneUI("BagUI");
        Assert.Equal(["CardDrawUI", "SignUI"], Open());
        windows.ClickExcitOneUI("CardDrawUI");
        Assert.Equal(["MainUI", "SignUI"], Open());
    }

    [Fact]
    public void OfTheHeroWindowsOnlyOneStaysOpen()
    {
        foreach (var name in new[] { "BagUI", "ItemDetailUI", "HeroHalidomUI", "FormationMainUI" })
            windows.OpenUIAsync(name);
        // This closes the other hero windows, ItemDetailUI and FormationMainUI. BagUI is none of
        // them and stays.
        windows.checkUIOpened("HeroHalidomUI");
        Assert.Equal(["BagUI", "HeroHalidomUI"], Open());
    }

    [Fact]
    public void TheCityOpensItsMainScreenOnly()
    {
        windows.OpenUIAsync("MainUI");
        Assert.Null(windows.getUI("MainUI"));
        SceneManager.Instance.mMapType = MapType.MT_City;
        Assert.NotNull(stage.Open<TestWindow>("MainUI"));
    }

    /// <summary>
    /// The 3D city is drawn by the camera, so its LayerMask is not 0 and the ground picture is off.
    /// The 2D city turns this round. Behind a window that hides the city both kinds are alike:
    /// nothing is drawn and the ground shows.
    /// </summary>
    [Theory]
    [InlineData(LoadUIType.LT_2D)]
    [InlineData(LoadUIType.LT_3D)]
    public void TheCityIsDrawnOnlyWhileNothingHidesIt(LoadUIType type)
    {
        var (camera, ground) = EnterCity(type);
        windows.OpenUIAsync("MainUI");
        var isCityMain = type == LoadUIType.LT_3D;
        Assert.Equal((isCityMain, !isCityMain), (camera.LayerMask != 0, ground.IsActive));
        windows.OpenUIAsync("BagUI");
        windows.OpenUIAsync("MailUI");
        // MailUI is still open through the next steps. Neither closing BagUI, nor a visit to
        // VIPUI, nor opening MainUI again may bring the city back before MailUI is closed as well.
        windows.CloseUI("BagUI");
        windows.OpenUIAsync("VIPUI");
        windows.CloseUI("VIPUI");
        windows.OpenUIAsync("MainUI");
        Assert.Equal((0, true), (camera.LayerMask, ground.IsActive));
        windows.CloseUI("MailUI");
        Assert.Equal((isCityMain, !isCityMain), (camera.LayerMask != 0, ground.IsActive));
        windows.OpenUIAsync("BagUI");
        // Closing all windows turns the camera on and the ground off for both types, even for the
        // 2D city, which otherwise shows its ground.
        windows.CloseAllUI();
        Assert.NotEqual(0, camera.LayerMask);
        Assert.False(ground.IsActive);
    }

    [Fact]
    public void BattlesStayVisibleBehindWindowsAndComeBackAfterAScene()
    {
        var (camera, ground) = EnterCity(LoadUIType.LT_3D);
        // With another map the windows no longer hide what is behind them, so the mask keeps all
        // its layers, which is -1.
        SceneManager.Instance.CurMapID = 2;
        windows.OpenUIAsync("BagUI");
        Assert.Equal((-1, false), (camera.LayerMask, ground.IsActive));
        windows.RevertMainScene();
        Assert.Equal(-1, camera.LayerMask);
        windows.HideMainScene();
        // The second call finds the mask already emptied and must not save that as the state to
        // return to, or RevertMainScene would bring back nothing.
        windows.HideMainScene();
        windows.RevertMainScene();
        Assert.Equal(-1, camera.LayerMask);
    }

    [Fact]
    public void AHiddenBattleScreenThatIsClosedStaysClosed()
    {
        stage.Open<TestWindow>("FightUI");
        windows.HideFightUIInfo();
        Assert.Null(windows.getUI("FightUI"));
        windows.RecoverFightUIInfo();
        Assert.NotNull(windows.getUI("FightUI"));
        windows.HideFightUIInfo();
        // The screen is closed while it is hidden, so RecoverFightUIInfo has nothing left to show.
        // It must still have been told that it closes.
        windows.CloseAllUI();
        windows.RecoverFightUIInfo();
        Assert.Null(windows.getUI("FightUI"));
        Assert.Equal("FightUI closes", TestWindow.Story[^1]);
    }

    [Fact]
    public void AllLeaveTheScreenWhileTheShopForDiamondsIsOpen()
    {
        var bag = stage.Open<TestWindow>("BagUI");
        windows.OpenUIAsync("VIPUI");
        // The other windows are moved far to the side instead of being closed, so they return to
        // their place with their state when VIPUI closes.
        Assert.True(bag.Object.LocalPosition.X > 10000);
        windows.CloseUI("VIPUI");
        Assert.Equal(Vector3.Zero, bag.Object.LocalPosition);
    }

    [Fact]
    public void NothingLeavesTheScreenForAShopThatCannotOpen()
    {
        // This template holds a plain node and no window, so opening fails. BagUI may therefore
        // not be moved before the shop has really opened.
        stage.Add("VIPUI", "node VIPUI");
        var bag = stage.Open<TestWindow>("BagUI");
        windows.OpenUIAsync("VIPUI");
        Assert.Equal(Vector3.Zero, bag.Object.LocalPosition);
    }

    [Fact]
    public void ReconnectsReachOpenWindowsAndSignOutsAll()
    {
        windows.OpenUIAsync("FightUI");
        windows.OpenUIAsync("GuideUI");
        // FightUI is closed but kept, so it is not told of the reconnect and yet hears of the
        // sign-out. GuideUI gets both and also outlasts CloseAllUI.
        windows.CloseUI("FightUI");
        TestWindow.Story.Clear();
        windows.onReconnected();
        windows.onLogout();
        windows.CloseAllUI();
        Assert.Equal(["GuideUI reconnected", "FightUI signed out", "GuideUI signed out"], TestWindow.Story);
        Assert.Equal(["GuideUI"], Open());
    }

    [Fact]
    public void TheWaitingBoxStaysUntilNobodyWaits()
    {
        stage.Add("WaitingUI", "window WaitingUI\n  UGUI_WaitingUI\n  text words bind=label");
        windows.mWaitingUI = stage.Open<UGUI_WaitingUI>("WaitingUI");
        // Each wait belongs to the object that asked for it, and the box shows the words of the
        // latest. Closing twice for the same object must not take away another's wait, so "Wait"
        // comes back and stays until its own owner closes it.
        windows.showWaitingUI("Wait", 0, this);
        windows.showWaitingUI("Connect", 0, stage);
        Assert.Equal(["Connect"], stage.Texts);
        windows.closeWaitingUI(stage);
        windows.closeWaitingUI(stage);
        Assert.Equal(["Wait"], stage.Texts);
        windows.closeWaitingUI(this);
        Assert.Empty(stage.Texts);

        windows.showWaitingUI("Later", 2, this);
        stage.Runtime.Advance(1.9);
        Assert.Empty(stage.Texts);
        // The delay of 2 seconds runs on although the game's clock stands still, so the box also
        // appears in a paused game.
        stage.Runtime.Clock.TimeScale = 0;
        stage.Runtime.Advance(0.2);
        Assert.Equal(["Later"], stage.Texts);
        windows.closeWaitingUI(this);
        windows.showWaitingUI("Never", 2, this);
        windows.closeWaitingUI(this);
        stage.Runtime.Advance(3);
        Assert.Empty(stage.Texts);
    }

    /// <summary>Whoever is asked whether he waits on must be able to answer.</summary>
    [Fact]
    public void AQuestionLiesAboveTheWaitingBox()
    {
        // The real box is used instead of a TestWindow, because its depth is what matters:
        // although it is shown after the question, the click must still reach okBtn.
        windows.mWaitingUI = windows.MakeStanding<UGUI_WaitingUI>("WaitingUI");
        var question = Message.Instance.Ask("Wait on?", "Yes");
        windows.showWaitingUI("Wait", 0, this);
        stage.Click("okBtn");
        Assert.True(question.IsAccepted);
    }

    private (Camera Camera, SceneObject Ground) EnterCity(LoadUIType type)
    {
        // The type and the map must be set before a test opens its first window, as these decide
        // how the city is hidden. The camera carries the main tag so that it can be found as the
        // city's.
        Global.MainUILoadUIType = type;
        (SceneManager.Instance.mMapType, SceneManager.Instance.CurMapID) = (MapType.MT_City, 1);
        windows.mUIBackGround = new SceneObject("UIBackGround");
        windows.mUIBackGround.SetActive(false);
        return (new SceneObject("eye") { Tag = Camera.MainTag }.Add<Camera>(), windows.mUIBackGround);
    }

    /// <summary>
    /// Kept windows stay in MLoadedUI after closing, so getUI decides which are open. The names are
    /// sorted, so the comparisons do not depend on the order of opening.
    /// </summary>
    private IEnumerable<string> Open() => windows.MLoadedUI.Keys.Where(n => windows.getUI(n) is not null).Order();

    private IEnumerable<float> Depths(params string[] names) => names.Select(n => windows.getUI(n)!.Depth);

    private void AdvanceUntil(Func<bool> condition)
    {
        // After 2000 rounds this returns without failing, so the caller's own assertion has to
        // notice that nothing came.
        for (var i = 0; i < 2000 && !condition(); i++)
        {
            stage.Runtime.Advance();
            Thread.Sleep(1);
        }
    }

    /// <summary>Does something while its window closes.</summary>
    private sealed class Farewell : Component
    {
        public Action? Said { get; set; }

        protected override void OnDisable() => Said?.Invoke();
    }
}
