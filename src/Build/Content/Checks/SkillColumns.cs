/*
 * Compares each hero's skill rows with the kit class that the hero's model names, and tells of
 * numbers that are missing, superfluous or not in the text. The public Check goes from a hero's
 * row to its model file, from there through KitOf to a kit, and from the kit's skills by key to
 * rows of the skill table. The private Check then judges one row by what KitSkill.Reads lists. A
 * hero whose model names no kit, and a skill without a row or without its key in the kit, are
 * passed over.
 */
using ClientCore;
using Engine;
using Game;

namespace Content;

/// <summary>The row of a hero's skill holds the numbers that the hero's kit reads and no others, and its text tells them.</summary>
public sealed class SkillColumns : IContentRule
{
    private const string Heroes = "settings/cards.tsv";
    private const string Skills = "settings/skills_modified.tsv";

    private static readonly string[] numbers =
    [
        "param", "damage", "effectNumber", "effectDamage", "effectTime", "castTime", "targets", "percent", "effectRange", "attenuation",
        "param1", "param2", "param3", "param4", "param5", "param6",
    ];

    /// <summary>
    /// Ties a skill column of the hero's row to the Key under which a kit lists that skill. The
    /// keys don't follow the columns: skill3 goes with 10 and skill4 with 4.
    /// </summary>
    private static readonly (string Column, int Key)[] keys = [("skill1", 2), ("skill2", 3), ("skill3", 10), ("skill4", 4)];

    /// <summary>
    /// By bare class name, because KitOf looks up the kind of a model's node here. Two kits of the
    /// same name in different namespaces would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, Type> kits = typeof(HeroKit).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(HeroKit)) && !type.IsAbstract).ToDictionary(static type => type.Name);

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Heroes) || !source.Files.Contains(Skills))
            return;
        using var runtime = new Runtime(new RuntimeOptions());
        // Index comes before DistinctBy, so a row keeps its true place even when repeated ids
        // above it are dropped; the first row of an id counts.
        var skills = Rows(source, Skills).Index().DistinctBy(static row => row.Item["id"]).ToDictionary(static row => row.Item["id"]);
        foreach (var hero in Rows(source, Heroes).Where(static row => row["isHero"] == "1"))
        {
            if (KitOf(source, hero["modelUrl"]) is not { } kit)
                continue;
            foreach (var (column, key) in keys)
            {
                // Row 0 is the second line of the file, below the headings, hence the + 2.
                if (skills.TryGetValue(hero[column], out var row) && Array.Find(kit.Skills, skill => skill.Key == key) is { } skill)
                    Check(row.Item, skill, what => mistakes.Add(new ContentException(what, source.FullPath(Skills), row.Index + 2)));
            }
        }
    }

    private static void Check(Dictionary<string, string> row, KitSkill skill, Action<string> tell)
    {
        var told = SkillNumbers.Named(string.Concat(row.Values)).ToHashSet();
        var parts = skill.Reads.Split('(', ')');
        // Reads such as "param damage (targets)" splits into the open names param and damage and
        // the hidden name targets. An open column needs a number and a mention in the text; a
        // hidden one is left out of the loop below, so nothing is asked of it.
        var (open, hidden) = (parts[0].Split(' '), parts.ElementAtOrDefault(1)?.Split(' ') ?? []);
        var grows = row["grownAt"].Length > 0;
        // A grownAt without a mention is as wrong as a mention without a grownAt.
        if (grows != told.Contains("grownAt") || grows && row["percent"] is "" or "0")
            tell("does more from a level on only with a grownAt, a percent and a text that says so");
        if (row["range"] is "" or "0")
            tell("has no range");
        foreach (var column in numbers.Except(hidden))
        {
            var hasNumber = row[column] is not ("" or "0");
            if (!open.Contains(column))
            {
                if (hasNumber)
                    tell($"has a number for {column}, which the skill doesn't read");
            }
            else if (!hasNumber)
            {
                tell($"has no number for {column}, which the skill reads");
            }
            else if (!told.Contains(column))
            {
                tell($"doesn't tell players its {column}");
            }
        }
    }

    /// <summary>
    /// The kit is the first node on the second level of the model file whose kind is the name of a
    /// kit class.
    /// </summary>
    private static HeroKit? KitOf(ContentSource source, string model) => source.Files.Contains(model + ".txt")
        ? source.Read(model + ".txt")?.SelectMany(static part => part.Children).Select(static part => kits.GetValueOrDefault(part.Kind))
            .FirstOrDefault(static kit => kit is not null) is { } type ? (HeroKit)Activator.CreateInstance(type)! : null
        : null;

    private static IEnumerable<Dictionary<string, string>> Rows(ContentSource source, string file)
    {
        var lines = File.ReadLines(source.FullPath(file)).Select(static line => line.Split('\t')).ToList();
        // Cells that a short row lacks become "", so every heading can be looked up in every row.
        return lines.Skip(1).Select(cells => lines[0].Index().ToDictionary(static c => c.Item, c => cells.ElementAtOrDefault(c.Index) ?? ""));
    }
}
