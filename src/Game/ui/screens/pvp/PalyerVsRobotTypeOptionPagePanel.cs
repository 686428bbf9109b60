using Engine;

namespace Game;

/// <summary>The battles that players fight as a team.</summary>
public sealed class PalyerVsRobotTypeOptionPagePanel : LobbyModePage
{
    private const int FirstBossGame = 600;

    public SceneObject mTeamBossSlectLevelPage = null!;

    /// <summary>The difficulties, the easiest first.</summary>
    public Label[] mOrderLevelLabels = null!;

    public void onMachineFogButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_PlayerVsElectronSiege);

    public void onTeamBossButtonClick()
    {
        if (Choice.PvPBattleGames?.Exists(static game => game.GameType == ClientCore.BattleGame.GameType.GT_Boss) != true)
        {
            Message.Instance.sendNotice("Group Fight coming soon.");
            return;
        }

        if (!Object.IsSwitchedOn)
            ShowTypeOptionPage();
        setLevelPartLabels();
        mTeamBossSlectLevelPage.SetActive(true);
    }

    public void onClickCloseSelectLevel() => mTeamBossSlectLevelPage.SetActive(false);

    public void onClickLevelElement(int difficulty)
    {
        if (LevelOf(difficulty) is not { } level || Global.player!.Level < level)
            return;
        UGUI_PvPBattle_MainPage.mPVPteambossLevel = difficulty;
        onClickCloseSelectLevel();
        Choice.Choose(PvPBattleGameType.PvPBGT_TeamAttackBoss);
    }

    private int? LevelOf(int difficulty) => Choice.PvPBattleGames?.Find(game => game.GameID == FirstBossGame + difficulty)?.LevelLimitation;

    private void setLevelPartLabels()
    {
        foreach (var (place, label) in mOrderLevelLabels.Index())
        {
            var level = LevelOf(place + 1);
            var isLocked = level > Global.player!.Level;
            label.Text = isLocked ? $"Unlock at \nLv.{level}" : $"Difficulty {place + 1}";
        }
    }
}
