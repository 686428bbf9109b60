namespace Game;

/// <summary>The battles that players fight as a team.</summary>
public sealed class PalyerVsRobotTypeOptionPagePanel : LobbyModePage
{
    public void onMachineFogButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_PlayerVsElectronSiege);

    public void onTeamBossButtonClick() => Message.Instance.sendNotice("Group Fight coming soon.");
}
