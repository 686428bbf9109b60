using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;

namespace World;

// Blows and what they do.
internal sealed partial class Match
{
    public const int AttackSlot = 1;
    public const int HealSlot = 5;
    public const int UltimateSlot = 10;

    /// <summary>The tables tell shares in ten-thousandths.</summary>
    private const float Whole = 10_000;

    private const double HealRest = 20;
    private const float HealShare = 0.25f;

    /// <summary>Heroes are made for longer fights than two players want to have.</summary>
    private const float Haste = 1.5f;

    private const float SpringShare = 0.1f;

    /// <summary>When a blow and a skill land.</summary>
    private const double AttackLands = 0.35;
    private const double SkillLands = 0.5;

    /// <summary>However much slows somebody's blows, none takes longer than that allows: he can't walk meanwhile.</summary>
    private const float LeastPace = 0.4f;

    /// <summary>What was pressed a little too early is still done, even right after a skill has begun.</summary>
    private const double Patience = SkillTime + StepTime;

    /// <summary>Shots need that long for a step of the way.</summary>
    private const double FlightTime = 0.05;
    private const float ShotRange = 4;

    private readonly List<Blow> blows = [];

    /// <summary>Seconds until a fallen hero comes back; longer the longer the fight lasts.</summary>
    private double RestTime => 6 + Math.Floor(Fought / 20);

    private void Fight(int side)
    {
        foreach (var unit in Units)
        {
            if (unit.Side != side || !unit.IsOut)
                continue;
            if (unit.IsAlive)
                Live(unit);
            else if (unit.Returns && Now >= unit.ReturnsAt)
                Return(unit);
        }
    }

    /// <summary>Brings back a hero who has recovered, and gives him a moment to act.</summary>
    private void Return(Unit unit)
    {
        Bring(unit);
        foreach (var kind in (ReadOnlySpan<StateKind>)[StateKind.RefuseSkills, StateKind.RefuseBlows])
            Afflict(unit, new StatusEffect(kind, unit, HealSlot, 1, Now + rules.ShelterTime));
    }

    /// <summary>Does what a unit is asked to cast. Whoever steers it hears why not.</summary>
    private bool TryCast(Unit unit, int slot, Vector2 facing)
    {
        var result = Cast(unit, slot, facing);
        if (result != ActorCastResult.CR_Ok && unit.Fighter is { IsReady: true } fighter && fighter.Steered == unit)
            Tell(new S2C_ActorCastSkill { Result = result, Index = unit.Index, TargetIndex = -1, SkillID = slot }, fighter);
        return result == ActorCastResult.CR_Ok;
    }

