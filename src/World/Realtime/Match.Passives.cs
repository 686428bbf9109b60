using ClientCore;
using static ClientCore.BattleClient;
using static World.PassiveEffect;

namespace World;

// What units do by themselves: the passive skills of heroes, and those that jewels, gear, fame and spirits bring.
internal sealed partial class Match
{
    /// <summary>What a unit does always it does anew every second, so that it ends with the unit or the way out of its reach.</summary>
    private const int StepsAPulse = 10;
    private const double PulseLasts = 1.5;

    /// <summary>Nothing is told to last longer.</summary>
    private const double LongestTold = 60;

    /// <summary>How long clients take for granted what is given again and again.</summary>
    private const double ToldLasts = 6;

    /// <summary>Lets the passive skills of a unit act whose moment has come.</summary>
    /// <param name="other">Whom it has hit, or who has hit it.</param>
    /// <param name="slot">What the unit did it with; 0 for what others do.</param>
    private void SetOff(Unit unit, PassiveMoment moment, Unit? other = null, int slot = 0)
    {
        foreach (var passive in unit.Passives)
        {
            if (!passive.Effect.ChangesHit && IsDue(passive, unit, moment, other, slot))
                Act(passive, unit, other);
        }
    }

    /// <summary>What the passive skills of a unit make of a hit that is about to land; 0 for nothing.</summary>
    private float Answer(Unit unit, PassiveDeed deed, PassiveMoment moment, Unit other, int slot = 0)
    {
        var sum = 0f;
        foreach (var passive in unit.Passives)
        {
            if (passive.Effect.Does == deed && IsDue(passive, unit, moment, other, slot))
                sum += ShareOf(passive, unit, other);
        }
        return sum;
    }

    /// <summary>Whether it acts now; it is counted, and rests afterwards.</summary>
    private bool IsDue(Passive passive, Unit unit, PassiveMoment moment, Unit? other, int slot)
    {
        var (skill, effect) = (passive.Skill, passive.Effect);
        var about = other ?? unit;
        if ((moment & effect.When) != effect.When || passive.ReadyAt > Now || passive.IsCast && passive.Slot != slot
            || effect.Partner > 0 && effect.Partner != (unit.IsSecond ? 2 : 1)
            || effect.Below != Number.None && about.Life >= about.MaxLife * Read(skill, effect.Below) / Whole
            || effect.Against != Card.CampType.CT_Unknown && about.Camp != effect.Against
            || effect.IsAlone && HasNeighbour(about)
            || effect.IsSlow && about.Factor(StateKind.Pace) >= 1
            || effect.Beside > 0 && !HasFriend(unit, effect.Beside))
            return false;
        if (effect.Every != Number.None)
        {
            var counted = effect.IsOnOne ? about : unit;
            var count = passive.Counts.GetValueOrDefault(counted) + 1;
            var isEnough = count >= Read(skill, effect.Every);
            passive.Counts[counted] = isEnough ? 0 : count;
            if (!isEnough)
                return false;
        }
        if (effect.IsByChance && Random.Next(10_000) >= skill.Percent)
            return false;
        if (effect.Rests)
            passive.ReadyAt = Now + skill.ColdDown;
        return true;
    }

    private bool HasNeighbour(Unit unit) => Units.Exists(friend => friend.Side == unit.Side && friend.IsThere && IsBeside(friend, unit));

    private bool HasFriend(Unit unit, int hero) => Units.Exists(friend => friend.Info.ID == hero && friend.Side == unit.Side && friend.IsThere);

    private void Act(Passive passive, Unit unit, Unit? other)
    {
        var whom = passive.Effect.To;
        if (whom is Whom.Self or Whom.Other or Whom.Enemy or Whom.WeakestFriend)
        {
            if ((whom == Whom.Self ? unit : whom == Whom.Other ? other : FindOne(passive, unit)) is { } one)
                Give(passive, unit, one);
            return;
        }
        foreach (var target in Units)
        {
            if (IsReached(passive, unit, target) && (whom == Whom.Neighbours ? other is not null && IsBeside(target, other) : whom != Whom.OtherFriends || target != unit))
                Give(passive, unit, target);
        }
    }

    private static bool IsBeside(Unit target, Unit struck)
    {
        const float splash = 3;
        return target != struck && target.DistanceTo(struck) <= splash;
    }

    /// <summary>Towers are left out, and so are footmen where friends gain: their lives count hits.</summary>
    private static bool IsReached(Passive passive, Unit unit, Unit target)
    {
        var (skill, effect) = (passive.Skill, passive.Effect);
        var isForFriends = effect.To is Whom.Friends or Whom.OtherFriends or Whom.WeakestFriend;
        return target is { IsThere: true, Tower: null } && target.Side == unit.Side == isForFriends && !(isForFriends && target.CountsHits)
            && unit.DistanceTo(target) <= (effect.Within == Number.None ? skill.Range : Read(skill, effect.Within));
    }

    /// <summary>The nearest enemy, or the friend who has the least left.</summary>
    private Unit? FindOne(Passive passive, Unit unit)
    {
        Unit? best = null;
        var least = float.MaxValue;
        foreach (var target in Units)
        {
            if (!IsReached(passive, unit, target))
                continue;
            var cost = target.Side == unit.Side ? (float)target.Life / target.MaxLife : unit.DistanceTo(target);
            if (cost < least)
                (best, least) = (target, cost);
        }
        return best;
    }

