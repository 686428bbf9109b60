using System.Numerics;
using ClientCore;
using Xunit.Abstractions;

namespace World.Tests;

/// <summary>A battle on the battle server, seen and fought through real clients.</summary>
public sealed class BattlegroundTests(ITestOutputHelper output) : IDisposable
{
    private readonly WorldRun run = new();
    private readonly List<BattleClient> clients = [];
    private readonly List<BattleOutcome> outcomes = [];

    public void Dispose()
    {
        clients.ForEach(client => client.close());
        run.Dispose();
    }

    [Fact]
    public void APlayerFightsAResidentToTheEnd()
    {
        var me = Player("me", 100001, level: 30);
        Open(BattleGame.GameType.GT_Solo, [[me], [Player("she", 100002, level: 30, isResident: true)]]);
        var seat = Enter(me);
        Pass(0.2);
        Until(() => seat.Seconds > 0);
        Assert.True(seat.HasStarted);
        Assert.Equal(["me", "she"], seat.Game.FighterInfos.Select(fighter => fighter.UUID));
        Assert.Equal([100001, 100002], seat.Game.ActorInfos.Select(unit => unit.ID));
        Assert.Equal(2, seat.Units.Count);
        Assert.Equal(0, seat.Units.First().Key);

        // He stands there and strikes back.
        PlayOn(seat, () => seat.Client.actorCastSkill(1, 0, 0, 1));
        var outcome = Assert.Single(outcomes);
        Assert.InRange(outcome.Winner, 0, 1);
        Until(() => seat.Winner is not null);
        Assert.Equal(outcome.Winner, seat.Winner);
        Assert.Equal(outcome.Players[0].Kills, outcome.Players[1].Death);
        Assert.True(seat.Blows > 5);
    }

    [Theory]
    [InlineData(BattleGame.GameType.GT_Solo, 13, 1, 1)]
    [InlineData(BattleGame.GameType.GT_Solo, 8, 1, 1)]
    [InlineData(BattleGame.GameType.GT_Tower, 8, 3, 1)]
    [InlineData(BattleGame.GameType.GT_DeathMatch, 13, 1, 5)]
    [InlineData(BattleGame.GameType.GT_SingleTower, 8, 1, 6)]
    [InlineData(BattleGame.GameType.GT_Siege, 13, 3, 1)]
    [InlineData(BattleGame.GameType.GT_Boss, 13, 3, 1)]
    public void ResidentsPlayEveryGameToItsEnd(BattleGame.GameType type, int map, int players, int heroes)
    {
        var isTogether = type is BattleGame.GameType.GT_Siege or BattleGame.GameType.GT_Boss;
        Open(type, [.. Enumerable.Range(0, isTogether ? 1 : 2).Select(side => Enumerable.Range(0, players).Select(player => new BattlePlayer(
            $"{side} {player}", "", 30, [.. Enumerable.Range(1, heroes).Select(hero => HeroBook.Make(100001 + hero * 7 + player * 3 + side, 30))], IsResident: true)).ToList())], map);
        var seconds = 0;
        for (; outcomes.Count == 0 && seconds < 1000; seconds++)
            Pass(1);
        var outcome = Assert.Single(outcomes);
        output.WriteLine($"{type}: {seconds} s, side {outcome.Winner}, {outcome.Points} points, {string.Join("; ", outcome.Players.Select(player => $"{player.Kills}:{player.Death}"))}");
        Assert.InRange(outcome.Winner, 0, 1);
        Assert.True(isTogether ? outcome.Points > 0 : outcome.Players.Any(player => player.Kills > 0));
    }

    private static BattlePlayer Player(string name, int hero, int level, bool isResident = false) =>
        new(name, name, level, [HeroBook.Make(hero, level)], isResident);

    private void Open(BattleGame.GameType type, IReadOnlyList<IReadOnlyList<BattlePlayer>> sides, int map = 13) => run.World.Battleground.Open(
        new BattleOrder(new FightGame.GameInfo { GameType = type, MapID = map, MaxFighterPerSide = sides[0].Count, MaxHeroPerFighter = sides[0][0].Team.Count, MaxSide = sides.Count }, sides),
        outcomes.Add);

    private Seat Enter(BattlePlayer player)
    {
        Seat seat = new(new BattleClient(run.World.Battleground.Host, run.World.Battleground.Port, run.Time));
        clients.Add(seat.Client);
        Until(() => !seat.Client.isOffline());
        seat.Client.login(player.UUID, player.Key);
        Until(() => seat.IsReady || seat.IsRefused);
        return seat;
    }

    /// <summary>Lets the battle come to its end.</summary>
    /// <param name="act">What the player does every second.</param>
    private void PlayOn(Seat seat, Action act)
    {
        while (outcomes.Count == 0)
        {
            act();
            var seconds = seat.Seconds;
            Pass(1);
            Until(() => seat.Seconds > seconds || outcomes.Count > 0);
        }
    }

    private void Pass(double seconds)
    {
        for (; seconds > 0.01; seconds -= 0.1)
        {
            run.Time.Advance(0.1);
            run.Once();
        }
    }

    private void Until(Func<bool> happened) => run.Until(() =>
    {
        clients.ForEach(client => client.update());
        return happened();
    });

    /// <summary>What a player sees.</summary>
    private sealed class Seat
    {
        public Seat(BattleClient client)
        {
            Client = client;
            client.OnLogin += (ok, _, _) => IsRefused = !ok;
            client.OnGameInit += info => Game = info;
            client.OnGameInitActorInfo += some => Game.addActorInfo(some);
            client.OnLogin += (_, index, _) => Index = index;
            // What follows is answered once the server knows that everything is loaded.
            client.OnGameInitActorInfoEnd += () => _ = client.gameLoaded() && client.changeCtrlHero(Game.FighterInfos[Index].ActorInfoIndex[0]);
            client.OnChangeCtrlHero += _ => IsReady = true;
            client.OnGameStart += () => HasStarted = true;
            client.OnGameOver += winner => Winner = winner;
            client.OnCreateActor += (_, index, _, _, _, _, _, x, _, z, _, _, _) => Units[index] = new(x, z);
            client.OnDestroyActor += (index, _) => Units.Remove(index);
            client.OnNotifyCampInfo += (_, _) => Seconds++;
            client.OnActorDamage += (_, _, _, _, _, _, _) => Blows++;
        }

        public BattleClient Client { get; }
        public BattleGame.GameInfo Game { get; private set; } = new();
        public int Index { get; private set; }
        public bool IsRefused { get; private set; }
        public bool IsReady { get; private set; }
        public bool HasStarted { get; private set; }
        public int? Winner { get; private set; }

        /// <summary>How often the clock was told.</summary>
        public int Seconds { get; private set; }
        public int Blows { get; private set; }
        public Dictionary<int, Vector2> Units { get; } = [];
    }
}
