using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The dungeons of the daily events, each fought by heroes of its level whom it admits. What it tells helps to balance them.</summary>
public sealed class DailyEventFightTests(ITestOutputHelper output)
{
    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    private static readonly int[] anybody = [100021, 100061, 100024];
    private static readonly int[] supporters = [100023, 100002, 100011];
    private static readonly int[] shields = [100021, 100024, 100003];
    private static readonly int[] attackers = [100061, 100025, 100022];

    public static TheoryData<int> All => [.. content.Get<List<DailyEvent>>("daily-events").SelectMany(static one => one.Dungeons)];

    [Theory]
    [MemberData(nameof(All))]
    public void Measure(int id)
    {
        foreach (var hand in new Action?[] { null, AnsweringHand.Act })
            for (var luck = 0; luck < 2; luck++)
                Fight(id, luck, hand);
    }

    private static int[] HeroesOf(int dungeon) => (dungeon / 1000 % 10) switch { 3 => supporters, 4 => shields, 5 => attackers, _ => anybody };

    private static IReadOnlyList<Card> Team(int dungeon)
    {
        using var tables = TestTables.All.Lend();
        var level = DungeonSet.Instance.getDungeon(dungeon).LevelLimitation;
        return [.. HeroesOf(dungeon).Select(Grown)];

        Card Grown(int id)
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += content.Get<GrowthTable>("growth").Evolutions.Count(step => step.Level <= level - 2);
            HeroBook.Refresh(hero);
            return hero;
        }
    }

    private bool Fight(int id, int luck, Action? hand = null)
    {
        using var fight = new StageFight(id, Team(id), luck, new CavernsErrand());
        fight.ToItsEnd(hand);
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        output.WriteLine($"{id} {(hand is null ? "auto" : "hand")}: {(fight.Run.mCurDungeonResult ? "won" : "LOST")}, {fight.Seconds} s, broke {fight.Run.mDestroyWreckObjectCount}, life left {string.Join(' ', lives)}");
        return fight.Run.mCurDungeonResult;
    }
}
