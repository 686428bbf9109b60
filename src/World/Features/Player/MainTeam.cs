/*
 * Arranges the heroes who fight for the player, as arrays of card indexes with -1 for an empty
 * place. Place and Switch change the formation in State directly and then refresh the battle
 * points, which would otherwise be out of date. A formation must keep at least one hero, and a
 * place opens at the level listed for it.
 */
using ClientCore;

namespace World;

/// <summary>The heroes who fight together, in four formations.</summary>
public sealed class MainTeam(Resident player) : Feature(player)
{
    private const int Nobody = -1;

    private List<int> OpenLevels => World.Content.Get<Unlocks>("unlocks").TeamSlots;

    /// <summary>
    /// The stored array itself, so writing to it changes the formation in State.
    /// </summary>
    private int[] Team => State.Formations[State.CurrentFormation];

    /// <summary>A place waits, and so does somebody who could take it.</summary>
    public bool HasRoom => Team.Where((card, slot) => card == Nobody && State.Player.Level >= OpenLevels[slot]).Any()
        && State.Cards.Exists(hero => !Team.Contains(hero.Index));

    private S2C_GetMainTeam Get(C2S_GetMainTeam request) => new()
    {
        Infos = [.. Team.Select((card, slot) => new Player.MainTeamSlotInfo { SlotIndex = slot, CardIndex = card, OpenLevel = OpenLevels[slot] })],
        CurFormationIndex = State.CurrentFormation,
        MaxFormationNum = State.Formations.Count
    };

    private S2C_SetMainTeam Set(C2S_SetMainTeam request) => new() { Result = Place(request.CardIndex, request.SlotIndex) };

    private S2C_SwitchFormation Switch(C2S_SwitchFormation request)
    {
        // The cast turns a negative index into a huge number, so one comparison rejects both ends.
        if ((uint)request.CurFormationIndex >= State.Formations.Count)
            return new S2C_SwitchFormation { CurFormationIndex = State.CurrentFormation, Result = SysError.E_InvalidIndex };
        State.CurrentFormation = request.CurFormationIndex;
        Player.RefreshBattlePoint();
        return new S2C_SwitchFormation { CurFormationIndex = State.CurrentFormation, Result = SysError.E_Ok };
    }

    /// <summary>Puts a hero into a place; one who stands elsewhere changes places with whoever is there.</summary>
    private SysError Place(int card, int slot)
    {
        if ((uint)slot >= Team.Length)
            return SysError.E_InvalidIndex;
        if (Team[slot] == card)
            return SysError.E_Ok;
        if (State.Player.Level < OpenLevels[slot])
            return SysError.E_NoEnoughLevel;
        // The place is known to be taken by now, so a count of one means that its hero is the
        // last.
        if (card == Nobody && Team.Count(index => index != Nobody) == 1)
            return SysError.E_TeamEmpty;
        if (card != Nobody && !State.Cards.Exists(hero => hero.Index == card))
            return SysError.E_InvalidCard;
        // Must come before the place is overwritten, since the leaving hero is found through it.
        if (card == Nobody && Player.FindCard(Team[slot]) is { } leaving)
            Player.Feature<Wardrobe>().Undress(leaving);
        // Moves the present occupant, or the emptiness, to the hero's old place. In [4, 7, -1],
        // putting 7 into place 0 gives [7, 4, -1]. A hero from outside the team has no old place,
        // and this is skipped.
        if (card != Nobody && Array.IndexOf(Team, card) is >= 0 and int before)
            Team[before] = Team[slot];
        Team[slot] = card;
        Player.RefreshBattlePoint();
        return SysError.E_Ok;
    }
}
