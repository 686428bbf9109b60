using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>Whoever attacks a team that is worth as much as his own wins about half of the fights, whether he steers or not.</summary>
public sealed class TeamBalanceTests(ITestOutputHelper output) : IDisposable
{
    private static readonly WorldContent content = TestWorld.Content;

    private readonly SessionStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 6)]
    public void EqualTeamsWinAboutHalfOfTheirAttacks(bool isMine, int size)
    {
        stage.AddTestWindows("FightUI", "FightFontUI", "ArenaUI");
        _ = GameUpdate.Instance.Run(Global.loadSettings());
        stage.Until(static () => Global.settingsLoaded);
        stage.Join();
        var people = new Neighbours(content, 0).All.Where(static one => one.Level >= 12).ToArray();
        Dictionary<int, List<bool>> results = [];

        // Some forty fights tell a lopsided mode from a fair one, no more. In the mines, where fights are short, everybody attacks, and elsewhere with 1.
        var step = int.TryParse(Environment.GetEnvironmentVariable("BALANCE_STEP"), out var every) ? every : isMine ? 1 : 2;
        for (var i = 2; i < people.Length - 2; i += step)
        {
            var own = people[i].Team.Take(size).ToArray();
            var strength = own.Sum(static hero => hero.BattlePoint);
            var rival = people.Where(other => other != people[i]).MinBy(other => Math.Abs(other.Team.Take(size).Sum(static hero => hero.BattlePoint) - strength))!;
            if (!results.TryGetValue(people[i].Level / 15, out var wins))
                results[people[i].Level / 15] = wins = [];
            wins.Add(Fight(isMine, own, [.. rival.Team.Take(size)], out var seconds));
            output.WriteLine($"{people[i].Level} {strength} against {rival.Level} {rival.Team.Take(size).Sum(static hero => hero.BattlePoint)}: {wins[^1]}, {seconds} s");
        }

        foreach (var (level, wins) in results.OrderBy(static row => row.Key))
            output.WriteLine($"from level {level * 15}: {wins.Count(static won => won)} of {wins.Count}");
        Assert.InRange(results.Values.SelectMany(static wins => wins).Average(static won => won ? 1.0 : 0), 0.25, 0.75);
    }

    private bool Fight(bool isMine, Card[] own, Card[] others, out int seconds)
    {
        var battle = BattleSetup.MakeDuel("fight", own, others, isMine ? content.Get<PillageRules>("pillage").Endurance : 1);
        // Nothing waits for the network, so all fights go the same way each time.
        stage.Receive(isMine
            ? new S2C_StartPillage { Result = SysError.E_Ok, BattleData = battle }
            : new S2C_ArenaAttack { Result = ClientCore.Arena.AttackResult.AR_Ok, BattleData = battle });
        stage.Until(static () => Battle.Current?.TeamFight is StoredTeamFight { mArenaState: DungeonState.DS_Start });
        var fight = (StoredTeamFight)Battle.Current!.TeamFight!;
        for (seconds = 0; fight.Outcome is null; seconds++)
            stage.Runtime.Advance(1);
        fight.Leave();
        stage.Until(static () => Battle.Current is null && SceneManager.Instance.mMapType == MapType.MT_City);
        return fight.Outcome == true;
    }
}
