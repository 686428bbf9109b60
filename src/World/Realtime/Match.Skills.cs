using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;

namespace World;

// Whom skills strike.
internal sealed partial class Match
{
    /// <summary>Whoever is farther aside than this isn't in front: the cosine of 60 degrees.</summary>
    private const float Front = 0.5f;

    private StrikeKind StrikeOf(Skill skill) => skills.Strikes.GetValueOrDefault(skill.ID / 100);

    /// <param name="aim">Whom the skill is for.</param>
    /// <param name="heavy">The blow that this is, if it is a heavy one.</param>
    private void LandSkill(Unit by, int slot, Unit aim, Threat? heavy = null)
    {
        var skill = by.Skills[slot];
        var strike = StrikeOf(skill);
        var strength = skill.Param > 0 ? skill.Param : 1;
        var moment = SkillMoment.Casts | (slot == UltimateSlot ? SkillMoment.Ultimate : SkillMoment.Lesser);
        if (!strike.HasFlag(StrikeKind.Spares))
        {
            foreach (var target in Units)
            {
                var isReached = heavy is not null ? heavy.Strikes(target)
                    : (target == aim || !strike.HasFlag(StrikeKind.One))
                        && (Reaches(by, target, skill.Range, strike) || !strike.HasFlag(StrikeKind.Parting) && RunsInto(by, target));
                if (target.Side == by.Side || !target.IsThere || !isReached || !Hit(by, target, slot, strength, isHeavy: heavy is not null))
                    continue;
                moment |= SkillMoment.Lands;
                if (strike.HasFlag(StrikeKind.Throw))
                    Throw(by, target);
            }
        }

        SetOff(by, moment, slot: slot);
        if (slot == UltimateSlot)
            by.IsSecond = !by.IsSecond;
    }

    private void Throw(Unit by, Unit target)
    {
        const float distance = 2.5f;
        const float step = 0.5f;
        // Whom a skill carries gets there.
        if (!target.IsAlive || target.Tower is not null || target.Landing is not null)
            return;
        // Where he stood: whoever is told to stop elsewhere runs there first.
        Stop(target);
        var from = target.Place;
        var way = DirectionOf(from - by.Place, by.Facing);
        target.Place = Field.Keep(from + way * distance);
        // Clients end the flight a little before the place that they are told.
        var to = target.Place + way * step;
        Tell(new S2C_HitBackSync
        {
            ActorIndex = target.Index, Distance = distance, Speed = step, Fram = (int)(distance / step) + 2, Fall = true,
            FromPosX = from.X, FromPosZ = from.Y, ToPosX = to.X, ToPosZ = to.Y
        });
    }

    private static bool Reaches(Unit by, Unit target, float range, StrikeKind strike)
    {
        var around = StrikeKind.Around | (by.IsSecond ? StrikeKind.SecondAround : StrikeKind.FirstAround);
        return by.ReachTo(target) <= range && ((strike & around) != 0 || IsAhead(by, target));
    }

    private static bool IsAhead(Unit by, Unit target)
    {
        var way = target.Place - by.Place;
        return way.Length() < by.Radius + target.Radius || Vector2.Dot(Vector2.Normalize(way), by.Facing) >= Front;
    }
}
