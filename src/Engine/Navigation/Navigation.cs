using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Leads walkers over the ground of the scene and around what stands on it: solid colliders and
/// <see cref="PathObstacle"/>s. What comes, goes or moves counts from the next question on. Units do not block paths.
/// Where a scene has no ground, every way is open.
/// </summary>
public sealed class Navigation
{
    private readonly Physics physics = Runtime.Current.Single<Physics>();
    private readonly Dictionary<Component, Blocker> blockers = [];
    private readonly List<Component> gone = [];
    private readonly List<GroundCollider> grounds = [];
    private readonly List<Pose> groundPoses = [];
    private readonly List<Vector3> way = [];
    private WalkGrid? grid;
    private PathSearch? search;
    private int knownChanges = -1;

    internal List<PathObstacle> Obstacles { get; } = [];

    /// <summary>Finds the place nearest to a point on which a walker can stand.</summary>
    /// <param name="walker">Where the walker is who must be able to get there; none for anybody.</param>
    /// <returns>False when there is none within that distance.</returns>
    public bool NearestPlace(Vector3 point, float within, out Vector3 place, Vector3? walker = null)
    {
        Refresh();
        place = point;
        if (grid is null)
            return true;
        var region = walker is { } from && FindFree(from, float.PositiveInfinity, region: 0, out var start) ? grid.RegionOf(grid.CellAt(start)) : 0;
        return FindFree(point, within, region, out place);
    }

    /// <summary>
    /// Finds the corners of the shortest way. The first is the walker's own place, the last the target or the place
    /// nearest to it that the walker can get to.
    /// </summary>
    /// <param name="corners">Is emptied first.</param>
    /// <returns>False when there is nowhere to walk.</returns>
    public bool FindPath(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        Refresh();
        corners.Clear();
        corners.Add(from);
        if (grid is null)
        {
            corners.Add(to);
            return true;
        }

        if (!FindFree(from, float.PositiveInfinity, region: 0, out var start) ||
            !FindFree(to, float.PositiveInfinity, grid.RegionOf(grid.CellAt(start)), out var goal))
        {
            corners.Clear();
            return false;
        }

        // Someone who was pushed into a wall steps out of it first.
        if (!grid.IsFree(grid.CellAt(from)))
            corners.Add(start);
        return search!.Find(start, goal, corners);
    }

    /// <summary>Finds where to go first on the shortest way.</summary>
    /// <param name="beyond">Corners that are no farther away than this are behind the walker already.</param>
    /// <returns>The target itself where nothing stands between, or nowhere is to walk.</returns>
    public Vector3 NextCorner(Vector3 from, Vector3 to, float beyond)
    {
        if (!FindPath(from, to, way))
            return to;
        foreach (var corner in way)
        {
            if (Vector3.Distance(from, corner) > beyond)
                return corner;
        }

        return to;
    }

    /// <summary>
    /// The velocity that gently takes a walker out of others who stand too close, for its mover to add to its own.
    /// </summary>
    /// <param name="mask">The layers of the others who count.</param>
    /// <param name="room">How much room bodies want, in their own widths.</param>
    public Vector3 Apart(CharacterController walker, int mask, float room = 1)
    {
        const float Strength = 2;
        walker.Place();
        var push = Vector3.Zero;
        foreach (var other in CollectionsMarshal.AsSpan(physics.Walkers))
        {
            if ((mask >> other.Owner.Layer & 1) == 0 || other == walker)
                continue;
            other.Place();
            var offset = (walker.Middle - other.Middle) with { Y = 0 };
            var wanted = room * (walker.Radius + other.Radius);
            if (offset.LengthSquared() >= wanted * wanted || other.IsDestroyed)
                continue;
            var distance = offset.Length();
            // Who stands in another steps aside, and the other one to the other side.
            if (distance < 0.01f)
                offset = walker.Object.Id < other.Object.Id ? -Vector3.UnitX : Vector3.UnitX;

            push += offset.Unit() * (1 - distance / wanted);
        }

        var length = push.Length();
        return length > 1 ? push * (Strength / length) : push * Strength;
    }

