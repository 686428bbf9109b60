/*
 * Plays simulated players through many days and prints what was new on each. Run pairs each habit
 * of playing with each beginning and plays the pairs in parallel, each in a PlayedDays of its own
 * over shared content. Play compares the state before and after a day to find new stages, systems
 * and events, and notes the first day that brought none. For each habit only the story that runs
 * dry soonest is printed in full, the others with just that day.
 */
using ClientCore;
using World;
using static ClientCore.SystemOnOffManager;

namespace Bench;

/// <summary>What a player sees from day to day, by the world's own rules: his level, new stages, what opens, and how long that waits for its first step.</summary>
internal static class Calendar
{
    private static readonly int Days = Extent.Of(60);

    /// <summary>
    /// Sittings are hours of the day and Length is in seconds: two of 1800 make one hour, three of
    /// 3600 make three.
    /// </summary>
    private static readonly (string Name, double[] Sittings, double Length)[] players = [("one hour a day", [12, 20], 1800), ("three hours a day", [8, 13, 20], 3600)];

    /// <summary>What the first step takes, for systems that begin with something that must be found.</summary>
    private static readonly (ESystemOnOffType System, Func<Item, bool> Takes)[] firstSteps =
    [
        (ESystemOnOffType.SOFT_HeroUpgrade, static item => item is { ItemType: Item.Type.T_Material, ID: 30001 }),
        (ESystemOnOffType.SOFT_EquipRefining, static item => item is { ItemType: Item.Type.T_Material, ID: >= 30011 and <= 30014 }),
        (ESystemOnOffType.SOFT_EquipRiseStar, static item => item is { ItemType: Item.Type.T_Material, ID: 30015 }),
        (ESystemOnOffType.SOFT_CardRefining, static item => item is { ItemType: Item.Type.T_Material, ID: 103064 }),
        (ESystemOnOffType.SOFT_Fame, static item => item is { ItemType: Item.Type.T_Material, ID: 103064 }),
        (ESystemOnOffType.SOFT_Halidom, static item => item.ItemType == Item.Type.T_Halidom),
        (ESystemOnOffType.SOFT_HalidomRefining, static item => item is { ItemType: Item.Type.T_Material, ID: 30040 }),
        (ESystemOnOffType.SOFT_Jewel, static item => item.ItemType == Item.Type.T_Jewel),
    ];

    /// <summary>Events come again every eight weeks, so it matters when somebody begins. Each of these is another day of the week.</summary>
    private static readonly int[] usual = [0, 15, 30, 45];

    /// <param name="chosen">Other days of these eight weeks on which somebody begins.</param>
    public static void Run(int[] chosen)
    {
        // Four usual beginnings and two habits make eight runs; at a glance only the first
        // beginning is left.
        var beginnings = (chosen.Length > 0 ? chosen : usual).Take(Extent.Of(PlayedDays.EventDays));
        var content = WorldContent.FromFolder(BuiltContent.Source);
        var runs = players.SelectMany(player => beginnings.Select(begins => (Player: player, Begins: begins))).ToList();
        var stories = runs.AsParallel().WithDegreeOfParallelism(runs.Count).Select(run =>
        {
            using PlayedDays days = new(content, run.Player.Sittings, run.Player.Length, run.Begins);
            var (lines, withoutNews) = Play(days, content.Get<Unlocks>("unlocks").Levels);
            return (run.Player.Name, run.Begins, Lines: lines, WithoutNews: withoutNews);
        }).ToLookup(static story => story.Name);
        foreach (var (name, _, _) in players)
        {
            // The parallel runs finish in no fixed order, so they are sorted here: the earliest
            // day without news comes first, and among equals the earliest beginning.
            var all = stories[name].OrderBy(static story => story.WithoutNews).ThenBy(static story => story.Begins).ToList();
            Console.WriteLine($"  {name}, from day {all[0].Begins} on");
            all[0].Lines.ForEach(Console.WriteLine);
            Console.WriteLine($"  the first day without anything new, by the day on which he begins: {string.Join(", ", all.Select(static story =>
                $"{story.Begins}: {(story.WithoutNews > Days ? "still to come" : $"{story.WithoutNews}")}"))}");
        }
    }

    /// <returns>What there is to tell, and the first day without anything new.</returns>
    private static (List<string> Lines, int WithoutNews) Play(PlayedDays player, Dictionary<ESystemOnOffType, int> unlocks)
    {
        List<string> lines = ["  day level  new stages  opens, and begins for the first time"];
        Dictionary<ESystemOnOffType, int> opened = [];
        Dictionary<ESystemOnOffType, int> begun = [];
        // One past the last day stands for never, which Run prints as still to come.
        var firstWithoutNews = Days + 1;
        while (player.Day < Days)
        {
            // These have to be copies, since PlayDay changes the collections behind them.
            var before = player.State.Stars.Keys.ToHashSet();
            var known = player.Events.ToHashSet();
            player.PlayDay();
            List<string> events = [.. player.Events.Except(known)];
            // Only stages that got their first stars today count. They are in order, so the last
            // one is the highest number reached.
            var stages = player.State.Stars.Keys.Except(before).Where(static id => Campaign.Stages.Contains(DungeonSet.Instance.getDungeon(id).DungeonType)).Order().ToList();
            // TryAdd both tests and records: a system is news only on the first day on which the
            // level suffices. It stands behind the level check, or systems would be noted as open
            // too early.
            List<ESystemOnOffType> news = [.. unlocks.Where(unlock => unlock.Value <= player.State.Player.Level && opened.TryAdd(unlock.Key, player.Day)).Select(static unlock => unlock.Key)];
            foreach (var (system, takes) in firstSteps)
            {
                // The day counts on which an open system's item is first held at the end of play;
                // later finds don't move it.
                if (opened.ContainsKey(system) && player.State.Items.Exists(item => takes(item)))
                    begun.TryAdd(system, player.Day);
            }

            if (stages.Count + news.Count + events.Count > 0)
            {
                var systems = news.Select(static system => $"{system}"["SOFT_".Length..]);
                lines.Add($"  {player.Day,3} {player.State.Player.Level,5}  {stages.Count,3} {(stages.Count > 0 ? $"to {stages[^1]}" : ""),-11} {string.Join(", ", systems.Concat(events))}");
            }
            else
                firstWithoutNews = Math.Min(firstWithoutNews, player.Day);
        }

        lines.Add($"  level {player.State.Player.Level} on day {Days}");
        foreach (var (system, day) in opened)
        {
            // A system opened on day 10 and begun on day 15 has waited 5 days and is told; up to 3
            // days pass in silence. One that never began has waited until the last day.
            if (firstSteps.Any(step => step.System == system) && (begun.TryGetValue(system, out var first) ? first - day : Days - day) is var wait and > 3)
                lines.Add($"  {system} waits {wait} days for its first step");
        }

        return (lines, firstWithoutNews);
    }
}
