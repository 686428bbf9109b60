/*
 * Exercises searches, rays, character movement, landscapes and triggers against a live Runtime
 * that belongs to one test and is disposed with it. Objects are built by Thing, or by Unit and
 * Ground on top of it, and join the scene without being handed the runtime. Searches, rays and
 * MoveBy are called directly, with no frame in between, while Runs and Witness act when Advance
 * drives their hooks. A frame lasts 1/30 s and a step 0.02 s of game time, and many expected
 * numbers rest on that.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    /// <summary>
    /// A mask with one bit per layer: 8, where Unit puts its objects by default, 12 and 16. Layer 9
    /// is left out, so the "dead" unit is ignored although it is near.
    /// </summary>
    private const int Units = 1 << 8 | 1 << 12 | 1 << 16;

    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly List<SceneObject> found = [];

    private Physics Physics => runtime.Single<Physics>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ASearchMeasuresToTheSurfaceAndAnswersInTheOrderOfIds()
    {
        // The reach of 3 counts to the surface: 3.25 is in and 3.4 is out, so the controller's
        // radius must lie between 0.25 and 0.4. Far is created before near and must stay first in
        // the result.
        var far = Unit("far", 3.25f);
        var near = Unit("near", 1);
        Unit("out of reach", 3.4f);
        Unit("dead", 1, layer: 9);
        // The tower's centre is 4.9 away, but its near face is at 4.9 - 2 = 2.9 and so within 3.
        // It carries two colliders and is still expected only once.
        var tower = Thing("tower", new BoxCollider { Size = new Vector3(4, 6, 4) }, new Vector3(0, 0, -4.9f), layer: 12);
        tower.Add(new BoxCollider());

        Physics.Overlap(Vector3.Zero, 3, Units, found);
        Assert.Equal([far, near, tower], found);
    }

    [Fact]
    public void ASearchSeesWhatWasMovedSwitchedOffOrRemovedAMomentAgo()
    {
        var moved = Unit("moved", 50);
        var hidden = Unit("hidden", 1);
        var gone = Unit("gone", 1);
        var bodiless = Unit("bodiless", 1);
        // No frame runs between these changes and the search, so Overlap has to take them in by
        // itself. The bodiless unit stays active and loses only its collider, which is enough to
        // hide it.
        moved.Position = Vector3.UnitX;
        hidden.SetActive(false);
        gone.Destroy();
        bodiless.Get<CharacterController>()!.Destroy();
        Physics.Overlap(Vector3.Zero, 3, Units, found);
        Assert.Equal([moved], found);
    }

    [Fact]
    public void ARayMeetsTheNearestSurfaceOnItsLayers()
    {
        Ground();
        Thing("screen", new BoxCollider(), new Vector3(0, 5, 0), layer: 15);
        Thing("volume", new SphereCollider { Radius = 4, IsTrigger = true }, Vector3.Zero, layer: 0);
        // The mask 1 is layer 0 alone, so the screen on layer 15 is passed. The volume is on layer
        // 0 and would be met at y = 4, but a ray goes through triggers.
        Assert.True(Physics.Cast(new Vector3(0, 9, 0), -Vector3.UnitY, 10, 1, out var hit));
        Assert.Equal(("ground", Vector3.Zero, Vector3.UnitY, 9f), (hit.Object.Name, hit.Point, hit.Normal, hit.Distance));
        // The ground is 9 away, just beyond this length. The next ray starts below it and shows
        // that the ground isn't met from underneath.
        Assert.False(Physics.Cast(new Vector3(0, 9, 0), -Vector3.UnitY, 8.9f, 1, out _));
        Assert.False(Physics.Cast(new Vector3(0, -9, 0), Vector3.UnitY, 20, 1, out _));
        // An infinite length is allowed. The default box reaches half a unit above its centre, so
        // the distance is 9 - 5.5 = 3.5.
        Assert.True(Physics.Cast(new Vector3(0, 9, 0), -Vector3.UnitY, float.PositiveInfinity, 1 << 15, out hit));
        Assert.Equal(3.5f, hit.Distance, 1e-4f);
    }

    /// <summary>
    /// Each row holds a shape, the offset of the ray from its centre and the expected distance from
    /// 10 units away. The box is turned by 45 degrees, so its edge stands out by half the diagonal,
    /// √2. At 0.6 above its centre the ball is √(1 - 0.36) = 0.8 deep. The post's height includes
    /// its caps: their centres are at ±1, so 0.9 meets the straight side and 1.6 meets the cap 0.6
    /// above its centre, again 0.8 deep.
    /// </summary>
    public static TheoryData<string, Collider, Vector3, float> Shapes => new()
    {
        { "a turned box shows its edge", new BoxCollider { Size = new Vector3(2, 2, 2) }, new Vector3(0, 0, 0), 10 - MathF.Sqrt(2) },
        { "a ball", new SphereCollider { Radius = 1 }, new Vector3(0, 0.6f, 0), 10 - 0.8f },
        { "the side of a post", new CapsuleCollider { Radius = 1, Height = 4 }, new Vector3(0, 0.9f, 0), 9 },
        { "the cap of a post", new CapsuleCollider { Radius = 1, Height = 4 }, new Vector3(0, 1.6f, 0), 10 - 0.8f },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void ARayMeetsEveryShape(string name, Collider shape, Vector3 offset, float distance)
    {
        var thing = Thing(name, shape, Vector3.Zero, layer: 13);
        thing.Degrees = new Vector3(0, 45, 0);
        Assert.True(Physics.Cast(offset - 10 * Vector3.UnitX, Vector3.UnitX, 20, 1 << 13, out var hit));
        Assert.Equal(distance, hit.Distance, 1e-3f);
        // This ray starts inside the shape, and a shape isn't met from within.
        Assert.False(Physics.Cast(offset, Vector3.UnitX, 20, 1 << 13, out _));
    }

    [Fact]
    public void AUnitWalksAtItsSpeedInStepsAsInFrames()
    {
        Ground();
        var inSteps = Unit("in steps", 0);
        var inFrames = Unit("in frames", 5);
        inSteps.Add<Runs>().InSteps = true;
        inFrames.Add<Runs>();
        runtime.Advance(2);
        // Two seconds at speed 4 make 8 units, whether MoveAt is called 50 times a second from
        // steps or 30 times from frames. Runs also asks for 7 upwards, which must not lift a unit
        // off the ground.
        Assert.Equal((8f, 8f), (inSteps.Position.Z, inFrames.Position.Z), new Within(0.1f));
        Assert.Equal(0, inSteps.Position.Y);
    }

    [Fact]
    public void AWallLetsAUnitSlideAlongAndStopsIt()
    {
        Ground();
        Thing("wall", new BoxCollider { Size = new Vector3(1, 3, 20) }, new Vector3(5, 1.5f, 0), layer: 0);
        var unit = Unit("unit", 0).Get<CharacterController>()!;
        // The pushes add up to 30 along X and 4 along Z. X ends at the wall's face, 5 - 0.5 = 4.5,
        // less about 0.3 for the unit's radius, while the whole way along Z is kept.
        for (var i = 0; i < 20; i++)
            unit.MoveBy(new Vector3(1.5f, 0, 0.2f));
        Assert.Equal(4.2f, unit.Object.Position.X, 0.01f);
        Assert.Equal(4, unit.Object.Position.Z, 0.3f);

        // A single leap doesn't jump the wall either, but another unit is no obstacle.
        unit.Object.Position = Vector3.Zero;
        Unit("other", 2);
        // One move of 100 would end far behind the wall if only its end were tested. The other
        // unit stands in the path at x = 2 and must not stop it.
        unit.MoveBy(new Vector3(100, 0, 0));
        Assert.Equal(4.2f, unit.Object.Position.X, 0.01f);
    }

    [Fact]
    public void ALeapAtSomebodyLowerEndsOnTheFloor()
    {
        Ground();
        var unit = Unit("unit", 0).Get<CharacterController>()!;
        // The move aims 3 below the ground in one call, and the unit has to end on the surface,
        // not under it.
        unit.MoveBy(new Vector3(1, -3, 0));
        Assert.Equal(0, unit.Object.Position.Y, 1e-3f);
    }

    [Fact]
    public void ARemovedWallLetsUnitsThrough()
    {
        var wall = Thing("wreck", new BoxCollider { Size = new Vector3(1, 3, 20) }, new Vector3(5, 1.5f, 0), layer: 0);
        var unit = Unit("unit", 4).Get<CharacterController>()!;
        // The collider goes in the same frame as the move, so MoveBy must no longer see it: 4 + 6
        // = 10 is reached in full.
        wall.Get<BoxCollider>()!.Destroy();
        unit.MoveBy(new Vector3(6, 0, 0));
        Assert.Equal(10, unit.Object.Position.X, 1e-4f);
    }

    [Fact]
    public void AUnitFollowsSlopesFallsFromEdgesAndHangsStillUntilItIsMoved()
    {
        Ground();
        var ramp = Thing("ramp", new BoxCollider { Size = new Vector3(4, 0.2f, 10) }, new Vector3(0, 1.5f, 8), layer: 0);
        // A negative turn about X raises the far end. The ramp climbs from z = 3.7 to 12.3, where
        // its top is about 4 high.
        ramp.Degrees = new Vector3(-30, 0, 0);
        var unit = Unit("unit", 0);
        var runs = unit.Add<Runs>();
        // After 2 s the unit is near z = 8, above the ramp's middle: 1.5 plus half the thickness,
        // 0.1 / cos 30°, gives about 1.6. Two seconds later it is near z = 16, past the upper end,
        // and has fallen to the ground.
        runtime.Advance(2);
        Assert.Equal(1.6f, unit.Position.Y, 0.15f);

        runtime.Advance(2);
        Assert.Equal(0, unit.Position.Y, 1e-4f);

        // Gravity works through MoveAt. With Runs switched off nobody calls it, so the unit hangs
        // at exactly 5 for a second.
        runs.IsEnabled = false;
        unit.Position = new Vector3(0, 5, 30);
        runtime.Advance(1);
        Assert.Equal(5, unit.Position.Y);
        // Speed 0 still calls MoveAt in each frame, so now the unit falls: 9.81 / 2 * 0.5² is
        // about 1.23.
        runs.Speed = 0;
        runs.IsEnabled = true;
        runtime.Advance(0.5);
        Assert.Equal(5 - 9.81f / 2 * 0.25f, unit.Position.Y, 0.15f);
    }

    [Fact]
    public void ALandscapeCarriesUnitsAndStopsRays()
    {
        var ground = Ground().Get<GroundCollider>()!;
        // Three rows of three heights make a ridge of 2 along z = 0 that slopes to 0 at z = ±50.
        // Halfway, at z = -25, the height is 1, which is also where the ray at y = 1 meets it. The
        // ray at 2.1 clears the ridge.
        ground.Shape([0, 0, 0, 2, 2, 2, 0, 0, 0], 3);
        Assert.Equal(1, ground.HeightAt(3, -25)!.Value, 1e-4f);
        Assert.Null(ground.HeightAt(51, 0));
        Assert.True(Physics.Cast(new Vector3(0, 1, -40), Vector3.UnitZ, 100, 1, out var hit));
        Assert.Equal(-25, hit.Point.Z, 0.01f);
        Assert.False(Physics.Cast(new Vector3(0, 2.1f, -40), Vector3.UnitZ, 100, 1, out _));
    }

    [Fact]
    public void ATriggerTellsBothSidesWhoEntersStaysAndLeaves()
    {
        var log = new List<string>();
        var zone = Thing("zone", new SphereCollider { Radius = 2 }, new Vector3(10, 0, 0), layer: 0);
        zone.Get<SphereCollider>()!.IsTrigger = true;
        zone.Add<Witness>().Log = log;
        var unit = Unit("unit", 0);
        unit.Add<Witness>().Log = log;
        Step();
        Assert.Empty(log);

        // The zone moves here, not the unit, and both sides are still told. The exact lists also
        // fix the order: the zone, created first, hears first.
        zone.Position = new Vector3(2, 0, 0);
        Step();
        Assert.Equal(["zone meets unit", "unit meets zone"], log);
        log.Clear();
        Step();
        Assert.Equal(["zone has unit", "unit has zone"], log);
        log.Clear();
        // A unit that is switched off hears nothing itself. The zone is told once, although two
        // steps follow.
        unit.SetActive(false);
        Step();
        Step();
        Assert.Equal(["zone lost unit"], log);
        log.Clear();

        // Back from the pool at its old place: nothing is told before the next step.
        unit.SetActive(true);
        Assert.Empty(log);
        // The unit leaves before any step has seen it back, so neither an entry nor a departure
        // may be reported.
        unit.Position = new Vector3(20, 0, 0);
        Step();
        Assert.Empty(log);
    }

    private void Step()
    {
        // At this scale a frame of 1/30 s brings 0.02 s of game time, so one Advance makes exactly
        // one step. Contacts are told in steps, and another scale would change how often.
        runtime.Clock.TimeScale = 0.6;
        runtime.Advance();
    }

    private SceneObject Ground() => Thing("ground", new GroundCollider(), Vector3.Zero, layer: 0);

    private static SceneObject Unit(string name, float x, int layer = 8) =>
        Thing(name, new CharacterController(), new Vector3(x, 0, 0), layer);

    private static SceneObject Thing(string name, Collider collider, Vector3 position, int layer)
    {
        var thing = new SceneObject(name) { Layer = layer, Position = position };
        thing.Add(collider);
        return thing;
    }

    private sealed class Runs : Component
    {
        public bool InSteps { get; set; }

        public float Speed { get; set; } = 4;

        protected override void OnStep() => Run(InSteps);

        protected override void OnFrame() => Run(!InSteps);

        /// <summary>
        /// Both hooks come here and only the one chosen by InSteps gets through, so the unit is
        /// never moved twice for the same time.
        /// </summary>
        private void Run(bool now)
        {
            if (now)
                Get<CharacterController>()!.MoveAt(new Vector3(0, 7, Speed));
        }
    }

    private sealed class Witness : Component
    {
        public List<string> Log { get; set; } = [];

        protected override void OnContactEnter(SceneObject other) => Log.Add($"{Object.Name} meets {other.Name}");

        protected override void OnContactStay(SceneObject other) => Log.Add($"{Object.Name} has {other.Name}");

        protected override void OnContactLeave(SceneObject other) => Log.Add($"{Object.Name} lost {other.Name}");
    }

    private sealed class Within(float tolerance) : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) <= tolerance && MathF.Abs(a.Item2 - b.Item2) <= tolerance;

        /// <summary>
        /// Equality within a tolerance has no matching hash, so all pairs share one and equal pairs
        /// can't differ in it.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
