/*
 * Measures the battle server in one world, driven from one thread by a clock that counts updates
 * instead of real time. Run first opens many battles, logs a watching client in to some of them
 * and times the calls of Battleground.Pump once the heroes have met. In the same world and on the
 * same clock, Duel then plays mirrored teams and Hunt sends residents against a quarry; both open
 * all their battles first and pump until the last outcome is in. Raising Steps.Taken before a pump
 * is what lets time pass in the battles.
 */
using System.Diagnostics;
using ClientCore;
using World;

namespace Bench;

/// <summary>
/// A hundred battles of ten heroes each on the battle server, on one core; a player watches one in ten. Then how often the first
/// side wins against its equals, and who wins against the bosses of each difficulty.
/// </summary>
internal static class Battlegrounds
{
    private const int PlayersASide = 5;

    /// <summary>What an update may take.</summary>
    private const double Step = 100;

    /// <summary>
    /// The extents are worked out once, when the static fields of this type are set up, so
    /// Extent.IsGlance has to be chosen before one of them is first read.
    /// </summary>
    private static readonly int Battles = Extent.Of(100);
    private static readonly int Updates = Extent.Of(600);

    /// <summary>Until the heroes have met.</summary>
    private static readonly int Beginning = Extent.Of(150);

    /// <summary>For each kind of game.</summary>
    private static readonly int Duels = Extent.Of(2000, glance: 2);

    /// <summary>For each difficulty.</summary>
    private static readonly int Hunts = Extent.Of(200);

    public static void Run()
    {
        var content = WorldContent.FromPackages(BuiltContent.Here.Folder);
        Tables.Current = content.Tables;
        Steps time = new();
        using World.World world = new(time, new Random(1), content);
        CardTemplate[] heroes = [.. HeroBook.Heroes];
        List<BattleClient> clients = [];
        for (var battle = 0; battle < Battles; battle++)
        {
            // A battle takes ten successive heroes and wraps round at the end of the list: in
            // battle 3, player 2 of side 1 gets hero 3 + 5 + 2 = 10. Only the first player of side
            // 0 in battles 0, 10, 20 and so on is no resident, and he is the one who gets a
            // client.
            List<List<BattlePlayer>> sides = [.. Enumerable.Range(0, 2).Select(side => Enumerable.Range(0, PlayersASide).Select(player => new BattlePlayer(
                $"{side} {player}", "Somebody", 40, [HeroBook.Make(heroes[(battle + side * PlayersASide + player) % heroes.Length].ID, 40)],
                IsResident: battle % 10 > 0 || side + player > 0)).ToList())];
            FightGame.GameInfo game = new() { GameType = BattleGame.GameType.GT_Tower, MapID = 8, MaxFighterPerSide = PlayersASide, MaxHeroPerFighter = 1 };
            world.Battleground.Open(new BattleOrder(game, sides), static _ => { });
            if (!sides[0][0].IsResident)
                clients.Add(Watch(world, sides[0][0], time));
        }
        List<double> times = [];
        // Updates below zero play the battles in and aren't kept: with 150 and 600 the loop runs
        // 750 times and records 600.
        for (var update = -Beginning; update < Updates; update++)
        {
            time.Taken++;
            var start = Stopwatch.GetTimestamp();
            world.Battleground.Pump();
            if (update >= 0)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // This stands outside the measured span, so that the clients' own work doesn't count
            // as the server's.
            clients.ForEach(static client => client.update());
        }
        // Once sorted, the middle entry is the median, times[300] of 600, and the last one is the
        // slowest.
        times.Sort();
        clients.ForEach(static client => client.close());
        Console.WriteLine($"  {Battles} battles of {2 * PlayersASide} heroes: median {times[Updates / 2]:N2} ms, slowest {times[^1]:N2} ms of the {Step} ms that an update has");
        foreach (var game in world.Lobby.Rules!.Games.Where(static game => game.Sides == 2))
            Console.WriteLine($"  game {game.ID}: against its equals, the first side wins {Duel(world, time, game)}");
        foreach (var game in world.Lobby.Rules.Games.Where(static game => game.Quarry is not null))
        {
            var (bold, cautious) = (Hunt(world, time, game, isCautious: false), Hunt(world, time, game, isCautious: true));
            Console.WriteLine($"  game {game.ID}: three neighbours of level {game.Level} win {bold}, and if they answer every blow {cautious}");
        }
    }

