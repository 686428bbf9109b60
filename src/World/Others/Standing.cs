using ClientCore;

namespace World;

/// <summary>
/// Everybody in an order that fights change: whoever beats somebody higher takes his place, and those between them move down.
/// Places count from 0.
/// </summary>
/// <param name="name">Each mode has an order of its own.</param>
/// <param name="strength">What somebody is worth there.</param>
/// <param name="start">Newcomers begin among those who have at most this share of their strength.</param>
public sealed class Standing(World world, string name, Func<Neighbour, int> strength, double start)
{
    /// <summary>How far up rivals are looked for: so many places, or such a part of all that lie ahead.</summary>
    private const int Reach = 8;
    private const int ReachPart = 8;
    private const int BeforeThird = 2;

    /// <summary>Whoever needs longer for a round has left.</summary>
    private static readonly TimeSpan LongestRound = TimeSpan.FromMinutes(5);

    public Places State { get; } = Fill(world, world.State.Get<Places>(name), strength);

    public int Count => State.Order.Count;

    /// <summary>−1 for somebody who has never been here.</summary>
    public int PlaceOf(string uuid) => State.Order.IndexOf(uuid);

    /// <summary>Who holds a place.</summary>
    public Neighbour At(int place) => world.FindAnybody(State.Order[place])!;

    /// <summary>Gives a player a place whom nobody knows here yet.</summary>
    public int Enter(Resident player)
    {
        var known = PlaceOf(player.Seen.Player.UUID);
        if (known >= 0)
            return known;
        var most = strength(Ladder.Describe(player)) * start;
        var place = State.Order.FindIndex(uuid => strength(world.FindAnybody(uuid)!) <= most);
        place = place < 0 ? Count : place;
        State.Order.Insert(place, player.Seen.Player.UUID);
        return place;
    }

    /// <summary>Books a victory over somebody.</summary>
    public void Lift(string winner, string loser)
    {
        var (from, to) = (PlaceOf(winner), PlaceOf(loser));
        if (to < 0 || from <= to)
            return;
        State.Order.RemoveAt(from);
        State.Order.Insert(to, winner);
    }

    /// <summary>Some who stand a little higher, the highest first, and one from behind whom it is easier to beat.</summary>
    public List<string> RivalsOf(string uuid, int count, Random random)
    {
        var own = PlaceOf(uuid);
        var ahead = Math.Min(own, Math.Max(Reach, own / ReachPart));
        int[] above = [.. Enumerable.Range(own - ahead, ahead)];
        int[] below = [.. Enumerable.Range(own + 1, Math.Min(Reach, Count - 1 - own))];
        random.Shuffle(above);
        random.Shuffle(below);
        var easier = Math.Min(below.Length, Math.Max(1, count - above.Length));
        return [.. Choose(above, count - easier).Concat(below.Take(easier)).Order().Select(place => State.Order[place])];
    }

    /// <summary>Some of these places. The third of them, where beginners are led, goes to the weakest neighbour: players don't go easy on them.</summary>
    private IEnumerable<int> Choose(int[] places, int count)
    {
        var behind = count - BeforeThird - 1;
        foreach (var third in places.OrderBy(place => At(place).IsPlayer).ThenBy(place => strength(At(place))))
        {
            int[] before = [.. places.Where(place => place < third).Take(BeforeThird)];
            int[] after = [.. places.Where(place => place > third).Take(behind)];
            if (before.Length == BeforeThird && after.Length == behind)
                return [.. before, third, .. after];
        }
        return places.Take(count);
    }

    /// <summary>Keeps others away from somebody who is attacked.</summary>
    /// <param name="rounds">How many the fight may take.</param>
    /// <returns>False while another one attacks.</returns>
    public bool Attack(string attacker, string defender, int rounds = 1)
    {
        var now = world.Clock.Now;
        if (State.Attacked.TryGetValue(defender, out var attack) && attack.By != attacker && attack.Until > now)
            return false;
        State.Attacked[defender] = new Places.Attack(attacker, now + rounds * LongestRound);
        return true;
    }

    /// <summary>Lets others come, unless another one attacks by now.</summary>
    public void EndAttack(string attacker, string defender)
    {
        if (State.Attacked.TryGetValue(defender, out var attack) && attack.By == attacker)
            State.Attacked.Remove(defender);
    }

    /// <summary>Newcomers of the city join those of their strength, and whoever has left is forgotten.</summary>
    private static Places Fill(World world, Places places, Func<Neighbour, int> strength)
    {
        var known = places.Order.ToHashSet();
        places.Order.RemoveAll(uuid => world.FindAnybody(uuid) is null);
        foreach (var neighbour in world.Neighbours.All.Where(neighbour => !known.Contains(neighbour.UUID)).OrderByDescending(strength))
        {
            var place = known.Count == 0 ? -1 : places.Order.FindIndex(uuid => strength(world.FindAnybody(uuid)!) < strength(neighbour));
            places.Order.Insert(place < 0 ? places.Order.Count : place, neighbour.UUID);
        }
        return places;
    }
}
