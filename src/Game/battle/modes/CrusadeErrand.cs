using ClientCore;

namespace Game;

/// <summary>A battle of the Ostrevand Crusade, in which the whole team fights on until the last hero falls.</summary>
public sealed class CrusadeErrand : Errand
{
    public override MapType Map => MapType.MT_EndlessTower;

    public override int Places => 6;

    public override bool KeepsTeam => false;

    public override bool HasReserves => true;

    public override bool IsFoughtOnce => true;

    public override bool EndsWithItsBoss => false;

    public override void Start(Client client, List<int> team) => client.startOstrevandCrusadeBattle(team, "");

    public override void GiveUp() => DungeonManager.Instance.onLeaveDungeon(NextNormalDungeonOver.Continue);

    public override void Return(bool isAgain)
    {
        UGUI_WayOfTower.isOpenDungeonInfo = isAgain;
        if (isAgain)
            UGUI_DungeonInfoUI.mDungeonID = Global.curDungeonGroupID;
        Open("OstrevandCrusadeUI");
    }
}