    /// <summary>Uses a slot of a unit, or runs to whom it is for.</summary>
    /// <param name="facing">Where the unit looks, which decides between two who stand equally near.</param>
    private ActorCastResult Cast(Unit unit, int slot, Vector2 facing)
    {
        if (slot is not (AttackSlot or HealSlot) && !unit.Skills.ContainsKey(slot))
            return ActorCastResult.CR_NoSkill;
        // Whatever holds somebody, he can heal himself.
        if (slot != HealSlot && (unit.IsStunned || slot != AttackSlot && unit.Suffers(StateKind.Silence)))
            return ActorCastResult.CR_Forbidden;
        if (unit.ReadyAt.GetValueOrDefault(slot) > Now || unit.IsBoss && slot != AttackSlot && HasThreat(unit.Side))
            return ActorCastResult.CR_Colddown;
        if (float.IsFinite(facing.X) && float.IsFinite(facing.Y) && facing.Length() > 0.1f)
            unit.Facing = Vector2.Normalize(facing);
        // An attack gives way at once to anything else, and a stun has ended what somebody did.
        if (Now < unit.BusyUntil && !unit.IsStunned && !(unit.IsAttacking && slot != AttackSlot))
        {
            // Whoever holds the attack still wants what he has pressed meanwhile.
            if (slot != AttackSlot || unit.Wish is null or { Slot: AttackSlot })
                unit.Wish = (slot, Now + Patience);
            return ActorCastResult.CR_Ok;
        }
        if (slot == HealSlot)
        {
            Stop(unit);
            Rest(unit, slot, HealRest);
            TellCast(unit, null, slot);
            Heal(unit, unit, slot, (int)(unit.MaxLife * HealShare));
            return ActorCastResult.CR_Ok;
        }

        var reach = slot == AttackSlot ? unit.Info.AttackRange : unit.Skills[slot].Range;

        // Reach counts from edge to edge, but the ground that a boss marks around him from his middle to that of whoever stands on it.
        if (unit.IsBoss && slot != AttackSlot)
            reach -= 2 * unit.Radius;
        var isForFriends = slot != AttackSlot && StrikeOf(unit.Skills[slot]).HasFlag(StrikeKind.Spares);
        // Where a player's skill finds nobody, it goes straight ahead, as in all battles, unless somebody far away forces him to fight.
        var isPlayers = slot != AttackSlot && unit.Taunter is null && unit.IsSteered;
        if ((isForFriends ? unit : FindEnemy(unit, reach) ?? (isPlayers ? unit : null)) is { } target)
        {
            Strike(unit, slot, target);
            return ActorCastResult.CR_Ok;
        }
        if (slot != AttackSlot || FindEnemy(unit, unit.Info.ViewRange) is not { } far)
            return ActorCastResult.CR_NoTarget;
        unit.Prey = far;
        return ActorCastResult.CR_Ok;
    }

    /// <summary>The enemy whom a unit strikes first: who forces it to, or else one near, and rather ahead than behind.</summary>
    public Unit? FindEnemy(Unit unit, float reach)
    {
        if (unit.Taunter is { } taunter)
            return unit.DistanceTo(taunter) <= reach ? taunter : null;
        Unit? best = null;
        var least = float.MaxValue;
        foreach (var other in Units)
        {
            if (other.Side == unit.Side || !other.IsThere || unit.DistanceTo(other) is var distance && distance > reach)
                continue;
            var isAhead = Vector2.Dot(other.Place - unit.Place, unit.Facing) >= 0;
            var cost = distance + (isAhead ? 0 : reach / 2) + (other.Tower is null ? 0 : 2);
            if (cost < least)
                (best, least) = (other, cost);
        }
        return best;
    }

    /// <summary>Whether a hero recovers where his side begins.</summary>
    public bool HasSpring(Unit unit) => unit.Fighter is not null && Field.Springs.Count > 0;

    /// <summary>Forgets what was about to land.</summary>
    public void Calm() => blows.Clear();

    private void Live(Unit unit)
    {
        EndWay(unit);
        Endure(unit);
        if (steps % StepsAPulse == unit.Index % StepsAPulse)
            SetOff(unit, SkillMoment.Always);
        if (unit.Threat is { } threat)
            Gather(unit, threat);
        if (steps % 10 == 0 && HasSpring(unit) && Field.Springs[unit.Side] is var spring && Vector2.Distance(unit.Place, spring.ToVector()) <= spring.Reach)
            Heal(unit, unit, HealSlot, (int)(unit.MaxLife * SpringShare));
        if (!unit.IsAlive || Now < unit.BusyUntil || unit.IsStunned)
            return;
        if (unit.Wish is { } wish)
        {
            unit.Wish = null;
            if (wish.Until >= Now && TryCast(unit, wish.Slot, unit.Facing))
                return;
        }
        if (unit.Tower is not null)
        {
            if (FindEnemy(unit, unit.Info.AttackRange) is { } near)
                Strike(unit, AttackSlot, near);
            return;
        }
        if (unit.Prey is { } prey && !Chase(unit, prey))
            return;
        if (unit.Goal is { } goal && unit.Speed > 0)
            Walk(unit, goal);
    }

