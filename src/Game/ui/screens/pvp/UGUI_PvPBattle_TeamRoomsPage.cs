using ClientCore;
using Engine;

namespace Game;

/// <summary>The teams that look for others, a page at a time.</summary>
public sealed partial class UGUI_PvPBattle_TeamRoomsPage : LobbyPage
{
    private const int RoomsOfAPage = UGUI_PvPBattleUI.TeamRoomPageCountRoomPerPage;
    private const double LookAgain = 5;

    public GridLayout mRoomGrid = null!;
    public UGUI_PvPBattle_TeamRoomsTipsGrid mRoomElement = null!;
    public Label mNobody = null!;

    private int mCurRoomStartIndex;
    private int mCurCanGetTeamMaxNum;
    private double mNextAutoRefreshRoomTime;

    /// <summary>Goes on to the next page, after the last one to the first.</summary>
    public void OnRefreshTeamsInfoButtonClick()
    {
        var next = mCurRoomStartIndex + RoomsOfAPage;
        Ask(next < mCurCanGetTeamMaxNum ? next : 0);
    }

    public void OnJoinTeamButtonClick(UGUI_PvPBattle_TeamRoomsTipsGrid TeamRoomsTipsGridScript)
    {
        if (TeamRoomsTipsGridScript.MyTeamInfo is { } team)
            Stay.Join(team.TeamIndex);
    }

    public void OnCreateNewRoomButtonClick() => Open(isAlone: false);

    /// <summary>Opens a team that doesn't wait for others.</summary>
    public void OnAutoJoinTeamButtonClick() => Open(isAlone: true);

    public void OnClickExit()
    {
        Stay.HerosIndexList = null;
        Lobby.mUGUI_PvPBattle_BattleInfoPage.ShowInfoPage();
    }

    /// <summary>Looks at the same page again, or comes back to the first.</summary>
    public void Refresh() => Ask(Object.IsSwitchedOn ? mCurRoomStartIndex : 0);

    [Hears]
    public void onFGGetTeams(int curIndex, int maxNum, List<FightGame.TeamInfo> teams)
    {
        if (Lobby.DetectionIsInTeam())
            return;
        (mCurRoomStartIndex, mCurCanGetTeamMaxNum) = (curIndex, maxNum);
        mNextAutoRefreshRoomTime = Clock.RealTime + LookAgain;
        if (curIndex > 0 && teams.Count == 0)
        {
            Ask(0);
            return;
        }

        mNobody.SetActive(teams.Count == 0);
        UIManager.Instance.Fill(mRoomGrid, mRoomElement.Object, "room", teams, static (UGUI_PvPBattle_TeamRoomsTipsGrid row, FightGame.TeamInfo team) => row.Attach(team));
        Appear();
    }

    [Hears]
    public void onFGQuickJoin(bool ok)
    {
        if (ok)
            return;
        Message.Instance.sendNotice("No available rooms now! Please try again later.");
        Refresh();
    }

    protected override void OnFrame()
    {
        if (mCurCanGetTeamMaxNum > 0 || Clock.RealTime < mNextAutoRefreshRoomTime)
            return;
        mNextAutoRefreshRoomTime = Clock.RealTime + LookAgain;
        Refresh();
    }

    private void Open(bool isAlone)
    {
        if (Choice.CurrentGameInfo is { } game)
            Stay.Open(game.GameID, isAlone);
    }

    private void Ask(int from)
    {
        if (Choice.CurrentGameInfo is { } game)
            Client?.fgGetTeams(game.GameID, from, RoomsOfAPage);
    }
}
