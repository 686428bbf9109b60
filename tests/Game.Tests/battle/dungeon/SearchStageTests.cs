/*
 * Sends one fixed team of three through the stages of the city search and counts the stars of each
 * fight. Fight has StageTeam add supporters to the grown heroes, sets the monsters' level by the
 * player's and lets the battle run without a hand. Zero stars mean a defeat, and both tests rest
 * on that. The heroes' level is passed apart from the player's, so that a neglected team can meet
 * monsters of full strength.
 */
using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The way through the city, fought by heroes who act by themselves.</summary>
public sealed class SearchStageTests(ITestOutputHelper output)
{
    private static readonly WorldContent content = TestWorld.Content;
    private static readonly List<SearchRules.Stage> stages = content.Get<SearchRules>("search").Stages;
    private static readonly int[] heroes = [100021, 100061, 100024];

    /// <param name="level">That of the player and of the heroes; the monsters follow it.</param>
    [Theory]
    [InlineData(26)]
    [InlineData(45)]
    public void HeroesOfTheirTimeGetThroughAndKeepMostStars(int level)
    {
        var stars = stages.Select(stage => Fight(stage, level, level)).ToArray();
        Assert.DoesNotContain(0, stars);
        // At least two stars a stage on average, but not all of them: ten stages would have to
        // bring 20 to 29.
        Assert.InRange(stars.Sum(), 2 * stages.Count, 3 * stages.Count - 1);
    }

    [Fact]
    public void WhoeverHasNeglectedThemDoesNotGetToTheEnd() =>
        Assert.Contains(0, stages.Select(stage => Fight(stage, level: 26, heroLevel: 15)));

    private int Fight(SearchRules.Stage stage, int level, int heroLevel)
    {
        using var fight = new StageFight(stage.ID, StageTeam.Supported(Team(heroLevel), level, heroLevel), errand: new CitySearchErrand(), level: stage.LevelFor(level));
        fight.ToItsEnd();
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        output.WriteLine($"{stage.ID}, heroes of {heroLevel} at {level}: {BitOperations.PopCount(fight.Stars)} stars, {fight.Seconds} s, life left {string.Join(' ', lives)}");
        return BitOperations.PopCount(fight.Stars);
    }

    private static List<Card> Team(int level)
    {
        using var tables = TestTables.All.Lend();
        return [.. heroes.Select(Grown)];

        Card Grown(int id)
        {
            var hero = HeroBook.Make(id, level);
            // An evolution counts from two levels after its own: at level 26, the steps up to
            // level 24 are in.
            hero.Quality += content.Get<GrowthTable>("growth").Evolutions.Count(step => step.Level <= level - 2);
            HeroBook.Refresh(hero);
            return hero;
        }
    }
}