    private bool FindFree(Vector3 point, float within, int region, out Vector3 place)
    {
        var cells = grid!;
        var home = cells.CellAt(point);
        var best = within * within;
        place = point;
        var isFound = false;
        for (var ring = 0; ring <= Math.Max(cells.Columns, cells.Rows); ring++)
        {
            // Whatever comes in this ring or later is at least that far away.
            var least = (ring - 1) * cells.CellSize;
            if (best == 0 || least > 0 && least * least > best)
                break;
            var (column, row) = (home % cells.Columns, home / cells.Columns);
            for (var z = Math.Max(0, row - ring); z <= Math.Min(cells.Rows - 1, row + ring); z++)
            {
                var isEdge = Math.Abs(z - row) == ring;
                for (var x = column - ring; x <= column + ring; x += isEdge || ring == 0 ? 1 : 2 * ring)
                {
                    if (x < 0 || x >= cells.Columns)
                        continue;
                    var cell = z * cells.Columns + x;
                    if (!cells.IsFree(cell) || region != 0 && cells.RegionOf(cell) != region)
                        continue;
                    var nearest = cells.Nearest(cell, point);
                    var distance = (nearest.X - point.X) * (nearest.X - point.X) + (nearest.Z - point.Z) * (nearest.Z - point.Z);
                    if (distance > best || isFound && distance == best)
                        continue;
                    (best, place, isFound) = (distance, nearest, true);
                }
            }
        }

        return isFound;
    }

    private void Refresh()
    {
        if (knownChanges != physics.ObstacleChanges || HasGroundMoved())
            FindGrounds();
        if (grid is null)
            return;
        foreach (var (owner, blocker) in blockers)
        {
            if (!owner.IsRunning || !IsObstacle(owner))
                gone.Add(owner);
            else if (owner.Object.WorldPose != blocker.Pose)
                blocker.Stand(grid);
        }

        foreach (var owner in gone)
        {
            grid.Unblock(blockers[owner].Cells);
            blockers.Remove(owner);
        }

        gone.Clear();
        foreach (var collider in physics.Obstacles)
        {
            if (collider is not GroundCollider && IsObstacle(collider) && collider.IsRunning)
                Block(collider, collider);
        }

        foreach (var obstacle in Obstacles)
        {
            if (obstacle.IsRunning)
                Block(obstacle, obstacle.Shape);
        }
    }

    private bool IsObstacle(Component owner) =>
        owner is PathObstacle || owner is Collider { IsTrigger: false } && (physics.ObstacleMask >> owner.Object.Layer & 1) != 0;

    private void Block(Component owner, Collider shape)
    {
        if (blockers.ContainsKey(owner))
            return;
        var blocker = new Blocker(owner, shape);
        blockers.Add(owner, blocker);
        blocker.Stand(grid!);
    }

    private bool HasGroundMoved()
    {
        for (var i = 0; i < grounds.Count; i++)
        {
            if (grounds[i].Object.WorldPose != groundPoses[i])
                return true;
        }

        return false;
    }

    private void FindGrounds()
    {
        knownChanges = physics.ObstacleChanges;
        var current = physics.Obstacles.OfType<GroundCollider>().Where(static g => g.IsRunning).ToList();
        if (current.SequenceEqual(grounds) && !HasGroundMoved())
            return;
        grounds.Clear();
        grounds.AddRange(current);
        groundPoses.Clear();
        groundPoses.AddRange(current.Select(static g => g.Object.WorldPose));
        blockers.Clear();
        grid = current.Count == 0 ? null : new WalkGrid(current);
        search = grid is null ? null : new PathSearch(grid);
    }

    private sealed class Blocker(Component owner, Collider shape)
    {
        public List<int> Cells { get; } = [];

        public Pose Pose { get; private set; }

        public void Stand(WalkGrid grid)
        {
            Pose = owner.Object.WorldPose;
            grid.Unblock(Cells);
            shape.Place(Pose);
            grid.Block(shape, Cells);
        }
    }
}
