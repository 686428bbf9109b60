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
    ];

    public void Check(ContentSource source, Mistakes mistakes)
    {
        foreach (var (tables, column, prefix) in columns)
        {
            // Pieces of heroes show their heads.
            foreach (var file in source.Files.Where(f => f.StartsWith(tables, StringComparison.Ordinal) && !f.Contains("fragment")))
                Check(source, file, column, prefix, mistakes);
        }
    }

    private static void Check(ContentSource source, string file, string column, string prefix, Mistakes mistakes)
    {
        var path = source.FullPath(file);
        var lines = File.ReadAllLines(path);
        var place = Array.IndexOf(lines.FirstOrDefault("").Split('\t'), column);
        for (var i = 1; i < lines.Length && place >= 0; i++)
        {
            if (lines[i].Split('\t').ElementAtOrDefault(place) is { Length: > 0 } icon && icon != "0" && source.Pictures.FindPicture($"{prefix}{icon}") is null)
                mistakes.Add(new ContentException($"there is no picture \"{prefix}{icon}\"", path, i + 1));
        }
    }
}
