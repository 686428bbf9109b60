using ClientCore;

namespace World;

/// <summary>
/// The people of the city on one day. They are about as strong as players at each level, and grow from day to day, each at a
/// pace of their own.
/// </summary>
public sealed class Neighbours
{
    private const int Seed = 7;
    private const int Heroes = 18;

    /// <summary>Players are counted from 1.</summary>
    private const int FirstIndex = 1_000_000;

    private readonly Dictionary<string, Neighbour> byUUID;

    /// <param name="age">The days since the world began.</param>
    public Neighbours(WorldContent content, int age)
    {
        Age = age;
        var rules = content.Get<NeighbourRules>("neighbours");
        var levels = content.Get<LevelTable>("levels");
        var unlocks = content.Get<Unlocks>("unlocks");
        Trainer trainer = new(content);
        Temper[] tempers = [.. rules.Tempers.Values.SelectMany(static temper => Enumerable.Repeat(temper, temper.Share))];
        // What is drawn for one of them must not depend on how far another one has come.
        Random random = new(Seed);
        RandomNameMgr names = new(random);
        HashSet<string> taken = [];
        All = [.. Enumerable.Range(1, rules.Count + age / rules.DaysToNewcomer).Select(Make)];
        byUUID = All.ToDictionary(static neighbour => neighbour.UUID);

        Neighbour Make(int number)
        {
            string name;
            do
                name = names.RandomName();
            while (!taken.Add(name));
            var temper = tempers[random.Next(tempers.Length)];
            var first = Math.Max(1, levels.MaxLevel * (rules.Count - number) / (double)rules.Count - random.Next(5));
            var days = age - Math.Max(0, number - rules.Count) * rules.DaysToNewcomer;
            var ahead = (levels.MaxLevel - first) * temper.Peak;
            var progress = ahead < 1 ? first : first + ahead * (1 - Math.Exp(-temper.Pace * days / ahead));
            var level = (int)progress;
            var team = trainer.HeroesOf(number, progress, temper, unlocks.TeamSlots.Count(open => open <= level));
            return new Neighbour
            {
                Number = number,
                Index = FirstIndex + number,
                UUID = rules.Robots.Contains(number) ? $"Robot_{number}" : $"neighbour-{number}",
                Name = name,
                Guild = level < unlocks.Levels.GetValueOrDefault(SystemOnOffManager.ESystemOnOffType.SOFT_Guild) ? "" : rules.Guilds[number % rules.Guilds.Count],
                Level = level,
                VipLevel = random.Next(Math.Max(1, (int)first / 10)),
                HeadIcon = team[0].ID,
                Temper = temper,
                AllHeroes = new(() => trainer.HeroesOf(number, progress, temper, Heroes)),
                Team = team,
                Progress = progress / levels.MaxLevel
            };
        }
    }

    public int Age { get; }

    public IReadOnlyList<Neighbour> All { get; }

    public Neighbour? Find(string uuid) => byUUID.GetValueOrDefault(uuid);

    /// <summary>Some who are about as strong as somebody else; never the same ones all the time.</summary>
    /// <param name="battlePoint">What the other one's team is worth.</param>
    public List<Neighbour> Near(int battlePoint, int count, Random random)
    {
        var near = All.OrderBy(neighbour => Math.Abs(neighbour.BattlePoint - battlePoint)).Take(2 * count).ToArray();
        random.Shuffle(near);
        return [.. near.Take(count)];
    }
}
