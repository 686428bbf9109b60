using ClientCore;

namespace World;

/// <summary>The chapters of the campaign, and the stages that they tell of.</summary>
public sealed class CampaignBook
{
    public const string Folder = "chapters";

    /// <summary>The table of all dungeons, in which the stages have their rows as well.</summary>
    public const string Table = "dungeons";

    public CampaignBook(IEnumerable<Chapter> chapters)
    {
        Chapters = [.. chapters.OrderBy(static chapter => chapter.ID)];
        Stages = [.. Campaign.Stages.SelectMany(type => Chapters.SelectMany(chapter => StagesOf(chapter, type)))];
    }

    public IReadOnlyList<Chapter> Chapters { get; }

    public IReadOnlyList<CampaignStage> Stages { get; }

    public Chapter? Find(int id) => Chapters.FirstOrDefault(chapter => chapter.ID == id);

    /// <summary>Writes the rows of the stages below the headings of the table, before all others.</summary>
    public string AddTo(string table)
    {
        var headings = table.IndexOf('\n') + 1;
        return headings == 0 ? table : table.Insert(headings, string.Concat(Stages.Select(static stage => stage.ToRow() + "\n")));
    }

    private IEnumerable<CampaignStage> StagesOf(Chapter chapter, Dungeon.Type type)
    {
        var mode = chapter.ModeOf(type)!;
        var previous = mode.After != 0 ? mode.After : type switch
        {
            Dungeon.Type.T_Normal => Chapters.TakeWhile(before => before != chapter).Select(before => LastOf(before, type)).LastOrDefault(),
            Dungeon.Type.T_Hero => LastOf(chapter, Dungeon.Type.T_Normal),
            _ => LastOf(chapter, Dungeon.Type.T_Hero)
        };
        for (var number = 1; number <= mode.Stages.Count; number++)
        {
            CampaignStage stage = new(chapter, type, number, previous);
            previous = stage.ID;
            yield return stage;
        }
    }

    private static int LastOf(Chapter chapter, Dungeon.Type type) => CampaignStage.IdOf(chapter, type, chapter.ModeOf(type)!.Stages.Count);
}
