using ClientCore;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;

namespace World;

// Heavy blows, for which bosses gather in plain sight.
internal sealed partial class Match
{
    /// <summary>An enemy's blow that is about to land where a unit stands, or so near that a step would lead there.</summary>
    public Threat? FindThreat(Unit unit)
    {
        const float step = 1.5f;
        return Units.Find(other => other.Side != unit.Side && other.Threat is { } threat && threat.DistanceTo(unit.Place) < step)?.Threat;
    }

    /// <summary>Bosses take turns, so that there is always a way out.</summary>
    private bool HasThreat(int side) => Units.Exists(unit => unit.Side == side && unit.Threat is not null);

    private void Threaten(Unit unit, int slot, Unit target)
    {
        var skill = unit.Skills[slot];
        var isAround = StrikeOf(skill).HasFlag(StrikeKind.Around);
        unit.Threat = new Threat(slot, target, isAround ? unit.Place : target.Place, skill.EffectRange, Now + WarningTime);
        unit.BusyUntil = Now + WarningTime - SkillLands + SkillTime;
        Rest(unit, slot, RestOf(unit, slot));
        Tell(DescribeThreat(unit));
    }

    private void Gather(Unit unit, Threat threat)
    {
        if (!threat.IsSwung && Now >= threat.At - SkillLands)
        {
            threat.IsSwung = true;
            TellCast(unit, threat.Target, threat.Slot);
        }
        if (Now < threat.At)
            return;
        LandSkill(unit, threat.Slot, threat.Target, threat);
        CallOff(unit);
    }

    private void CallOff(Unit unit)
    {
        if (unit.Threat is null)
            return;
        unit.Threat = null;
        Tell(DescribeThreat(unit));
    }

    /// <summary>The ground that is about to be struck; none is as small as nothing.</summary>
    private static S2C_LookEffectPath DescribeThreat(Unit unit) =>
        new() { ActorIndex = unit.Index, X = unit.Threat?.Place.X ?? unit.Place.X, Z = unit.Threat?.Place.Y ?? unit.Place.Y, Radius = unit.Threat?.Radius ?? 0 };
}
