using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;

namespace World;

// What skills do when they land.
internal sealed partial class Match
{
    private const float LongestStun = 2.5f;
    private const float UsualTime = 3;

    /// <summary>Of a skill whose row counts in another measure.</summary>
    private const float UsualStrength = 1.5f;

    /// <summary>Whoever is farther aside than this isn't in front: the cosine of 60 degrees.</summary>
    private const float Front = 0.5f;

    private static readonly (CastEffects Effect, StateKind Kind, int Sign)[] Ills =
    [
        (CastEffects.Stun, StateKind.Stun, 0),
        (CastEffects.Slow, StateKind.Pace, -1),
        (CastEffects.SlowBlows, StateKind.BlowSpeed, -1),
        (CastEffects.Silence, StateKind.Silence, 0),
        (CastEffects.Burn, StateKind.Poison, -1),
        (CastEffects.Weaken, StateKind.Defence, -1),
        (CastEffects.Enfeeble, StateKind.Attack, -1)
    ];

    private static readonly (CastEffects Effect, StateKind Kind, int Sign)[] Gains =
    [
        (CastEffects.Harden, StateKind.Defence, 2),
        (CastEffects.Strengthen, StateKind.Attack, 1),
        (CastEffects.Hasten, StateKind.Pace, 1),
        (CastEffects.Hasten, StateKind.BlowSpeed, 1)
    ];

    private CastEffects EffectsOf(Skill skill) => casts.GetValueOrDefault(skill.ID / 100);

    /// <param name="heavy">The blow that this is, if it is a heavy one.</param>
    private void LandSkill(Unit by, int slot, Threat? heavy = null)
    {
        var skill = by.Skills[slot];
        var effects = EffectsOf(skill);
        var strength = skill.Param > 0 ? skill.Param : UsualStrength;
        if (!effects.HasFlag(CastEffects.Spares))
        {
            foreach (var target in Units)
            {
                var isReached = heavy is not null ? heavy.DistanceTo(target.Place) <= 0 : Reaches(by, target, skill.Range, effects.HasFlag(CastEffects.Around));
                if (target.Side != by.Side && target.IsThere && isReached && Hit(by, target, slot, strength, isHeavy: heavy is not null))
                {
                    Afflict(by, target, slot, skill, effects, Ills);
                    if (effects.HasFlag(CastEffects.Throw))
                        Throw(by, target);
                }
            }
        }

        foreach (var friend in Units)
        {
            if (friend != by && (!effects.HasFlag(CastEffects.Friends) || friend.Side != by.Side || !friend.IsThere || by.DistanceTo(friend) > skill.Range))
                continue;
            if (effects.HasFlag(CastEffects.Heal))
                Heal(by, friend, slot, (int)(by.Info.Attack * Math.Min(strength, 2)));
            Afflict(by, friend, slot, skill, effects, Gains);
        }

        SetOff(by, PassiveMoment.Casts | (slot == UltimateSlot ? PassiveMoment.Ultimate : PassiveMoment.Lesser), slot: slot);
        if (slot == UltimateSlot)
            by.IsSecond = !by.IsSecond;
    }

    private void Throw(Unit by, Unit target)
    {
        const float distance = 2.5f;
        const float step = 0.5f;
        if (!target.IsAlive || target.Tower is not null)
            return;
        var from = target.Place;
        var way = DirectionOf(from - by.Place, by.Facing);
        target.Place = Field.Keep(from + way * distance);
        Stop(target);
        // Clients end the flight a little before the place that they are told.
        var to = target.Place + way * step;
        Tell(new S2C_HitBackSync
        {
            ActorIndex = target.Index, Distance = distance, Speed = step, Fram = (int)(distance / step) + 2, Fall = true,
            FromPosX = from.X, FromPosZ = from.Y, ToPosX = to.X, ToPosZ = to.Y
        });
    }

    private void Afflict(Unit by, Unit target, int slot, Skill skill, CastEffects effects, (CastEffects Effect, StateKind Kind, int Sign)[] states)
    {
        // Some rows count in another measure, or not at all; those are taken as a quarter, and for a usual time.
        var share = skill.EffectNumber is >= 1000 and <= 8000 ? skill.EffectNumber / Whole : 0.25f;
        var seconds = skill.EffectTime > 0 ? skill.EffectTime : UsualTime;
        foreach (var (effect, kind, sign) in states)
        {
            if (effects.HasFlag(effect))
                Afflict(target, new StatusEffect(kind, by, slot, share * sign, Now + (kind == StateKind.Stun ? Math.Min(seconds, LongestStun) : seconds)));
        }
    }

    private static bool Reaches(Unit by, Unit target, float range, bool isAround)
    {
        if (by.DistanceTo(target) > range)
            return false;
        var way = target.Place - by.Place;
        return isAround || way.Length() < by.Radius + target.Radius || Vector2.Dot(Vector2.Normalize(way), by.Facing) >= Front;
    }
}
