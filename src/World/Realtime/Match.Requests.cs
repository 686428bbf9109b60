/*
 * Turns what clients ask for into orders to units. Receive handles what concerns the player
 * himself and hands the rest to Obey for the unit he steers, but only while the battle runs. A
 * move sets no place: Run notes a goal, Walk covers it step by step, and TellWay tells clients one
 * corner at a time.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;

namespace World;

// What players ask for, and residents with them.
internal sealed partial class Match
{
    /// <summary>Does what somebody asks for, as far as the rules allow.</summary>
    public void Receive(Fighter fighter, BattleRequest request)
    {
        switch (request)
        {
            case C2S_GameLoaded when !fighter.IsReady:
                fighter.IsReady = true;
                if (HasBegun)
                    ShowField(fighter);
                break;
            case C2S_ExitGame exit when exit.UUID == fighter.Player.UUID:
                Leave(fighter);
                break;
            case C2S_ChangeActor pick:
                rules.Pick(fighter, pick.Index);
                break;
            case C2S_ChangeCtrlHero change when Find(change.ActorIndex) is { IsThere: true } unit && unit.Fighter == fighter:
                Steer(fighter, unit);
                break;
            default:
                // A request whose guard failed above lands here too; Obey passes over kinds it has
                // no case for.
                if (fighter.Steered is { } steered && HasBegun && !IsDecided && rules.IsOn)
                    Obey(steered, request);
                break;
        }
    }

    /// <summary>Has a unit do something. Whoever leads it asks like this, player or not.</summary>
    public void Obey(Unit unit, BattleRequest request)
    {
        if (!unit.IsThere)
            return;
        switch (request)
        {
            // A coordinate that isn't finite would spread through the goal into the unit's place,
            // so such a move is dropped.
            case C2S_ActorMoveTo move when float.IsFinite(move.X) && float.IsFinite(move.Z):
                unit.Prey = null;
                // Whoever presses a skill while he steers wants both.
                if (!unit.IsSteered || unit.Wish is { Slot: AttackSlot })
                    unit.Wish = null;
                Run(unit, new(move.X, move.Z));
                break;
            case C2S_ActorStopMove:
                unit.Prey = null;
                Stop(unit);
                break;
            case C2S_ActorCastSkill cast:
                TryCast(unit, cast.SkillID, new(cast.X, cast.Z));
                break;
        }
    }

    private Unit? Find(int index) => index >= 0 && index < Units.Count ? Units[index] : null;

    private void Run(Unit unit, Vector2 goal)
    {
        unit.Goal = Field.Keep(goal);
        // A unit that is stunned or busy keeps its goal untold; Walk tells the way at its first
        // step.
        unit.IsWayTold = false;
        if (CanMove(unit))
            TellWay(unit);
    }

    private void Stop(Unit unit)
    {
        if (unit.Goal is null)
            return;
        unit.Goal = null;
        // This may push the unit out of a spring, so it comes before clients hear where it stops.
        LeaveSpring(unit);
        Tell(new S2C_ActorStopMove { Index = unit.Index, X = unit.Arrival.X, Z = unit.Arrival.Y });
    }

    /// <summary>
    /// Needs a goal.
    /// </summary>
    private void TellWay(Unit unit)
    {
        unit.Corner = FindCorner(unit, unit.Goal!.Value);
        unit.IsWayTold = true;
        Tell(DescribeWay(unit));
    }

    /// <summary>
    /// Carries the speed of this moment, so Afflict and EndState tell the way anew when Pace
    /// changes.
    /// </summary>
    private static S2C_ActorMoveTo DescribeWay(Unit unit) =>
        new() { Index = unit.Index, X = unit.Corner.X, Z = unit.Corner.Y, Speed = unit.Speed };
}