    private void Strike(Unit unit, int slot, Unit target)
    {
        Stop(unit);
        // Of an attack that was broken off, only a shot on its way still lands.
        blows.RemoveAll(blow => blow.By == unit && blow.Struck > Now);
        unit.Facing = DirectionOf(target.Place - unit.Place, unit.Facing);
        unit.IsAttacking = slot == AttackSlot;
        if (unit.IsBoss && slot != AttackSlot)
        {
            Threaten(unit, slot, target);
            return;
        }
        var pace = Math.Max(LeastPace, unit.Factor(StateKind.BlowSpeed) * Math.Max(0.5f, unit.Info.AttackSpeed));
        var isAttack = slot == AttackSlot;
        // A skill may be cast at whoever is near enough from edge to edge, but strikes from the middle of the unit, as its ring shows. So
        // the unit steps up to him, and a hair closer, or rounding would leave him outside.
        if (!isAttack && unit.ReachTo(target) - unit.Skills[slot].Range is > 0 and var missing)
            unit.Place += unit.Facing * (missing + 0.01f);
        unit.BusyUntil = Now + (isAttack ? AttackTime / pace : SkillTime);
        if (!isAttack)
            Rest(unit, slot, RestOf(unit, slot));
        TellCast(unit, target, slot, pace);
        // A tower's bolt strikes at once.
        var isBolt = unit.Tower is not null;
        var flight = isAttack && !isBolt && unit.Info.AttackRange > ShotRange ? unit.DistanceTo(target) * FlightTime : 0;
        var struck = Now + (isBolt ? 0 : isAttack ? AttackLands / pace : SkillLands);
        blows.Add(new Blow(struck, struck + flight, unit, target, slot));
        if (isAttack)
            unit.Prey = target;
    }

    /// <summary>How long a skill rests after it was cast.</summary>
    private static float RestOf(Unit unit, int slot) =>
        unit.Skills[slot].ColdDown * (1 - Math.Clamp(unit.Info.ReduceSkillCooldown / Whole + unit.Sum(StateKind.Rests), -1, 0.6f));

    private void Rest(Unit unit, int slot, double seconds)
    {
        unit.ReadyAt[slot] = Now + seconds;
        TellRest(unit, slot);
    }

    private void TellRest(Unit unit, int slot)
    {
        if (unit.Fighter is { } fighter)
            Tell(new S2C_ActorSkillColddown { Index = unit.Index, SkillID = slot, Colddown = (int)((unit.ReadyAt[slot] - Now) * 1000) }, fighter);
    }

    private void TellCast(Unit unit, Unit? target, int slot, float pace = 1)
    {
        var where = target?.Place ?? unit.Place;
        Tell(new S2C_ActorCastSkill
        {
            Result = ActorCastResult.CR_Ok, Index = unit.Index, TargetIndex = target is null || target == unit ? -1 : target.Index, SkillID = slot,
            AttackSpeed = (int)Math.Round(100 * pace), AttackStage = unit.Stage = slot == AttackSlot ? (unit.Stage + 1) % 3 : 0,
            OriX = unit.Facing.X, OriZ = unit.Facing.Y, EffectPosX = where.X, EffectPosZ = where.Y
        });
    }

    private void Land()
    {
        for (var i = 0; i < blows.Count; i++)
        {
            var blow = blows[i];
            SetOut(blow);
            if (blow.At > Now)
                continue;
            blows.RemoveAt(i--);
            // Whoever falls or is stunned before has struck in vain.
            if (!blow.By.IsAlive || blow.By.IsStunned)
                continue;
            if (blow.Slot == AttackSlot)
                Hit(blow.By, blow.Target, blow.Slot, 1);
            else
                LandSkill(blow.By, blow.Slot, blow.Target);
        }
    }

