using Engine;

namespace Content;

/// <summary>A row of a game table has no more cells than its header names, and its first cell is never blank.</summary>
public sealed class SettingsTables : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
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
        }
    }
}
