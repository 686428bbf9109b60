/*
 * Checks the neighbours of a fresh world, first as they are on one day and then as they change
 * over two weeks. Now asks the world each time it is read, so a test that compares days has to
 * keep the earlier value itself.
 */
namespace World.Tests;

/// <summary>The people of the city: each has teams that make sense, and a life that goes on.</summary>
public sealed class NeighbourTests : IDisposable
{
    private readonly WorldRun run = new();

    private Neighbours Now => run.World.Neighbours;

    public void Dispose() => run.Dispose();

    [Fact]
    public void EverybodyHasTeamsOfDifferentHeroesAndStrengthGrowsWithTheLevel()
    {
        Assert.Equal(100, Now.All.Select(static one => one.Name).Distinct().Count());
        Assert.All(Now.All, static one =>
        {
            Assert.Equal(one.Heroes.Count, one.Heroes.Select(static hero => hero.ID).Distinct().Count());
            // Asks for three teams of up to six, and for one as large as the neighbour's own.
            Assert.Equal((3, one.Team.Count), (one.TeamsOf(6, 3).Count(), one.TeamsOf(one.Team.Count, 1).Single().Count));
            Assert.All(one.Heroes, hero => Assert.True(hero is { BattlePoint: > 0, Life: > 0 } && hero.Level <= one.Level));
        });
        // Groups of ten are added up, so single neighbours may be stronger than the one before
        // them as long as the sums fall.
        int[] strengths = [.. Now.All.Chunk(10).Select(static tenth => tenth.Sum(static one => one.BattlePoint))];
        Assert.Equal(strengths.OrderDescending(), strengths);
        Assert.All(Now.Near(10_000, 3, run.World.Random), static one => Assert.InRange(one.BattlePoint, 8_000, 13_000));
    }

    [Fact]
    public void TheyGrowFromDayToDayAndOvertakeEachOther()
    {
        var before = Now;
        run.World.Commands.Run("later 100");
        // Within a day the world hands out the very same object.
        Assert.Same(before, Now);
        run.SignIn();
        for (var day = 0; day < 14; day++)
            run.World.Commands.Run("next-day");
        // Zip pairs by position, so this also demands that each neighbour keeps their place in the
        // list.
        Assert.All(before.All.Zip(Now.All), static pair =>
            Assert.True(pair.First.UUID == pair.Second.UUID && pair.First.Name == pair.Second.Name && pair.First.Level <= pair.Second.Level));
        Assert.NotEqual(OrderOf(before), OrderOf(Now));
        // Newcomers are appended behind the earlier ones; fourteen days bring seven below level
        // 15.
        Assert.Equal(7, Now.All.Skip(before.All.Count).Count(static newcomer => newcomer.Level < 15));

        static IEnumerable<string> OrderOf(Neighbours day) => day.All.OrderByDescending(static one => one.BattlePoint).Select(static one => one.Name);
    }
}
