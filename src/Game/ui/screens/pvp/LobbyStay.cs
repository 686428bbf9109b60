using System.Globalization;
using ClientCore;
using Engine;
using static Game.LobbyStay.Place;

namespace Game;

/// <summary>
/// Where the player stands in the lobby of real-time battles. All that the lobby says of a team arrives here, whether its window is
/// open or not; the pages only draw it.
/// </summary>
public sealed partial class LobbyStay
{
    private const string RememberedTeam = "_LocalPvPTeam.txt";

    /// <summary>What whoever declines says to the friend who has called him. Both read it in their chat, too.</summary>
    private const string Refusal = "I can't join your team now.";
    private const int CallPause = 60;

    private readonly Scope choosing = new();

    /// <summary>The place of the last hero who is on his way into the team.</summary>
    private int lastPlace;
    private bool isAlone;
    private bool hasLookedBack;

    /// <summary>The friend who has called last, until the player is asked.</summary>
    private Call? invitation;

    /// <summary>When friends were called, and into which team. Another team, or another leader, may call at once.</summary>
    private (int Team, string Leader, double Time, bool IsDeclined) called;

    /// <summary>The game of the team that the player has led into his last battle, and whether friends were called into it.</summary>
    private (int Game, bool HasCalled)? led;

    public enum Place
    {
        Outside,

        /// <summary>In a team, or on the way into one.</summary>
        InRoom,
        Searching,
        Leaving,

        /// <summary>A battle was found; from here on it is the matter of <see cref="BattleManager"/>.</summary>
        Found,
    }

    public event Action? Changed;

    public static LobbyStay Instance => Visit.Single<LobbyStay>();

    public Place Where { get; private set; }

    /// <summary>None before the server has told it.</summary>
    public FightGame.TeamInfo? Team { get; private set; }

    /// <summary>The heroes that were chosen, by their indexes; none for those who fought last.</summary>
    public List<int>? HerosIndexList { get; set; }

    public bool IsLeader => IsMe(Team?.MasterUUID);

    /// <summary>The team isn't kept without the search, which begins as soon as the heroes stand in it.</summary>
    public bool IsForSearch => isAlone || !Kind.HasRooms;

    /// <summary>Friends have been called into the team, and nobody has declined.</summary>
    public bool IsCalling => HasCalled && !called.IsDeclined;

    private bool HasCalled => Team is { } team && (called.Team, called.Leader) == (team.TeamIndex, team.MasterUUID);

    private static double Now => Runtime.Current.Clock.RealTime;

    private LobbyKind Kind => LobbyKind.All[Team is null ? PvPBattleGameType.PvPBGT_None : new LobbyGame(Team.GameID).Kind];

    private static Client? Client => GameUpdate.Instance.Client;

    /// <param name="isAlone">Nobody else is waited for.</param>
    public void Open(int game, bool isAlone = false)
    {
        GoIn(isAlone);
        Client?.fgCreateTeam(game, 0);
    }

    public void Join(int team)
    {
        GoIn(isAlone: false);
        Client?.fgJoinTeam(team);
    }

    /// <summary>Calls all friends into the team, unless that was just done.</summary>
    public void CallFriends()
    {
        if (Team is not { } team)
            return;
        if (IsCalling && called.Time + CallPause - Now is > 0 and var left)
        {
            Message.Instance.sendNotice(
                $"There is an interval time of {CallPause} sec between two invitations. Countdown: {UIManager.Instance.ShowTimeBySecond((int)left)}.");
            return;
        }

        GameUpdate.Instance.SendInvitationToPvPBattle(team.GameID, team.TeamIndex);
        called = (team.TeamIndex, team.MasterUUID, Now, IsDeclined: false);
        Changed?.Invoke();
    }

    /// <summary>Sends the chosen heroes into the team, one after the other.</summary>
    public void SetCardInfo()
    {
        if (Team is not { } team)
            return;
        if (HerosIndexList is not { Count: > 0 } heroes)
        {
            GetBattleHeroInfo();
            return;
        }

        var isOpened = IsLeader && team.Fighters is [{ Cards.Count: 0 }];
        lastPlace = Math.Min(heroes.Count, team.MaxHeroPerFigther) - 1;
        for (var place = 0; place <= lastPlace; place++)
        {
            if (isOpened && Kind.LeadsMainTeam)
                Client?.setMainTeam(heroes[place], place);
            Client?.fgSetCard(place, heroes[place]);
        }
    }

    public void StopSearching()
    {
        if (Where == Searching)
            Client?.fgStopQueuing();
    }

    public void Leave()
    {
        if (Where is not (InRoom or Searching))
            return;
        Turn(Leaving);
        Client?.fgLeaveTeam();
    }

    /// <summary>The player is back from the battle. Where the server doesn't know that yet, it tells of the battle when the lobby asks.</summary>
    public void ComeBack()
    {
        if (Where == Found)
            GoOut();
    }

    /// <summary>The player is on the way home. Whoever has led a team opens it again, and calls the friends whom he had called.</summary>
    public void GatherAgain()
    {
        if (Where != Outside || led is not { } last)
            return;
        Open(last.Game);
        led = last;
    }