    /// <summary>One strikes another one.</summary>
    /// <param name="factor">On what the attack is worth.</param>
    /// <param name="isHeavy">It fells whoever it hits.</param>
    /// <returns>Whether it has hurt.</returns>
    private bool Hit(Unit by, Unit target, int slot, float factor, bool isHeavy = false)
    {
        // Whoever follows one who has fallen in a duel may stand there already.
        if (!target.IsThere || !rules.IsOn)
            return false;
        var isBlow = slot == AttackSlot;
        var kind = isBlow ? SkillMoment.Blow : SkillMoment.Skill;
        // Half of what helps to dodge counts, as in all battles.
        var isDodged = isBlow && Random.Next(10_000) >= by.Info.Hit + Whole * by.Sum(StateKind.HitRate)
            - (target.Info.Dodge + Whole * target.Sum(StateKind.DodgeRate)) / 2;
        if (isDodged || target.Suffers(isBlow ? StateKind.RefuseBlows : StateKind.RefuseSkills) || Answer(target, SkillDeed.Refuse, SkillMoment.Struck | kind, by) > 0)
        {
            Tell(new S2C_ActorDefenseStatus { Index = target.Index, CasterIndex = by.Index });
            if (isDodged)
                SetOff(target, SkillMoment.Dodges, by);
            else
                Refuse(target, by, isBlow);
            return false;
        }
        var isCritical = Random.Next(10_000) < by.Info.Critical - target.Info.AntiCritical + Whole * by.Sum(StateKind.CriticalRate)
            || Answer(by, SkillDeed.Critically, SkillMoment.Hits | kind, target, slot) > 0;
        if (isCritical)
            kind |= SkillMoment.Critical;
        factor *= 1 + Answer(by, SkillDeed.Harder, SkillMoment.Hits | kind, target, slot)
            + (isBlow ? by.Sum(StateKind.NextBlow) : slot == UltimateSlot ? by.Sum(StateKind.NextUltimate) : 0);
        if (isCritical)
            factor *= 1 + by.Info.CriticalEffect / Whole + by.Sum(StateKind.CriticalDamage);
        var damage = Math.Max(1, target.CountsHits ? 1
            : isHeavy ? target.MaxLife
            : by.CountsHits ? (int)(target.MaxLife * (by.Info.Attack / Whole))
            : (int)(DamageOf(by, target) * factor));
        by.LastHit = (factor, damage);
        Hurt(by, target, slot, damage, isCritical && !target.CountsHits, isHit: true);
        Heal(by, by, slot, (int)(damage * (by.Info.StealLife / Whole + by.Sum(StateKind.Lifesteal))));
        if (isBlow)
            Use(by, StateKind.NextBlow);
        SetOff(by, SkillMoment.Hits | kind, target, slot);
        if (target.IsAlive)
            SetOff(target, SkillMoment.Struck | kind, by);
        return true;
    }

    /// <summary>A hit does nothing to a unit, which may live on blows, or refuse only so many.</summary>
    private void Refuse(Unit unit, Unit by, bool isBlow)
    {
        if (isBlow && unit.Sum(StateKind.Feast) is > 0 and var share)
            Heal(unit, unit, AttackSlot, (int)(share * DamageOf(by, unit)));
        Use(unit, isBlow ? StateKind.RefuseBlows : StateKind.RefuseSkills);
    }

    public void Heal(Unit by, Unit target, int slot, int value)
    {
        // Whoever makes heals better can't help somebody whom nothing heals.
        var share = target.StatusEffects.Exists(static state => state is { Kind: StateKind.Healing, Change: <= -1 }) ? 0 : Math.Max(0, 1 + target.Sum(StateKind.Healing));
        value = Math.Min((int)(value * share), target.MaxLife - target.Life);
        if (value <= 0 || !target.IsAlive)
            return;
        target.Life += value;
        Tell(new S2C_ActorHeal { Index = target.Index, CasterIndex = by.Index, SkillID = slot, Value = value, CurLife = target.Life, MaxLife = target.MaxLife });
    }

    /// <summary>Leads a unit back to where it began, free of all that lasted on it, with all skills ready and a share of what it has lost.</summary>
    public void Refresh(Unit unit, float share)
    {
        var life = unit.Life + (int)((unit.MaxLife - unit.Life) * share);
        Stop(unit);
        EndStates(unit, static _ => true);
        foreach (var slot in unit.ReadyAt.Keys.ToList())
            Rest(unit, slot, 0);
        Place(unit);
        unit.Life = life;
        Tell(new S2C_ActorSetPosition { Index = unit.Index, X = unit.Place.X, Z = unit.Place.Y, OriX = unit.Facing.X, OriZ = unit.Facing.Y });
        Tell(new S2C_NotifyActorInfoChanged { Info = { Index = unit.Index, Life = life, MaxLife = unit.MaxLife } });
    }

