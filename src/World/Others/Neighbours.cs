using ClientCore;

namespace World;

/// <summary>The people of the city. They are the same every day, and about as strong as players at each level.</summary>
public sealed class Neighbours
{
    private const int Count = 100;
    private const int Seed = 7;

    private static readonly string[] Guilds =
        ["Harbour Watch", "Salt and Iron", "The Lamplighters", "Green Road", "Free Oars", "Old Bones", "Night Market", ""];

    public Neighbours(LevelTable levels)
    {
        Random random = new(Seed);
        RandomNameMgr names = new(random);
        CardTemplate[] heroes = [.. HeroBook.Heroes];
        HashSet<string> taken = [];
        All = [.. Enumerable.Range(1, Count).Select(Make)];

        Neighbour Make(int number)
        {
            var level = Math.Max(1, levels.MaxLevel * (Count - number) / Count - random.Next(5));
            string name;
            do
                name = names.RandomName();
            while (!taken.Add(name));
            List<Card> team = [.. random.GetItems(heroes, 12).Distinct().Take(3).Select(row => HeroBook.Make(row.ID, level))];
            return new Neighbour
            {
                // Every third is a robot: their teams are told with the ladder and not asked for.
                UUID = number % 3 == 0 ? $"Robot_{number}" : $"neighbour-{number}",
                Name = name,
                Guild = Guilds[number % Guilds.Length],
                Level = level,
                VipLevel = random.Next(Math.Max(1, level / 10)),
                HeadIcon = team[0].ID,
                Team = team,
                Stars = Campaign.MostStars * level / levels.MaxLevel,
                Fame = level * 40 + random.Next(40)
            };
        }
    }

    public IReadOnlyList<Neighbour> All { get; }

    public Neighbour? Find(string uuid) => All.FirstOrDefault(neighbour => neighbour.UUID == uuid);
}
