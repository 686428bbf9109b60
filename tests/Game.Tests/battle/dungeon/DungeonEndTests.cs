/*
 * Plays battles to their end and checks what is reported, shown and told to the host. Each test
 * starts a battle through the shared DungeonStage, moves the runtime forward with Advance and then
 * reads stage.Results, the screens or the static game state. A result is reported again while no
 * answer comes, so how far a test advances decides how many it finds. Answer plays the server's
 * reply; without it a test stands for a silent server.
 */
using ClientCore;
using Engine;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>However a battle ends, the server hears of it once, and of what came first.</summary>
public sealed class DungeonEndTests : IDisposable
{
    private readonly DungeonStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The name picks the branch in the test below; then come the expected Win and ConditionFlags.
    /// A win in which nobody fell gives 0b11, a fallen hero costs the lowest bit (0b10), and a
    /// defeat gives 0.
    /// </summary>
    public static TheoryData<string, bool, uint> Endings => new()
    {
        { "last blow", true, 0b11 },
        { "nobody's blow", true, 0b11 },
        { "a hero fell on the way", true, 0b10 },
        { "the last place", true, 0b11 },
        { "celebrated already", true, 0b11 },
        { "celebrated during the last blow", true, 0b11 },
        { "team fell", false, 0 },
        { "time", false, 0 },
    };

    [Theory]
    [MemberData(nameof(Endings))]
    public void TheFirstDecisionIsReportedOnceWhateverFollows(string ending, bool isWon, uint stars)
    {
        var battle = stage.Fight(Group(1, Footman), Group(2, Footman));
        stage.Runtime.Advance(1);
        var heroes = stage.Heroes.ToArray();
        switch (ending)
        {
            case "team fell":
                foreach (var hero in heroes)
                    Kill(hero, stage.Monsters[0]);
                break;
            case "time":
                stage.Runtime.Advance(60);
                break;
            case "the last place":
                stage.Run.onTriggerEndPoint();
                break;
            case "celebrated already" or "celebrated during the last blow":
                // "celebrated already" skips the blow, so the finish is called while both groups
                // are still unbeaten and counts as a win all the same.
                if (ending != "celebrated already")
                    Strike(heroes[1]);
                stage.Run.dungeonFinishOnAnimationOver();
                stage.Settle();
                Assert.Single(stage.Results);
                break;
            default:
                if (ending == "a hero fell on the way")
                {
                    // The main character falls, so the next hero must take over both the role and
                    // AT_Self.
                    Kill(heroes[0]);
                    Assert.Equal((heroes[1].Object, ActorType.AT_Self), (stage.Run.mainCharacter, heroes[1].mType));
                }

                Strike(ending == "nobody's blow" ? null : heroes[1]);
                break;
        }

        // Everything else that would decide it comes too late.
        stage.Runtime.Advance(0.2);
        stage.KillAll();
        foreach (var hero in heroes)
            Kill(hero);
        stage.Run.mCurDungeonTime = 0;
        stage.Run.onTriggerEndPoint();
        // Nine is too short for a repeated report, so a second result here could only come from
        // the late events above.
        stage.Runtime.Advance(9);
        stage.Settle();
        var result = Assert.Single(stage.Results);
        Assert.Equal((isWon, stars, battle.UUID), (result.Win, result.ConditionFlags, result.BattleUUID));
        Assert.Equal(ending == "time" ? "Time ran out." : null, stage.Run.Defeat);

        // A celebration closes it.
        Assert.Equal(!isWon || ending.StartsWith("celebrated", StringComparison.Ordinal), UIManager.Instance.getUI("FightFontUI") is not null);
        var record = new BattleRecord();
        record.Sync(new Wire(result.BattleData));
        Assert.Equal(Hero, record.Actors[0].mCardID);

        // Two rounds, because the second group comes after the first has fallen; the short advance
        // lets it appear.
        void Strike(ActorBase? killer)
        {
            stage.KillAll(killer);
            stage.Runtime.Advance(0.1);
            stage.KillAll(killer);
        }
    }

    [Fact]
    public void AResultIsRepeatedUntilItIsAnsweredAndTheAnswerShownOnce()
    {
        stage.Fight(Group(1, Footman));
        stage.Runtime.Advance(0.5);
        foreach (var hero in stage.Heroes)
            Kill(hero);
        stage.Runtime.Advance(23);
        stage.Settle();
        Assert.Equal(3, stage.Results.Count());
        // Arrays compare by reference, so the data is turned into hex text; otherwise three equal
        // reports would count as three different ones.
        Assert.Single(stage.Results.Select(static r => (r.Win, r.BattleUUID, Convert.ToHexString(r.BattleData))).Distinct());

        stage.Answer(uuid: "another battle");
        stage.Answer(ok: false, uuid: "");
        Assert.DoesNotContain(stage.Shown, static line => line.StartsWith("FightEnd", StringComparison.Ordinal));
        // The first answer settles the battle. The repeated one and the late refusal change
        // nothing, and Advance(30) brings no fourth report.
        stage.Answer();
        stage.Answer();
        stage.Answer(ok: false);
        stage.Runtime.Advance(30);
        stage.Settle();
        Assert.Equal(3, stage.Results.Count());
        Assert.Single(stage.Shown, static line => line.StartsWith("FightEnd(False", StringComparison.Ordinal));
    }

