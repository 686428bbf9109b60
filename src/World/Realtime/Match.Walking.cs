using System.Numerics;

namespace World;

// How units run, round what stands in their way, and to where they have room.
internal sealed partial class Match
{
    /// <summary>How near a unit may come to another one, from middle to middle: nobody walks into a tower, nor does a boss hide another one.</summary>
    private static float RoomBetween(Unit unit, Unit other)
    {
        const float bossRoom = 2;
        return !other.IsThere || other == unit ? 0 : other.Tower is not null ? other.Radius + unit.Radius : unit.IsBoss && other.IsBoss ? bossRoom : 0;
    }

    private bool CanMove(Unit unit) => Now >= unit.BusyUntil && !unit.IsStunned && unit.Speed > 0;

    /// <returns>Whether the unit has to run on.</returns>
    private bool Chase(Unit unit, Unit prey)
    {
        const float aside = 0.7f;
        if (!prey.IsThere)
        {
            unit.Prey = null;
            Stop(unit);
            return false;
        }
        var place = prey.Place;
        if (unit.DistanceTo(prey) <= unit.Info.AttackRange)
        {
            if (unit.Goal is null || FindRoom(unit, prey) is not { } room)
            {
                Strike(unit, AttackSlot, prey);
                return false;
            }
            place = room;
        }
        if (unit.Goal is not { } goal || Vector2.Distance(goal, place) > aside)
            Run(unit, place);
        return true;
    }

    /// <summary>
    /// Where a unit has room beside an enemy, so that friends stand around him, and not in each other or in a tower. Null for one who has
    /// room already, or finds none.
    /// </summary>
    private Vector2? FindRoom(Unit unit, Unit enemy)
    {
        const float room = 1.3f;
        if (!Units.Exists(friend => IsInTheWay(friend, unit.Place)))
            return null;
        var way = unit.Place - enemy.Place;
        var distance = Math.Max(way.Length(), unit.Radius + enemy.Radius);
        var (angle, step) = (MathF.Atan2(way.Y, way.X), room / distance);
        for (var aside = step; aside < MathF.PI; aside += step)
        {
            foreach (var turn in (ReadOnlySpan<float>)[aside, -aside])
            {
                var place = enemy.Place + distance * new Vector2(MathF.Cos(angle + turn), MathF.Sin(angle + turn));
                if (Vector2.Distance(Field.Keep(place), place) < 0.1f && !Units.Exists(friend => IsInTheWay(friend, place)))
                    return place;
            }
        }

        return null;

        bool IsInTheWay(Unit other, Vector2 place) => other.Tower is not null ? Vector2.Distance(other.Place, place) < RoomBetween(unit, other)
            : other != unit && other.Side == unit.Side && other.IsThere && Vector2.Distance(other.Goal ?? other.Place, place) < room * 0.9f;
    }

    private void Walk(Unit unit, Vector2 goal)
    {
        var step = unit.Speed * (float)StepTime;
        // Nobody pauses at a corner: the next one is told before.
        if (!unit.IsWayTold || unit.Corner != goal && Vector2.Distance(unit.Corner, unit.Place) <= step)
            TellWay(unit);
        unit.Facing = DirectionOf(unit.Corner - unit.Place, unit.Facing);
        if (Vector2.Distance(goal, unit.Place) <= step)
        {
            unit.Place = goal;
            unit.Goal = null;
        }
        else
        {
            unit.Place += unit.Facing * step;
        }
        foreach (var other in Units)
        {
            var room = RoomBetween(unit, other);
            if (Vector2.Distance(other.Place, unit.Place) >= room)
                continue;
            unit.Place = Field.Keep(other.Place + DirectionOf(unit.Place - other.Place, Vector2.UnitX) * room);
            // Somebody has come in the way, or stands where the unit wants to be.
            if (unit.Prey is null && Vector2.Distance(goal, other.Place) < room)
                Stop(unit);
            else
                unit.IsWayTold = false;
        }
    }

    /// <summary>Nobody stands in a spring, though whoever is steered may run through it here while his player leads him round it.</summary>
    private void LeaveSpring(Unit unit)
    {
        foreach (var spring in Field.Springs)
        {
            var room = spring.Radius + unit.Radius;
            if (Vector2.Distance(spring.ToVector(), unit.Place) < room)
                unit.Place = Field.Keep(spring.ToVector() + DirectionOf(unit.Place - spring.ToVector(), -unit.Facing) * room);
        }
    }

    /// <summary>
    /// Where a unit runs straight ahead: to its goal, or else past what stands between, the shorter way round. Clients lead everybody straight
    /// to what they are told.
    /// </summary>
    private Vector2 FindCorner(Unit unit, Vector2 goal)
    {
        const float gap = 0.1f;
        const float beyond = 1;
        const int mostCorners = 8;
        // Round a spring, a player leads his hero himself, on either side, unless the hero runs after somebody.
        var things = Units.Select(other => (other.Place, Room: RoomBetween(unit, other)))
            .Concat((unit is { IsSteered: true, Prey: null } ? [] : Field.Springs).Select(spring => (Place: spring.ToVector(), Room: spring.Radius + unit.Radius)))
            .Where(static thing => thing.Room > 0).ToList();
        var (one, other) = (GoRound(1), GoRound(-1));
        return one.Length <= other.Length ? one.Corner : other.Corner;

        // The first corner of the way that leaves everything on the same side, and how long that way is.
        (Vector2 Corner, float Length) GoRound(int side)
        {
            var corner = Turn(unit.Place, side);
            var (place, length) = (corner, Vector2.Distance(unit.Place, corner));
            for (var corners = 1; place != goal && corners < mostCorners; corners++)
            {
                var next = Turn(place, side);
                (place, length) = (next, length + Vector2.Distance(place, next));
            }

            return (corner, place == goal ? length : float.PositiveInfinity);
        }

        // Straight to the goal, or so far aside that nothing is between.
        Vector2 Turn(Vector2 from, int side)
        {
            var to = goal;
            for (var turns = 0; turns <= things.Count && things.FindIndex(thing => IsBetween(thing, from, to)) is >= 0 and var first; turns++)
                to = Pass(from, things[first], side);
            return to;
        }

        // Along the tangent, and a little on.
        Vector2 Pass(Vector2 from, (Vector2 Place, float Room) thing, int side)
        {
            var (there, room) = (thing.Place - from, thing.Room + gap);
            var angle = side * MathF.Asin(Math.Min(1, room / there.Length()));
            var length = MathF.Sqrt(Math.Max(0, there.LengthSquared() - room * room)) + beyond;
            return Field.Keep(from + length * Vector2.TransformNormal(DirectionOf(there, unit.Facing), Matrix3x2.CreateRotation(angle)));
        }

        // Whoever touches a thing may go on, and whoever goes to it may come near, but not through it.
        bool IsBetween((Vector2 Place, float Room) thing, Vector2 from, Vector2 to) => DistanceFromWay(thing.Place, from, to)
            <= Math.Min(thing.Room, Math.Min(Vector2.Distance(from, thing.Place), Vector2.Distance(goal, thing.Place)) - gap / 2);
    }

    private static float DistanceFromWay(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var share = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(from + share * way, place);
    }

    /// <param name="otherwise">For a way too short to have a direction.</param>
    private static Vector2 DirectionOf(Vector2 way, Vector2 otherwise) => way.Length() < 0.01f ? otherwise : Vector2.Normalize(way);
}
