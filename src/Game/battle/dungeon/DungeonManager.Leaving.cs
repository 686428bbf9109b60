using ClientCore;
using Engine;

namespace Game;

// The way out of the battle.
public sealed partial class DungeonManager
{
    /// <param name="gotoTypeStr">What the city opens first.</param>
    public void onLeaveDungeon(string gotoTypeStr)
    {
        SceneManager.Instance.ResultGotoCitySelectType = gotoTypeStr;
        onLeaveDungeon();
    }

    /// <summary>Leads back to the city, or to the endless tower that the battle was a floor of.</summary>
    public void onLeaveDungeon()
    {
        TellResultNow();
        var tower = Battle.Current?.EndlessTower;
        CurDungeon = null;
        dungeonState = DungeonState.DS_End;
        runtime.Clock.TimeScale = 1;
        Global.AutoCommonAttack = Global.AutoRun = false;
        releaseFightResource();
        Global.battleData = null;
        GameUpdate.Instance.TellDungeonLeft(GameUpdate.LeftByPlayer);
        if (tower is not null)
        {
            tower.EndEndlessTower();
            return;
        }

        if (UGUI_FightUI.fightMapType != MapType.MT_Dungeon)
            Global.isAutoFight = false;
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
    }

    /// <summary>Ends the battle with its windows and units.</summary>
    public void releaseFightResource()
    {
        foreach (var window in (ReadOnlySpan<string>)["StoryDialogUI", "FightFontUI", "FightUI", "BossWarningUI"])
            UIManager.Instance.CloseUI(window);
        ActorManager.Instance.removeAllActor();
        Battle.Current?.End();
        GameManager.Instance.mRoles.Clear();
    }

    /// <summary>A battle that was decided counts, although nobody waits for its celebration.</summary>
    internal void TellResultNow()
    {
        if (IsRunning && outcome is not null)
            Report();
    }
}
