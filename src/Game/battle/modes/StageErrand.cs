using ClientCore;

namespace Game;

/// <summary>A stage of the campaign.</summary>
public class StageErrand : Errand
{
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

    public override void Return(bool isAgain)
    {
        var heroWindow = UGUI_HeroUIBase.heroUINameBeforeEnterDungeon;
        if (heroWindow.Length > 0)
        {
            Open(isAgain ? "DungeonInfoUI" : heroWindow);
            if (!isAgain)
                UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = "";
            return;
        }

        // Whoever looks at the stage once more comes to the map later.
        UGUI_DungeonSceneUI.isAfterBattle = true;
        GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_STRING_TRIGGER, 0, "DungeonSceneTask");
        if (isAgain)
        {
            UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { mDungeonID = Global.CurrentDungeonDetaDataID, backToDungeonMain = true });
            return;
        }

        Open("DungeonSceneUI");
    }
}
