/*
 * Loads the hero table into a CardTemplateSet of its own and collects the ids in other tables and
 * two world files as sets. Each row whose hero is for players is then looked up in them, and
 * Demand tells what is missing at that row. A file that isn't there counts as an empty set, so
 * every such hero lacks it, while a world file that doesn't read gives null and its check is
 * passed over.
 */
using ClientCore;
using Engine;
using World;

namespace Content;

/// <summary>Whoever players can have has a head, shards, fates, and whatever else windows tell of a hero. As an enemy he is of the same camp.</summary>
public sealed class CompleteHeroes : IContentRule
{
    private const string Table = "settings/cards.tsv";
    private const string Fates = "world/fates.json";
    private const string Gear = "world/special-gear.json";

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Table))
            return;
        var path = source.FullPath(Table);
        CardTemplateSet heroes = new();
        heroes.loadConfig(File.ReadAllText(path));
        var shards = Column(source, "settings/itemfragment.tsv", 1);
        var awakenings = Column(source, "settings/cardwakendisplay.tsv", 0);
        var sources = Column(source, "settings/cardsoutput.tsv", 0);
        var skills = Column(source, "settings/skills_modified.tsv", 0);
        var fates = Read<Fates>(source, Fates, mistakes, static all => all.Heroes.SelectMany(static fate => fate.Heroes));
        var gear = Read<SpecialGearRules>(source, Gear, mistakes, static all => all.Names.Keys);
        foreach (var (i, line) in File.ReadLines(path).Index().Skip(1))
        {
            if (!int.TryParse(line.Split('\t')[0], out var id) || heroes.getCardTemplate(id) is not { IsForPlayers: true } hero)
                continue;
            Demand(source.Pictures.Find($"HeadIcon/{hero.HeadUrl}") is not null, $"no head {hero.HeadUrl} in pictures/heroes.txt");
            Demand(shards.Contains(CardTemplate.ShardOf(id)), $"no shard {CardTemplate.ShardOf(id)} in settings/itemfragment.tsv");
            Demand(awakenings.Contains(id), "no texts of awakening in settings/cardwakendisplay.tsv");
            Demand(sources.Contains(id), "no row in settings/cardsoutput.tsv, which tells where to get them");
            Demand(fates?.Contains(id) ?? true, $"no fate in {Fates}");
            Demand(gear?.Contains(id) ?? true, $"no gear of their own in {Gear}");
            foreach (var skill in hero.Skills.Where(static skill => skill > 0))
                Demand(skills.Contains(skill), $"no skill {skill} in settings/skills_modified.tsv");
            // Searches all cards, not just those for players. If none has the same name and
            // another camp, enemy is null and the demand holds.
            var enemy = heroes.Cards.Values.FirstOrDefault(other => other.Name == hero.Name && other.CampType != hero.CampType);
            Demand(enemy is null, $"another camp in row {enemy?.ID}");

            // Uses hero and i of the current row; i counts from 0 and lines from 1, hence i + 1.
            void Demand(bool isThere, string lack)
            {
                if (!isThere)
                    mistakes.Add(new ContentException($"{hero.Name} has {lack}", path, i + 1));
            }
        }
    }

    /// <summary>
    /// Reads one column without its header. A cell that is missing or no number becomes 0, so a 0
    /// in the set doesn't mean that the table has such an id.
    /// </summary>
    private static HashSet<int> Column(ContentSource source, string file, int column) => !source.Files.Contains(file) ? [] :
        [.. File.ReadLines(source.FullPath(file)).Skip(1).Select(line => int.TryParse(line.Split('\t').ElementAtOrDefault(column), out var id) ? id : 0)];

    /// <summary>Null for a file with a mistake: that is told once, and not as a lack of every hero.</summary>
    private static HashSet<int>? Read<T>(ContentSource source, string file, Mistakes mistakes, Func<T, IEnumerable<int>> heroes) where T : class =>
        !source.Files.Contains(file) ? [] : WorldFiles.Read<T>(source, file, mistakes) is { } all ? [.. heroes(all)] : null;
}
