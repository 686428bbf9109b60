namespace Game;

/// <summary>Offers some kinds of battles. The cards are named as these kinds, and show the level that opens them; those that the server doesn't have now are grey.</summary>
public abstract class LobbyModePage : LobbyPage
{
    public HubCard[] mModes = null!;

    public void ShowTypeOptionPage()
    {
        foreach (var mode in mModes)
        {
            var kind = Enum.Parse<PvPBattleGameType>(mode.Object.Name);
            mode.Show(LobbyKind.All[kind].Gate, isOver: !Choice.Offers(kind));
        }

        Appear();
    }

    public void OnTeamDestoryTowerButtonClick() => Choice.Choose(PvPBattleGameType.PvPBGT_TeamDestoryTower);

    /// <param name="RuleDescriptionID">As the rule page numbers its rules.</param>
    public void OnRuleDescriptionButtonClick(int RuleDescriptionID) => Lobby.mUGUI_PvPBattle_RuleDescriptionPage.ShowRuleDescriptionPanel(RuleDescriptionID);

    public void OnExitClick() => Choice.Appear();
}
