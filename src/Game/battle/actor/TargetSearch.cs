using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Which units a search around an object finds. It looks at the live units alone, oldest object first, so the same
/// battle always gives the same answer, and <see cref="Nearest"/> leaves no garbage.
/// </summary>
/// <param name="Center">Where the search begins; its forward direction counts for <see cref="Angle"/>.</param>
/// <param name="Radius">Finds every unit whose body reaches into this distance.</param>
public readonly record struct TargetSearch(SceneObject Center, float Radius)
{
    private const int FightingLayers = 1 << 8 | 1 << 12 | 1 << 16;

    /// <summary>The cosine of half the angle; below any other without one.</summary>
    private readonly float edge = -2;

    /// <summary>The side that looks for <see cref="Wanted"/>.</summary>
    public ActorType Side { get; init; } = ActorType.AT_Unknown;

    public TargetKind Wanted { get; init; } = TargetKind.Everyone;

    /// <summary>The opening in degrees, half of it to each hand, however high or low somebody stands.</summary>
    public float Angle
    {
        // Who stands right on the edge is inside, whatever the rounding.
        init => edge = value >= 360 ? -2 : MathF.Cos(value * MathF.PI / 360) - 1e-5f;
    }

    /// <summary>Leaves out who may not be chosen as a target. Wrecks are found only then.</summary>
    public bool OnlyTargets { get; init; }

    public bool WithInvisible { get; init; } = true;

    public bool WithTowers { get; init; } = true;

    public bool WithWrecks { get; init; } = true;

    public bool OnlyWrecks { get; init; }

    /// <summary>Leaves out who is outside the picture from head to foot.</summary>
    public bool OnlySeen { get; init; }

    public bool WithCenter { get; init; }

    /// <summary>Leaves the height out of the distance.</summary>
    public bool IsLevel { get; init; }

    public List<SceneObject>? Ignored { get; init; }

    public List<SceneObject> All()
    {
        var found = new List<SceneObject>();
        foreach (var unit in LiveUnits.Current)
        {
            if (Finds(unit))
                found.Add(unit.Object);
        }

        return found;
    }

    /// <summary>The nearest unit; of several equally near ones the oldest.</summary>
    /// <param name="prefersHeroes">Once a hero was found, only heroes follow it.</param>
    public ActorBase? Nearest(bool prefersHeroes = false)
    {
        ActorBase? nearest = null;
        var shortest = 100_000f;
        var sawHero = false;
        foreach (var unit in LiveUnits.Current)
        {
            if (sawHero && !unit.IsHero || !Finds(unit))
                continue;
            sawHero = prefersHeroes && unit.IsHero;
            var distance = Vector3.Distance(Center.Position, unit.Object.Position);
            if (distance < shortest)
                (nearest, shortest) = (unit, distance);
        }

        return nearest;
    }

    public bool Finds(ActorBase unit)
    {
        if ((FightingLayers >> unit.Object.Layer & 1) == 0 || !Suits(unit))
            return false;
        var way = unit.Object.Position - Center.Position;
        return IsInReach(way, unit) && (edge < -1 || Vector3.Dot((way with { Y = 0 }).Unit(), Center.Forward) >= edge);
    }

    private bool Suits(ActorBase unit) => Wanted == TargetKind.Wrecks
        ? unit.mType == ActorType.AT_Wreck
        : IsWanted(unit.mType) && unit is { mIsAlive: true, mActorInfo: not null } &&
            (OnlyTargets ? unit.mCanAttach : unit.mType != ActorType.AT_Wreck) &&
            (WithInvisible || !unit.mIsInvisibleState && !unit.mGhostState) &&
            (WithTowers || !unit.IsBuilding) && (unit.mType == ActorType.AT_Wreck ? WithWrecks : !OnlyWrecks) &&
            (!OnlySeen || CameraManager.Shows(unit.Object.Position) || CameraManager.Shows(unit.Object.Position + Vector3.UnitY * unit.Stature)) &&
            (WithCenter || unit.Object != Center) && Ignored?.Contains(unit.Object) != true;

    private bool IsWanted(ActorType side) => Wanted switch
    {
        TargetKind.Enemies => side != Side && ActorBase.isEnemy(side, Side),
        TargetKind.Friends => !ActorBase.isEnemy(side, Side),
        _ => true,
    };

    private bool IsInReach(Vector3 way, ActorBase unit) => IsLevel
        ? way.X * way.X + way.Z * way.Z <= Radius * Radius && Reaches(way, 2 * Radius, unit)
        : Reaches(way, Radius, unit);

    /// <summary>Measures to an upright line as high as the unit, less half the width of its body.</summary>
    private static bool Reaches(Vector3 way, float radius, ActorBase unit)
    {
        var reach = radius + unit.BodyRadius;
        way.Y += Math.Clamp(-way.Y, 0, unit.Stature);
        return way.LengthSquared() <= reach * reach;
    }
}
