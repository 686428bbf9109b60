using ClientCore;
using Engine;

namespace Game;

/// <summary>The battles that players fight as a team.</summary>
public sealed class PalyerVsRobotTypeOptionPagePanel : LobbyModePage
{
    public SceneObject mTeamBossSlectLevelPage = null!;

    /// <summary>The difficulties of the group fight, the easiest first, and what each says of itself.</summary>
    public BossDifficulty[] mLevels = null!;
    public Label[] mOrderLevelLabels = null!;

    /// <summary>The player came for the group fight alone: behind its difficulties lies the main page.</summary>
    internal bool IsForBosses { get; set; }

    public void onMachineFogButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_PlayerVsElectronSiege);

    /// <summary>Offers the difficulties of the group fight, where the world has it.</summary>
    public void onTeamBossButtonClick()
    {
        if (!Choice.Offers(PvPBattleGameType.PvPBGT_TeamAttackBoss))
        {
            Message.Instance.sendNotice("Group Fight coming soon.");
            return;
        }

        if (!FeatureGate.GroupFight.LetPass())
            return;
        ShowTypeOptionPage();
        setLevelPartLabels();
        mTeamBossSlectLevelPage.SetActive(true);
    }

    public void onClickCloseSelectLevel()
    {
        if (IsForBosses)
            OnExitClick();
        else
            mTeamBossSlectLevelPage.SetActive(false);
    }

    public void onClickLevelElement(int difficulty)
    {
        if (Choice.BossGame(difficulty) is not { } game)
        {
            Message.Instance.sendNotice("Not open yet.");
            return;
        }

        if (!GateOf(game).LetPass())
            return;
        UGUI_PvPBattle_MainPage.mPVPteambossLevel = difficulty;
        Choice.Choose(PvPBattleGameType.PvPBGT_TeamAttackBoss);
    }

    protected override void OnDisable() => mTeamBossSlectLevelPage.SetActive(false);

    private static FeatureGate GateOf(FightGame.GameInfo game) =>
        new($"Difficulty {new LobbyGame(game.GameID).Difficulty} opens at Lv.{{0}}.", () => game.LevelLimitation);

    private void setLevelPartLabels()
    {
        foreach (var (place, label) in mOrderLevelLabels.Index())
        {
            var game = Choice.BossGame(place + 1);
            var isLocked = game is not null && !GateOf(game).IsOpen;
            label.Text = isLocked ? $"Unlock at \nLv.{game!.LevelLimitation}" : $"Difficulty {place + 1}";
            mLevels[place].Show(game, isLocked);
        }
    }
}
