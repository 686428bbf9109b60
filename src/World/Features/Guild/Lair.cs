using ClientCore;

namespace World;

/// <summary>
/// The dungeon of a guild, whose bosses all members wear down together. Wounds stay until the group is cleared; a new group
/// begins when the day does, some hours after that, or when the guild has chosen another one.
/// </summary>
public sealed class Lair
{
    private const int LevelsAGroup = 3;

    private readonly World world;
    private readonly Guild guild;
    private readonly LairLife life;

    private Lair(World world, Guild guild)
    {
        (this.world, this.guild) = (world, guild);
        life = world.State.Get<LairLife>(guild.UUID);
    }

    public LairRules Rules => world.Content.Get<LairRules>("guild-dungeon");

    public LairLife Life => life;

    public LairRules.Group Group => Rules.Groups[life.Group - 1];

    public bool IsCleared => Group.Stages.TrueForAll(stage => LifeOf(stage) == 0);

    /// <summary>The highest group that may be chosen.</summary>
    public int Highest => Math.Min(life.Highest + 1, Rules.Groups.Count);

    private DateOnly Today => world.Clock.Today;

    /// <summary>As it stands at this moment, with all that the neighbours have done until now.</summary>
    public static Lair Of(World world, Guild guild)
    {
        Lair lair = new(world, guild);
        lair.CatchUp();
        return lair;
    }

    public LairRules.Stage? Find(int dungeon) => Group.Stages.Find(stage => stage.ID == dungeon);

    public int LifeOf(LairRules.Stage stage) => Math.Max(0, stage.Life - life.Wounds.GetValueOrDefault(stage.ID));

    public LairLife.Deeds DeedsOf(string member)
    {
        if (!life.Members.TryGetValue(member, out var deeds))
            life.Members[member] = deeds = new LairLife.Deeds();
        if (deeds.Day != Today)
            (deeds.Day, deeds.Attempts) = (Today, 0);
        return deeds;
    }

    public int AttemptsOf(string member) => Math.Max(0, Rules.Attempts - DeedsOf(member).Attempts);

    public int ChestsOf(string member) => IsCleared ? Math.Max(0, Rules.ChestsEach - DeedsOf(member).Chests) : 0;

    /// <summary>Takes what a member did off a boss. The first wound of a fight takes the attempt.</summary>
    public void Hurt(LairRules.Stage stage, string member, int damage) => Hurt(stage, DeedsOf(member), damage, world.Clock.Now);

    /// <summary>Opens a chest with one of the things that nobody has found yet.</summary>
    public Reward Open(int chest, string member)
    {
        int[] left = [.. Enumerable.Range(0, Group.Chests.Count).Except(life.Chests.Values)];
        var found = life.Chests[chest] = left[world.Random.Next(left.Length)];
        DeedsOf(member).Chests++;
        return Group.Chests[found];
    }

    private void Hurt(LairRules.Stage stage, LairLife.Deeds deeds, int damage, DateTimeOffset at)
    {
        var taken = Math.Clamp(damage, 0, LifeOf(stage));
        if (taken == 0)
            return;
        if (deeds.Damage == 0)
            deeds.Attempts++;
        deeds.Damage += taken;
        deeds.Total += taken;
        deeds.Best = Math.Max(deeds.Best, deeds.Damage);
        life.Wounds[stage.ID] = life.Wounds.GetValueOrDefault(stage.ID) + taken;
        if (!IsCleared)
            return;
        (life.Cleared, life.ClearedAt, life.Highest) = (life.Group, at, Math.Max(life.Highest, life.Group));
        if (life.Next == life.Group)
            life.Next = Highest;
    }

    private void CatchUp()
    {
        var now = world.Clock.Now;
        if (life.Until == default)
            Begin(now);
        if (life.Until < now.AddDays(-World.Season))
            life.Until = now.AddDays(-World.Season);
        while (life.Until < now)
        {
            var reset = new DateTimeOffset(life.Until.Date, now.Offset).AddDays(1);
            var until = reset < now ? reset : now;
            foreach (var (at, who) in AttacksOf(DateOnly.FromDateTime(life.Until.Date).DayNumber).Where(attack => attack.At > life.Until && attack.At <= until).OrderBy(static attack => attack.At))
                Attack(who, at);
            life.Until = until;
            if (until == reset && (IsCleared ? reset - life.ClearedAt >= TimeSpan.FromHours(Rules.ChestHours) : life.Next != life.Group))
                BeginNext();
        }
    }

    /// <summary>The guilds of the city have a past.</summary>
    private void Begin(DateTimeOffset now)
    {
        life.Until = now;
        life.Highest = life.Cleared = Math.Min((guild.Level - 1) / LevelsAGroup, Rules.Groups.Count);
        life.Group = life.Next = Highest;
        if (life.Cleared > 0)
            life.ClearedAt = now.AddDays(-world.Random.Next(1, 8));
    }

    private void BeginNext()
    {
        foreach (var (member, _) in life.Members.Where(static member => member.Value.Battle != ""))
            world.FindPlayer(member)?.Push(new S2C_NotifyDungeonReset());
        life.Group = life.Next;
        life.Wounds.Clear();
        life.Members.Clear();
        life.Chests.Clear();
    }

    private void Attack(Neighbour who, DateTimeOffset at)
    {
        if (Group.Stages.Find(stage => LifeOf(stage) > 0) is not { } stage)
            return;
        var deeds = DeedsOf(who.UUID);
        deeds.Damage = 0;
        Hurt(stage, deeds, (int)(Rules.OthersDamage * stage.Life * (0.5 + world.Random.NextDouble())), at);
    }

    /// <summary>Who of the neighbours fights on a day, and when: the same however often one looks.</summary>
    private IEnumerable<(DateTimeOffset At, Neighbour Who)> AttacksOf(int day)
    {
        var start = new DateTimeOffset(DateOnly.FromDayNumber(day).ToDateTime(default), world.Clock.Now.Offset);
        foreach (var who in guild.Members.Select(member => world.Neighbours.Find(member.UUID)).OfType<Neighbour>())
        {
            Random random = new(who.UUID.Aggregate(day, static (hash, letter) => unchecked(hash * 31 + letter)));
            if (random.NextDouble() < who.Temper.Zeal)
                yield return (start.AddMinutes(random.Next(24 * 60)), who);
        }
    }
}
