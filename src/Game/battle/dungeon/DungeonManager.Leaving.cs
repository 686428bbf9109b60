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

    /// <param name="next">What the city opens first.</param>
    public void onLeaveDungeon(NextNormalDungeonOver next)
    {
        SceneManager.Instance.nextNormalDungeonOver = next;
        onLeaveDungeon();
    }

    /// <summary>Leads back to the city, or to the endless tower that the battle was a floor of.</summary>
    public void onLeaveDungeon()
    {
        TellResultNow();
        CurDungeon = null;
        dungeonState = DungeonState.DS_End;
        runtime.Clock.TimeScale = 1;
        releaseFightResource();
        Global.battleData = null;
        GameUpdate.Instance.TellDungeonLeft(GameUpdate.LeftByPlayer);
        Errand.Leave();
    }

    /// <summary>Leads the tutorial on that sent the player into this battle.</summary>
    public void checkGuideStep()
    {
        if (FirstStep.Now is { Stage: > 0 and var stage } && stage == Global.curDungeonID)
            FirstStep.Pass();
    }

    /// <summary>Ends the battle with its windows and units.</summary>
    public void releaseFightResource()
    {
        foreach (var window in (ReadOnlySpan<string>)["StoryDialogUI", "FightFontUI", "FightUI", "BossWarningUI"])
            UIManager.Instance.CloseUI(window);
        ActorManager.Instance.removeAllActor();
        Battle.Current?.End();
    }

    /// <summary>A battle that was decided counts, although nobody waits for its celebration.</summary>
    [Hears(nameof(GameProcess.Current.Quitting))]
    private void TellResultNow()
    {
        if (IsRunning && IsDecided)
            Report();
    }
}
