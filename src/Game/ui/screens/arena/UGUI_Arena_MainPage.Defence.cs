using ClientCore;
using Engine;

namespace Game;

// The heroes who keep the player's place.
public partial class UGUI_Arena_MainPage
{
    public UGUI_HeroCard[] mDefensiveTeamInfos = null!;
    public SceneObject mFirstTeamSelect = null!;
    public SceneObject mSupprotTeamSelect = null!;
    public Label mBattlePointLabel = null!;

    /// <summary>The first half of the team is shown, not those behind it.</summary>
    private bool mIsFirstDefenceTeam = true;

    public void onClickSetTeam()
    {
        // The team is known from the page here, so that the window begins with it.
        UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments { Errand = new ArenaDefenceErrand() });
    }

    public void setFirstTeam(bool isFirst)
    {
        mIsFirstDefenceTeam = isFirst;
        mFirstTeamSelect.SetActive(isFirst);
        mSupprotTeamSelect.SetActive(!isFirst);
        showDefenceTeam();
    }

    [Hears]
    public void onSetArenaTeam(bool ok)
    {
        if (!ok)
        {
            Message.Instance.sendNotice("System error");
            return;
        }

        UIManager.Instance.CloseUI("DungeonArrayUI");
        Client?.getArenaTeam();
        Message.Instance.sendNotice("Set successfully.");
    }

    /// <summary>Whoever has set no defence is defended by the main team.</summary>
    [Hears(nameof(Client.OnGetMainTeam))]
    private void OnMainTeam(List<Player.MainTeamSlotInfo> infos, int formation, int formations) => Client?.getArenaTeam();

    [Hears]
    public void onGetArenaTeam(Team team)
    {
        Global.arenaTeam = team;
        showDefenceTeam();
        mBattlePointLabel.Text = $"{team.Cards.Sum(static card => card.BattlePoint):N0}";
    }

    private void showDefenceTeam()
    {
        var first = mIsFirstDefenceTeam ? 0 : mDefensiveTeamInfos.Length;
        foreach (var (slot, cell) in mDefensiveTeamInfos.Index())
            cell.ShowDefender(Global.arenaTeam?.Cards.ElementAtOrDefault(first + slot));
    }

    private void ClearDefence()
    {
        foreach (var cell in mDefensiveTeamInfos)
            cell.SetActive(false);
    }
}
