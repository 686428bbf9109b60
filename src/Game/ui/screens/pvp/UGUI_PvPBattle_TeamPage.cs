using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>The team that the player is in: who has come, with which heroes, and what its leader may do.</summary>
public sealed partial class UGUI_PvPBattle_TeamPage : LobbyPage
{
    private const int InvitationPause = 60;
    private const float Arrival = 0.2f;

    public UGUI_PvPBattle_TeamPageTeamMemberTipsGrid[] mTeamPageTeamMemberTipsGrids = null!;

    /// <summary>The buttons of the leader.</summary>
    public SceneObject[] mLeaderOptionButtonObjs = null!;
    public Label mTeamBonusText = null!;

    /// <summary>The place of the last hero who is on his way into the team.</summary>
    private int lastPlace;

    /// <summary>The player has asked to leave: what the others do doesn't matter any more.</summary>
    private bool isLeaving;
    private double nextInvitation;

    public FightGame.TeamInfo? MyTeamInfo { get; private set; }

    public bool IsInBattleTeam
    {
        get => Global.mPvPTeamIndex >= 0;
        set
        {
            if (!value)
                (Global.mPvPTeamIndex, MyTeamInfo) = (-1, null);
        }
    }

    public bool IsMaster => MyTeamInfo is not null && MyTeamInfo.MasterUUID == Global.player?.UUID;

    /// <summary>Sends the chosen heroes into the team, one after the other.</summary>
    /// <param name="needSetFormation">They become the main team, too.</param>
    public void SetCardInfo(bool needSetFormation)
    {
        if (Choice.HerosIndexList is not { Count: > 0 } heroes)
        {
            Lobby.mUGUI_PvPBattle_BattleInfoPage.GetBattleHeroInfo();
            return;
        }

        lastPlace = Math.Min(heroes.Count, Choice.CurrentGameInfo?.MaxHeroPerFighter ?? 1) - 1;
        for (var place = 0; place <= lastPlace; place++)
        {
            if (needSetFormation)
                Client?.setMainTeam(heroes[place], place);
            Client?.fgSetCard(place, heroes[place]);
        }
    }

    /// <summary>Shows the team as it is now.</summary>
    public void ShowTeam(FightGame.TeamInfo team)
    {
        MyTeamInfo = team;
        Global.mPvPTeamIndex = team.TeamIndex;
        Choice.CurrentPvPBattleGameType = new LobbyGame(team.GameID).Kind;
        if (team.Fighters.Find(IsMe) is { Cards.Count: 0 })
        {
            // Whoever was invited has chosen nobody yet.
            SetCardInfo(false);
            return;
        }

        Appear();
        var bonus = team.SiegeRateList.ElementAtOrDefault(team.Fighters.Count - 1);
        mTeamBonusText.SetActive(team.SiegeRateList.Count > 0);
        mTeamBonusText.Text = "Get bonus points according to the number of teammates." + (bonus > 0 ? $"(Current bonus: <color=#FFBA15>x{bonus:0.##}</color>)" : "");
        foreach (var button in mLeaderOptionButtonObjs)
            button.SetActive(IsMaster);
        StopRoutine(nameof(ShowMembers));
        Run(ShowMembers(team));
    }

    /// <summary>Leaves the team; its answer leads on.</summary>
    public void Leave()
    {
        isLeaving = true;
        Client?.fgLeaveTeam();
    }

    public void OnReturnBackButtonClick() => Leave();

    public void OnKickoutTeamMemberButtonClick(UGUI_PvPBattle_TeamPageTeamMemberTipsGrid script)
    {
        if (script.MyFighterInfo is { } member)
            Client?.fgKickTeamMember(member.UUID);
    }

    public void OnSendInvitationButtonClick()
    {
        if (MyTeamInfo is not { } team)
            return;
        if (nextInvitation > Clock.RealTime)
        {
            Message.Instance.sendNotice(
                $"There is an interval time of {InvitationPause} sec between two invitations. Countdown: {UIManager.Instance.ShowTimeBySecond((int)(nextInvitation - Clock.RealTime))}.");
            return;
        }

        GameUpdate.Instance.SendInvitationToPvPBattle(team.GameID, team.TeamIndex);
        nextInvitation = Clock.RealTime + InvitationPause;
    }

    public void OnStartGameButtonClick()
    {
        if (MyTeamInfo is not { } team)
            return;
        if (team.Fighters.Count >= team.MaxFighterPerSide)
        {
            Client?.fgStartQueuing();
            return;
        }

        Message.Instance.Ask($"The team has less than {team.MaxFighterPerSide} heroes. Are you sure you want to start?", () => Client?.fgStartQueuing());
    }

    public void OnChangeCardButtonClick() => Lobby.mUGUI_PvPBattle_BattleInfoPage.OnGotoBattleButtonClick();