    /// <summary>
    /// Asks whether the player comes into the team of a friend who has called him, once he is in the city and if it still waits for
    /// him. Whoever has just signed in may have left a battle there, which is offered first.
    /// </summary>
    public void OfferTeam()
    {
        if (!Global.isInCityMap || Where != Outside)
            return;
        if (!hasLookedBack)
            Client?.fgGetCurTeam();
        hasLookedBack = true;
        if (invitation is { } call)
            Client?.fgGetTeam(call.Team.PvPBattleTeamIndex);
    }

    /// <summary>Keeps the choice for the next team that the player comes into without choosing anybody.</summary>
    public static void Remember(IEnumerable<int> heroes) =>
        PlayerFile.Write(RememberedTeam, string.Join('|', heroes.Select(ClientData.CardsData.GetCardByIndex).OfType<Card>().Select(static card => card.ID)));

    private static bool IsMe(string? uuid) => uuid is not null && uuid == Global.player?.UUID;

    private void GoIn(bool isAlone)
    {
        (Team, this.isAlone, led) = (null, isAlone, null);
        Turn(InRoom);
    }

    private void Turn(Place where)
    {
        Where = where;
        Changed?.Invoke();
    }

    private void GoOut()
    {
        Team = null;
        Turn(Outside);
        if (invitation is not null)
            OfferTeam();
    }

    private void EndSearch()
    {
        if (IsForSearch)
            Leave();
        else
            Turn(InRoom);
    }

    private void GetBattleHeroInfo()
    {
        choosing.Dispose();
        choosing.Add(() => ClientData.CardsData.OnGetCards += Choose, () => ClientData.CardsData.OnGetCards -= Choose);
        ClientData.CardsData.getCards(false);

        void Choose(List<Card> cards)
        {
            choosing.Dispose();
            if (Where != InRoom)
                return;
            List<Card> team =
            [
                .. (PlayerFile.Read(RememberedTeam) ?? "").Split('|', '\r').Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var id) ? id : 0)
                    .Select(id => cards.Find(card => card.ID == id)).OfType<Card>(),
            ];
            if (team.Count == 0)
                team = [.. cards.OrderByDescending(static card => card.BattlePoint).Take(1)];
            HerosIndexList = [.. team.Select(static card => card.Index)];
            if (team.Count > 0)
            {
                SetCardInfo();
                return;
            }

            Message.Instance.sendNotice("Please select battle heroes!");
            Leave();
        }
    }

    private void Offer(Call call) => SceneManager.Instance.OnMap.Add(Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = $"{call.Words}. Do you want to accept?",
        IsUnexpected = true,
        nInstanceID = call.Team.PvPBattleTeamIndex,
        callback = (isAccepted, _) =>
        {
            if (isAccepted)
            {
                GameUpdate.Instance.HandleAcceptInvitationToPvPBattle(call.Team);
                return;
            }

            Client?.chat((int)ChatTypes.Channel.C_Private, $"/{call.Friend}/{Refusal}");
        },
        Unanswered = () => invitation ??= call,
    }));

    private void OfferReturn(FightGame.TeamInfo team) => SceneManager.Instance.OnMap.Add(Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = $"Reconnecting to the {NameOf(new LobbyGame(team.GameID).Kind)}. Press Cancel to quit the battle. Press Accept to re-enter the battle.",
        IsUnexpected = true,
        callback = (isAccepted, _) =>
        {
            if (!isAccepted)
            {
                Client?.fgLeaveTeam();
                return;
            }

            // A game that has just been started leads home to that battle's side of the lobby, too.
            Visit.Put(new UGUI_PvPBattleUI.Arguments
            {
                mEnterType = LobbyKind.All[new LobbyGame(team.GameID).Kind].HasRooms ? UGUI_PvPBattleUI.TypeEnter.PvEEnter : UGUI_PvPBattleUI.TypeEnter.PvPEnter,
            });
            Enter(team, team.GameIndex, team.Hostname, team.Hostport, isNew: false);
        },
        Unanswered = () => hasLookedBack = false,
    }));

    private static string NameOf(PvPBattleGameType battle) => battle switch
    {
        PvPBattleGameType.PvPBGT_PlayerVsElectronSiege => "Battle Points Mode Battle",
        PvPBattleGameType.PvPBGT_TeamAttackBoss => "Group Fight",
        _ => "PvP Battlefield",
    };

    /// <param name="team">None for a battle that the player hasn't looked for; the battle server tells its map.</param>
    /// <param name="isNew">The players are shown to each other first.</param>
    private void Enter(FightGame.TeamInfo? team, int index, string host, int port, bool isNew)
    {
        Team = team;
        Turn(Found);
        (Global.mBattleGameMapID, Global.battleGameIndex, Global.svrBattleHostname, Global.svrBattleHostport) = (team?.MapID ?? -1, index, host, port);
        if (team is not null)
        {
            Global.mBattleGameID = team.GameID;
            Client?.fgGetGameRewards(team.GameID);
        }

        BattleManager.Instance.bNewGame = isNew && Kind.Type is not (PvPBattleGameType.PvPBGT_TeamAttackBoss or PvPBattleGameType.PvPBGT_TeamVsTeam);
        BattleManager.Instance.StartBattleNetWork();
    }

    /// <summary>A friend wants the player in his team.</summary>
    private sealed record Call(string Friend, string Words, ChatTypes.WorldTypeNormalMsgPvPInvitation Team);
}
