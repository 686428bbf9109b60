/*
 * Plays guide lessons in a headless client that is joined to a test world, and checks what the
 * lessons light, where they lead and what they leave behind in flags and in the world's state. A
 * test starts a lesson by name with GuideStepBase.Begin, or clears the way with KnowAllBut and
 * lets the main window choose through Begins. Press then follows the lit buttons, and ClickLit
 * does so where a name isn't enough. Progress lies in static members of Global, so a test sets the
 * flags it depends on before anything may start a lesson.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Each lesson is played from its first word to its last, against the world.</summary>
public sealed class LessonTests : IDisposable
{
    /// <summary>
    /// This initializer runs before the constructor's body, which needs the world for its first
    /// question and then for the game.
    /// </summary>
    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    /// <summary>
    /// xUnit builds a new instance for each case, so each begins with its own world and a fresh
    /// entry into the city. Reading Result blocks until the world has taken the start state, which
    /// must be there before the game is created and enters. The assertion compares the value of the
    /// assignment itself.
    /// </summary>
    public LessonTests()
    {
        Assert.Equal("full", world.Ask(static w => w.StartState = "full").Result);
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI");
        game.EnterCity();
    }

    /// <summary>
    /// The game goes first, as it was built upon the world and may use it until it is gone.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    /// <summary>What is lit is pressed, and leads to the next button or to the end of the lesson, which is kept.</summary>
    [Theory]
    [InlineData("GuideStepDailyTask.TryCompleteStep1", "DailyAchieve_Btn")]
    [InlineData("GuideStepFriend.TryCompleteStep1", "07_Friend_Btn request")]
    [InlineData("GuideSign.TryCompleteStep1", "Sign")]
    [InlineData("GuideSupport.TryCompleteStep1", "06_HeroFormation_Btn 3")]
    [InlineData("GuideAchieve.TryCompleteStep1", "03_Achieve_Btn")]
    [InlineData("GuideStepEquipRefine.TryCompleteStep1", "07_EquipBag_Btn refine item0 closeButton")]
    [InlineData("GuideStepSkill.TryCompleteStep4", "06_HeroFormation_Btn infoBtn skill add")]
    [InlineData("GuideOrg.TryCompleteStep1", "12_Guild_Btn")]
    [InlineData("GuideVemtRefine.TryCompleteStep1", "06_HeroFormation_Btn equip4")]
    [InlineData("GuideRecycle.TryCompleteStep1", "09_Recycle_Btn equipReset")]
    [InlineData("GuideEquipUpstar.TryCompleteStep1", "07_EquipBag_Btn starup")]
    [InlineData("GuideHallOfFame.TryCompleteStep1", "halloffame_btn btn")]
    [InlineData("GuideGem.TryCompleteStep1", "jewel_Btn")]
    [InlineData("GuideSpecialEquip.TryCompleteStep1", "specialBtn")]
    [InlineData("GuideTraining.TryCompleteStep1", "trainingBtn")]
    [InlineData("GuideFeedingGroundBattle.TryCompleteStep1", "btn_Arena FeedingGroundBattle")]
    [InlineData("GuideChallengeDungeon.TryCompleteStep1", "ChallengeDungeonBtn")]
    [InlineData("GuideActivityDungeon.TryCompleteStep1", "11_Activity_Btn activeBtn Act0 Button_0")]
    [InlineData("GuideActivityExp.TryCompleteStep1", "11_Activity_Btn activeBtn Act1 Button_0")]
    [InlineData("GuideActivityMaterial.TryCompleteStep1", "11_Activity_Btn activeBtn Act2 Button_0")]
    [InlineData("GuideCommonShop.TryCompleteStep1", "11_Activity_Btn shopBtn")]
    [InlineData("GuideEndless.TryCompleteStep1", "11_Activity_Btn endlessTowerBtn shop")]
    [InlineData("GuideHolloksExpulsion.TryCompleteStep1", "11_Activity_Btn holloksExpulsion")]
    [InlineData("GuideMoba.TryCompleteStep1", "11_Activity_Btn wayoftower ImageBgOne")]
    [InlineData("GuidePVP.TryCompleteStep1", "11_Activity_Btn PvpBtn")]
    [InlineData("GuidePVE.TryCompleteStep1", "11_Activity_Btn PvEBtn")]
    [InlineData("GuideHunt.TryCompleteStep1", "11_Activity_Btn mineBtn info0 waitHero0 waitHero1 waitHero2 fightTextBtn huntBtn PlunderBtn itemTemplete0")]
    [InlineData("GuideStarShop.TryCompleteStep1", "starShopBtn", "DungeonSceneUI")]
    [InlineData("GuideHeroDungeon.TryCompleteStep1", "heroBtn 2001001 challengeBtn", "DungeonSceneUI")]
    public void ALessonLeadsToItsFeature(string firstStep, string buttons, string from = "MainUI")
    {
        // Lessons that begin in the dungeon window need its content, so the test waits for a
        // chapter's title there before the lesson starts.
        UIManager.Instance.OpenUIAsync(from);
        if (from == "DungeonSceneUI")
            game.UntilText("The Salt Coast");
        // Empties what the world has kept of Ann's lessons, so that an entry found at the end can
        // only have come after this point.
        game.Ask(static w => w.ResidentOf("Ann").State.Guide = []);
        GuideStepBase.Begin(firstStep);
        // The row's text is a path of button names: "06_HeroFormation_Btn 3" becomes two presses,
        // the second on a button named "3".
        Press(buttons.Split(' '));
        // First the lesson's component must be gone. Then the mask must be off and the world must
        // hold an entry, which can arrive later than the client's own end of the lesson.
        game.Listen(() => GameUpdate.Instance.Get<GuideStepBase>() is null);
        game.Until(() => !GuideUI.Instance!.mMaskPanel.Object.IsActive && game.Ask(static w => w.ResidentOf("Ann").State.Guide).Count > 0);
    }

    /// <summary>
    /// Here no lesson runs. The player clicks through to the mode unaided, and the click itself
    /// must set the flag that marks its lesson as known.
    /// </summary>
    [Theory]
    [InlineData("battleBtn teamBattle", nameof(Global.GuidePvP))]
    [InlineData("battleBtn trainingTower", nameof(Global.GuideWayOfTower))]
    [InlineData("boss", nameof(Global.GuideHolloksExpulsion))]
    public void WhoeverFindsAModeByAnotherButtonNeedsNoLesson(string buttons, string flag)
    {
        // The window is awaited before it is closed, for one that opened later could lie over the
        // buttons to be clicked.
        game.UntilOpen("LevelTimeLimitUI");
        UIManager.Instance.CloseUI("LevelTimeLimitUI");
        Global.OpenGuide = true;
        // The flags are static properties, hence the null in place of an object. The flag is set
        // to false first, so that true at the end is the work of the clicks.
        var known = typeof(Global).GetProperty(flag)!;
        known.SetValue(null, false);
        foreach (var button in buttons.Split(' '))
            game.Click(button);
        Assert.Equal(true, known.GetValue(null));
    }

    /// <summary>
    /// A quest's shortcut opens the window without the buttons of the lesson, and must mark the
    /// lesson as known all the same.
    /// </summary>
    [Theory]
    [InlineData(Achievement.Type.T_FinishMine, "MineMainUI", nameof(Global.GuideHunt))]
    [InlineData(Achievement.Type.T_FinishActivityDungeon, "ActiveDungeonUI", nameof(Global.GuideActivityDungeon))]
    [InlineData(Achievement.Type.T_GoOstrevandCrusade, "OstrevandCrusadeUI", nameof(Global.GuideNewEndlessTower))]
    [InlineData(Achievement.Type.T_DailyTimeTravel, "WayOfTower", nameof(Global.GuideWayOfTower))]
    [InlineData(Achievement.Type.T_SummitArenaNumber, "FeedingGroundBattleUI", nameof(Global.GuideFeedingGroundBattle))]
    [InlineData(Achievement.Type.T_DailyShop, "ShopUI", nameof(Global.GuideMysteriousShop))]
    public void WhoeverIsLedThereByAQuestNeedsNoLesson(Achievement.Type quest, string window, string flag)
    {
        // Leaves just this flag false, so the final check can't pass on a value from before.
        KnowAllBut(flag);
        AchievmentGuide.guide(new Achievement { AchiType = quest }, "DailyAchieveUI");
        game.UntilOpen(window);
        Assert.Equal(true, typeof(Global).GetProperty(flag)!.GetValue(null));
    }

    /// <summary>
    /// The mine is occupied before the lesson comes to it. The lesson then has to stop after
    /// "info0", where it would otherwise go on to choose heroes with "waitHero0".
    /// </summary>
    [Fact]
    public void TheLessonOnMinesEndsAtOneThatDigsAlready()
    {
        KnowAllBut(nameof(Global.GuideHunt));
        // Sends the first three of Ann's heroes, with their indices taken from the world's state,
        // to mine at 0, 0.
        GameUpdate.Instance.Client!.startMining(0, 0, game.Ask(static w => w.ResidentOf("Ann").State.Cards.Take(3).Select(static hero => hero.Index).ToList()));
        Assert.True(Begins());
        Press("11_Activity_Btn", "mineBtn", "info0");
        // Once this notice is up, the mask must be off and the lesson over, or the player would be
        // held by a step that can't be done.
        game.UntilText("The feeding ground is being collected. Please wait patiently.");
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        Assert.False(GuideStepBase.Runs("GuideHunt"));
    }

    /// <summary>Three lessons lead into the same window.</summary>
    [Fact]
    public void WhoIsShownOneEventAndComesBackFromItIsStillToldOfTheNext()
    {
        // Only the lesson on the second event is left open. The one on the first event counts as
        // known by now, so it is begun by name instead of through Begins.
        KnowAllBut(nameof(Global.GuideActivityExp));
        GuideStepBase.Begin("GuideActivityDungeon.TryCompleteStep1");
        Press("11_Activity_Btn", "activeBtn", "Act0", "Button_0");
        game.UntilOpen("DungeonInfoUI");
        UIManager.Instance.ClickExcitOneUI("DungeonInfoUI");
        // Gives the window behind time to react to the return. The flag must still be false then,
        // since coming back isn't the same as having been shown "Act1".
        game.Runtime.Advance(1);
        Assert.False(Global.GuideActivityExp);
    }

    /// <summary>The day says which of them is lit, so none may be locked.</summary>
    [Fact]
    public void TheLessonOnRolesWaitsUntilTheirEventsAreOpen()
    {
        KnowAllBut(nameof(Global.GuideActivityMaterial));
        // The highest level that any daily event asks for. One level below it at least one event
        // is still locked, so no lesson may begin; at exactly that level all are open.
        var level = game.Ask(static w => w.Content.Get<List<DailyEvent>>("daily-events").Max(static one => one.Level));
        Global.player!.Level = level - 1;
        Assert.False(Begins());
        Global.player.Level = level;
        Assert.True(Begins());
        Press("11_Activity_Btn", "activeBtn", "Act2", "Button_0");
    }

    /// <summary>The only stone is of the third kind, the only cell one for the second slot.</summary>
    [Theory]
    [InlineData(nameof(Global.GuideNewEquipRefine), "grant 8,5,30013,1", "07_EquipBag_Btn refine item2 closeButton")]
    [InlineData(nameof(Global.GuideVemtRefine), "grant 8,4,7001000,1", "06_HeroFormation_Btn equip5")]
    public void ALessonLightsWhatThePlayerHas(string flag, string rewards, string buttons)
    {
        // Stones and cells are cleared away before the grant, so the granted one is the only one
        // the lesson can point at. That is why the path names "item2" or "equip5", where the full
        // start state leads to "item0" or "equip4".
        KnowAllBut(flag);
        game.Change("Ann", static state => state.Items.RemoveAll(static item => item.ItemType is Item.Type.T_Halidom or Item.Type.T_Material));
        game.Tell(rewards);
        // The delegate alters nothing. What counts is whatever else Change does, and it has to
        // come after the grant and before Begins.
        game.Change("Ann", static _ => { });
        Assert.True(Begins());
        Press(buttons.Split(' '));
    }

    /// <summary>The first hero has nothing to learn, and the second one's first skill is as high as it can be.</summary>
    [Fact]
    public void TheLessonOnSkillsLeadsToOneThatCanBeLearned()
    {
        KnowAllBut(nameof(Global.GuideUpgradeSkill));
        game.Change("Ann", static state =>
        {
            (state.Team[0].Level, state.Team[1].Level) = (1, 2);
            // Raises the second hero's first skill by one. Together with the levels 1 and 2 set
            // above, this leaves the second skill of the second hero as the one to learn.
            state.Team[1].Skills[0]++;
        });
        // Taken before the lesson, as the measure for the end: exactly one level more.
        var skill = Learned();
        Assert.True(Begins());
        Press("06_HeroFormation_Btn", "1", "infoBtn", "skill");
        // Several buttons are called "add", so Press, which clicks by name, could hit the wrong
        // one. ClickLit goes by the lit place instead.
        game.Listen(static () => IsLit("add"));
        ClickLit();
        game.Until(() => Learned() == skill + 1);

        // Asks the world and not the client, so the test passes only when the learning has arrived
        // there.
        int Learned() => game.Ask(static w => w.ResidentOf("Ann").State.Team[1].Skills[1]);
    }

    /// <summary>Nobody is sent for a cell who has none, to refine without a stone, or for supporters who aren't there.</summary>
    [Theory]
    [InlineData(nameof(Global.GuideVemtRefine), "grant 8,4,6003000,1")]
    [InlineData(nameof(Global.GuideSupport), "grant 9,100062")]
    [InlineData(nameof(Global.GuideNewEquipRefine), "grant 8,5,30012,1")]
    public void ALessonWaitsUntilItCanBeFollowed(string flag, string rewards)
    {
        // Begins is asked twice with the same flag open: first without the means, when it must
        // refuse, then after the grant, when it must start something. The grant is thus the only
        // difference between the two answers.
        KnowAllBut(flag);
        game.Change("Ann", static state =>
        {
            state.Items.RemoveAll(static item => item.ItemType is Item.Type.T_Halidom or Item.Type.T_Material);
            // Keeps only heroes who stand in the first formation, so nobody is left over to be a
            // supporter.
            state.Cards.RemoveAll(hero => !state.Formations[0].Contains(hero.Index));
        });
        Assert.False(Begins());
        game.Tell(rewards);
        game.Change("Ann", static _ => { });
        Assert.True(Begins());
    }

    /// <summary>
    /// Skipping must do two things at once: move the main tutorial from step 14 to 17, and remove
    /// the running lesson, so that Get finds none.
    /// </summary>
    [Fact]
    public void WhoSkipsTheQuestsHasThemBehindThem()
    {
        Global.GuideStep = 14;
        GuideStepBase.Begin("GuideStepDailyTask.TryCompleteStep1");
        GameUpdate.Instance.Get<GuideStepBase>()!.onSkipGuide();
        Assert.Equal((17, null), (Global.GuideStep, GameUpdate.Instance.Get<GuideStepBase>()));
    }

    /// <summary>Every rival has a button of that name; one of them is lit.</summary>
    [Fact]
    public void TheMainTutorialEndsWithAFightInTheArena()
    {
        GuideStepBase.Begin("GuideStepArena.TryCompleteStep1");
        Press("btn_Arena", "ArenaBtn");
        game.Listen(static () => IsLit("ChoiceChallangeCandidate-Button"));
        // The condition clicks each time it is asked, because one click may come too early to
        // count. ClickLit does nothing when no place is lit, so asking again after the last click
        // does no harm.
        game.Until(() =>
        {
            ClickLit();
            return GameUpdate.Instance.Get<GuideStepBase>() is null;
        });
        Assert.Equal(18, Global.GuideStep);
        game.UntilOpen("FormationFightUI");
    }

    /// <summary>
    /// Both ways out of the lesson must set the heroes going and mark it as known. Only the press
    /// on "autoFightBtn" may switch automatic fighting on; skipping leaves it off.
    /// </summary>
    [Theory]
    [InlineData("autoFightBtn", true)]
    [InlineData("skip okBtn", false)]
    public void EverybodyStandsStillUntilTheHeroesFightByThemselves(string buttons, bool isAutoFight)
    {
        (Global.OpenGuide, Global.GuideAutoFight) = (true, false);
        game.UntilOpen("LevelTimeLimitUI");
        UIManager.Instance.CloseUI("LevelTimeLimitUI");
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = 1002001 } });
        game.Click("challengeBtn");
        // The standstill is measured only once the button is lit, as the dungeon's clock may run
        // before that.
        game.Listen(static () => IsLit("autoFightBtn"));
        Assert.False(Global.OpenAI);
        // The remaining time must be the same after Advance(5), which shows that the clock is held
        // along with the fighters.
        var left = DungeonManager.Instance.mCurDungeonTime;
        game.Runtime.Advance(5);
        Assert.Equal(left, DungeonManager.Instance.mCurDungeonTime);
        foreach (var button in buttons.Split(' '))
            game.Click(button);
        Assert.Equal((true, true, isAutoFight), (Global.OpenAI, Global.GuideAutoFight, Global.isAutoFight));
    }

    /// <summary>Behind the talk, the shop asks already whether to take what is only worth its price.</summary>
    [Fact]
    public void ReadingOnSellsNothing()
    {
        GuideStepBase.Begin("GuideCommonShop.TryCompleteStep1");
        Press("11_Activity_Btn", "shopBtn");
        game.UntilText("Sell them all?");
        // The talk is read on with the keyboard here, since a key, unlike a click on the mask,
        // might also reach the shop's question.
        var input = game.Runtime.Single<Input>();
        // Press and release are kept apart by a step of the runtime, so that each is seen as a
        // change. Eight rounds are meant to outlast the talk, which the check below confirms.
        for (var i = 0; i < 8; i++)
        {
            input.Press(Key.Enter);
            game.Runtime.Advance();
            input.Release(Key.Enter);
            game.Runtime.Advance(0.3);
        }

        // The talk is closed, and "Sell all" is still on offer: the keys turned the pages and did
        // not answer the question.
        Assert.False(GuideUI.Instance!.mTalkPanel.IsActive);
        Assert.Contains("Sell all", game.Texts);
    }

    /// <summary>The press that ends the lesson clears the stage, too.</summary>
    [Fact]
    public void TheLitSweepSweeps()
    {
        (Global.OpenGuide, Global.GuideStep, Global.GuideSweep) = (true, 14, false);
        // There is no call of Begin. Opening the stage with GuideSweep false must start the lesson
        // by itself, or Press would wait in vain for "raidBtn" to be lit.
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = 1001001 } });
        Press("raidBtn");
        game.UntilOpen("DungeonRaidsResultUI");
        Assert.Equal((true, false), (Global.GuideSweep, GuideStepBase.Runs("GuideSweep")));
    }

    /// <summary>The first steps don't teach it, and their end would bring the lesson.</summary>
    [Fact]
    public void WhoeverHasSweptNeedsNoLessonAboutIt()
    {
        KnowAllBut(nameof(Global.GuideSweep));
        // Must follow KnowAllBut, which sets the step to 18.
        Global.GuideStep = 5;
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = 1001001 } });
        game.UntilText("Remaining Sweep attempts");
        // Uses Click and not Press, as nothing is expected to be lit at this step.
        game.Click("raidBtn");
        game.UntilOpen("DungeonRaidsResultUI");
        Assert.True(Global.GuideSweep);
    }

    /// <summary>With another level or in another visit, but not for ever.</summary>
    [Theory]
    [InlineData("GuideStepSkill", 18, nameof(Global.GuideUpgradeSkill))]
    [InlineData("GuideStepDailyTask", 14, "")]
    [InlineData("GuideStepArena", 17, "")]
    public void WhoeverDoesSomethingElseFirstIsToldAgain(string lesson, int step, string flag)
    {
        // The empty flag matches no property, so every lesson with a flag counts as known, and
        // only the step of the main tutorial can bring one. The step is set afterwards because
        // KnowAllBut overwrites it.
        KnowAllBut(flag);
        (Global.GuideStep, Global.GuideKey) = (step, "Ann");
        // Each round breaks the lesson off by opening the chat. It must stay away at the next
        // asking, and come back once LessonLevel is 0 again.
        for (var i = 0; i < 3; i++)
        {
            Assert.True(Begins() && GuideStepBase.Runs(lesson));
            game.Listen(static () => GuideManager.Instance.GetMaskPanelButtons() is not null);
            // Clicks at the chat button's place on the canvas, as a player would who ignores the
            // lit button.
            var other = UIManager.Instance.getUI("MainUI")!.Object.Find("chatBtn")!.Get<Rect>()!;
            var middle = other.PointToCanvas(other.Area.Center);
            game.Click(middle.X, middle.Y);
            game.UntilOpen("ChatUI");
            UIManager.Instance.CloseUI("ChatUI");
            Assert.False(Begins());
            Global.LessonLevel = 0;
        }

        // After three broken rounds the lesson is given up. The result of Begins is not checked,
        // since another lesson may well start in its place.
        Begins();
        Assert.False(GuideStepBase.Runs(lesson));
    }

    /// <summary>
    /// With nothing lit the name is null, which equals no button, so waiting on this is possible
    /// before a lesson has reached its first button.
    /// </summary>
    private static bool IsLit(string button) => GuideManager.Instance.GetMaskPanelButtons()?.Name == button;

    /// <summary>The player stands in the city, and has one lesson left.</summary>
    private void KnowAllBut(string flag)
    {
        game.UntilOpen("LevelTimeLimitUI");
        UIManager.Instance.CloseUI("LevelTimeLimitUI");
        // Sets each bool property whose name starts with "Guide" to true, save the one named. With
        // "GuideHunt" only that one is false. GuideStep and GuideKey are no bools and OpenGuide
        // starts otherwise, so the loop passes them by.
        foreach (var known in typeof(Global).GetProperties().Where(static known => known.PropertyType == typeof(bool) && known.Name.StartsWith("Guide", StringComparison.Ordinal)))
            known.SetValue(null, known.Name != flag);
        (Global.OpenGuide, Global.GuideStep, Global.LessonLevel) = (true, 18, 0);
    }

    /// <summary>
    /// Has the main window choose a lesson, as it must be open for this, and gives it time to
    /// start. True means that some lesson runs, not which one; ask GuideStepBase.Runs for that.
    /// </summary>
    private bool Begins()
    {
        UIManager.Instance.getUI<UGUI_MainUI>("MainUI")!.setGuideData();
        game.Runtime.Advance(1);
        return GameUpdate.Instance.Get<GuideStepBase>() is not null;
    }

    /// <summary>For buttons of which there are several.</summary>
    private void ClickLit()
    {
        // Clicks by place and not by name, and does nothing if the mask has no place to give.
        if (GuideManager.Instance.GetTargetButtonPositionOnMaskPanel(GuideManager.Instance.GetMaskPanelButtons(), out var place))
            game.Click(place.X, place.Y);
    }

    /// <summary>Presses one lit button after the other.</summary>
    private void Press(params string[] buttons)
    {
        // For each name it waits until that button is lit, checks the words and arrow, and only
        // then clicks. The check has to come before the click, which moves the lesson on. The
        // click goes by name, so the name must be unique among what can be clicked.
        foreach (var button in buttons)
        {
            game.Listen(() => IsLit(button));
            LitPlace.Check(game.Runtime);
            game.Click(button);
        }
    }
}
