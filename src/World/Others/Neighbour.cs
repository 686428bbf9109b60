using ClientCore;

namespace World;

/// <summary>Someone whom the player may meet: on a ladder, as an opponent, a friend or a fellow in the guild.</summary>
public sealed class Neighbour
{
    private const int MinutesOfAVisit = 90;
    private const int MinutesBetweenVisits = 240;
    private const double LeastZeal = 0.1;

    public string UUID = "";

    /// <summary>Gives whatever is drawn for them the same result every day; 0 for players.</summary>
    public int Number;

    /// <summary>By what friends and chats name them.</summary>
    public int Index;
    public string Name = "";
    public string Guild = "";
    public int Level;
    public int VipLevel;
    public int HeadIcon;

    /// <summary>How they fight and how often. Players have one, too, which nobody knows.</summary>
    public Temper Temper = new();

    /// <summary>All whom they have, ready to fight. The best ones come first.</summary>
    public IReadOnlyList<Card> Heroes => AllHeroes.Value;

    /// <summary>Few ask for more than the team.</summary>
    public Lazy<IReadOnlyList<Card>> AllHeroes { private get; init; } = new([]);

    /// <summary>Those who usually fight.</summary>
    public List<Card> Team = [];

    /// <summary>How far they have come on the way to the highest level, up to 1.</summary>
    public double Progress;

    /// <summary>Who keeps their place in the arena while they are away; the team, when nobody else was chosen.</summary>
    public List<Card> Defence { get => field.Count > 0 ? field : Team; init; } = [];

    /// <summary>What they have won in the arena.</summary>
    public int Victories;

    /// <summary>Somebody who plays here, and whom the world doesn't move.</summary>
    public bool IsPlayer { get; init; }

    public int BattlePoint => Team.Sum(card => card.BattlePoint);

    /// <summary>Everybody stays for a while and then does something else; whoever has more zeal comes back sooner.</summary>
    /// <returns>How long ago they left; nothing while they are here.</returns>
    public TimeSpan AwayAt(DateTimeOffset now)
    {
        var round = MinutesBetweenVisits / Math.Max(LeastZeal, Temper.Zeal);
        var minute = now.ToUnixTimeSeconds() / 60.0 + new Random(Number).NextDouble() * round;
        return TimeSpan.FromMinutes(Math.Max(0, minute % round - MinutesOfAVisit));
    }

    /// <summary>Several teams of their heroes, each of which can fight by itself. No hero is in two of them.</summary>
    public IEnumerable<List<Card>> TeamsOf(int size, int count) => Heroes.Chunk(size).Take(count).Select(static team => team.ToList());
}