    [Hears]
    public void onFGCreateTeam(SysError result, int teamIndex)
    {
        if (Refusals.Lobby.Tell(result))
        {
            Lobby.AutoFind = false;
            return;
        }

        Enter(teamIndex);
        nextInvitation = 0;
        SetCardInfo(Choice.Kind.LeadsMainTeam);
    }

    [Hears]
    public void onFGJoinTeam(SysError result, int teamIndex)
    {
        if (Refusals.Lobby.Tell(result))
        {
            Lobby.mUGUI_PvPBattle_TeamRoomsPage.Refresh();
            return;
        }

        // What it is about, and that it still lacks the player's heroes, is seen from the team itself.
        Enter(teamIndex);
        Client?.fgGetCurTeam();
    }

    [Hears]
    public void onFGSetCard(SysError result)
    {
        if (isLeaving)
            return;
        if (Refusals.Lobby.Tell(result))
            Leave();
        else if (Client?.Question is not C2S_FG_SetCard { SlotIndex: var place } || place != lastPlace)
            return;
        else if (Choice.Kind.HasRooms && !Lobby.AutoFind)
            Client.fgGetCurTeam();
        else
            Client.fgStartQueuing();
    }

    [Hears]
    public void onFGLeaveTeam(SysError result)
    {
        isLeaving = false;
        if (!Refusals.Lobby.Tell(result))
            Forget();
    }

    [Hears]
    public void onFGKickTeamMember(SysError result)
    {
        if (!Refusals.Lobby.Tell(result))
            Message.Instance.sendNotice("Kicked out");
    }

    [Hears]
    public void onFGNotifyJoinTeam(FightGame.FighterInfo info) => Change(team => team.addFighter(info));

    [Hears]
    public void onFGNotifyLeaveTeam(string uuid)
    {
        if (uuid != Global.player?.UUID)
        {
            Change(team => team.removeFighter(uuid));
            return;
        }

        if (isLeaving || !IsInBattleTeam)
            return;
        Message.Instance.sendNotice("You have left the team.");
        UIManager.Instance.CloseUI("DungeonArrayUI");
        Forget();
    }

    [Hears]
    public void onFGNotifyTeamMasterChanged(string uuid)
    {
        nextInvitation = 0;
        Change(team => team.MasterUUID = uuid);
    }

    [Hears]
    public void onFGNotifyCardChanged(string uuid, int slotIndex, FightGame.CardInfo card) => Change(team =>
    {
        if (team.FightersByUUID.GetValueOrDefault(uuid) is not { } fighter)
            return;
        while (fighter.Cards.Count <= slotIndex)
            fighter.Cards.Add(new FightGame.CardInfo());
        fighter.BattlePoint += card.BattlePoint - fighter.Cards[slotIndex].BattlePoint;
        fighter.Cards[slotIndex] = card;
    });

    private static bool IsMe(FightGame.FighterInfo fighter) => fighter.UUID == Global.player?.UUID;

    private void Enter(int team)
    {
        Global.mPvPTeamIndex = team;
        MyTeamInfo = null;
        isLeaving = false;
    }

    private void Change(Action<FightGame.TeamInfo> change)
    {
        if (isLeaving || MyTeamInfo is not { } team)
            return;
        change(team);
        ShowTeam(team);
    }

    /// <summary>Goes back to where teams are found.</summary>
    private void Forget()
    {
        IsInBattleTeam = Lobby.AutoFind = false;
        Lobby.mUGUI_PvPBattle_SearchPlayerPage.CloseSearchPage();
        foreach (var cell in mTeamPageTeamMemberTipsGrids)
            cell.ClearTeamMember();
        if (!Choice.Kind.HasRooms)
            Choice.HerosIndexList = null;
        else if (Choice.CurrentGameInfo is { } game)
            Client?.fgGetTeams(game.GameID, 0, UGUI_PvPBattleUI.TeamRoomPageCountRoomPerPage);
    }

    /// <summary>The leader comes first, then whoever has come last. New ones appear one after the other.</summary>
    private IEnumerator<Wait?> ShowMembers(FightGame.TeamInfo team)
    {
        FightGame.FighterInfo[] fighters = [.. team.Fighters.AsEnumerable().Reverse().OrderByDescending(fighter => fighter.UUID == team.MasterUUID)];
        foreach (var (place, cell) in mTeamPageTeamMemberTipsGrids.Index())
        {
            var fighter = fighters.ElementAtOrDefault(place);
            if (cell.Attach(fighter, fighter is not null && fighter.UUID == team.MasterUUID, IsMaster, isClosed: place >= team.MaxFighterPerSide) && fighter is not null)
                yield return Wait.RealSeconds(Arrival);
        }
    }
}
