using System.Globalization;
using ClientCore;
using Engine;

namespace Content;

/// <summary>No table of the game is missing. A row has no more cells than its header names, its first cell is never blank, and among numbers stand only numbers.</summary>
public sealed class SettingsTables : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        List<string> needed = [];
        Tables.Load(name =>
        {
            needed.Add($"settings/{name}.tsv");
            return "";
        });
        source.Need(needed, mistakes);
        foreach (var file in source.Files.Where(static f => f.StartsWith("settings/", StringComparison.Ordinal)))
        {
            var path = source.FullPath(file);
            var lines = File.ReadAllLines(path);
            var columns = lines.Length > 0 ? lines[0].Split('\t').Length : 0;
            for (var i = 1; i < lines.Length; i++)
            {
                var cells = lines[i].Split('\t');
                if (cells.Length > columns)
                    mistakes.Add(new ContentException($"has {cells.Length} cells under {columns} headings", path, i + 1));
                if (cells[0].Trim() == "")
                    mistakes.Add(new ContentException("begins with a blank cell", path, i + 1));
            }
            for (var column = 0; column < columns; column++)
                CheckNumbers(lines, column, path, mistakes);
        }
    }

    /// <summary>A column whose cells are mostly numbers is read as one of numbers, and anything else in it as 0.</summary>
    private static void CheckNumbers(string[] lines, int column, string path, Mistakes mistakes)
    {
        var cells = lines.Index().Skip(1).Select(line => (Line: line.Index + 1, Text: line.Item.Split('\t').ElementAtOrDefault(column) ?? ""))
            .Where(static cell => cell.Text.Trim() != "").ToLookup(static cell => double.TryParse(cell.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out _));
        if (cells[false].Count() >= cells[true].Count())
            return;
        foreach (var (line, text) in cells[false])
            mistakes.Add(new ContentException($"has \"{text}\" among the numbers of {lines[0].Split('\t')[column]}", path, line));
    }
}
