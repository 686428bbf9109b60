namespace Game;

/// <summary>Offers some kinds of battles. The cards are named as these kinds, and show the level that opens them.</summary>
public abstract class LobbyModePage : LobbyPage
{
    public HubCard[] mModes = null!;

    public void ShowTypeOptionPage()
    {
        foreach (var mode in mModes)
            mode.Show(LobbyKind.All[Enum.Parse<PvPBattleGameType>(mode.Object.Name)].Gate);
        Appear();
    }

    public void OnTeamDestoryTowerButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_TeamDestoryTower);

    /// <param name="RuleDescriptionID">As the rule page numbers its rules.</param>
    public void OnRuleDescriptionButtonClick(int RuleDescriptionID) => Lobby.mUGUI_PvPBattle_RuleDescriptionPage.ShowRuleDescriptionPanel(RuleDescriptionID);

    public void OnExitClick() => Choice.Appear();
}
