using System.Globalization;
using ClientCore;

namespace World;

/// <summary>What goes on in the arena without the player: neighbours fight for their places, and each morning places are rewarded.</summary>
public sealed class ArenaDays(World world)
{
    private const int Remembered = 20;
    private const int MinutesOfDay = 24 * 60;

    public Standing Standing { get; } = new(world, "arena");

    private ArenaRules Rules => RulesOf(world)!;

    /// <summary>None in a world without an arena.</summary>
    public static ArenaRules? RulesOf(World world) => world.Content.Find<ArenaRules>("arena");

    /// <summary>Lets the days go on, whoever is there.</summary>
    public static void CatchUp(World world)
    {
        if (RulesOf(world) is not null)
            new ArenaDays(world).CatchUp();
    }

    /// <summary>The heroes who defend a player's place.</summary>
    public static List<Card> DefenceOf(PlayerState player)
    {
        List<Card> team = [.. player.Arena.Team.Select(index => player.Cards.Find(card => card.Index == index)).OfType<Card>()];
        return team.Count > 0 ? team : player.Team;
    }

    /// <summary>What a place brings each morning.</summary>
    public static List<Reward> RewardsOf(int place)
    {
        var band = ArenaRankDisplaySet.Instance.GetArenaRankDisplay().Values.LastOrDefault(band => FirstOf(band.RankDesc) <= place + 1);
        return band is null ? [] :
        [
            new NReward(AttributeType.AT_Gems, band.Diamond), new NReward(AttributeType.AT_Gold, band.Gold), new NReward(AttributeType.AT_ArenaCoin, band.ArenaPoint)
        ];
    }

    public void CatchUp()
    {
        var state = Standing.State;
        var now = world.Clock.Now;
        var today = DateOnly.FromDateTime(now.DateTime).DayNumber;
        if (state.Day != today)
        {
            if (state.Day > 0)
                Reward();
            (state.Day, state.Minute) = (today, state.Day == 0 ? (int)now.TimeOfDay.TotalMinutes : 0);
        }

        for (; state.Minute + Rules.Unrest <= now.TimeOfDay.TotalMinutes; state.Minute += Rules.Unrest)
            LetOneFight(new Random(today * MinutesOfDay + state.Minute));
    }

    /// <summary>Writes a fight into a player's log.</summary>
    /// <param name="place">The player's, after the fight.</param>
    public void Note(PlayerState player, Neighbour foe, bool isWon, bool isAttacker, int place, int placeBefore)
    {
        player.Arena.Fights.Add(new ArenaLife.Fight
        {
            Time = world.Clock.Now,
            Record = new Arena.RecordInfo
            {
                Win = isWon,
                Attacker = isAttacker,
                Rank = place,
                LastRank = placeBefore,
                CardID = foe.Defence.FirstOrDefault()?.ID ?? 0,
                Level = foe.Level,
                WinCount = foe.Victories,
                HeadIconID = player.Player.HeadIconID,
                Name = foe.Name
            }
        });
        if (player.Arena.Fights.Count > Remembered)
            player.Arena.Fights.RemoveAt(0);
    }

    private static int FirstOf(string band) => int.Parse(band.Split('-', '+')[0], CultureInfo.InvariantCulture);

    /// <summary>A neighbour attacks somebody who stands a little higher. The stronger team usually wins.</summary>
    private void LetOneFight(Random random)
    {
        var from = random.Next(1, Standing.Count);
        var attacker = Standing.At(from);
        if (attacker.IsPlayer || random.NextDouble() >= attacker.Temper.Zeal)
            return;
        var to = Math.Max(0, from - random.Next(1, attacker.Temper.Reach + 1));
        var defender = Standing.At(to);
        var (attack, defence) = (Math.Pow(attacker.BattlePoint, 4), Math.Pow(defender.Defence.Sum(static card => card.BattlePoint), 4));
        var isWon = random.NextDouble() * (attack + defence) < attack;
        if (world.FindPlayer(defender.UUID) is { } player)
        {
            if (player.Today("arena attacks") >= Rules.Attacks)
                return;
            player.CountToday("arena attacks");
            Note(player.State, attacker, !isWon, isAttacker: false, isWon ? to + 1 : to, to);
        }

        if (isWon)
            Standing.Lift(attacker.UUID, defender.UUID);
    }

    private void Reward()
    {
        foreach (var player in world.Residents.Where(static player => player.Exists))
        {
            if (Standing.PlaceOf(player.Seen.Player.UUID) is >= 0 and var place)
                player.Feature<Letters>().Deliver("From the arena", $"You ended the day at place {place + 1}. This is your share of the gate money.", RewardsOf(place));
        }
    }
}
