using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;

namespace World;

/// <summary>
/// Leads a hero whose player is a resident or away, a hero beside the one that a player steers, or a monster. It asks for
/// the same things as players do, and thinks no faster than they.
/// </summary>
internal sealed class UnitAI(Match match, Unit unit)
{
    /// <summary>Nobody needs always as long: the shortest and the longest time, as shares of the usual one.</summary>
    private const double Quickest = 0.6;
    private const double Slowest = 1.6;

    /// <summary>How often a skill is cast once it can be.</summary>
    private const double Eagerness = 0.35;

    private readonly Temper temper = unit.Fighter?.Player.Temper ?? new Temper();
    private double next;
    private Threat? seen;
    private bool isWarned;

    /// <summary>Decides what to do now, unless it is too early or a player decides.</summary>
    public void Think()
    {
        if (match.Now < next)
            return;
        next = match.Now + temper.Reaction * (Quickest + match.Random.NextDouble() * (Slowest - Quickest));
        if (!unit.IsThere || unit.IsSteered)
            return;
        if (Choose() is { } wish)
            match.Obey(unit, wish);
    }

    private BattleRequest? Choose()
    {
        if (match.FindThreat(unit) is { } threat && Heeds(threat))
            return StepAside(threat);
        if (unit.Life < unit.MaxLife * 0.4f && IsReady(Match.HealSlot) && unit.Fighter is not null)
            return Cast(Match.HealSlot);
        if (match.FindEnemy(unit, unit.Info.ViewRange) is not { } enemy)
            return Advance();
        if (unit.Life < unit.MaxLife * temper.Retreat && match.HasSpring(unit) && unit.Taunter is null)
            return GoTo(unit.Home);
        var distance = unit.DistanceTo(enemy);
        foreach (var (slot, skill) in unit.Skills)
        {
            if (distance <= Math.Min(skill.Range, 5) && IsReady(slot) && match.Random.NextDouble() < Eagerness)
                return Cast(slot);
        }
        return unit.Prey == enemy ? null : Cast(Match.AttackSlot);
    }

    private bool Heeds(Threat threat)
    {
        if (threat != seen)
            (seen, isWarned) = (threat, match.Random.NextDouble() < temper.Caution);
        return isWarned;
    }

    /// <summary>Leaves the ground that is about to be struck the shortest way, and waits there.</summary>
    private C2S_ActorMoveTo? StepAside(Threat threat)
    {
        const float gap = 1;
        if (threat.DistanceTo(unit.Place) > gap / 2)
            return null;
        var way = unit.Place - threat.Place;
        var goal = threat.Place + (way.Length() < 0.1f ? -unit.Facing : Vector2.Normalize(way)) * (threat.Radius + gap);
        return new C2S_ActorMoveTo { X = goal.X, Z = goal.Y };
    }

    private C2S_ActorCastSkill Cast(int slot) => new() { SkillID = slot, X = unit.Facing.X, Z = unit.Facing.Y };

    private bool IsReady(int slot) => unit.ReadyAt.GetValueOrDefault(slot) <= match.Now;

    /// <summary>Goes where the others come from.</summary>
    private C2S_ActorMoveTo? Advance()
    {
        var nearest = match.Units.Where(other => other.Side != unit.Side && other.IsThere).MinBy(other => Vector2.Distance(other.Place, unit.Place));
        return GoTo(nearest?.Place ?? match.Field.Middle.ToVector());
    }

    private C2S_ActorMoveTo? GoTo(Vector2 goal)
    {
        // Several bosses wait in the same place, and keep each other from its middle.
        var near = unit.IsBoss ? 3 : 1;
        return unit.Goal is { } way && Vector2.Distance(way, goal) < 2 || Vector2.Distance(unit.Place, goal) < near ? null : new C2S_ActorMoveTo { X = goal.X, Z = goal.Y };
    }
}
