/*
 * Checks dungeons in two rounds. The first reads chapters and scripts from world/, builds a row
 * and a script for each stage of the campaign, and gathers all scripts by dungeon id, with the
 * file and line where their mistakes are told. If a file doesn't read or a stage can't be built,
 * isSound becomes false and the second round is left out, so it doesn't blame dungeons for scripts
 * that failed before. That round loads the tables and asks Lacks what each dungeon is short of.
 */
using ClientCore;
using Engine;
using Game;
using World;

namespace Content;

/// <summary>Every dungeon can be played: it has its script, whatever that names is there, and a stage has its place on the map.</summary>
public sealed class PlayableDungeons : IContentRule
{
    /// <summary>
    /// Other rules look for this table, too, before they load the game's tables.
    /// </summary>
    public const string Table = $"settings/{CampaignBook.Table}.tsv";
    private const string Map = "ui/DungeonSceneUI.txt";
    private const int GroupsInAWave = 2;

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Table))
            return;
        // ReadAll also sets this, so it has to be assigned before the first call.
        var isSound = true;
        // The chapter itself is the key, so that a stage finds its file through stage.Chapter.
        var chapters = ReadAll<Chapter>($"world/{CampaignBook.Folder}/").ToDictionary(static read => read.Value, static read => read.File);
        // The file's name is the dungeon's id and has to be a number, or Parse throws. Scripts of
        // stages join this dictionary below and replace a file with the same id.
        var scripts = ReadAll<DungeonScript>("world/dungeons/")
            .ToDictionary(static read => int.Parse(Path.GetFileNameWithoutExtension(read.File)), static read => (Script: read.Value, read.File, Line: 1));
        var told = new HashSet<(Chapter, Dungeon.Type, string)>();
        foreach (var stage in new CampaignBook(chapters.Keys).Stages)
        {
            var file = chapters[stage.Chapter];
            var line = LineOf(file, stage.Idea.Name);
            // PlacesOf gives null if the map's window can't be had; the comparison is then false
            // and nothing is told.
            if (stage.Number > PlacesOf(source, stage.Type))
                mistakes.Add(new ContentException($"{stage.ID} {stage.Idea.Name} has no place on the map of {Map}", file, line));
            try
            {
                // Called only for the WorldException it may throw. A stage gets its script here
                // only if both calls succeed.
                stage.ToRow();
                scripts[stage.ID] = (stage.ToScript(), file, line);
            }
            catch (WorldException e)
            {
                // What is wrong with a whole mode is told with its first stage.
                if (told.Add((stage.Chapter, stage.Type, e.Message)))
                    mistakes.Add(new ContentException(e.Message, file, line));
                isSound = false;
            }
        }
        if (!isSound)
            return;

        // The campaign's table is loaded with the others, since its dungeons are checked as well.
        // The tables stay lent to the end of the method, as Lacks reads them through the Instance
        // sets.
        using var tables = Tables.Load(name => WorldContent.TableOf(source.Folder, name)).Lend();
        foreach (var dungeon in DungeonSet.Instance.Dungeons.Values)
        {
            if (!scripts.TryGetValue(dungeon.ID, out var known))
            {
                mistakes.Add(new ContentException($"{dungeon.ID} {dungeon.Name} has no script in world/dungeons", source.FullPath(Table), 1));
                continue;
            }
            foreach (var lack in Lacks(source, dungeon, known.Script))
                mistakes.Add(new ContentException($"{dungeon.ID} {dungeon.Name} {lack}", known.File, known.Line));
        }

        // Goes on after a file that doesn't read, so one build tells the mistakes of all of them.
        List<(T Value, string File)> ReadAll<T>(string folder) where T : class
        {
            List<(T, string)> all = [];
            foreach (var file in source.Files.Where(f => f.StartsWith(folder, StringComparison.Ordinal)))
            {
                if (WorldFiles.Read<T>(source, file, mistakes) is { } value)
                    all.Add((value, source.FullPath(file)));
                else
                    isSound = false;
            }
            return all;
        }
    }

    /// <summary>
    /// Yields each lack as the end of a sentence that Check begins with the dungeon's id and name.
    /// It runs only while it is enumerated, which must happen while the tables are lent.
    /// </summary>
    private static IEnumerable<string> Lacks(ContentSource source, Dungeon dungeon, DungeonScript script)
    {
        if (!script.Script.OfType<Dungeon.DAStartPoint>().Any())
            yield return "begins nowhere";
        if (dungeon.TimeLimitation <= 0)
            yield return "has no time";
        // Each case needs the one before: a known map, then its scene, then a picture of that
        // scene. Only the first lack is told. The scene of map 1203 is sought as map1203, then as
        // map003.
        if (!int.TryParse(dungeon.SceneUrl, out var map) || MapSet.Instance.getMap(map).ID == -1)
            yield return $"lies on the unknown map {dungeon.SceneUrl}";
        else if (Array.Find([$"map{map:000}", $"map{map % 100:000}"], scene => source.Files.Contains($"map/{scene}.txt")) is not { } scene)
            yield return $"lies on map {map}, which has no scene";
        else if (source.Pictures.FindPicture($"place/{scene}") is null)
            yield return $"lies on {scene}, of which there is no picture";
        // Only stages of the campaign have to have a known icon.
        if (Campaign.Stages.Contains(dungeon.DungeonType) && source.Pictures.FindPicture($"HeadIcon/{dungeon.DungeonIcon}") is null)
            yield return $"has the unknown icon {dungeon.DungeonIcon}";
        if (script.Stars.Count != StarsOf(dungeon))
            yield return $"has {script.Stars.Count} stars, not {StarsOf(dungeon)}";
        if (dungeon.PreDungeonID != 0 && DungeonSet.Instance.getDungeon(dungeon.PreDungeonID).ID == -1)
            yield return $"follows {dungeon.PreDungeonID}, which isn't there";
        foreach (var unit in script.Units.Where(static unit => CardTemplateSet.Instance.getCardTemplate(unit).ID == -1))
            yield return $"has the unknown unit {unit}";
        // The last two groups of monsters make up the last wave, and only there may a boss stand
        // in a defence stage. With six groups, a boss in the fifth or sixth passes and one in the
        // fourth is told.
        if (dungeon.DungeonGameType == Dungeon.GameType.GT_Defense && Campaign.Stages.Contains(dungeon.DungeonType)
            && script.Script.OfType<Dungeon.DAMonster>().SkipLast(GroupsInAWave).SelectMany(static group => group.Monsters).Any(IsBoss))
            yield return "has more waves behind its boss, who ends it";
        // StoryOf gives null for a step without a story, and OfType drops it; films below work the
        // same way.
        foreach (var story in script.Script.Select(StoryOf).OfType<int>().Where(story => !source.Files.Contains($"settings/story_{story}.tsv")))
            yield return $"tells the missing story {story}";
        foreach (var film in script.Script.Select(FilmOf).OfType<int>().Where(film => !source.Files.Contains($"films/{film}.txt")))
            yield return $"shows the missing film {film}";
    }

    /// <summary>How many stages of a mode the map of a chapter can show; the next chapter waits for all of them.</summary>
    private static int? PlacesOf(ContentSource source, Dungeon.Type type)
    {
        // The window binds its elements to these fields by name, so the names must match the
        // "bind" values in the map's file.
        var places = type switch
        {
            Dungeon.Type.T_Hero => nameof(UGUI_DungeonSceneUI.mHeroSceneElements),
            Dungeon.Type.T_Purgatory => nameof(UGUI_DungeonSceneUI.mPurgatorySceneElements),
            _ => nameof(UGUI_DungeonSceneUI.mSceneElements)
        };
        return source.Read(Map)?.Sum(Count);

        // Counts the line itself and everything below it, however deep.
        int Count(Node line) => (line["bind"] == places ? 1 : 0) + line.Children.Sum(Count);
    }

    private static bool IsBoss(Dungeon.Monster unit) => CardTemplateSet.Instance.getCardTemplate(unit.CardID).IsBoss;

    /// <summary>
    /// The case with a condition must stand before the general T_Unknown, which gives 1: for
    /// 302005, 302005 / 1000 = 302 and no stars are expected.
    /// </summary>
    private static int StarsOf(Dungeon dungeon) => dungeon.DungeonType switch
    {
        Dungeon.Type.T_Unknown when dungeon.ID / 1000 == 302 => 0, // floors of the tower
        Dungeon.Type.T_HolloksExpulsion => 0,
        Dungeon.Type.T_Unknown or Dungeon.Type.T_Activity or Dungeon.Type.T_Guild => 1,
        _ => 3
    };

    /// <summary>
    /// With TriggerID 1, AnimationID is the number of a film and not of a story. That case is left
    /// out here and taken by FilmOf, so the two patterns must change together.
    /// </summary>
    private static int? StoryOf(Dungeon.Action step) => step switch
    {
        Dungeon.DAAnimation story => story.AnimationID,
        Dungeon.DAEndAnimation story => story.AnimationID,
        Dungeon.DAAnimationByTrigger story => story.AnimationID,
        Dungeon.DAAnimationByMonsterCreate story => story.AnimationID,
        Dungeon.DAAnimationByMonsterHp { TriggerID: not 1 } story => story.AnimationID,
        _ => null
    };

    private static int? FilmOf(Dungeon.Action step) => step switch
    {
        Dungeon.DAMovie film => film.MovieID,
        Dungeon.DAAnimationByMonsterHp { TriggerID: 1 } film => film.AnimationID,
        _ => null
    };

    /// <summary>The line that names a stage; its chapter may be called the same.</summary>
    private static int LineOf(string file, string name) =>
        File.ReadAllLines(file).Index().LastOrDefault(line => line.Item.Contains($"\"{name}\"", StringComparison.Ordinal)).Index + 1;
}