    private void Give(Passive passive, Unit unit, Unit target)
    {
        var (skill, effect) = (passive.Skill, passive.Effect);
        var share = ShareOf(passive, unit, target);
        switch (effect.Does)
        {
            case PassiveDeed.Heal:
                Heal(unit, target, passive.Slot, (int)(share * target.MaxLife));
                break;
            case PassiveDeed.Bite:
                Sting(unit, target, passive.Slot, share * unit.MaxLife);
                break;
            case PassiveDeed.Strike:
                Sting(unit, target, passive.Slot, share * DamageOf(unit, target));
                break;
            case PassiveDeed.Ready:
                Hurry(target, effect.Slot, Read(skill, effect.By) + effect.Plus);
                break;
            case PassiveDeed.Cleanse:
                EndStates(target, static state => state.Change < 0 || state.Kind is StateKind.Stun or StateKind.Silence);
                break;
            case PassiveDeed.Dispel:
                EndStates(target, static state => state.Change > 0);
                break;
            default:
                if (effect.State is { } kind && kind != StateKind.Life)
                    Put(passive, unit, target, kind, share);
                break;
        }
    }

    /// <summary>Puts something on a unit that lasts, or lets it last on.</summary>
    private void Put(Passive passive, Unit unit, Unit target, StateKind kind, float share)
    {
        var (skill, effect) = (passive.Skill, passive.Effect);
        var change = kind == StateKind.Shield ? share * unit.MaxLife : target.Side == unit.Side ? share : -share;
        var seconds = Read(skill, effect.Lasts);
        var until = Now + (effect.IsHeld ? PulseLasts
            : kind == StateKind.Stun ? Math.Min(seconds, LongestStun)
            : seconds > 0 ? seconds
            : kind == StateKind.NextBlow ? double.PositiveInfinity : UsualTime);
        if (effect.IsHeld || effect.AddsUp)
        {
            foreach (var state in target.StatusEffects)
            {
                if (state.Cause != effect || state.By != unit)
                    continue;
                state.Change = effect.AddsUp ? Math.Min(state.Change + change, skill.TargetNumber * change) : change;
                state.Until = until;
                if (state.ToldUntil < until)
                    TellState(target, state);
                return;
            }
        }
        Afflict(target, new StatusEffect(kind, unit, passive.Slot, change, until, effect));
    }

    /// <summary>How much a skill does, as a share; 1 for what only happens.</summary>
    private float ShareOf(Passive passive, Unit unit, Unit target)
    {
        var (skill, effect) = (passive.Skill, passive.Effect);
        if (!effect.HasStrength)
            return 1;
        var share = Read(skill, effect.By) / (effect.By == Number.Param ? 1 : Whole) + effect.Plus;
        if (effect.With == Growth.Wounds)
            share *= Math.Min(1 - (float)unit.Life / unit.MaxLife, effect.UpTo);
        else if (effect.With == Growth.Enemies)
            share *= Math.Min(skill.TargetNumber, CountEnemies(passive, unit));
        return effect.Of switch
        {
            Measure.Life => share * unit.MaxLife / Math.Max(1, target.Info.Attack),
            Measure.Own => share * OwnOf(effect.State, unit.Info, target.Info),
            Measure.Theirs => share * OwnOf(effect.State, target.Info, target.Info),
            Measure.Blow => share * DamageOf(unit, target) / target.MaxLife,
            _ => share
        };
    }

    private int CountEnemies(Passive passive, Unit unit) => Units.Count(other => IsReached(passive, unit, other));

    private static float OwnOf(StateKind? kind, BattleGame.ActorInfo unit, BattleGame.ActorInfo target) => kind switch
    {
        StateKind.Attack => (float)unit.Attack / Math.Max(1, target.Attack),
        StateKind.CriticalRate => unit.Critical / Whole,
        StateKind.CriticalDamage => unit.CriticalEffect / Whole,
        StateKind.Lifesteal => unit.StealLife / Whole,
        StateKind.DamageBonus => unit.DamageAmplify / Whole,
        StateKind.Resistance => unit.DamageResist / Whole,
        _ => 0
    };

    /// <summary>Hurts by the way. Nobody answers it, and whom skills do nothing it does nothing.</summary>
    private void Sting(Unit by, Unit target, int slot, float damage)
    {
        if (target.IsThere && !target.Suffers(StateKind.RefuseSkills))
            Hurt(by, target, slot, target.CountsHits ? 1 : Math.Max(1, (int)damage), isCritical: false, isHit: false);
    }

    /// <summary>Lets skills be ready sooner.</summary>
    /// <param name="only">One of them; 0 for all.</param>
    private void Hurry(Unit unit, int only, float seconds)
    {
        foreach (var slot in unit.Skills.Keys)
        {
            if ((only == 0 || only == slot) && unit.ReadyAt.GetValueOrDefault(slot) > Now)
                Rest(unit, slot, Math.Max(0, unit.ReadyAt[slot] - Now - seconds));
        }
    }

    /// <summary>Lends life for the whole battle to everybody who begins it beside the unit.</summary>
    private void LendLife()
    {
        var gifts = Units.SelectMany(static unit => unit.Passives, static (unit, passive) => (unit, passive)).Where(static own => own.passive.Effect.State == StateKind.Life)
            .Select(own => (own.unit, own.passive.Effect.To, (int)(ShareOf(own.passive, own.unit, own.unit) * own.unit.MaxLife))).ToList();
        foreach (var (unit, whom, life) in gifts)
        {
            foreach (var friend in Units)
            {
                if (friend == unit || whom == Whom.Friends && friend.Side == unit.Side && rules.HeroesComeAtOnce)
                    friend.Life = friend.Info.Life += life;
            }
        }
    }
}
