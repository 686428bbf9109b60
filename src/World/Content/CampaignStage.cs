using ClientCore;

namespace World;

/// <summary>A stage of the campaign as it is played: its own idea, and all else as its chapter or the stage that it repeats has it.</summary>
/// <param name="previous">The stage that opens it.</param>
public sealed class CampaignStage(Chapter chapter, Dungeon.Type type, int number, int previous)
{
    private const int AllStars = DungeonMode.AllStars;

    private static readonly Dungeon.StarCondition[] usualStars =
        [new() { Type = Dungeon.StarConditionType.SCT_FinishDungeon }, new() { Type = Dungeon.StarConditionType.SCT_NoDeath }];

    private readonly ChapterMode mode = chapter.ModeOf(type)!;

    public int ID { get; } = IdOf(chapter, type, number);

    public Dungeon.Type Type => type;

    /// <summary>Its place in the mode, from 1 on.</summary>
    public int Number => number;

    public Chapter Chapter => chapter;

    public StageIdea Idea => mode.Stages[number - 1];

    /// <summary>The stage that it repeats, or itself.</summary>
    private StageIdea Original => Idea.Of == 0 ? Idea
        : type != Dungeon.Type.T_Normal && chapter.Normal.Stages.ElementAtOrDefault(Idea.Of - 1) is { } original ? original
        : throw Mistake($"repeats stage {Idea.Of}, which is no normal one of its chapter");

    public static int IdOf(Chapter chapter, Dungeon.Type type, int number) =>
        (Campaign.Stages.Index().First(mode => mode.Item == type).Index + 1) * 1_000_000 + chapter.ID * 1000 + number;

    /// <exception cref="WorldException">Its chapter says something that can't be.</exception>
    public DungeonScript ToScript()
    {
        var stars = Idea.Stars ?? Original.Stars ?? [];
        return new DungeonScript
        {
            Level = Of(mode.Level),
            Stars = [.. usualStars.Take(AllStars - stars.Count), .. stars],
            First = Idea.First,
            Drops =
            [
                .. Idea.Drops,
                .. mode.Drops.Where(drop => number >= drop.From && number <= drop.Until)
                    .Select(drop => new Drop { Rewards = drop.Rewards[(number - 1) % drop.Rewards.Count], Chance = drop.Chance })
            ],
            Script = Steps()
        };
    }

    /// <summary>Its row of the dungeon table, which is all that the game itself knows of a stage before it is played.</summary>
    /// <exception cref="WorldException">Its chapter says something that can't be.</exception>
    public string ToRow() => string.Join('\t',
        ID, (int)type, (int)(Idea.Game ?? Original.Game ?? Dungeon.GameType.GT_Normal), chapter.ID, Idea.Name, Idea.Text, previous,
        Of(mode.PlayerLevel), Idea.Time ?? Original.Time ?? mode.Time, mode.Stamina, mode.Attempts,
        "", "", "", "", "",
        Of(mode.Experience), Of(mode.HeroExperience), Of(mode.Gold), 0,
        "", "", "", "",
        Idea.Map ?? Original.Map ?? (Idea.Of == 0 ? mode : chapter.Normal).Map, Idea.Icon ?? Original.Icon ?? 0, Idea.IsBoss ?? Original.IsBoss ?? false ? 1 : 0, 0, 0);

    private List<Dungeon.Action> Steps()
    {
        List<Dungeon.Action> steps = [.. Idea.Script ?? Original.Script ?? throw Mistake("has no script")];
        if (Idea.Joins.Count > 0)
        {
            var place = steps.FindIndex(static step => step is Dungeon.DAMonster or Dungeon.DAEnemyHero);
            steps[place >= 0 ? place : throw Mistake("has nobody whom others could join")] = steps[place] switch
            {
                Dungeon.DAMonster group => new Dungeon.DAMonster { GroupID = group.GroupID, Monsters = [.. group.Monsters, .. Idea.Joins] },
                Dungeon.DAEnemyHero heroes => new Dungeon.DAEnemyHero { Monsters = [.. heroes.Monsters, .. Idea.Joins] },
                var other => other
            };
        }

        // A talk that opens the stage is told before anybody comes there.
        if (!steps.Exists(static step => step is Dungeon.DAStartPoint))
            steps.Insert(steps is [Dungeon.DAAnimation, ..] ? 1 : 0, new Dungeon.DAStartPoint { PointID = 1 });
        return steps;
    }

    private int Of(List<int> numbers)
    {
        var stages = mode.Stages.Count;
        if (numbers.Count == stages)
            return numbers[number - 1];
        return numbers switch
        {
            [var same] => same,
            [var first, var last] => first + (int)Math.Round((last - first) * (number - 1.0) / (stages - 1), MidpointRounding.AwayFromZero),
            _ => throw new WorldException($"Chapter {chapter.ID} has {string.Join(", ", mode.WrongLists)} for {stages} stages; a list holds one number, two, or one for each.")
        };
    }

    private WorldException Mistake(string what) => new($"{ID} {Idea.Name} {what}.");
}
