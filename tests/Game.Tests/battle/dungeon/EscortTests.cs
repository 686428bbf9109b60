using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>Carts on a road where others wait for them, on the map of the game.</summary>
public sealed class EscortTests(ITestOutputHelper output)
{
    private const int Gorge = 4001001;

    private static readonly int[] heroes = [100021, 100061, 100024];

    [Fact]
    public void Measure()
    {
        for (var luck = 0; luck < 3; luck++)
        {
            Fight(luck, null);
            Fight(luck, EscortingHand.Act);
        }
    }

    private int Fight(int luck, Action? hand)
    {
        IReadOnlyList<Card> team;
        using (TestTables.All.Lend())
            team = [.. heroes.Select(static id => { var h = HeroBook.Make(id, 15); h.Quality += 3; HeroBook.Refresh(h, new Strength()); return h; })];
        using var fight = new StageFight(Gorge, team, luck);
        fight.ToItsEnd(hand);
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        var carts = DungeonGuardType.Instance!.mGuards.Select(static g => g.Actor is { } a ? $"{Math.Max(0, a.Info.Life) * 100 / a.Info.MaxLife}% at {a.Object.Position.X:0}" : "gone");
        var stars = BitOperations.PopCount(fight.Stars);
        output.WriteLine($"{(hand is null ? "auto" : "hand")} {stars} stars ({fight.Stars}), {fight.Seconds} s, life left {string.Join(' ', lives)}, carts {string.Join(' ', carts)} {fight.Run.Defeat}");
        return stars;
    }
}
