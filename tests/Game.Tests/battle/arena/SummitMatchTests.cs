/*
 * Plays summit arena matches and checks SummitArenaManager against the finish requests the client
 * sends. Begin must come first: it delivers an attack answer holding one pair of teams per round.
 * UntilRound then runs the clock until a given round is being fought, after which a test kills
 * units, lets time pass or gives up. The manager and the battle data are singletons, while xUnit
 * makes a new instance of this class for each test, so every test gets its own stage and Dispose
 * ends it.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>A match of the summit arena: its rounds, and those who come in for the fallen.</summary>
public sealed class SummitMatchTests : IDisposable
{
    /// <summary>
    /// The last two ids are the defenders of every round. Tests pick their own teams by index from
    /// the front, and tell by the id which hero has come.
    /// </summary>
    private static readonly int[] heroes = [100021, 100024, 100061, 100022, 100023, 100025, 100026, 100031, 100036];

    private readonly DungeonStage stage = new(isOnGameMaps: true);

    private static SummitArenaManager Match => SummitArenaManager.Instance;

    /// <summary>
    /// Filters the requests anew on each read, so a wait on it notices one that is sent later.
    /// </summary>
    private IEnumerable<C2S_SummitArenaFinishAttack> Results => stage.Requests.OfType<C2S_SummitArenaFinishAttack>();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("won won", true, "won won won")]
    [InlineData("lost lost", false, "lost lost lost")]
    [InlineData("won lost won", true, "won lost won")]
    [InlineData("lost won lost", false, "lost won lost")]
    public void TwoWonRoundsWinTheMatch(string rounds, bool isWon, string told)
    {
        // Each round has a different hero, so his id proves which team is up.
        Begin([heroes[0]], [heroes[1]], [heroes[2]]);
        foreach (var (i, round) in rounds.Split(' ').Index())
        {
            UntilRound(i);
            // Every round starts with the full 180 seconds and with nobody left over from the
            // round before.
            Assert.Equal((180, heroes[i]), (Match.mStartTime, Match.mSelfDict.Values.Single().Info.ID));
            DungeonStage.KillAll(Match, isOwn: round == "lost");

            // Whoever falls once it is decided changes nothing.
            DungeonStage.KillAll(Match, isOwn: round == "won");
        }

        stage.Until(() => Results.Any());
        // Giving up after the decision must change nothing. The 12 seconds leave time for a wrong
        // second request, which the check of all results would catch.
        Match.GiveUp();
        stage.Runtime.Advance(12);
        Assert.All(Results, result => Assert.Equal((isWon, 2, "match", "anna", told),
            (result.Win, result.Index, result.BattleUUID, result.ChallengerUUID, string.Join(' ', result.MatchResults.Select(static won => won ? "won" : "lost")))));

        // The result page is awaited before leaving, because it appears only in response to this
        // answer.
        stage.Receive(new S2C_SummitArenaFinishAttack { Result = SysError.E_Ok, Win = isWon, BattleUUID = "match", NewRank = 4, OldRank = 9 });
        stage.Until(() => stage.Shown.Exists(static line => line.StartsWith("showSummitArenaResultPage", StringComparison.Ordinal)));
        Match.Leave();
        Assert.Equal((null, null, false, true), (Battle.Current, CommonPVPBattleData.Instance.mSummitBattleData, Global.isAutoFight, WayBack.Current.Errand is SummitArenaErrand));
    }

    [Fact]
    public void ThoseBehindComeInWhereSomebodyFell()
    {
        // Three of the five take the field, and heroes[3] and heroes[4] wait for a place.
        Begin(heroes[..5], [heroes[6]], [heroes[7]]);
        UntilRound(0);
        Assert.Equal(heroes[..3], Match.mSelfDict.Values.Select(static hero => hero.Info.ID));
        Global.OpenAI = false;
        var second = Match.mSelfDict.Values.ElementAt(1);
        // Noted before the kill, since the newcomer must stand at the X and Z where this one fell.
        var place = second.Object.Position;
        DungeonStage.Kill(second);
        stage.Until(() => Match.mSelfDict.Count == 3);
        var next = Match.mSelfDict.Values.Last();
        Assert.Equal((heroes[3], ActorType.AT_Friend, place.X, place.Z), (next.Info.ID, next.mType, next.Object.Position.X, next.Object.Position.Z));

        // The last one is on his way when all others fall: the round goes on, and the view follows him.
        DungeonStage.KillAll(Match, isOwn: true);
        // mSelfActorCount includes those who are still to come: of five, one fell before and three
        // fall now, which leaves 1 although mSelfDict is empty. That count keeps round 0 open.
        Assert.Equal((0, 1, 0), (Match.mSelfDict.Count, Match.mSelfActorCount, Match.mSummitRound));
        stage.Until(() => Match.mSelfDict.Count > 0);
        Assert.Equal(Match.mSelfDict.Values.Single().Object, Battle.Current!.mainCharacter);
        DungeonStage.KillAll(Match, isOwn: true);
        // With nobody left to come, the loss is recorded at once, without the clock moving on.
        Assert.Equal([false], Match.mSummitRoundResult);
    }

    [Fact]
    public void WhereSomebodyCannotComeTheNextOneDoes()
    {
        Begin(heroes[..5], [heroes[6]], [heroes[7]]);
        UntilRound(0);
        Global.OpenAI = false;
        // Taken out of the dictionary without being killed, so nobody is called in for them.
        // ToArray makes a copy first, as the loop changes what it reads from.
        foreach (var absent in Match.mSelfDict.Skip(1).ToArray())
            Match.mSelfDict.Remove(absent);
        DungeonStage.KillAll(Match, isOwn: true);
        // Null reports that a replacement could not be made. Two of the five were taken out and
        // one was killed, so two are left to come. The failure uses up one of them, and the other
        // keeps round 0 going.
        Match.onBackupCreated(null, "");
        Assert.Equal((0, 1), (Match.mSummitRound, Match.mSelfActorCount));
    }

    [Fact]
    public void TimeAndEmptyTeamsDecideRoundsToo()
    {
        Begin([heroes[0]], [], [heroes[2]]);
        UntilRound(0);
        Global.OpenAI = false;
        // One second more than a round's 180, with enemies still standing: running out of time
        // counts as a loss for the player.
        stage.Runtime.Advance(181);
        Assert.Equal([false], Match.mSummitRoundResult);
        stage.Until(() => Match.Outcome is not null);
        // The second team is empty, so its round is lost without a fight, and two losses decide
        // the match.
        Assert.Equal([false, false], Match.mSummitRoundResult);

        // Nobody sees the heads of the round before.
        Assert.Equal(2, stage.Shown.Count(static line => line.StartsWith("UpdateSummitEnemyIcon", StringComparison.Ordinal)));
    }

    [Fact]
    public void WhoGivesUpBetweenRoundsHasLost()
    {
        Begin([heroes[0]], [heroes[1]], [heroes[2]]);
        UntilRound(0);
        DungeonStage.KillAll(Match, isOwn: false);
        Battle.Current!.Errand.GiveUp();
        stage.Runtime.Advance(8);
        // The round number has already moved on to 1, but the state is DS_End: the second round
        // never starts.
        Assert.Equal((false, 1, DungeonState.DS_End), (Match.Outcome, Match.mSummitRound, Match.mArenaState));
        stage.Until(() => Results.Any());
        // Giving up turns the whole match into a loss, even the first round, which was won.
        Assert.Equal([false, false, false], Results.First().MatchResults);
    }

    [Fact]
    public void ARefusedResultLeadsToTheCity()
    {
        Begin([heroes[0]], [heroes[1]], [heroes[2]]);
        UntilRound(0);
        Match.GiveUp();
        // Result is left unset here, and the client has to take that as a refusal: it leaves the
        // battle without a result page.
        stage.Receive(new S2C_SummitArenaFinishAttack { BattleUUID = "match" });
        Assert.Equal((null, MapType.MT_City), (Battle.Current, SceneManager.Instance.mMapType));
        Assert.Contains("Data error.", stage.Texts);
    }

    /// <param name="teams">Those of the player, a round each. All meet the same two.</param>
    private void Begin(params int[][] teams)
    {
        SummitArena.BattleData battle = new() { UUID = "match" };
        foreach (var team in teams)
            battle.TeamPairs.Add(new() { Attacker = [.. team.Select(static id => HeroBook.Make(id, 5))], Defender = [.. heroes[^2..].Select(static id => HeroBook.Make(id, 5))] });
        // Comes after the loop, because it collects the skills from the cards of both sides in all
        // pairs.
        BattleSetup.AddSkills(battle.Skills, battle.TeamPairs.SelectMany(static pair => pair.Attacker.Concat(pair.Defender)));
        stage.Send(new S2C_SummitArenaAttack { Result = SysError.E_Ok, Index = 2, ChallengerUUID = "anna", BattleData = battle });
    }

    /// <summary>
    /// Both conditions are needed: the number can move on before the fight starts, and the state
    /// alone doesn't tell which round it belongs to.
    /// </summary>
    private void UntilRound(int round) => stage.Until(() => Match.mArenaState == DungeonState.DS_Start && Match.mSummitRound == round);
}
