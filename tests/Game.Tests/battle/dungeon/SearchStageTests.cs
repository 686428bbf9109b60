using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The way through the city, fought by heroes as players have them when it opens to them.</summary>
public sealed class SearchStageTests(ITestOutputHelper output)
{
    private const int Level = 26;
    private const int Evolutions = 5;
    private const int Stages = 12;

    private static readonly int[] heroes = [100021, 100061, 100024];

    [Fact]
    public void EveryStageCanBeWonAndTheLastOnesKeepSomeOfTheirStars()
    {
        var stars = Enumerable.Range(9_001_001, Stages).Select(Fight).ToArray();
        Assert.DoesNotContain(0, stars);
        Assert.InRange(stars.Sum(), 2 * Stages, 3 * Stages - 1);
    }

    private int Fight(int stage)
    {
        using var fight = new StageFight(stage, Team(), errand: new CitySearchErrand(), level: Level);
        fight.ToItsEnd();
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        output.WriteLine($"{stage}: {BitOperations.PopCount(fight.Stars)} stars, {fight.Seconds} s, life left {string.Join(' ', lives)}");
        return BitOperations.PopCount(fight.Stars);
    }

    private static List<Card> Team()
    {
        using var tables = TestTables.All.Lend();
        return [.. heroes.Select(static id =>
        {
            var hero = HeroBook.Make(id, Level);
            hero.Quality += Evolutions;
            hero.Star++;
            HeroBook.Refresh(hero);
            return hero;
        })];
    }
}
