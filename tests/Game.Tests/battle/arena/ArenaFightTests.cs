/*
 * Plays arena fights from the server's S2C_ArenaAttack to the finish request, the server's answer
 * and the return to the city. Begin sends a duel and waits until it has started; the tests then
 * fell a side, let the time run out or leave, and read Fight.Outcome or the requests. ArenaManager
 * is a single shared instance, so a test with several fights waits for the city before it begins
 * the next one.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>A fight in the arena from the server's set-up to the page with its result.</summary>
public sealed class ArenaFightTests : IDisposable
{
    private readonly DungeonStage stage = new(isOnGameMaps: true);

    private static ArenaManager Fight => ArenaManager.Instance;

    /// <summary>
    /// Nothing is stored here: each use filters the stage's requests again, so a waiting loop
    /// notices a new one.
    /// </summary>
    private IEnumerable<C2S_ArenaFinishAttack> Results => stage.Requests.OfType<C2S_ArenaFinishAttack>();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheSideThatFallsLosesAndTheFirstResultStands(bool isWon)
    {
        Begin([DungeonStage.Hero, DungeonStage.OtherHero], [DungeonStage.ThirdHero]);
        Assert.Equal((true, true, 180), (Global.OpenAI, Global.isAutoFight, Fight.mStartTime));
        // The losing side falls first: with isWon true that is the enemy. The deaths on the other
        // side and the surrender come after the decision and must not change it.
        DungeonStage.KillAll(Fight, isOwn: !isWon);
        DungeonStage.KillAll(Fight, isOwn: isWon);
        Fight.GiveUp();
        stage.Until(() => Results.Any());
        Assert.Equal((isWon, 3, "fight", "anna"), (Results.First().Win, Results.First().Index, Results.First().UUID, Results.First().ChallengerUUID));
        Assert.False(Global.OpenAI);

        // An answer for another fight must be ignored, so the fight's window is still open a
        // second later. Only the matching UUID leads on to the arena window.
        Answer("another");
        stage.Runtime.Advance(1);
        Assert.NotNull(UIManager.Instance.getUI("FightUI"));
        Answer("fight");
        stage.Until(() => stage.OpenWindow == "ArenaUI");
        var window = UIManager.Instance.getUI<UGUI_ArenaUI>("ArenaUI")!;
        stage.Until(() => isWon ? window.mArenaBattleFinishWinPageObj.Object.IsActive : window.mArenaBattleFinishLosePageObj.Object.IsActive);
        // More than one finish request may have gone out by now, and none may contradict the
        // first.
        Assert.All(Results, result => Assert.Equal(isWon, result.Win));

        (isWon ? (ArenaFinishPage)window.mArenaBattleFinishWinPageObj : window.mArenaBattleFinishLosePageObj).onClickExit();
        Assert.Equal((null, null, false, MapType.MT_City), (Battle.Current, CommonPVPBattleData.Instance.mBattleData, Global.isAutoFight, SceneManager.Instance.mMapType));
    }

    [Fact]
    public void NoHitLandsWhileTheFightWaits()
    {
        Begin([DungeonStage.Hero], [DungeonStage.ThirdHero]);
        var (hero, enemy) = (Fight.mSelfDict.Values.Single(), Fight.mEnemyDict.Values.Single());
        // The pause lasts as long as the returned object is held. The same hit costs nothing
        // inside the using statement and exactly 10 life after it.
        using (Battle.Current!.Pause(Battle.Current))
            hero.onHit(enemy, -1, false, 10, false, false, 0, false);
        Assert.Equal(hero.Info.MaxLife, hero.Info.Life);
        hero.onHit(enemy, -1, false, 10, false, false, 0, false);
        Assert.Equal(hero.Info.MaxLife - 10, hero.Info.Life);
    }

    [Fact]
    public void LargerTeamsComeInWaves()
    {
        // Three units fit on the field at once, so two of these five wait in reserve.
        int[] defenders = [DungeonStage.ThirdHero, 100022, 100023, 100025, 100026];
        Begin([DungeonStage.Hero], defenders);
        Assert.Equal(defenders[..3], Fight.mEnemyDict.Values.Select(static unit => unit.Info.ID));
        DungeonStage.KillAll(Fight, isOwn: false);
        // An empty field is no defeat while the reserve still counts 2, so there is no outcome
        // yet.
        Assert.Equal((0, 2, null), (Fight.mEnemyDict.Count, Fight.mEnemyActorCount, Fight.Outcome));
        Fight.CheckOver();
        stage.Until(static () => Fight.mEnemyActorCount == 0);
        Assert.DoesNotContain(GameManager.Instance.mRoles, static unit => unit.mType == ActorType.AT_Enemy);
        Assert.Equal(defenders[3..], Fight.mEnemyDict.Values.Select(static unit => unit.Info.ID));
        Assert.Null(Fight.Outcome);
        DungeonStage.KillAll(Fight, isOwn: false);
        Assert.True(Fight.Outcome);
    }

    [Fact]
    public void AReserveOnItsWayIsNotSentTwice()
    {
        // Three of the four own heroes take the field and one stays in reserve.
        Begin([DungeonStage.Hero, DungeonStage.OtherHero, 100022, 100023], [DungeonStage.ThirdHero]);
        // With this much life the enemies outlast the wait, so the fight can't be won before the
        // reserve arrives.
        foreach (var enemy in Fight.mEnemyDict.Values)
            enemy.Info.Life = enemy.Info.MaxLife = 100_000_000;
        DungeonStage.KillAll(Fight, isOwn: true);
        Assert.Equal((0, 1), (Fight.mSelfDict.Count, Fight.mSelfActorCount));
        // One more check while the reserve is due must neither bring him in twice nor count the
        // empty field as a defeat. Exactly one hero may arrive, and he becomes the main character.
        Fight.CheckOver();
        stage.Until(() => Fight.mSelfDict.Count > 0);
        Assert.Equal((1, null), (Fight.mSelfDict.Count, Fight.Outcome));
        Assert.Equal(Fight.mSelfDict.Values.Single().Object, Battle.Current!.mainCharacter);
    }

    [Fact]
    public void WhoLeavesOrRunsOutOfTimeHasLost()
    {
        Begin([DungeonStage.Hero], [DungeonStage.ThirdHero]);
        // With the AI off nobody should fall, so the clock decides: the fight lasts 180 seconds
        // and 181 go by.
        Global.OpenAI = false;
        stage.Runtime.Advance(181);
        Assert.False(Fight.Outcome);
        Fight.Leave();
        stage.Until(() => SceneManager.Instance.mMapType == MapType.MT_City && Battle.Current is null);

        Begin([DungeonStage.Hero], [DungeonStage.ThirdHero]);
        // Giving up through the battle's errand settles the fight at once, without any step of the
        // runtime.
        Battle.Current!.Errand.GiveUp();
        Assert.False(Fight.Outcome);
    }

    /// <summary>They run at each other, strike in the same moment, and the first blow fells.</summary>
    [Fact]
    public void OfTwoWhoStrikeAtOnceNoSideAlwaysWins()
    {
        const int Fights = 16;
        var won = 0;
        for (var i = 0; i < Fights; i++)
        {
            // Both sides get the same hero with 1 life, so neither has an edge except in the order
            // in which blows are handled.
            Begin([DungeonStage.Hero], [DungeonStage.Hero], life: 1);
            stage.Until(static () => Fight.Outcome is not null);
            won += Fight.Outcome == true ? 1 : 0;
            // The battle has to be gone before the next Begin, or the rounds would overlap.
            Fight.Leave();
            stage.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City && Battle.Current is null);
        }

        // Both bounds are included: of 16 fights, 4 to 12 may be won.
        Assert.InRange(won, Fights / 4, Fights * 3 / 4);
    }

    [Fact]
    public void ARefusedAttackSaysWhyAndChangesNothing()
    {
        // Set by hand, so that a refusal which resets the flag would show.
        Global.isAutoFight = true;
        stage.Receive(new S2C_ArenaAttack { Result = ClientCore.Arena.AttackResult.AR_AttackColddown });
        Assert.True(Global.isAutoFight);
        Assert.Null(Battle.Current);
    }

    /// <summary>
    /// Without a life the heroes keep their own; with one, both the current and the full life take
    /// that value. On return the fight is in DS_Start and its units can be used.
    /// </summary>
    private void Begin(int[] own, int[] others, int? life = null)
    {
        var battle = BattleSetup.MakeDuel("fight", own.Select(Make), others.Select(Make));
        stage.Send(new S2C_ArenaAttack { Result = ClientCore.Arena.AttackResult.AR_Ok, Index = 3, ChallengerUUID = "anna", BattleData = battle });
        stage.Until(() => Fight.mArenaState == DungeonState.DS_Start);

        Card Make(int id)
        {
            var hero = HeroBook.Make(id, 5);
            hero.CurLife = hero.Life = life ?? hero.Life;
            return hero;
        }
    }

    private void Answer(string uuid) => stage.Receive(new S2C_ArenaFinishAttack { Ok = true, UUID = uuid, NewRank = 4, OldRank = 9, NewMaxRank = 4, OldMaxRank = 9 });
}
