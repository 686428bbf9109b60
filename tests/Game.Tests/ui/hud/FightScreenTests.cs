/*
 * Opens the battle screen over a battle without units and checks what it shows, for how long, and
 * what holds the fight still. A test calls stage.Begin, which closes the screen before, begins a
 * new battle and opens the screen again; then it moves time on with Runtime.Advance and looks up
 * parts of the screen by object name. The battle, the dungeon run and the settings are static
 * (Battle.Current, DungeonManager.Instance, Global), so it matters whether a test changes them
 * before Begin or after it.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What frames a fight: conditions, notices and the pause.</summary>
public sealed class FightScreenTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case gets its own stage
    /// and Dispose clears it away afterwards.
    /// </summary>
    private readonly FightStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EachKindOfBattleShowsWhatItNeeds()
    {
        Assert.Equal("info auto steering", Seen(new StageErrand()));
        Assert.Equal("", Seen(new ArenaErrand()));
        // The same errand as two lines above, now after an arena fight that showed none of the
        // three: what was hidden there has to come back.
        Assert.Equal("info auto steering", Seen(new StageErrand()));
        Assert.Equal("steering", Seen(new FirstBattleErrand()));
        // The tower reports stage 7, and the label read on the next line must repeat it.
        Assert.Equal("auto steering", Seen(new EndlessTowerErrand(Witness.Of<IEndlessTower>([], (nameof(IEndlessTower.CurrentStage), 7)))));
        Assert.Equal("7", stage.Words("number"));
        // The flag alone takes the info and automatic buttons from an ordinary stage. It is set
        // before Seen, because Seen opens the screen anew, and reset so that the later errands are
        // judged by their own kind.
        Global.isPvPBattle = true;
        Assert.Equal("steering", Seen(new StageErrand()));
        Global.isPvPBattle = false;
        Assert.Equal("info auto steering", Seen(new StageErrand()));
        Assert.Equal("auto steering", Seen(new CavernsErrand()));
        Assert.Equal("auto steering", Seen(new ChallengeErrand()));
        Assert.Equal("auto steering", Seen(new WayOfTowerErrand()));
        Assert.Equal("info auto steering", Seen(new CrusadeErrand()));

        string Seen(Errand errand)
        {
            stage.Begin(errand);
            // The automatic button makes room for the info button: x is 210 on a stage, where both
            // are seen, and 124 in the caverns, where it has no neighbour.
            if (stage.IsSeen("autoFightBtn"))
                Assert.Equal(new Vector3(stage.IsSeen("infoBtn") ? 210 : 124, -50, 0), stage.Find("autoFightBtn").LocalPosition);
            return string.Join(' ', new[] { ("infoBtn", "info"), ("autoFightBtn", "auto"), ("joystick", "steering") }
                .Where(part => stage.IsSeen(part.Item1)).Select(static part => part.Item2));
        }
    }

    [Fact]
    public void WhatAStageHadToPickUpIsForgottenWhereThereIsNone()
    {
        // One screen serves all the rows, so checkGatherInfo must be able to show the count on a
        // screen that hid it a moment ago. Either reason is enough: a star for destroying all
        // objects, or a reward lying in one.
        var screen = stage.Begin();
        foreach (var (find, star, isSeen) in (ReadOnlySpan<(SceneObjReward?, Dungeon.StarConditionType, bool)>)
        [
            (null, Dungeon.StarConditionType.SCT_NoHeal, false),
            (null, Dungeon.StarConditionType.SCT_DestroyAllSceneObj, true),
            (new(SceneObjReward.Type.SORT_Gold, 100), Dungeon.StarConditionType.SCT_NoHeal, true),
        ])
        {
            // Conditions and battle data are replaced before loadDungeonAction, and the screen is
            // asked last; in another order it would be judged by the row before.
            Global.conditions = [new() { Type = star }];
            Global.battleData = new BattleData { Actions = [new Dungeon.DASceneObj { Points = { [0] = find } }] };
            DungeonManager.Instance.loadDungeonAction();
            screen.checkGatherInfo();
            Assert.Equal(isSeen, stage.IsSeen("picked"));
        }

        // The last row left one action with a single point, so one destroyed object makes the
        // count complete: 1 of 1.
        DungeonManager.Instance.onDestroyWreckObj(null!, null!, 0, null, false);
        Assert.Equal("1 of 1", stage.Find("picked").Find("number")!.Get<Label>()!.Text);

        // The reward of the last row is still in the data, yet without a dungeon the count has to
        // go.
        FightStage.Fight.Dungeon = null;
        screen.checkGatherInfo();
        Assert.False(stage.IsSeen("picked"));
    }

    [Fact]
    public void ALaneExplainsForAMomentWhatMakesItsSideStronger()
    {
        // One lane makes Begin choose the tower type and its rules. The notice is there at once
        // and gone by 3.2 seconds.
        stage.Begin(lanes: 1);
        Assert.True(stage.Find("notices").Find("levels")!.IsActive);
        stage.Runtime.Advance(3.2);
        Assert.False(stage.Find("notices").Find("levels")!.IsActive);
    }

    [Fact]
    public void ConditionsMakeWayForTheFightAndComeBackWhenAskedFor()
    {
        stage.Begin();
        // These are the three conditions that the stage sets when it is made. Plain takes the
        // colour tags off, so only the words are compared.
        Assert.Equal(["Kill all", "No Death", "Time limit 30 seconds (0 used)"], Lines());
        Assert.Equal(new Vector2(80, -392), stage.Find("camps").Get<Rect>()!.Position);
        // Begin gives the run 120 seconds and this field holds what is left of them: 120 - 75 = 45
        // used. The count goes on past the limit of 30.
        DungeonManager.Instance.mCurDungeonTime = 75;
        stage.Runtime.Advance(1.1);
        Assert.Equal("Time limit 30 seconds (45 used)", Lines()[2]);
        // Together with the 1.1 seconds before, 5.6 have passed since the screen opened, and the
        // panel has closed by itself. The camps then move up by 210, from y -392 to -182.
        stage.Runtime.Advance(4.5);
        Assert.False(stage.IsSeen("panel"));
        Assert.Equal(new Vector2(80, -182), stage.Find("camps").Get<Rect>()!.Position);

        stage.Click("infoBtn");
        // Longer than the panel stayed at the beginning: once it is opened by hand, it doesn't
        // close by itself.
        stage.Runtime.Advance(10);
        Assert.True(stage.IsSeen("panel"));

        stage.Begin(lanes: 1);
        // A tower battle has a single goal, which leaves the other labels empty; they are filtered
        // out before comparing.
        Assert.Equal(["Destroy the enemy base"], Lines().Where(static l => l.Length > 0));

        List<string> Lines() => [.. new[] { "one", "two", "three" }.Select(name => Plain(stage.Words(name)))];
    }

    /// <summary>He has closed the panel by then, or it has made way for the fight.</summary>
    [Fact]
    public void WhoeverLeavesHisHeroesToThemselvesReadsWhichStarHeRisks()
    {
        var screen = stage.Begin();
        // Replaced after Begin, so the panel has to read the conditions again when it comes back.
        Global.conditions = [new() { Type = Dungeon.StarConditionType.SCT_NoDeath }, new() { Type = Dungeon.StarConditionType.SCT_DontDestroySceneObj }];
        stage.Runtime.Advance(6);
        Assert.False(stage.IsSeen("panel"));
        // Switching to automatic opens the closed panel and marks just the condition that is at
        // risk that way: the one about objects gets the warning, the one about deaths doesn't.
        screen.realSwitchAutoFight();
        Assert.Equal((true, "No Death", "Don't destroy any objects: Auto may"), (stage.IsSeen("panel"), Plain(stage.Words("one")), Plain(stage.Words("two"))));
        // With one object destroyed there is nothing left to risk, so the warning goes when the
        // lines are next written, within 1.1 seconds.
        DungeonManager.Instance.mDestroyedSceneObject.Add(1);
        stage.Runtime.Advance(1.1);
        Assert.Equal("Don't destroy any objects", Plain(stage.Words("two")));
    }

    [Fact]
    public void AClickOnTheCampsExplainsThemForAMoment()
    {
        stage.Begin();
        stage.Click("camps");
        // The names are still there 1 second after the click and gone by 6.
        stage.Runtime.Advance(1);
        Assert.True(stage.IsSeen("names"));
        stage.Runtime.Advance(5);
        Assert.False(stage.IsSeen("names"));
    }

    [Fact]
    public void NoticesThatOverlapHoldTheBattleUntilTheLastOneEnds()
    {
        var screen = stage.Begin();
        var run = DungeonManager.Instance;
        // Both notices start together and the lesson is asked for while they run, so three things
        // want the battle to stand still at once.
        screen.Run(screen.showSpecialQuest());
        screen.Run(screen.showBossWarning(null));
        screen.showMonsterGuide(2001);
        stage.Runtime.Advance(3.5);
        // The boss warning is over but the quest is not: the end of the shorter notice must not
        // release the battle that the longer one still holds.
        Assert.Equal((true, true, false, false), (run.mDungeonPause, stage.IsSeen("quest"), stage.IsSeen("boss"), stage.IsSeen("lesson")));

        // The lesson waits for the first notice; the battle stands still until it was read.
        stage.Runtime.Advance(1.5);
        Assert.Equal((true, false, true), (run.mDungeonPause, stage.IsSeen("quest"), stage.IsSeen("lesson")));
        var time = stage.Runtime.Clock.Time;
        // The pause menu is opened and closed over the lesson. Closing it may take back only its
        // own hold, so a second later the clock is the same to one decimal.
        screen.onPause(true);
        screen.onPause(false);
        stage.Runtime.Advance(1);
        Assert.Equal(time, stage.Runtime.Clock.Time, 1);
        stage.Click("okBtn");
        stage.Runtime.Advance(1);
        Assert.False(run.mDungeonPause);
        Assert.True(stage.Runtime.Clock.Time > time + 0.9);
    }

    [Fact]
    public void ABattleWaitsForAnAnswerUnlessOthersTakePartInIt()
    {
        stage.Begin();
        // The question lasts until what Ask returns is disposed, and the fight is paused for just
        // that long.
        var question = Message.Instance.Ask("Leave?", "Yes");
        Assert.True(FightStage.Fight.IsPaused);
        question.Dispose();
        Assert.False(FightStage.Fight.IsPaused);
        // An online manager means that others take part. The same question then pauses nothing,
        // and a second of waiting is a second of game time, give or take 0.1.
        FightStage.Fight.Online = Witness.Of<IBattleManager>([]);
        Message.Instance.Ask("Leave?", "Yes");
        Assert.False(FightStage.Fight.IsPaused);
        Assert.Equal(1, PassingIn(1), 0.1);
    }

    [Fact]
    public void ABattleThatEndsBelowAQuestionHoldsNobodyUp()
    {
        stage.Begin();
        Message.Instance.Ask("Leave?", "Yes");
        // Gives the question a moment to take hold, so that the next line can expect exactly 0.
        stage.Runtime.Advance(0.1);
        Assert.Equal(0, PassingIn(1));
        // The question is still open here. Ending the fight must give the time back by itself, or
        // the clock would stand until somebody answered.
        FightStage.Fight.End();
        Assert.Equal(1, PassingIn(1), 0.1);
    }

    /// <summary>Also what came while the battle was loaded: no press reaches the heroes below it.</summary>
    [Theory]
    [InlineData("MessageBoxUI")]
    [InlineData("ReconnectUI")]
    public void ABattleWaitsForWhatLiesOverItsBeginning(string window)
    {
        // The window is opened before Begin, so the battle can't learn of it from its opening and
        // has to notice what is already there.
        if (window == "MessageBoxUI")
            Message.Instance.SendMessageBoxNotice("The season has ended.");
        else
            UIManager.Instance.OpenUIAsync(window);
        stage.Begin();
        // Being paused isn't all: the heroes' own actions, governed by OpenAI, must be off from
        // the start too.
        Assert.Equal((true, false), (FightStage.Fight.IsPaused, Global.OpenAI));

        // Skills and states wait as well.
        stage.Runtime.Advance(0.1);
        Assert.Equal(0, PassingIn(2));
        UIManager.Instance.CloseUI(window);
        Assert.False(FightStage.Fight.IsPaused);
        Assert.Equal(2, PassingIn(2), 0.1);
    }

    [Fact]
    public void AnEnemyIsPresentedByNameAsHeMayBeAnOldFriend()
    {
        stage.Begin().showMonsterGuide(2003);
        Assert.Contains("Mistress Sanna", stage.Texts);
    }

    [Fact]
    public void HeroesWhoFightByThemselvesWaitForNobodyToReadOfAnEnemy()
    {
        var screen = stage.Begin();
        screen.showMonsterGuide(2001);
        // A lesson doesn't end by itself while the player fights by hand; even after 30 seconds it
        // holds the battle.
        stage.Runtime.Advance(30);
        Assert.Equal((true, true), (DungeonManager.Instance.mDungeonPause, stage.IsSeen("lesson")));
        stage.Click("autoBtn");
        stage.Runtime.Advance(0.1);
        Assert.Equal((true, false, false), (Global.isAutoFight, DungeonManager.Instance.mDungeonPause, stage.IsSeen("lesson")));

        // A lesson that was closed by hand takes no later one with it.
        screen.showMonsterGuide(2001);
        // The heroes now fight by themselves. This lesson is closed by hand after 3 seconds, and
        // nothing it began may shut the next one, which must still be seen a second later.
        stage.Runtime.Advance(3);
        stage.Click("okBtn");
        screen.showMonsterGuide(2001);
        stage.Runtime.Advance(1);
        Assert.True(stage.IsSeen("lesson"));
    }

    [Fact]
    public void NobodyFightsOnWhenThePictureOfAPairOutlastsTheFight()
    {
        // The callback of Begin runs before the screen opens, so the screen finds a team fight and
        // no dungeon from its first moment.
        var screen = stage.Begin(new ArenaErrand(), prepare: static battle => (battle.Dungeon, battle.TeamFight) = (null, new ArenaManager()));
        screen.Run(screen.ShowCoupleCardEffect(TestTables.Hero));
        // Cleared after the picture has begun, as at the end of a fight. When the picture is over
        // it must not switch the heroes on again.
        Global.OpenAI = false;
        stage.Runtime.Advance(2.5);
        Assert.False(Global.OpenAI);
    }

    [Fact]
    public void NothingHoldsABattleWhoseScreenHasGone()
    {
        var screen = stage.Begin();
        screen.Run(screen.showSpecialQuest());
        screen.showMonsterGuide(2001);
        // Closed while the quest notice runs and the lesson waits behind it: both must let go of
        // the battle, though neither came to its end.
        UIManager.Instance.CloseUI("FightUI");
        Assert.False(DungeonManager.Instance.mDungeonPause);

        screen = stage.Begin();
        screen.onPause(true);
        UIManager.Instance.CloseUI("FightUI");
        var time = stage.Runtime.Clock.Time;
        stage.Runtime.Advance(1);
        Assert.True(stage.Runtime.Clock.Time > time + 0.9);
        // The first screen never got to show its lesson, and that lesson must not turn up on the
        // second.
        Assert.False(stage.IsSeen("lesson"));
    }

    [Fact]
    public void TheViewLosesItsColoursAndThenItselfBeforeAMovie()
    {
        var screen = stage.Begin();
        // The camera carries the main tag and exists before the screen goes black, so that there
        // is a view to turn grey.
        var eye = new SceneObject("eye") { Tag = Camera.MainTag }.Add<Camera>();
        screen.Run(screen.onScreenBlack());
        stage.Runtime.Advance(0.5);
        // After 0.5 seconds the black is part of the way in; the wide bounds allow for the size of
        // the steps. After 1.5 it is complete and the grey has been taken back.
        Assert.Equal((true, true), (eye.IsGrey, stage.Find("black").Get<Image>()!.Color.A is > 0.2f and < 0.8f));
        stage.Runtime.Advance(1);
        Assert.Equal((false, 1), (eye.IsGrey, stage.Find("black").Get<Image>()!.Color.A));
    }

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void OnlyBattlesOfOnesOwnStandStillInAPause(bool isOnline, bool isOfGuild, bool isStill)
    {
        Global.isPvPBattle = isOnline;
        // Null lets Begin fall back on an ordinary stage, so the first two rows differ only in the
        // online flag.
        stage.Begin(isOfGuild ? new GuildBossErrand(Witness.Of<IGuildDungeon>([])) : null);
        // A speed other than 1 shows that resuming restores the speed from before. It also widens
        // the gap: one second of waiting gives about 2 of game time, or less than 0.1 when the
        // battle stands still.
        stage.Runtime.Clock.TimeScale = 2;
        stage.Click("pauseBtn");
        var time = stage.Runtime.Clock.Time;
        stage.Runtime.Advance(1);
        Assert.Equal(isStill, stage.Runtime.Clock.Time < time + 0.1);
        stage.Click("resumeBtn");
        Assert.Equal((false, 2), (stage.IsSeen("pause"), stage.Runtime.Clock.TimeScale));
    }

    [Fact]
    public void TheSoundSwitchSilencesAllOrNothing()
    {
        stage.Begin();
        stage.Click("pauseBtn");
        (Global.isMusicOpen, Global.isAudioOpen) = (true, false);
        // Music is on and sound is off, so the first click brings them together by turning both
        // on; the second turns both off.
        stage.Click("soundBtn");
        Assert.Equal((true, true), (Global.isMusicOpen, Global.isAudioOpen));
        stage.Click("soundBtn");
        Assert.Equal((false, false), (Global.isMusicOpen, Global.isAudioOpen));
    }

    [Theory]
    [InlineData(5, "00:05")]
    [InlineData(75, "01:15")]
    [InlineData(3600, "60:00")]
    public void TheClockOfTowersCountsMinutes(int seconds, string shown)
    {
        // Minutes never turn into hours: 75 seconds are 01:15, and 3600 are 60:00.
        stage.Begin().setMobaTime(seconds);
        Assert.Equal(shown, stage.Words("time"));
    }

    [Theory]
    [InlineData(ActorType.AT_Self, true, "<color=lime>Bor</color> killed Anna")]
    [InlineData(ActorType.AT_Enemy, true, "<color=red>Bor</color> killed Anna")]
    [InlineData(ActorType.AT_EnemyTower, false, "<color=red>Enemy Lineup</color> killed Anna")]
    public void WhoStruckDownWhomIsToldForAMoment(ActorType side, bool isHero, string line)
    {
        var screen = stage.Begin();
        var (victim, killer) = (FightStage.Place(TestTables.Hero, ActorType.AT_Friend), FightStage.Place(TestTables.StrongHero, side, isHero));
        // The number given isn't the number of the picture: 7 shows streak-5.
        screen.ShowHonourBanner(7);
        screen.ShowDetailBanner(victim, killer);
        // The colour tells the killer's side, lime for one's own and red for the enemy. A tower is
        // no hero, so the name of its side stands in for its own and no slayer is seen.
        Assert.Equal(line, screen.Object.Find("kill")!.Child("words")!.Get<Label>()!.Text);
        Assert.Equal((isHero, "fight/streak-5"), (stage.IsSeen("slayer"), stage.Find("streak").Get<Image>()!.Picture!.Path));

        // Nobody knows this one's name: the line before stays a little longer.
        stage.Runtime.Advance(2);
        screen.ShowDetailBanner(FightStage.Place(-5, ActorType.AT_Enemy), killer);
        stage.Runtime.Advance(2);
        // HideKillBanner hides nothing before its time: 4 seconds after the first line the banner
        // stays, and at 5.1 it goes, with the streak.
        screen.HideKillBanner();
        Assert.Equal((line, true), (screen.Object.Find("kill")!.Child("words")!.Get<Label>()!.Text, stage.IsSeen("kill")));
        stage.Runtime.Advance(1.1);
        screen.HideKillBanner();
        Assert.Equal((false, false), (stage.IsSeen("kill"), stage.IsSeen("streak")));
    }

    /// <summary>
    /// The lazy .*? ends at the nearest bracket, so each tag goes alone. A greedy match would take
    /// the words between two tags as well.
    /// </summary>
    private static string Plain(string text) => System.Text.RegularExpressions.Regex.Replace(text, "<.*?>", "");

    /// <summary>The game time that passes while somebody waits so many seconds.</summary>
    private double PassingIn(double seconds)
    {
        // Advance takes seconds of waiting while the clock counts game time, so the difference is
        // 0 as long as something holds the battle.
        var before = stage.Runtime.Clock.Time;
        stage.Runtime.Advance(seconds);
        return stage.Runtime.Clock.Time - before;
    }
}
