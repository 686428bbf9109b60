/*
 * Loads the skill table as the game does and compares, row by row, the columns that grow with
 * those that the row's text names.
 */
using ClientCore;
using Engine;

namespace Content;

/// <summary>The texts of skills name numbers that there are, and every number that grows with the levels.</summary>
public sealed class SkillTexts : IContentRule
{
    private const string Table = "settings/skills_modified.tsv";

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Table))
            return;
        var path = source.FullPath(Table);
        SkillTemplateSet skills = new();
        skills.loadConfig(File.ReadAllText(path), "");
        foreach (var (i, line) in File.ReadLines(path).Index().Skip(1))
        {
            // Rows without a numeric id have no template to ask for.
            if (!int.TryParse(line.Split('\t')[0], out var id))
                continue;
            try
            {
                foreach (var column in skills.getSkillTemplate(id).Growth.Keys.Except(SkillNumbers.Named(line)))
                    mistakes.Add(new ContentException($"doesn't tell players of its {column}, which grows with the levels", path, i + 1));
            }
            catch (FormatException e)
            {
                // Caught inside the loop, so that one malformed row is told with its line and the
                // rows after it are still checked.
                mistakes.Add(new ContentException(e.Message, path, i + 1));
            }
        }
    }
}
