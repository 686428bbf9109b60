using ClientCore;
using static ClientCore.BattleClient;
using static World.SkillEffect;

namespace World;

// What skills do to anybody: those that are cast, the passive ones of heroes, and those that jewels, gear, fame and spirits bring.
internal sealed partial class Match
{
    /// <summary>What a unit does always it does anew every second, so that it ends with the unit or the way out of its reach.</summary>
    private const int StepsAPulse = 10;
    private const double PulseLasts = 1.5;

    /// <summary>Nothing is told to last longer.</summary>
    private const double LongestTold = 60;

    /// <summary>How long clients take for granted what is given again and again.</summary>
    private const double ToldLasts = 6;

    /// <summary>Lets the skills of a unit act whose moment has come.</summary>
    /// <param name="other">Whom it has hit, or who has hit it.</param>
    /// <param name="slot">What the unit did it with; 0 for what others do.</param>
    private void SetOff(Unit unit, SkillMoment moment, Unit? other = null, int slot = 0)
    {
        foreach (var part in unit.SkillParts)
        {
            if (!part.Effect.ChangesHit && IsDue(part, unit, moment, other, slot))
                Act(part, unit, other);
        }
    }

    /// <summary>What the skills of a unit make of a hit that is about to land; 0 for nothing.</summary>
    private float Answer(Unit unit, SkillDeed deed, SkillMoment moment, Unit other, int slot = 0)
    {
        var sum = 0f;
        foreach (var part in unit.SkillParts)
        {
            if (part.Effect.Does == deed && IsDue(part, unit, moment, other, slot))
                sum += ShareOf(part, unit, other);
        }
        return sum;
    }

    /// <summary>Whether it acts now; it is counted, and rests afterwards.</summary>
    private bool IsDue(SkillPart part, Unit unit, SkillMoment moment, Unit? other, int slot)
    {
        var (skill, effect) = (part.Skill, part.Effect);
        var about = other ?? unit;
        if ((moment & effect.When) != effect.When || part.ReadyAt > Now || part.IsCast && part.Slot != slot
            || effect.Partner > 0 && effect.Partner != (unit.IsSecond ? 2 : 1)
            || effect.Below != Number.None && about.Life >= about.MaxLife * Read(skill, effect.Below) / Whole
            || effect.Against != Card.CampType.CT_Unknown && about.Camp != effect.Against
            || effect.Role != Card.SubType.ST_Unknown && about.Role != effect.Role
            || effect.IsAlone && HasNeighbour(about)
            || effect.Ill is { } ill && about.Sum(ill) >= 0
            || effect.Beside > 0 && !HasFriend(unit, effect.Beside, skill.Range))
            return false;
        if (effect.Every != Number.None)
        {
            var counted = effect.IsOnOne ? about : unit;
            var count = part.Counts.GetValueOrDefault(counted) + 1;
            var isEnough = count >= Read(skill, effect.Every);
            part.Counts[counted] = isEnough ? 0 : count;
            if (!isEnough)
                return false;
        }
        if (effect.Chance != Number.None && Random.Next(10_000) >= Read(skill, effect.Chance))
            return false;
        if (effect.Rests)
            part.ReadyAt = Now + skill.ColdDown;
        return true;
    }

    private bool HasNeighbour(Unit unit) => Units.Exists(friend => friend.Side == unit.Side && friend.IsThere && IsBeside(friend, unit));

    private bool HasFriend(Unit unit, int hero, float range) =>
        Units.Exists(friend => friend.Info.ID == hero && friend.Side == unit.Side && friend.IsThere && unit.ReachTo(friend) <= range);

    private void Act(SkillPart part, Unit unit, Unit? other)
    {
        var whom = part.Effect.To;
        if (whom is Whom.Self or Whom.Other or Whom.Enemy or Whom.WeakestFriend)
        {
            if ((whom == Whom.Self ? unit : whom == Whom.Other ? other : FindOne(part, unit)) is { } one)
                Give(part, unit, one);
            return;
        }
        foreach (var target in Units)
        {
            if (IsReached(part, unit, target) && (whom == Whom.Neighbours ? other is not null && IsBeside(target, other) : whom != Whom.OtherFriends || target != unit))
                Give(part, unit, target);
        }
    }

