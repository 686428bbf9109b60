using System.Numerics;

namespace Engine;

/// <summary>
/// The body of a unit: an upright capsule that stands on its object's place. It moves only when told to, slides
/// along obstacles and passes through other units. Setting the object's position teleports it.
/// </summary>
public sealed class CharacterController : Collider
{
    private const float Gravity = 9.81f;

    private readonly List<Collider> near = [];
    private float radius = 0.3f;
    private float height = 2;
    private float thickness;
    private float half;
    private float fallSpeed;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    public float Height
    {
        get => height;
        set
        {
            height = value;
            Reshape();
        }
    }

    /// <summary>The steepest ground that it walks up, in degrees.</summary>
    public float SlopeLimit { get; set; } = 65;

    /// <summary>The highest edge that it steps over even if it is sharp.</summary>
    public float StepOffset { get; set; } = 0.01f;

    /// <summary>Shifts the unit, whatever the length of the frame and without gravity, as far as obstacles let it.</summary>
    public void MoveBy(Vector3 displacement)
    {
        if (!IsRunning || !float.IsFinite(displacement.LengthSquared()))
            return;
        var start = Object.Position;
        FindNear(start, displacement.Length());
        var position = Slide(start, displacement);

        // From where it stood: whoever leaps at somebody lower doesn't end below the floor between them.
        if (FindFloor(position with { Y = MathF.Max(start.Y, position.Y) }) is { } floor && floor > position.Y)
            position.Y = floor;
        Object.Position = position;
    }

    /// <summary>
    /// Walks on the ground for the time of the current callback, be it a frame or a physics step. The height of the
    /// velocity does not count: gravity decides on it.
    /// </summary>
    /// <param name="velocity">In units a second.</param>
    public void MoveAt(Vector3 velocity)
    {
        if (!IsRunning || !float.IsFinite(velocity.LengthSquared()))
            return;
        var delta = Clock.Delta;
        var way = new Vector3(velocity.X, 0, velocity.Z) * delta;
        var start = Object.Position;
        FindNear(start, way.Length());
        var position = Slide(start, way);
        Object.Position = position with { Y = Fall(position, Vector3.Distance(start, position), delta) };
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var onAxis = Middle with { Y = Math.Clamp(point.Y, Middle.Y - half, Middle.Y + half) };
        return Ball.Nearest(onAxis, thickness, point);
    }

    internal override bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var end = new Vector3(0, half, 0);
        return Ball.MeetsLine(Middle - end, Middle + end, thickness, from, direction, length, out distance, out normal);
    }

    protected internal override void OnEnable()
    {
        fallSpeed = 0;
        base.OnEnable();
    }

    internal override void Place(in Pose pose)
    {
        var scale = Vector3.Abs(pose.Scale);
        thickness = radius * MathF.Max(scale.X, scale.Z);
        half = MathF.Max(0, height * scale.Y / 2 - thickness);
        Middle = pose.Position + pose.Scale * Center + new Vector3(0, half + thickness, 0);
        Reach = half + thickness;
    }

    /// <summary>Collects what a move of that length can meet, so that its parts need not search again.</summary>
    private void FindNear(Vector3 position, float length)
    {
        Place();
        near.Clear();
        var physics = Runtime.Single<Physics>();
        var middle = position with { Y = position.Y + half + thickness };
        foreach (var obstacle in physics.Obstacles)
        {
            if ((physics.ObstacleMask >> obstacle.Owner.Layer & 1) == 0 || obstacle.IsDestroyed)
                continue;
            obstacle.Place();
            // What lies below is wanted as well, however deep.
            var reach = obstacle.Reach + Reach + length;
            var offset = obstacle.Middle - middle;
            if (offset.X * offset.X + offset.Z * offset.Z <= reach * reach && offset.Y <= reach && !IsMine(obstacle))
                near.Add(obstacle);
        }
    }

    private bool IsMine(Collider obstacle)
    {
        for (var obj = obstacle.Object; obj is not null; obj = obj.Parent)
        {
            if (obj == Object)
                return true;
        }

        return false;
    }

    /// <summary>Goes the way in strides shorter than the body, so that no wall is jumped.</summary>
    private Vector3 Slide(Vector3 position, Vector3 way)
    {
        var strides = Math.Clamp((int)MathF.Ceiling(way.Length() / MathF.Max(thickness, 0.05f)), 1, 1000);
        for (var i = 0; i < strides; i++)
        {
            var next = LeaveWalls(position + way / strides, way);
            if (!IsTooSteep(position, next))
                position = next;
        }

        return position;
    }

    private Vector3 LeaveWalls(Vector3 position, Vector3 way)
    {
        for (var round = 0; round < 3; round++)
        {
            var pushed = false;
            foreach (var wall in near)
            {
                if (wall is GroundCollider || Push(wall, position, way) is not { } push)
                    continue;
                position += push;
                pushed = true;
            }

            if (!pushed)
                break;
        }

        return position;
    }

    /// <summary>The level way out of a wall; none where it is not touched, or shallow enough to walk on.</summary>
    private Vector3? Push(Collider wall, Vector3 position, Vector3 way)
    {
        var low = position.Y + thickness;
        var onAxis = position;
        var touched = wall.NearestToLine(ref onAxis, low, low + 2 * half);
        var away = onAxis - touched;
        var distance = away.Length();
        if (distance >= thickness - 1e-4f || touched.Y <= position.Y + StepOffset)
            return null;
        if (distance < 1e-4f)
        {
            // Deep inside: back to where it came from, or outwards if it was put there.
            var back = new Vector3(-way.X, 0, -way.Z).Unit();
            return (back == Vector3.Zero ? (position - wall.Middle) with { Y = 0 } : back).Unit() * thickness;
        }

        away /= distance;
        var level = MathF.Sqrt(away.X * away.X + away.Z * away.Z);
        if (away.Y >= MathF.Cos(SlopeLimit * MathF.PI / 180) || level < 0.05f)
            return null;
        var depth = MathF.Min((thickness - distance) / level, thickness);
        return new Vector3(away.X, 0, away.Z) * (depth / level);
    }

    private bool IsTooSteep(Vector3 from, Vector3 to) =>
        Floor(to, out var floor) && floor.Point.Y > from.Y + StepOffset &&
        floor.Normal.Y < MathF.Cos(SlopeLimit * MathF.PI / 180);

    private float? FindFloor(Vector3 position) => Floor(position, out var hit) ? hit.Point.Y : null;

    private bool Floor(Vector3 position, out RayHit hit) =>
        Physics.Cast(near, position with { Y = position.Y + thickness }, -Vector3.UnitY, float.PositiveInfinity, ~0, out hit);

    /// <returns>The height after falling for that time, or after walking that far up or down a slope.</returns>
    private float Fall(Vector3 position, float walked, float delta)
    {
        if (FindFloor(position) is not { } floor)
        {
            // Beside all ground there is nothing to land on: better to stay than to fall for ever.
            fallSpeed = 0;
            return position.Y;
        }

        var drop = walked * MathF.Tan(SlopeLimit * MathF.PI / 180) + StepOffset;
        if (position.Y <= floor || fallSpeed == 0 && position.Y - floor <= drop)
        {
            fallSpeed = 0;
            return floor;
        }

        fallSpeed += Gravity * delta;
        var fallen = position.Y - fallSpeed * delta;
        if (fallen > floor)
            return fallen;
        fallSpeed = 0;
        return floor;
    }
}