    private float DamageOf(Unit by, Unit target)
    {
        var attack = by.Info.Attack * by.Factor(StateKind.Attack);
        var defence = (by.Info.CardType == Card.Type.T_Magic ? target.Info.MagicDefense : target.Info.PhysicsDefense) * target.Factor(StateKind.Defence);
        defence = Math.Max(1, defence - attack * by.Sum(StateKind.Pierce));
        return BattleSetup.CampFactor(by.Camp, target.Camp) * Haste * attack * (attack / (attack + 3.5f * defence)) * (0.97f + 0.06f * Random.NextSingle())
            * Math.Max(0.1f, 1 + (by.Info.DamageAmplify - target.Info.DamageResist) / Whole + by.Sum(StateKind.DamageBonus) - target.Sum(StateKind.Resistance));
    }

    /// <param name="isHit">What hurts by the way sets off nothing of the skill that it comes from.</param>
    private void Hurt(Unit by, Unit target, int slot, int damage, bool isCritical, bool isHit)
    {
        damage = Absorb(target, damage);
        if (damage == 0)
            return;
        var rescue = damage >= target.Life ? target.Sum(StateKind.Rescue) : 0;
        var isSaved = rescue > 0 || damage >= target.Life && Answer(target, SkillDeed.Survive, SkillMoment.Doomed, by) > 0;
        target.Life = isSaved ? Math.Clamp((int)(rescue * target.MaxLife), 1, target.MaxLife) : Math.Max(0, target.Life - damage);
        if (by != target && by.Fighter is { } fighter)
            fighter.Damage += damage;
        Tell(new S2C_ActorDamage
        {
            Index = target.Index, CasterIndex = by.Index, SkillID = slot, Value = damage, CurLife = target.Life, MaxLife = target.MaxLife, IsCritical = isCritical
        });
        if (rescue > 0)
            EndStates(target, static state => state.Kind == StateKind.Rescue);
        else if (isSaved)
            SetOff(target, SkillMoment.Saved, by);
        else if (!target.IsAlive)
            Fall(target, by, isHit ? slot : 0);
    }

    /// <returns>What is left of the damage; 0 when shields took it all.</returns>
    private int Absorb(Unit unit, int damage)
    {
        for (var i = unit.StatusEffects.Count - 1; i >= 0 && damage > 0; i--)
        {
            if (unit.StatusEffects[i] is not { Kind: StateKind.Shield } shield)
                continue;
            var taken = Math.Min(damage, (int)shield.Change);
            damage -= taken;
            shield.Change -= taken;
            if (shield.Change < 1)
                EndState(unit, i);
        }
        return damage;
    }

    public void Fall(Unit unit, Unit by, int slot = 0)
    {
        SetOff(unit, SkillMoment.Falls, by);
        SetOff(by, SkillMoment.Fells, unit, slot);
        unit.Forget();
        unit.FellAt = Now;
        if (unit.Fighter is { } loser)
        {
            loser.Deaths++;
            if (by.Fighter is { } winner)
                winner.Kills++;
        }
        if (unit.Returns)
        {
            unit.ReturnsAt = Now + RestTime;
            TellReturn(unit);
        }
        Tell(new S2C_DestroyActor { Index = unit.Index });
        rules.Fell(unit);
    }

    private void TellReturn(Unit unit, Fighter? only = null) => Tell(new S2C_ActorReviveColddown
    {
        ActorIndex = unit.Index, ActorID = unit.Info.ID, PlayerIndex = unit.Fighter?.Index ?? -1, Colddown = (int)Math.Round(unit.ReturnsAt - Now)
    }, only);

    private readonly record struct Blow(double Struck, double At, Unit By, Unit Target, int Slot);
}
