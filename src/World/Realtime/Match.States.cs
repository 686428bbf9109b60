using static ClientCore.BattleClient;

namespace World;

// What lasts on units for a while.
internal sealed partial class Match
{
    /// <summary>Puts something on a unit that lasts. What is there already of its kind by the same skill begins anew.</summary>
    public void Afflict(Unit target, StatusEffect state)
    {
        if (!target.IsAlive || target.Tower is not null || state.Until <= Now)
            return;
        target.StatusEffects.RemoveAll(state.IsSameAs);
        target.StatusEffects.Add(state);
        TellState(target, state);
        if (state.Kind == StateKind.Stun)
        {
            Stop(target);
            CallOff(target);
        }
        else if (state.Kind == StateKind.Taunt)
        {
            target.Prey = state.By;
        }
        else if (state.Kind == StateKind.Pace && target.Goal is not null)
        {
            TellWay(target);
        }
    }

    /// <param name="only">Who comes now, and has heard nothing of it yet.</param>
    private void TellState(Unit target, StatusEffect state, Fighter? only = null)
    {
        if (state.Kind > StateKind.Unseen)
            return;
        if (only is null)
            state.ToldUntil = state.Cause is { IsHeld: true } ? Now + ToldLasts : state.Until;
        Tell(new S2C_ActorAddState
        {
            Index = target.Index, CasterIndex = state.By.Index, SkillID = state.Slot, Type = (int)state.Kind,
            Seconds = (float)Math.Min(state.ToldUntil - Now, LongestTold), Up = state.Change > 0
        }, only);
    }

    /// <summary>What lasts on a unit hurts it or does it good, and ends.</summary>
    private void Endure(Unit unit)
    {
        // What hurts may end others on its way.
        for (var i = unit.StatusEffects.Count - 1; i >= 0 && unit.IsAlive; i = Math.Min(i, unit.StatusEffects.Count) - 1)
        {
            var state = unit.StatusEffects[i];
            if (state.Until <= Now)
                EndState(unit, i);
            else if (steps % 10 == 0 && state.Kind == StateKind.Poison)
                Sting(state.By, unit, state.Slot, DamageOf(state.By, unit) * -state.Change);
            else if (steps % 10 == 0 && state.Kind == StateKind.Mend)
                Heal(state.By, unit, state.Slot, (int)(unit.MaxLife * state.Change));
        }
    }

    /// <summary>What lasts on a unit has been of use, and ends if that was the last time.</summary>
    private void Use(Unit unit, StateKind kind)
    {
        var counted = unit.StatusEffects.FindIndex(state => state.Kind == kind && state.Uses > 0);
        if (counted >= 0 && --unit.StatusEffects[counted].Uses == 0)
            EndState(unit, counted);
    }

    private void EndStates(Unit unit, Predicate<StatusEffect> which)
    {
        for (var i = unit.StatusEffects.Count - 1; i >= 0; i--)
        {
            if (which(unit.StatusEffects[i]))
                EndState(unit, i);
        }
    }

    private void EndState(Unit unit, int place)
    {
        var kind = unit.StatusEffects[place].Kind;
        unit.StatusEffects.RemoveAt(place);
        if (kind < StateKind.Unseen && !unit.Suffers(kind))
            Tell(new S2C_ActorRemoveState { Index = unit.Index, Type = (int)kind });
        if (kind == StateKind.Pace && unit.Goal is not null)
            TellWay(unit);
    }
}
