using System.Numerics;

namespace World;

/// <summary>
/// A heavy blow that everybody sees coming, and that fells whoever it hits. Whoever stands elsewhere when it lands is spared, and so
/// are all when its unit is stunned before.
/// </summary>
/// <param name="At">When it lands.</param>
internal sealed record Threat(int Slot, Unit Target, Vector2 Place, float Radius, double At)
{
    /// <summary>The unit has begun to strike.</summary>
    public bool IsSwung { get; set; }

    /// <summary>How far a place is from the ground that will be struck; below 0 on it.</summary>
    public float DistanceTo(Vector2 place) => Vector2.Distance(place, Place) - Radius;

    /// <summary>
    /// Whoever runs is spared at the edge, and whom a skill carries off the ground, or onto it, everywhere: his player sees him ahead of where
    /// the server has him. Somebody who has only been sent somewhere doesn't run yet.
    /// </summary>
    public bool Strikes(Unit unit) => Math.Max(DistanceTo(unit.Place), DistanceTo(unit.Arrival)) <= (unit is { Goal: not null, IsWayTold: true } ? -unit.Radius : 0);
}
