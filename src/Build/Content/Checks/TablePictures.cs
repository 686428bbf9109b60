/*
 * Looks up a picture for each icon that the listed tables name, and tells of those that
 * FindPicture doesn't know. The general check walks the column list and examines one table at a
 * time, with exact line numbers. CheckPairs then follows heroes of two from the hero table over
 * their skills to the icons, where each icon needs two numbered pictures.
 */
using Engine;

namespace Content;

/// <summary>The icons that game tables name are there, which has them drawn.</summary>
public sealed class TablePictures : IContentRule
{
    /// <summary>Which column of which tables names pictures, and how their paths begin.</summary>
    private static readonly (string Tables, string Column, string Prefix)[] columns =
    [
        ("settings/item", "iconName", "Icon/"),
        ("settings/skills_modified.tsv", "iconUrl", "SkillIcon/"),
        ("settings/spequipmentstardisplay.tsv", "item", "Icon/sq_"),
        ("settings/halidomeffect.tsv", "icon", "Icon/"),
    ];

    public void Check(ContentSource source, Mistakes mistakes)
    {
        // The first entry is the beginning of a path and not always a whole one: "settings/item"
        // takes in every table whose name starts so.
        foreach (var (tables, column, prefix) in columns)
        {
            // Pieces of heroes show their heads.
            foreach (var file in source.Files.Where(f => f.StartsWith(tables, StringComparison.Ordinal) && !f.Contains("fragment")))
                Check(source, file, column, prefix, mistakes);
        }

        CheckPairs(source, mistakes);
    }

    /// <summary>Heroes of two have a model for each of them, and each his own pictures of the first two skills.</summary>
    private static void CheckPairs(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains("settings/cards.tsv") || !source.Files.Contains("settings/skills_modified.tsv"))
            return;
        // The first row of a skill id decides its icon; ToDictionary would throw on a repeated id
        // without the grouping.
        var icons = Rows(source, "settings/skills_modified.tsv", "id", "iconUrl").GroupBy(static r => r[0]).ToDictionary(static g => g.Key, static g => g.First()[1]);
        // A hero counts as two when a second model stands beside the first, under the same name
        // with a B at its end.
        foreach (var row in Rows(source, "settings/cards.tsv", "modelUrl", "skill1", "skill2").Where(r => source.Files.Contains($"models/{r[0]}B.txt")))
        {
            // What follows the model name in the row are the two skill ids; ids without a row in
            // the skill table are skipped. An icon "fire" asks for SkillIcon/fire1 and
            // SkillIcon/fire2.
            foreach (var picture in row[1..].Where(icons.ContainsKey).SelectMany(skill => new[] { $"SkillIcon/{icons[skill]}1", $"SkillIcon/{icons[skill]}2" }))
            {
                // Rows doesn't keep line numbers, so the mistake points at the first line and
                // names the model instead.
                if (source.Pictures.FindPicture(picture) is null)
                    mistakes.Add(new ContentException($"there is no picture \"{picture}\" for {row[0]}", source.FullPath("settings/cards.tsv"), 1));
            }
        }
    }

    private static IEnumerable<string[]> Rows(ContentSource source, string file, params string[] columns)
    {
        var lines = File.ReadLines(source.FullPath(file)).Select(static line => line.Split('\t')).ToList();
        var places = columns.Select(c => Array.IndexOf(lines[0], c)).ToArray();
        // A row must reach the rightmost wanted column or it is dropped: for places 0, 5 and 9 it
        // needs ten cells.
        return lines.Skip(1).Where(cells => cells.Length > places.Max()).Select(cells => places.Select(p => cells[p]).ToArray());
    }

    private static void Check(ContentSource source, string file, string column, string prefix, Mistakes mistakes)
    {
        var path = source.FullPath(file);
        var lines = File.ReadAllLines(path);
        // A table without the column, or an empty one, gives -1, and the loop is then never
        // entered.
        var place = Array.IndexOf(lines.FirstOrDefault("").Split('\t'), column);
        for (var i = 1; i < lines.Length && place >= 0; i++)
        {
            // A blank cell, a missing one and "0" all mean that the row has no icon.
            if (lines[i].Split('\t').ElementAtOrDefault(place) is { Length: > 0 } icon && icon != "0" && source.Pictures.FindPicture($"{prefix}{icon}") is null)
                mistakes.Add(new ContentException($"there is no picture \"{prefix}{icon}\"", path, i + 1));
        }
    }
}
