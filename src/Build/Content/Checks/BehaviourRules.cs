/*
 * Gathers the names of behaviour files from the modes in AIMode.All and from the hero table, then
 * checks that each has a table under settings/ whose rows AIConfigsSet.Read accepts. The rows of
 * the hero table are checked on the way: the hero against cards.tsv, the mode against AIMode.
 * Without the hero table nothing is checked.
 */
using Engine;
using Game;

namespace Content;

/// <summary>Every way to behave has its file, each line of such a file is a rule, and heroes' own ways exist.</summary>
public sealed class BehaviourRules : IContentRule
{
    private const string Table = "settings/HerosAIPath.tsv";
    private const string Heroes = "settings/cards.tsv";
    private const int ModeColumn = 5;

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Table))
            return;
        var path = source.FullPath(Table);
        var files = new HashSet<string>(AIMode.All.SelectMany(static mode => mode.Files));
        // Without cards.tsv the set is empty, and the check of names below is left out.
        var heroes = source.Files.Contains(Heroes) ? File.ReadLines(source.FullPath(Heroes)).Select(static line => line.Split('\t')[1]).ToHashSet() : [];
        foreach (var (i, line) in File.ReadLines(path).Index().Skip(1))
        {
            var cells = line.Split('\t');
            if (heroes.Count > 0 && !heroes.Contains(cells[0]))
                mistakes.Add(new ContentException($"tells how {cells[0]} behaves, whom nobody knows", path, i + 1));
            // Columns 1 to 4 name files. Extensions are dropped, and a file that many rows name is
            // checked once.
            files.UnionWith(cells.Skip(1).Take(ModeColumn - 1).Where(static cell => cell.Length > 0).Select(Path.GetFileNameWithoutExtension)!);
            if (cells.ElementAtOrDefault(ModeColumn) is { Length: > 0 } mode && AIMode.Find(mode) is null)
                mistakes.Add(new ContentException($"names the way to behave {mode}, which does not exist", path, i + 1));
        }

        foreach (var file in files)
        {
            if (source.Files.Contains($"settings/{file}.tsv"))
                CheckRules(source.FullPath($"settings/{file}.tsv"), mistakes);
            else
                mistakes.Add(new ContentException($"there are no rules of behaviour called {file}", path, 1));
        }
    }

    private static void CheckRules(string path, Mistakes mistakes)
    {
        foreach (var (i, line) in File.ReadLines(path).Index().Skip(1))
        {
            if (AIConfigsSet.Read(line) is null)
                mistakes.Add(new ContentException("is no rule of behaviour", path, i + 1));
        }
    }
}
