/*
 * Asks the server for an attack on the rival picked in the hunting window; giving up and
 * reconnecting are left to the inherited stored-team handling.
 */
using ClientCore;

namespace Game;

/// <summary>An attack on another player's mine.</summary>
public sealed class PillageErrand : StoredTeamErrand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_MineRobFight;

    public override MapType Map => MapType.MT_MinePillage;

    public override MapType Screen => MapType.MT_MinePillage;

    public override string Home => "HuntingUI";

    public override bool CountsBothSides => false;

    public override string HeroAI => "AIHeroDungeon";

    protected override string TeamFile => "_LocalMineRobFightTeam.txt";

    public override void Start(Client client, List<int> team)
    {
        // Index 0 is still a rival; only a negative one is refused. Take has written the team to
        // TeamFile before this, so a refusal doesn't lose it.
        if (UGUI_HuntingUI.targetIndex < 0)
            Message.Instance.sendNotice("The rivals have changed. Please choose again.");
        else
            client.startPillage(UGUI_HuntingUI.targetIndex, team);
    }
}
