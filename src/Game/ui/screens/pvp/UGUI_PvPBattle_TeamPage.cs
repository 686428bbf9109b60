using ClientCore;
using Engine;

namespace Game;

/// <summary>The team that the player is in: who has come, with which heroes, and what its leader may do.</summary>
public sealed partial class UGUI_PvPBattle_TeamPage : LobbyPage
{
    private const float Arrival = 0.2f;

    /// <summary>Whether to start although there is room for others.</summary>
    private Question? doubt;

    public UGUI_PvPBattle_TeamPageTeamMemberTipsGrid[] mTeamPageTeamMemberTipsGrids = null!;

    /// <summary>The buttons of the leader.</summary>
    public SceneObject[] mLeaderOptionButtonObjs = null!;
    public Label mTeamBonusText = null!;

    /// <summary>Beside the button that calls friends, while they may still come.</summary>
    public SceneObject mInvitationText = null!;

    /// <summary>Stands where the leader has his buttons.</summary>
    public SceneObject mMemberText = null!;

    public FightGame.TeamInfo? MyTeamInfo => Stay.Team;

    /// <summary>Shows the team as it is now.</summary>
    public void ShowTeam(FightGame.TeamInfo team)
    {
        Choice.Follow(new LobbyGame(team.GameID));
        var isLeader = team.MasterUUID == Global.player?.UUID;

        // Nobody of an earlier team is seen until the new ones have come.
        if (!Object.IsSwitchedOn)
            Array.ForEach(mTeamPageTeamMemberTipsGrids, static cell => cell.ClearTeamMember());
        Appear();
        if (team.Fighters.Count >= team.MaxFighterPerSide)
            doubt?.Dispose();
        var bonus = team.SiegeRateList.ElementAtOrDefault(team.Fighters.Count - 1);
        mTeamBonusText.SetActive(team.SiegeRateList.Count > 0);
        mTeamBonusText.Text = "Get bonus points according to the number of teammates." + (bonus > 0 ? $" (Current bonus: <color=#FFBA15>x{bonus:0.##}</color>)" : "");
        foreach (var button in mLeaderOptionButtonObjs)
            button.SetActive(isLeader);
        mMemberText.SetActive(!isLeader);
        mInvitationText.SetActive(Stay.IsCalling);
        StopRoutine(nameof(ShowMembers));
        Run(ShowMembers(team, isLeader));
    }

    public void OnReturnBackButtonClick() => Stay.Leave();

    public void OnKickoutTeamMemberButtonClick(UGUI_PvPBattle_TeamPageTeamMemberTipsGrid script)
    {
        if (script.MyFighterInfo is { } member)
            Client?.fgKickTeamMember(member.UUID);
    }

    public void OnSendInvitationButtonClick() => Stay.CallFriends();

    public void OnStartGameButtonClick()
    {
        if (MyTeamInfo is not { } team)
            return;
        if (team.Fighters.Count >= team.MaxFighterPerSide)
        {
            Client?.fgStartQueuing();
            return;
        }

        // Where fellows bring more points, nobody else fills the free places.
        var others = team.SiegeRateList.Count > 0 ? "" : " Others will take the free places.";
        doubt = Message.Instance.Ask($"The team has fewer than {team.MaxFighterPerSide} heroes.{others} Are you sure you want to start?", () => Client?.fgStartQueuing());
    }

    public void OnChangeCardButtonClick() => Lobby.mUGUI_PvPBattle_BattleInfoPage.OnGotoBattleButtonClick();

    /// <summary>The leader comes first, then whoever has come last. New ones appear one after the other.</summary>
    private IEnumerator<Wait?> ShowMembers(FightGame.TeamInfo team, bool isLed)
    {
        FightGame.FighterInfo[] fighters = [.. team.Fighters.AsEnumerable().Reverse().OrderByDescending(fighter => fighter.UUID == team.MasterUUID)];
        foreach (var (place, cell) in mTeamPageTeamMemberTipsGrids.Index())
        {
            var fighter = fighters.ElementAtOrDefault(place);
            if (cell.Attach(fighter, fighter is not null && fighter.UUID == team.MasterUUID, isLed, isClosed: place >= team.MaxFighterPerSide) && fighter is not null)
                yield return Wait.RealSeconds(Arrival);
        }
    }
}
