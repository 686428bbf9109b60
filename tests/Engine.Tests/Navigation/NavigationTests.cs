/*
 * Checks path finding and the pushing apart of walkers in small scenes built from a ground, walls
 * and units. FindPath fills the shared list of corners, which the tests inspect or Walk uses up
 * while it moves a unit along. Corners and Length measure that list, and Corners first fills it
 * anew for one fixed way of 10 units. Most scenes call Ground before anything else.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class NavigationTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test starts with a runtime
    /// and scene of its own.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly List<Vector3> corners = [];

    private Navigation Navigation => runtime.Single<Navigation>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void AnOpenWayIsStraight()
    {
        Ground();
        Unit(new Vector3(5, 0, 0));
        Assert.True(Navigation.FindPath(new Vector3(0, 0.1f, 0), new Vector3(10, 3, 0), corners));
        // The unit standing at x = 5 is no obstacle. The start is kept as given, while the target
        // is brought down from height 3 to the ground.
        Assert.Equal([new Vector3(0, 0.1f, 0), new Vector3(10, 0, 0)], corners);
    }

    [Fact]
    public void APathLeadsAroundAWallUntilItVanishes()
    {
        Ground();
        var wall = Wall(new Vector3(5, 0, 0), new Vector3(1, 3, 12));
        Navigation.FindPath(Vector3.Zero, new Vector3(10, 0, 0), corners);
        Assert.InRange(corners.Count, 3, 5);
        // The wall reaches from x = 4.5 to 5.5 and to z = ±6, and a walker keeps about 0.3 away.
        // That makes two slanting legs to (4.2, 6.3) of 7.57 each and 1.6 across, 16.7 in all.
        Assert.Equal(2 * new Vector2(4.2f, 6.3f).Length() + 1.6f, Length(), 1.3f);
        Assert.All(corners, c => Assert.False(MathF.Abs(c.X - 5) < 0.8f && MathF.Abs(c.Z) < 6.3f));

        // From each corner the next one is in plain view.
        List<Vector3> leg = [];
        Assert.All(corners.Zip(corners.Skip(1)), ends => Assert.True(Navigation.FindPath(ends.First, ends.Second, leg) && leg.Count == 2));

        // A walker gets along it without touching the wall for long.
        var unit = Unit(Vector3.Zero);
        Walk(unit);
        Assert.Equal(0, Vector3.Distance(new Vector3(10, 0, 0), unit.Object.Position), 0.25f);

        // From here on the same way is asked for after each change, so a path must heed walls that
        // move, vanish or are switched off. Two corners mean a straight line.
        wall.Position = new Vector3(5, 0, 30);
        Assert.Equal(2, Corners());
        wall.Position = new Vector3(5, 0, 0);
        Assert.NotEqual(2, Corners());
        wall.Get<BoxCollider>()!.Destroy();
        Assert.Equal(2, Corners());

        var obstacle = wall.Add(new PathObstacle { Size = new Vector3(1, 3, 12) });
        Assert.NotEqual(2, Corners());
        obstacle.IsEnabled = false;
        Assert.Equal(2, Corners());
    }

    [Fact]
    public void ATargetInsideAWallBecomesTheNearestPlaceBesideIt()
    {
        Ground();
        Wall(new Vector3(10, 0, 0), new Vector3(4, 3, 4));
        Assert.True(Navigation.NearestPlace(new Vector3(9, 0, 0.1f), 300, out var place));
        // The wall's near side is at x = 8, and the place keeps about half a unit from it.
        Assert.Equal(7.5f, place.X, 0.3f);
        // The ground ends at x = 30, so the nearest place is some 970 away, beyond the 300
        // allowed.
        Assert.False(Navigation.NearestPlace(new Vector3(1000, 0, 0), 300, out _));
        Assert.True(Navigation.FindPath(Vector3.Zero, new Vector3(9, 0, 0.1f), corners));
        Assert.Equal(place, corners[^1]);
    }

    [Fact]
    public void APlaceBehindAWallIsNoneForWhoeverCannotGetThere()
    {
        Ground();
        // The wall is far longer than the ground is deep, so there is no way round it. The place
        // itself is free; what differs below is the side the walker stands on.
        Wall(Vector3.Zero, new Vector3(1, 3, 500));
        Assert.False(Navigation.NearestPlace(new Vector3(5, 0, 0), 1, out _, walker: new Vector3(-5, 0, 0)));
        Assert.True(Navigation.NearestPlace(new Vector3(5, 0, 0), 1, out _, walker: new Vector3(9, 0, 0)));
    }

    [Fact]
    public void AClosedYardIsApproachedAsFarAsPossible()
    {
        Ground();
        Wall(new Vector3(10, 0, 5), new Vector3(11, 3, 1));
        Wall(new Vector3(10, 0, -5), new Vector3(11, 3, 1));
        Wall(new Vector3(5, 0, 0), new Vector3(1, 3, 11));
        Wall(new Vector3(15, 0, 0), new Vector3(1, 3, 11));
        Assert.True(Navigation.FindPath(Vector3.Zero, new Vector3(8, 0, 0), corners));
        // The yard's near wall begins at x = 4.5, so the path ends just outside it, though the
        // target lies within.
        Assert.Equal(4, corners[^1].X, 0.5f);
    }

    [Fact]
    public void LowThingsAndHighBridgesBlockNothing()
    {
        Ground();
        // This wall's top is at -2.9 + 3 = 0.1, low enough to step over; the next begins at 3.5,
        // high enough to pass under.
        Wall(new Vector3(5, -2.9f, 0), new Vector3(1, 3, 12));
        Wall(new Vector3(7, 3.5f, 0), new Vector3(1, 3, 12));
        Assert.Equal(2, Corners());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AWalkerArrivesOnEveryWayThroughAMaze(int seed)
    {
        Ground();
        // A fixed seed gives the same maze each time, as long as the order of the random calls
        // stays the same.
        var random = new Random(seed);
        for (var i = 0; i < 18; i++)
        {
            var wall = Wall(Somewhere(), new Vector3(random.NextSingle() * 8 + 0.3f, 8, 0.4f));
            wall.Degrees = new Vector3(0, random.Next(180), 0);
        }

        // A random place may lie inside a wall, so the unit starts at the nearest free one.
        Navigation.NearestPlace(Somewhere(), 300, out var start);
        var unit = Unit(start);
        for (var i = 0; i < 20; i++)
        {
            Assert.True(Navigation.FindPath(unit.Object.Position, Somewhere(), corners));
            Walk(unit);
            // Walk gives up after a number of steps, so corners left over mean that the unit got
            // stuck.
            Assert.Empty(corners);
        }

        Vector3 Somewhere() => new(random.Next(-18, 18), 0, random.Next(-13, 13));
    }

    [Fact]
    public void ASceneWithoutGroundIsOpenEverywhere() => Assert.Equal(2, Corners());

    [Fact]
    public void WalkersPushEachOtherApartGently()
    {
        var first = Unit(Vector3.Zero);
        var second = Unit(Vector3.Zero);
        var dead = Unit(Vector3.Zero);
        // The mask 1 << 8 asks for layer 8 alone, so the unit on layer 9 pushes neither of the
        // others.
        dead.Object.Layer = 9;
        for (var i = 0; i < 60; i++)
        {
            foreach (var walker in (CharacterController[])[first, second])
            {
                var push = Navigation.Apart(walker, 1 << 8);
                Assert.InRange(push.Length(), 0, 2.001f);
                walker.MoveBy(push / 30);
            }
        }

        Assert.InRange(Vector3.Distance(first.Object.Position, second.Object.Position), 0.5f, 0.7f);
        // On layer 9 there is no one but the asker, who must not be pushed by itself.
        Assert.Equal(Vector3.Zero, Navigation.Apart(dead, 1 << 9));
    }

    /// <summary>A label more in some window, and every battle took another course.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverStandsInAnotherStepsToTheSameSideWhateverElseThereIs(int objects)
    {
        for (var i = 0; i < objects; i++)
            _ = new SceneObject("label");
        var first = Unit(Vector3.Zero);
        var second = Unit(Vector3.Zero);
        // Units on the very same spot have no direction between them, so one has to be chosen: the
        // first made goes left and the second right, both at full strength.
        Assert.Equal((new Vector3(-2, 0, 0), new Vector3(2, 0, 0)), (Navigation.Apart(first, 1 << 8), Navigation.Apart(second, 1 << 8)));
    }

    private int Corners()
    {
        Assert.True(Navigation.FindPath(Vector3.Zero, new Vector3(10, 0, 0), corners));
        return corners.Count;
    }

    private float Length()
    {
        var length = 0f;
        for (var i = 1; i < corners.Count; i++)
            length += Vector3.Distance(corners[i - 1], corners[i]);
        return length;
    }

    private void Walk(CharacterController unit)
    {
        // The limit keeps a stuck unit from looping for ever. A step of 0.1 is shorter than the
        // 0.2 at which a corner counts as reached, so the unit cannot jump over it.
        for (var i = 0; i < 1000 && corners.Count > 0; i++)
        {
            var way = corners[0] - unit.Object.Position;
            if (way.Length() < 0.2f)
                corners.RemoveAt(0);
            else
                unit.MoveBy(way.Unit() * 0.1f);
        }
    }

    private static void Ground() => new SceneObject("ground").Add(new GroundCollider { Size = new Vector2(60, 40) });

    private static SceneObject Wall(Vector3 foot, Vector3 size)
    {
        var wall = new SceneObject("wall") { Position = foot };
        // The place given is the wall's foot, so the box is raised by half its height.
        wall.Add(new BoxCollider { Center = new Vector3(0, size.Y / 2, 0), Size = size });
        return wall;
    }

    /// <summary>
    /// Layer 8 is the one that the masks 1 &lt;&lt; 8 look for.
    /// </summary>
    private static CharacterController Unit(Vector3 place) =>
        new SceneObject("unit") { Position = place, Layer = 8 }.Add<CharacterController>();
}