    [Fact]
    public void WhoeverLeavesTakesNothingAlong()
    {
        stage.Fight(Group(1, Footman), new Dungeon.DAAnimation { AnimationID = 7 });
        stage.Runtime.Advance(0.5);
        stage.KillAll();
        stage.Runtime.Advance(0.2);
        Assert.Equal(7, StoryDialogUI.mStoryID);
        // The story's callback is kept so that it can be called after the battle was left twice.
        // Neither the second leaving nor the late callback may bring a result or another call to
        // the host.
        var (left, callback) = (stage.Run, StoryDialogUI.mCallback!);
        stage.Root.Object.Add(new GuideAutoFight());
        left.onLeaveDungeon();
        left.onLeaveDungeon();
        callback();
        stage.Until(static () => Global.isInCityMap);
        stage.Runtime.Advance(20);
        stage.Settle();
        Assert.Empty(stage.Results);
        Assert.Null(stage.Root.Get<GuideAutoFight>());
        Assert.Equal((null, null, 0), (Battle.Current, Global.battleData, ActorManager.Instance.GetAllActors().Count));
        Assert.Equal(["infoDungeonStart(1001001)", "infoDungeonFinish(1001001, 2)"], Told);

        // The next battle knows nothing of this one.
        var next = stage.Fight(Group(1, Footman));
        // An answer with a uuid other than next.UUID arrives before the new battle is decided and
        // must not settle it.
        stage.Answer(uuid: "battle 1");
        stage.Runtime.Advance(0.5);
        stage.KillAll();
        var result = stage.UntilResult();
        Assert.Equal((true, next.UUID), (result.Win, result.BattleUUID));
    }

    [Fact]
    public void AResultThatTheServerDoesNotTakeIsToldAndLeadsBack()
    {
        stage.Fight(Group(1, Footman));
        stage.Run.mCurDungeonTime = 0;
        stage.Runtime.Advance(0.1);
        stage.Answer(ok: false);
        Assert.Contains("Dungeon data error, please try again later.", stage.Texts);
        stage.Until(static () => Global.isInCityMap);
        Assert.DoesNotContain(stage.Shown, static line => line.StartsWith("FightEnd", StringComparison.Ordinal));
    }

    [Fact]
    public void NobodyWaitsForeverForASilentServer()
    {
        stage.Fight(Group(1, Footman));
        stage.Run.mCurDungeonTime = 0;
        // Three reports go out before the player is asked. "okBtn" starts another round, which
        // makes 3 + 3 = 6, and "cancelBtn" leads to the city.
        stage.Runtime.Advance(34);
        stage.Click("okBtn");
        stage.Runtime.Advance(34);
        stage.Settle();
        Assert.Equal(6, stage.Results.Count());
        stage.Click("cancelBtn");
        stage.Until(static () => Global.isInCityMap);
    }

    [Fact]
    public void ASignOutEndsTheBattle()
    {
        stage.Fight(Group(1, Footman));
        stage.Root.DealLogout();
        // Long enough for a report and its repeats, had the sign-out left anything running.
        stage.Runtime.Advance(30);
        Assert.Equal((null, null, null), (Battle.Current, Global.battleData, stage.Run.CurDungeon));
        Assert.Empty(stage.Results);
        Assert.Equal(["infoDungeonStart(1001001)", "infoDungeonFinish(1001001, 2)"], Told);
    }

    [Fact]
    public void AVictoryCountsAlthoughTheWindowClosesDuringItsCelebration()
    {
        stage.Fight(Group(1, Footman));
        stage.Runtime.Advance(0.5);
        stage.KillAll(stage.Heroes[0]);
        stage.Runtime.Advance(1);
        // The victory is decided but its celebration still runs, so nothing has been reported when
        // the window closes.
        Assert.Empty(stage.Results);
        stage.Runtime.Single<GameProcess>().Quit();
        stage.Root.Object.DestroyNow();
        Assert.True(stage.UntilResult().Win);
        Assert.Equal(["infoDungeonStart(1001001)", "infoDungeonFinish(1001001, 3)"], Told);
    }

    /// <summary>
    /// Filtered anew at each use and kept in the order of the calls, so the tests can compare start
    /// and finish as a sequence.
    /// </summary>
    private IEnumerable<string> Told => stage.Host.Calls.Where(static call => call.Contains("Dungeon", StringComparison.Ordinal));
}