    private static bool IsBeside(Unit target, Unit struck)
    {
        const float splash = 3;
        return target != struck && target.DistanceTo(struck) <= splash;
    }

    /// <summary>Towers are left out, and so are footmen where friends gain: their lives count hits.</summary>
    private static bool IsReached(SkillPart part, Unit unit, Unit target)
    {
        var (skill, effect) = (part.Skill, part.Effect);
        var isForFriends = effect.To is Whom.Friends or Whom.OtherFriends or Whom.WeakestFriend;
        return target is { IsThere: true, Tower: null } && target.Side == unit.Side == isForFriends && !(isForFriends && target.CountsHits)
            && unit.ReachTo(target) <= (effect.Reach > 0 ? effect.Reach : effect.Within == Number.None ? skill.Range : Read(skill, effect.Within));
    }

    /// <summary>The nearest enemy, only ahead where the skill itself strikes only there, or the friend who has the least left.</summary>
    private Unit? FindOne(SkillPart part, Unit unit)
    {
        var isAround = !part.IsCast || part.Effect.To != Whom.Enemy || (StrikeOf(part.Skill) & (StrikeKind.Around | StrikeKind.Spares)) != 0;
        Unit? best = null;
        var least = float.MaxValue;
        foreach (var target in Units)
        {
            if (!IsReached(part, unit, target) || !isAround && !IsAhead(unit, target))
                continue;
            var cost = target.Side == unit.Side ? (float)target.Life / target.MaxLife : unit.DistanceTo(target);
            if (cost < least)
                (best, least) = (target, cost);
        }
        return best;
    }

    private void Give(SkillPart part, Unit unit, Unit target)
    {
        var (skill, effect) = (part.Skill, part.Effect);
        // Whoever follows one who has fallen in a duel may stand there already.
        if (!rules.IsOn || target.Side != unit.Side && target.Suffers(StateKind.RefuseSkills))
            return;
        var share = ShareOf(part, unit, target);
        switch (effect.Does)
        {
            case SkillDeed.Heal:
                Heal(unit, target, part.Slot, (int)(share * target.MaxLife));
                break;
            case SkillDeed.Bite:
                Sting(unit, target, part.Slot, share * unit.MaxLife);
                break;
            case SkillDeed.Strike:
                Sting(unit, target, part.Slot, share * DamageOf(unit, target));
                break;
            case SkillDeed.Ready:
                Hurry(target, effect, effect.Of == Measure.Rest ? share : Read(skill, effect.By) * effect.Times + effect.Plus);
                break;
            case SkillDeed.Cleanse:
                EndStates(target, static state => state.Change < 0);
                break;
            case SkillDeed.Dispel:
                EndStates(target, static state => state.Change > 0);
                break;
            default:
                if (effect.State is { } kind && kind != StateKind.Life)
                    Put(part, unit, target, kind, share);
                break;
        }
    }

    /// <summary>Puts something on a unit that lasts, or lets it last on.</summary>
    private void Put(SkillPart part, Unit unit, Unit target, StateKind kind, float share)
    {
        var (skill, effect) = (part.Skill, part.Effect);
        var change = kind == StateKind.Shield ? share * target.MaxLife : target.Side == unit.Side ? share : -share;
        var seconds = Read(skill, effect.Lasts) + effect.Seconds;
        var until = Now + (effect.IsHeld ? PulseLasts : seconds > 0 ? seconds : double.PositiveInfinity);
        var uses = effect.Uses != Number.None ? (int)Read(skill, effect.Uses) : double.IsFinite(until) ? 0 : 1;
        if (effect.IsHeld || effect.AddsUp)
        {
            foreach (var state in target.StatusEffects)
            {
                if (state.Cause != effect || state.By != unit)
                    continue;
                state.Change = effect.AddsUp ? MathF.MinMagnitude(state.Change + change, MostOf(skill) * change) : change;
                state.Uses += uses;
                state.Until = until;
                if (state.ToldUntil < until)
                    TellState(target, state);
                return;
            }
        }
        Afflict(target, new StatusEffect(kind, unit, part.Slot, change, until, effect) { Uses = uses });
    }

