using System.Globalization;

namespace World;

/// <summary>
/// What goes on where places are won without the player: neighbours fight for theirs, and each morning places are rewarded.
/// </summary>
/// <param name="name">Tells the mode from others.</param>
/// <param name="start">The share of their strength that newcomers meet first.</param>
/// <param name="strength">What somebody's defence there is worth.</param>
public abstract class PlaceDays(World world, string name, PlaceRules rules, Func<Neighbour, int> strength, double start)
{
    private const int MinutesOfDay = 24 * 60;

    public Standing Standing { get; } = new(world, name, strength, start);

    protected World World => world;

    /// <summary>Brings the places up to now.</summary>
    public void CatchUp()
    {
        var state = Standing.State;
        var now = world.Clock.Now;
        var today = world.Clock.Today;
        if (state.Day < today)
        {
            if (state.Day != default)
                Reward();
            (state.Day, state.Minute) = (today, state.Day == default ? (int)now.TimeOfDay.TotalMinutes : 0);
        }

        for (; state.Minute + rules.Unrest <= now.TimeOfDay.TotalMinutes; state.Minute += rules.Unrest)
            LetOneFight(new Random(today.DayNumber * MinutesOfDay + state.Minute));
    }

    /// <summary>The first place of a band such as "11-50" or "Rank 51+", counted from 0.</summary>
    protected static int FirstOf(string band) =>
        int.Parse([.. band.SkipWhile(static letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)], CultureInfo.InvariantCulture) - 1;

    /// <summary>A neighbour has attacked a player, who keeps the place or moves down by one.</summary>
    protected abstract void OnAttack(Resident player, Neighbour attacker, bool isHeld, int place);

    /// <summary>Gives a player what a place has brought by the morning.</summary>
    protected abstract void Reward(Resident player, int place);

    /// <summary>A neighbour attacks somebody who stands a little higher. The stronger team usually wins.</summary>
    private void LetOneFight(Random random)
    {
        var from = random.Next(1, Standing.Count);
        var attacker = Standing.At(from);
        if (attacker.IsPlayer || random.NextDouble() >= attacker.Temper.Zeal)
            return;
        var to = Math.Max(0, from - random.Next(1, attacker.Temper.Reach + 1));
        var defender = Standing.At(to);
        var (attack, defence) = (Math.Pow(strength(attacker), 4), Math.Pow(strength(defender), 4));
        var isWon = random.NextDouble() * (attack + defence) < attack;
        if (world.FindPlayer(defender.UUID) is { } player)
        {
            if (player.Today($"{name} attacks") >= rules.Attacks)
                return;
            player.CountToday($"{name} attacks");
            OnAttack(player, attacker, !isWon, to);
        }

        if (isWon)
            Standing.Lift(attacker.UUID, defender.UUID);
    }

    private void Reward()
    {
        foreach (var player in world.Residents.Where(static player => player.Exists))
        {
            if (Standing.PlaceOf(player.Seen.Player.UUID) is >= 0 and var place)
                Reward(player, place);
        }
    }
}
