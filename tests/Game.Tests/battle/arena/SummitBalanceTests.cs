/*
 * Measures whether the summit arena offers fair rivals. For several levels a player gets the
 * heroes of a neighbour in the simulated world, enters the standing and fights each rival offered
 * to him. The world supplies players, places and teams, while the stage plays the matches through
 * Fight.
 */
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>Whom the summit arena offers to players, and how they do against them.</summary>
public sealed class SummitBalanceTests(ITestOutputHelper output) : IDisposable
{
    private const int Offered = 3;

    private readonly DungeonStage stage = new(isOnGameMaps: true);
    /// <summary>
    /// The fixed seed repeats the world's random draws, and with them the choice of rivals, in each
    /// run.
    /// </summary>
    private readonly World.World world = new(new TestClock(), new Random(1), WorldContent.FromFolder(ContentFiles.Folder, TestTables.All));

    public void Dispose()
    {
        stage.Dispose();
        world.Dispose();
    }

    [Fact]
    public void WhoIsAsStrongAsOthersWinsAboutHalfOfTheMatches()
    {
        stage.LoadRules();
        var results = new List<bool>();
        foreach (var level in (int[])[43, 46, 50, 54, 57])
        {
            // A player has come as far as a neighbour of that level.
            var twin = world.Neighbours.All.Last(neighbour => neighbour.Level >= level);
            var player = world.ResidentOf($"me{level}");
            world.Begin(player, player.Account, "campaign");
            // Level and heroes are set before Enter, so that the standing takes in the finished
            // player.
            player.State.Player.Level = level;
            player.State.Cards = [.. twin.Heroes];
            var standing = new SummitDays(world).Standing;
            standing.Enter(player);
            foreach (var rival in standing.RivalsOf(player.State.Player.UUID, Offered, world.Random))
            {
                var foe = standing.At(standing.PlaceOf(rival));
                var isWon = Fight([.. twin.TeamsOf(6, 3)], SummitDays.TeamsOf(world, foe));
                // Written before the final check, so a failure can be traced to single matches.
                output.WriteLine($"Level {level} at place {standing.PlaceOf(player.State.Player.UUID)} against level {foe.Level} at {standing.PlaceOf(rival)}: {string.Join(' ', SummitArenaManager.Instance.mSummitRoundResult)}");
                results.Add(isWon);
            }
        }

        // With three rivals at each of the five levels there are 15 matches, of which 5 to 10 may
        // be won.
        Assert.InRange(results.Count(static won => won), results.Count / 3, results.Count * 2 / 3);
    }

    /// <summary>
    /// Plays one match to its end and tells whether the own side won. The loop has no time limit
    /// and relies on the match reaching an outcome. Waiting for the city keeps the next match from
    /// starting inside this one.
    /// </summary>
    private bool Fight(List<List<Card>> own, List<List<Card>> others)
    {
        stage.Receive(new S2C_SummitArenaAttack { Result = SysError.E_Ok, BattleData = BattleSetup.MakeMatch("match", own, others) });
        stage.Until(static () => Battle.Current is not null);
        var match = SummitArenaManager.Instance;
        while (match.Outcome is null)
            stage.Runtime.Advance(1);
        match.Leave();
        stage.Until(static () => Battle.Current is null && SceneManager.Instance.mMapType == MapType.MT_City);
        return match.Outcome.Value;
    }
}
