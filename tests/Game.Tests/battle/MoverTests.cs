/*
 * Runs the AIMoveModule types against walls, unreachable goals and each other, and also checks the
 * row of obstacles that NavMeshObstacleBox builds. Start puts a mover on a dummy at the origin,
 * calls OnStart and counts its stop notices in stops; a test then calls AIMove and advances the
 * arena until the mover stands. Tests over Movers hold for the four types alike, while those on
 * looking ahead, canSearch and canMove concern AStarAIMove.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class MoverTests : IDisposable
{
    private static readonly Vector3 goal = new(8, 0, 0);

    private readonly Arena arena = new();
    private int stops;

    public static TheoryData<Type> Movers => [typeof(NavigationMeshesAIMove_3), typeof(NavigationMeshesAIMove_2), typeof(NavigationMeshesAIMove), typeof(AStarAIMove)];

    public void Dispose() => arena.Dispose();

    [Theory]
    [MemberData(nameof(Movers))]
    public void AMoverWalksAroundAWallAndSaysWhenItStops(Type type)
    {
        Wall();
        var mover = Start(type);
        var farthest = 0f;
        // The goal is given five units too high, yet the mover has to end within 0.25 of the point
        // on the ground, so height must not count for arriving.
        mover.AIMove(goal + Vector3.UnitY * 5);
        Assert.False(mover.IsStop());
        // The bound of 300 frames makes a mover that never stops fail the next assertion instead
        // of hanging the run.
        for (var i = 0; i < 300 && !mover.IsStop(); i++)
        {
            arena.Runtime.Advance();
            farthest = MathF.Max(farthest, MathF.Abs(mover.Object.Position.Z));
        }

        Assert.True(mover.IsStop());
        Assert.Equal(0, Vector3.Distance(goal, mover.Object.Position), 0.25f);
        // The wall reaches to z = 3 on both sides, so less than 3 would mean walking through it,
        // and more than 5 a needless detour.
        Assert.InRange(farthest, 3, 5);
        Assert.Equal(1, stops);

        // AIMoveStop gives its notice even when the mover already stands, so listeners must bear a
        // second one.
        mover.AIMoveStop();
        Assert.Equal(2, stops);
        mover.AIMove(Vector3.Zero);
        arena.Advance(0.5);
        mover.AIMoveStop();
        var place = mover.Object.Position;
        arena.Advance(0.5);
        Assert.Equal(place, mover.Object.Position);
        // Shows that the mover had left the goal before it was halted; otherwise the unchanged
        // position would prove nothing.
        Assert.NotEqual(goal, place);

        // A second Destroy must do no harm, and the unit that carried the mover stays active under
        // the battle's root.
        mover.Destroy();
        mover.Destroy();
        arena.Advance(0.1);
        Assert.True(mover.Object.IsActive);
        Assert.Equal(Battle.Root, mover.Object.Parent);
    }

    [Theory]
    [MemberData(nameof(Movers))]
    public void WhoCannotGetThereStops(Type type)
    {
        var mover = Start(type);
        var mark = LogBook.Mark();
        mover.AIMove(goal);
        mover.AIMove(new Vector3(1000, 0, 0));
        // One notice after two orders: replacing a way that is under way gives none, and the
        // failed search gives one at once, without a frame passing.
        Assert.Equal((true, 1), (mover.IsStop(), stops));
        Assert.Contains(LogBook.Since(mark), static l => l.Contains("cann't find NavMesh move point"));

        // A closed yard is approached as far as possible.
        foreach (var (x, z) in ((float, float)[])[(-3, 0), (3, 0), (0, -3), (0, 3)])
            new SceneObject { Position = goal + new Vector3(x, 1.5f, z) }.Add(new BoxCollider { Size = new Vector3(z == 0 ? 0.6f : 6.6f, 3, x == 0 ? 0.6f : 6.6f) });
        mover.AIMove(goal - Vector3.UnitX);
        arena.Advance(6);
        Assert.Equal((true, 2), (mover.IsStop(), stops));
        // The yard's near wall is centred at x = 5 and 0.6 thick, so its face is at 4.7; the mover
        // ends about half a unit before it.
        Assert.Equal(4.2f, mover.Object.Position.X, 0.5f);
    }

    [Fact]
    public void FastWalkersDoNotMissTheirGoalAndKeepApart()
    {
        var first = Start(typeof(NavigationMeshesAIMove_3));
        var second = Start(typeof(NavigationMeshesAIMove_3));
        // At speed 60 a frame of a thirtieth of a second covers two units, far more than the
        // tolerance at the goal, so a plain distance check after each step could jump over it.
        first.Speed = 60;
        second.Speed = 4;
        first.AIMove(goal);
        second.AIMove(goal);
        arena.Advance(0.4);
        Assert.True(first.IsStop());
        arena.Advance(1);
        Assert.False(second.IsStop());
        arena.Advance(2);
        Assert.True(second.IsStop());
        // The first mover stands on the goal, so the second has to count as arrived while still
        // 1.2 away from it.
        Assert.Equal(1.2f, Vector3.Distance(first.Object.Position, second.Object.Position), 0.2f);
    }

    [Fact]
    public void WhoIsMovedBySomethingElseOnlyTurnsTowardsItsWay()
    {
        var mover = Start(typeof(AStarAIMove));
        // With this component beside it, the mover leaves the position alone: x stays 0 while the
        // unit turns to face +x.
        mover.Add<NavmeshController>();
        mover.AIMove(goal);
        arena.Advance(1);
        Assert.Equal((0, 1), (mover.Object.Position.X, mover.Object.Forward.X), static (a, b) => Vector2.Distance(new(a.Item1, a.Item2), new(b.Item1, b.Item2)) < 0.01f);
    }

    /// <summary>The goal lies right behind the wall.</summary>
    [Theory]
    [InlineData(0.2f, 0.2f)]
    [InlineData(3, 3)]
    [InlineData(0, 0.2f)]
    public void WhoLooksAheadCutsCornersAndArrivesOnlyAtTheEndOfItsWay(float stopping, float distance)
    {
        Wall();
        var mover = (AStarAIMove)Start(typeof(AStarAIMove));
        mover.StoppingDistance = stopping;
        // From here the goal is 2.4 away in a straight line, less than the stopping distance of 3.
        // TargetReached must still be false at the start, so what counts is the way left around
        // the wall.
        mover.Object.Position = new(2.8f, 0, 0);
        List<Vector3> turns = [];
        mover.AIMove(new(5.2f, 0, 0));
        while (!mover.IsStop() && arena.Runtime.Clock.Time < 10)
        {
            Assert.False(mover.TargetReached);
            arena.Runtime.Advance();
            // A direction is noted when it differs by more than about 2.6 degrees (cosine 0.999)
            // from the last one noted, so straight stretches add nothing.
            if (turns.Count == 0 || Vector3.Dot(turns[^1], mover.Object.Forward) < 0.999f)
                turns.Add(mover.Object.Forward);
        }

        Assert.True(mover.TargetReached);
        Assert.Equal(distance, Vector3.Distance(new(5.2f, 0, 0), mover.Object.Position), 0.15f);

        // It turns in a curve, not at once.
        Assert.InRange(turns.Count, 6, 60);

        // A new order clears TargetReached, and stopping early does not set it.
        mover.AIMove(goal);
        Assert.False(mover.TargetReached);
        mover.AIMoveStop();
        Assert.False(mover.TargetReached);
    }

    [Fact]
    public void WhoMayNotSearchEndsItsWayAndWaits()
    {
        var mover = (AStarAIMove)Start(typeof(AStarAIMove));
        mover.AIMove(new(4, 0, 0));
        mover.canSearch = false;
        // This order comes while searching is off, so the mover finishes its old way to x = 4. The
        // goal is remembered all the same: setting canSearch again is enough to send it on to x =
        // 8 without another AIMove.
        mover.AIMove(goal);
        arena.Advance(3);
        Assert.Equal((true, 4), (mover.IsStop(), MathF.Round(mover.Object.Position.X)));
        mover.AIMove(goal);
        arena.Advance(1);
        Assert.Equal(4, MathF.Round(mover.Object.Position.X));
        mover.canSearch = true;
        arena.Advance(3);
        Assert.Equal(8, MathF.Round(mover.Object.Position.X));
    }

    [Fact]
    public void WhoMayNotMoveStandsAndGoesOnLater()
    {
        var mover = (AStarAIMove)Start(typeof(AStarAIMove));
        mover.AIMove(goal);
        arena.Advance(1);
        var place = mover.Object.Position;
        // Clearing canMove pauses the way without dropping it, and no new order is needed to
        // resume.
        mover.canMove = false;
        arena.Advance(1);
        Assert.Equal(place, mover.Object.Position);
        mover.canMove = true;
        arena.Advance(3);
        Assert.Equal((true, 8), (mover.IsStop(), MathF.Round(mover.Object.Position.X)));

        // Whoever sends it lets it go.
        Assert.False(mover.canMove);
        mover.AIMove(new(4, 0, 0));
        arena.Advance(3);
        Assert.Equal(4, MathF.Round(mover.Object.Position.X));
    }

    /// <summary>
    /// The first obstacle stands at -count * interval / 2 and the others follow at the interval: 3
    /// and 2 give -3, -1, 1. A negative count is treated as one, hence -2 for an interval of 4.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "-3 -1 1")]
    [InlineData(1, 1, "-0.5")]
    [InlineData(-2, 4, "-2")]
    public void ARowOfObstaclesFillsABlocker(int count, float interval, string places)
    {
        var blocker = new SceneObject("blocker");
        blocker.Add(new BoxCollider { Size = new Vector3(8, 3, 1) });
        var row = blocker.Add(new NavMeshObstacleBox { CreateTemplete = true, Num = 4 });
        arena.Advance(0.1);
        Assert.Equal(4, blocker.ChildCount);
        (row.Num, row.Interval) = (count, interval);
        arena.Advance(0.1);
        Assert.Equal(places, string.Join(" ", blocker.Children.Select(static c => c.LocalPosition.X)));
        Assert.All(blocker.Children, static c => Assert.Equal(new Vector3(1, 3, 1), c.Get<PathObstacle>()!.Size));
        // Destroying the row takes its obstacles with it by the next frame, while the blocker
        // itself remains.
        row.Destroy();
        arena.Runtime.Advance();
        Assert.Equal(0, blocker.ChildCount);
    }

    private static void Wall() => new SceneObject { Position = new Vector3(4, 1.5f, 0) }.Add(new BoxCollider { Size = new Vector3(1, 3, 6) });

    /// <summary>
    /// OnStart comes before any AIMove. Movers started in one test share the counter stops.
    /// </summary>
    private AIMoveModule Start(Type type)
    {
        var mover = arena.Dummy("Axe", ActorType.AT_Friend, Vector3.Zero).Object.Add((AIMoveModule)Activator.CreateInstance(type)!);
        mover.OnStart(4);
        mover.onNoticeAIMoveStop += () => stops++;
        return mover;
    }
}
