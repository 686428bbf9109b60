using ClientCore;

namespace World;

/// <summary>What heroes have left in the crusade and in the endless tower, which tell it by the same messages.</summary>
public sealed class Wounds(Resident player) : Feature(player)
{
    /// <summary>The request doesn't say which heroes it means: they are those of the climb that the player looked at last.</summary>
    private bool isInTower;

    internal void Show(bool isTower) => isInTower = isTower;

    private S2C_GetEndlessTowerCards GetHeroes(C2S_GetEndlessTowerCards request) =>
        new() { Cards = [.. State.Cards.Select((isInTower ? State.Tower : State.Crusade).Hurt)] };

    private S2C_SendEndlessTowerHeroLife Take(C2S_SendEndlessTowerHeroLife request)
    {
        // Only the last battle changes anything, and only until its result is booked.
        if (State.Battles.LastOrDefault() is { IsOpen: true } battle && battle.UUID == request.UUID)
        {
            if (battle.UUID == State.Tower.Battle)
            {
                Note(State.Tower, battle, request.Teams);
            }
            else if (DungeonSet.Instance.getDungeon(battle.DungeonID).DungeonType == Dungeon.Type.T_OstrevandCrusade)
            {
                Note(State.Crusade, battle, request.Teams);
                State.Crusade.HasFailed = true;
            }
        }
        return new S2C_SendEndlessTowerHeroLife();
    }

    /// <summary>Keeps what those have left who fought.</summary>
    internal void Note(Climb climb, OpenBattle battle, IEnumerable<EndlessTower.HeroLife> lives)
    {
        foreach (var told in lives)
        {
            if (State.FindHero(told.CardID) is { } hero && battle.Team.Contains(hero.Index))
                climb.Note(hero, told.Life);
        }
    }
}
