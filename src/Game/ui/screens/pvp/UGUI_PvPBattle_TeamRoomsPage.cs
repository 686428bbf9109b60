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

    private readonly List<UGUI_PvPBattle_TeamRoomsTipsGrid> rows = [];
    private int mCurRoomStartIndex;
    private int mCurCanGetTeamMaxNum;
    private double mNextAutoRefreshRoomTime;

    /// <summary>The question whose answer is shown. The page asks it again by itself, which leads nobody here.</summary>
    private Request? shown;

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
        UIManager.Instance.TellOnce();
        if (Lobby.DetectionIsInTeam() || shown is not null && Client?.Question == shown && !Object.IsSwitchedOn)
            return;
        shown = Client?.Question;
        (mCurRoomStartIndex, mCurCanGetTeamMaxNum) = (curIndex, maxNum);
        mNextAutoRefreshRoomTime = Clock.RealTime + LookAgain;
        if (curIndex > 0 && teams.Count == 0)
        {
            Ask(0);
            return;
        }

        mNobody.SetActive(teams.Count == 0);

        // Rows stay, or one would be gone from under a press or a drag.
        UIManager.Instance.Fill(rows, mRoomElement.Object, [.. teams.Index()], static (row, team) =>
        {
            row.Object.Name = $"room{team.Index:D2}";
            row.Attach(team.Item);
        });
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
        if (shown is null || Clock.RealTime < mNextAutoRefreshRoomTime)
            return;
        mNextAutoRefreshRoomTime = Clock.RealTime + LookAgain;
        Client?.Send(shown);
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
