using System.Numerics;
using static ClientCore.BattleClient;

namespace World;

// Where skills carry whoever casts them.
internal sealed partial class Match
{
    /// <summary>Whoever a skill carries ahead sets out that long before it lands, and strikes as he arrives.</summary>
    private const double WayTime = 0.3;

    /// <summary>Sends a unit on the way of its skill once that is due: through others, but not through towers and springs.</summary>
    private void SetOut(Blow blow)
    {
        const float step = 0.5f;
        var unit = blow.By;
        if (blow.Slot == AttackSlot || unit is not { IsThere: true, IsStunned: false, Landing: null }
            || !skills.Ways.TryGetValue(unit.Skills[blow.Slot].ID / 100, out var way) || blow.At - (way.Ahead > 0 ? WayTime : 0) > Now
            || way.Partner > 0 && way.Partner != (unit.IsSecond ? 2 : 1))
            return;
        var end = unit.Place;
        for (var left = way.IsAtEnemy && blow.Target != unit ? MathF.Min(way.Ahead, unit.DistanceTo(blow.Target)) : MathF.Abs(way.Ahead); left > 0; left -= step)
        {
            var next = Field.Keep(end + unit.Facing * MathF.CopySign(MathF.Min(step, left), way.Ahead));
            if (Units.Exists(other => other.Tower is not null && Vector2.Distance(other.Place, next) < RoomBetween(unit, other))
                || Field.Springs.Exists(spring => Vector2.Distance(spring.ToVector(), next) < spring.Radius + unit.Radius))
                break;
            end = next;
        }
        unit.Landing = (end, blow.At);
        TellGlide(unit, end);
    }

    /// <summary>
    /// Puts a unit where its skill has carried it, or beside whoever stands there or was thrown there. Until then it counts as where it has
    /// set out, so its ring reaches from there.
    /// </summary>
    private void EndWay(Unit unit)
    {
        const float least = 0.9f;
        if (unit.Landing is not { } landing || Now < landing.At)
            return;
        (unit.Place, unit.Landing) = (landing.Place, null);
        foreach (var other in Units)
        {
            var room = Math.Max(least, RoomBetween(unit, other));
            if (other != unit && other.IsThere && Vector2.Distance(other.Place, unit.Place) < room)
                unit.Place = Field.Keep(other.Place + DirectionOf(unit.Place - other.Place, unit.Facing) * room);
        }
    }

    /// <summary>Whether somebody stands so near to where a unit is carried ahead that it runs into him.</summary>
    private static bool RunsInto(Unit unit, Unit other)
    {
        const float near = 2.5f;
        return unit.Landing is { } landing && Vector2.Dot(landing.Place - unit.Place, unit.Facing) > 0 && Vector2.Distance(landing.Place, other.Place) <= near + other.Radius;
    }

    private void TellGlide(Unit unit, Vector2 end)
    {
        const float longestStep = 0.6f;
        // Clients end it that far before the place that they are told.
        const float rest = 0.9f;
        var way = end - unit.Place;
        var steps = Math.Max(1, (int)MathF.Ceiling(way.Length() / longestStep));
        var told = end + DirectionOf(way, Vector2.Zero) * rest;
        Tell(new S2C_HitBackSync
        {
            ActorIndex = unit.Index, Distance = way.Length(), Speed = way.Length() / steps, Fram = steps,
            FromPosX = unit.Place.X, FromPosZ = unit.Place.Y, ToPosX = told.X, ToPosZ = told.Y
        });
    }
}
