/*
 * Hands a team of six to the open lobby window, which arranges the battle, instead of asking the
 * server itself.
 */
using ClientCore;

namespace Game;

/// <summary>A battle between two players on one lane, which the lobby arranges.</summary>
public sealed class LaneErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_PVPSingleLine;

    public override int Places => 6;

    public override bool CountsReserves => true;

    public override bool KeepsTeam => false;

    public override void Start(Client client, List<int> team)
    {
        if (team.Count < Places)
        {
            Message.Instance.sendNotice($"You need {Places} heroes to start!");
            return;
        }

        // Without an open lobby the team goes nowhere, and the formation window stays open because
        // it closes only after the handover.
        if (UIManager.Instance.getUI("PvPBattleUI") is not IPvPLobby lobby)
            return;
        lobby.SingleLineCreatTeam(team);
        UIManager.Instance.CloseUI("FormationFightUI");
    }
}