    /// <summary>How much a skill does, as a share; 1 for what only happens.</summary>
    private float ShareOf(SkillPart part, Unit unit, Unit target)
    {
        var (skill, effect) = (part.Skill, part.Effect);
        if (!effect.HasStrength)
            return effect.Times;
        var share = Read(skill, effect.By) * effect.Times / (effect.By == Number.Param ? 1 : Whole) + effect.Plus;
        if (effect.With == Growth.Wounds)
            share *= Math.Min(1 - (float)unit.Life / unit.MaxLife, effect.UpTo);
        else if (effect.With == Growth.Enemies)
            share *= Math.Min(MostOf(skill), CountEnemies(part, unit));
        else if (effect.With == Growth.Targets)
            share *= skill.TargetNumber;
        return effect.Of switch
        {
            Measure.Life => share * unit.MaxLife / (effect.IsLife ? target.MaxLife : Math.Max(1, target.Info.Attack)),
            Measure.Left => share * unit.Life / unit.MaxLife,
            Measure.Attack => share * unit.Info.Attack / target.MaxLife,
            Measure.Points => share * Whole / (effect.IsLife ? target.MaxLife : Math.Max(1, target.Info.PhysicsDefense)),
            Measure.Own => share * OwnOf(effect.State, unit.Info, target.Info),
            Measure.Theirs => share * OwnOf(effect.State, target.Info, target.Info),
            Measure.Hit => share * (effect.IsLife ? (float)unit.LastHit.Cost / target.MaxLife : unit.LastHit.Blows),
            _ => share
        };
    }

    private static float MostOf(Skill skill) => skill.TargetNumber > 0 ? skill.TargetNumber : float.PositiveInfinity;

    private int CountEnemies(SkillPart part, Unit unit) => Units.Count(other => IsReached(part, unit, other));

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

    /// <summary>Hurts by the way. Nobody answers it, and whom skills do nothing it does nothing. Nor does anybody fall to himself.</summary>
    private void Sting(Unit by, Unit target, int slot, float damage)
    {
        var most = by == target ? target.Life - 1 : int.MaxValue;
        if (most > 0 && target.IsThere && !target.Suffers(StateKind.RefuseSkills))
            Hurt(by, target, slot, target.CountsHits ? 1 : Math.Clamp((int)damage, 1, most), isCritical: false, isHit: false);
    }

    /// <summary>Lets skills be ready sooner.</summary>
    /// <param name="time">Seconds, or a share of the whole rest.</param>
    private void Hurry(Unit unit, SkillEffect effect, float time)
    {
        foreach (var slot in unit.Skills.Keys)
        {
            if (effect.Slot != 0 && effect.Slot != slot || unit.ReadyAt.GetValueOrDefault(slot) <= Now)
                continue;
            var sooner = time * (effect.Of == Measure.Rest ? RestOf(unit, slot) : 1);
            Rest(unit, slot, Math.Max(0, unit.ReadyAt[slot] - Now - sooner));
        }
    }

    /// <summary>Lends life for the whole battle to everybody who begins it beside the unit.</summary>
    private void LendLife()
    {
        var gifts = Units.SelectMany(static unit => unit.SkillParts, static (unit, part) => (unit, part)).Where(static own => own.part.Effect.State == StateKind.Life)
            .Select(own => (own.unit, own.part.Effect.To, (int)(ShareOf(own.part, own.unit, own.unit) * own.unit.MaxLife))).ToList();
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
