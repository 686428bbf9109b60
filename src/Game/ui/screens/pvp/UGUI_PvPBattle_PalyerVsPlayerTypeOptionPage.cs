/*
 * Passes the kind behind a button to Choose of the main page, which checks it and shows its info
 * page, while team against team only gives a notice.
 */
namespace Game;

/// <summary>The battles of players against each other.</summary>
public sealed class UGUI_PvPBattle_PalyerVsPlayerTypeOptionPage : LobbyModePage
{
    public void OnTeamVsTeamButtonClick() => Message.Instance.sendNotice("2v2 coming soon.");

    public void OnSoloBattleButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_SoloBattle);

    public void OnDeathMatchButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_DeathMatch);

    public void OnSingleLineMatchButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_SingleLine);
}
