using Engine;

namespace Game;

// The way out of the battle.
public sealed partial class DungeonManager
{
    /// <summary>The steps of the tutorial that end with a victory, by stage.</summary>
    private static readonly Dictionary<int, int> lessons = new() { [1001001] = 2, [1001002] = 3, [1001003] = 6, [1001004] = 8 };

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
        if (!lessons.TryGetValue(Global.curDungeonID, out var step) || Global.GuideStep != step)
            return;
        Global.GuideStep = step + 1;
        GuideData.Instance.SaveGuideData();
    }

    /// <summary>Whether the player has won the stage with which a step of the tutorial ends.</summary>
    internal static bool HasWonStageOf(int step) => lessons.Any(lesson => lesson.Value == step && ClientData.DungeonData.GetDungeonState(lesson.Key));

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
