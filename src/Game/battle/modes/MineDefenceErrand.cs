/*
 * Sends the chosen heroes to the server as the mine's guard and closes the page, without starting
 * a battle.
 */
using ClientCore;

namespace Game;

/// <summary>The heroes who guard the player's mine.</summary>
public sealed class MineDefenceErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAt_MineRobDefense;

    public override TeamPage TeamPage { get; } = new(Button: "Save") { NeedsLeader = false };

    /// <summary>
    /// Needed because TeamFile stays null here, so LastTeam is none.
    /// </summary>
    public override Request TeamQuestion => new C2S_GetPillageDefenseCards();

    public override void Start(Client client, List<int> team)
    {
        client.setPillageDefenseCards(team);
        UIManager.Instance.CloseUI("DungeonArrayUI");
    }
}
