/*
 * Passes the defenders to the server, after the inherited Take has turned the chosen cards into
 * indexes.
 */
using ClientCore;

namespace Game;

/// <summary>The heroes who defend the player's place in a tournament.</summary>
public sealed class TournamentErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_HeroCraft_PVAI;

    public override TeamPage TeamPage { get; } = new(6) { NeedsLeader = false, TooFew = "A Defensive Lineup must consist of 6 heroes." };

    public override void Start(Client client, List<int> team)
    {
        // Remember writes nothing without a TeamFile, so only this call passes the team on.
        client.setHerocraftDefenseTeam(team);
        UIManager.Instance.CloseUI("DungeonArrayUI");
    }
}
