using ClientCore;

namespace Game;

/// <summary>A stage of the campaign.</summary>
public class StageErrand : Errand
{
    private const string Page = "DungeonInfoUI";

    /// <summary>The errand of a stage that was started as those of the campaign are.</summary>
    public static StageErrand Of(Dungeon.Type type) => type switch
    {
        Dungeon.Type.T_Activity => new CavernsErrand(),
        Dungeon.Type.T_ActivityTower => new WayOfTowerErrand(),
        Dungeon.Type.T_HolloksExpulsion => new BossStageErrand(),
        _ when UGUI_DungeonInfoUI.mDgnInfoType == DungeonInfoType.T_ChallengeDungeon => new ChallengeErrand(),
        _ => new StageErrand(),
    };

    public override void Start(Client client, List<int> team) => client.startDungeon(UGUI_DungeonArrayUI.mDungeonID, team, "");

    /// <summary>A stage is looked at from the map, from things and from heroes; from there it also leads home.</summary>
    public override void Return(bool isAgain)
    {
        UGUI_DungeonSceneUI.isAfterBattle = true;
        if (isAgain)
            UIManager.Instance.OpenUIAsync(Page);
        else if (Home is not null)
            base.Return(isAgain);
        else
            UIManager.Instance.ClickExcitOneUI(Page);
    }
}