    /// <returns>The share of victories, and how far chance alone may lead it astray.</returns>
    private static string Duel(World.World world, Steps time, LobbyRules.Game game)
    {
        const int level = 40;
        Random random = new(3);
        CardTemplate[] heroes = [.. HeroBook.Heroes];
        var (ended, won) = (0, 0);
        for (var duel = 0; duel < Duels; duel++)
        {
            // Both sides get these same teams, hero for hero, so a share other than one half comes
            // from the side or from chance.
            List<List<Card>> teams = [.. Enumerable.Range(0, game.Players).Select(_ => random.GetItems(heroes, game.Heroes).Select(static hero => HeroBook.Make(hero.ID, level)).ToList())];
            List<List<BattlePlayer>> sides = [.. Enumerable.Range(0, 2).Select(side =>
                teams.Select((team, player) => new BattlePlayer($"{side} {player}", "", level, team, IsResident: true)).ToList())];
            // The callback only counts; whatever isn't a win of side 0 lowers the share of the
            // first side.
            world.Battleground.Open(new BattleOrder(LobbyVisits.Describe(world, game), sides), outcome =>
            {
                ended++;
                won += outcome.Winner == 0 ? 1 : 0;
            });
        }
        while (ended < Duels)
        {
            time.Taken++;
            world.Battleground.Pump();
            world.Pump();
        }
        // The margin is two standard errors of a fair coin, 2 · 100 · √(0.25 / n) = 100 / √n,
        // which is 2.2 points for 2000 duels.
        return $"{100.0 * won / Duels:N1} ± {100 / Math.Sqrt(Duels):N1} %";
    }

    /// <returns>The share of victories, and how long the hunts took.</returns>
    private static string Hunt(World.World world, Steps time, LobbyRules.Game game, bool isCautious)
    {
        // Both calls for a game start from the same seed and so draw the same tempers and hero
        // seeds, which leaves the temper in battle as the difference between them.
        Random random = new(3);
        Trainer trainer = new(world.Content);
        var tempers = world.Neighbours.All.Select(static who => who.Temper).ToArray();
        List<(bool IsWon, int Seconds)> results = [];
        for (var hunt = 0; hunt < Hunts; hunt++)
        {
            var begin = time.Taken;
            List<BattlePlayer> players = [];
            while (players.Count < game.Players)
            {
                var temper = tempers[random.Next(tempers.Length)];
                players.Add(new BattlePlayer($"{players.Count}", "", game.Level, trainer.HeroesOf(random.Next(), game.Level, temper, 1), IsResident: true)
                {
                    // The heroes are still picked by the neighbour's own temper; caution replaces
                    // it only for the fighting.
                    Temper = isCautious ? new Temper { Reaction = temper.Reaction, Caution = 1 } : temper
                });
            }
            // Ten steps make a second and the division drops the rest, so 125 steps count as 12 s.
            // The clock stands still while the hunts are opened, so they share one beginning.
            world.Battleground.Open(new BattleOrder(LobbyVisits.Describe(world, game), [players]) { Quarry = game.Quarry },
                outcome => results.Add((outcome.Winner == 0, (time.Taken - begin) / 10)));
        }
        while (results.Count < Hunts)
        {
            time.Taken++;
            world.Battleground.Pump();
            world.Pump();
        }
        return $"{100.0 * results.Count(static result => result.IsWon) / Hunts:N0} % ({results.Select(static result => result.Seconds).Order().ElementAt(Hunts / 2)} s)";
    }

    private static BattleClient Watch(World.World world, BattlePlayer player, TimeProvider time)
    {
        BattleClient client = new(world.Battleground.Host, world.Battleground.Port, time);
        client.OnGameInitActorInfoEnd += () => client.gameLoaded();
        var isIn = false;
        SpinWait.SpinUntil(() => !client.isOffline());
        client.OnLogin += (_, _, _) => isIn = true;
        client.login(player.UUID, player.Key);
        // Server and client are both driven from this thread, so they take turns here until the
        // login has been answered.
        while (!isIn)
        {
            world.Battleground.Pump();
            client.update();
        }
        return client;
    }

    /// <summary>A clock that goes on by one update at a time, however long that takes.</summary>
    private sealed class Steps : TimeProvider
    {
        public int Taken;

        /// <summary>
        /// Ten timestamps a second make one step 100 ms, as long as Step says. With Taken at 25,
        /// both this clock and the UTC time below have gone on by 2.5 s.
        /// </summary>
        public override long TimestampFrequency => 10;

        public override long GetTimestamp() => Taken;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Taken / 10.0);
    }
}
