/*
 * Carries the traffic of the fight game lobby: finding games and teams, forming a team and setting
 * its cards, queuing for a match, and rankings and rewards. The fg methods of Client fill a C2S
 * message and hand it to Send, and private handlers pass each S2C message to the matching event
 * through Tell. The Notify messages answer none of those calls, so subscribers must be ready for
 * them at any time. Neither the team nor the queue is remembered here: whoever listens has to keep
 * its own picture, from the answers and the notices together.
 */
namespace ClientCore;

/// <summary>
/// Has no fields and no Sync of its own, so one such inquiry has the same Subject as the next.
/// </summary>
public sealed class C2S_FG_GetGames : Inquiry;

public sealed class C2S_FG_GetGame : Inquiry
{
    public int GameID;

    public override void Sync(Wire w) => w.Int32(ref GameID);
}

/// <summary>
/// Asks for one page of a game's teams: up to Num of them from CurIndex on. Both numbers are part
/// of the Subject, so the page of 10 from 0 and the page of 10 from 10 count as different
/// questions.
/// </summary>
public sealed class C2S_FG_GetTeams : Inquiry
{
    public int GameID;
    public int CurIndex;
    public int Num;

    public override void Sync(Wire w)
    {
        w.Int32(ref GameID);
        w.Int32(ref CurIndex);
        w.Int32(ref Num);
    }
}

public sealed class C2S_FG_GetTeam : Inquiry
{
    public int TeamIndex;

    public override void Sync(Wire w) => w.Int32(ref TeamIndex);
}

/// <summary>
/// Carries no index, unlike C2S_FG_GetTeam, so the server has to tell the team from who is asking.
/// </summary>
public sealed class C2S_FG_GetCurTeam : Inquiry;

public sealed class C2S_FG_CreateTeam : Request
{
    public int GameID;
    public int Para;

    public override void Sync(Wire w)
    {
        w.Int32(ref GameID);
        w.Int32(ref Para);
    }
}

public sealed class C2S_FG_JoinTeam : Request
{
    public int TeamIndex;

    public override void Sync(Wire w) => w.Int32(ref TeamIndex);
}

public sealed class C2S_FG_LeaveTeam : Request;

public sealed class C2S_FG_KickTeamMember : Request
{
    /// <summary>
    /// Members are named by UUID, here as in the Notify messages, and not by their place in the
    /// team. Text8 sends an 8-bit length before the text, which limits how long it can be.
    /// </summary>
    public string UUID = "";

    public override void Sync(Wire w) => w.Text8(ref UUID);
}

public sealed class C2S_FG_SetCard : Request
{
    /// <summary>
    /// Goes as one byte, so it has to lie between 0 and 255, while CardIndex has the full 32 bits.
    /// </summary>
    public int SlotIndex;
    public int CardIndex;

    public override void Sync(Wire w)
    {
        w.Byte(ref SlotIndex);
        w.Int32(ref CardIndex);
    }
}

public sealed class C2S_FG_StartQueuing : Request;

public sealed class C2S_FG_StopQueuing : Request;

public sealed class C2S_FG_GetRankInfo : Inquiry
{
    public int StartIndex;
    public int Num;

    public override void Sync(Wire w)
    {
        w.Int32(ref StartIndex);
        w.Int32(ref Num);
    }
}

public sealed class C2S_FG_QuickJoin : Request
{
    public int GameID;

    public override void Sync(Wire w) => w.Int32(ref GameID);
}

public sealed class C2S_FG_GetGameRewards : Inquiry
{
    public int GameID;

    public override void Sync(Wire w) => w.Int32(ref GameID);
}

public sealed class S2C_FG_GetGames : Reply
{
    public bool Open;
    public FightGame.PersonInfo PersonInfo = new();
    public List<FightGame.OpenTime> Times = [];
    public List<FightGame.GameInfo> Games = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Open);
        // Both counts come first, then PersonInfo, and then the lists in the opposite order to
        // their counts. With 2 times and 3 games the wire holds 2, 3, the person, three games, two
        // times. Pairing each count with its list by position would mix the two up.
        var times = w.Count32(Times);
        var games = w.Count32(Games);
        w.Record(ref PersonInfo);
        w.List(Games, games);
        w.List(Times, times);
    }
}

public sealed class S2C_FG_GetGame : Reply
{
    public FightGame.GameInfo? Game;

    /// <summary>
    /// Has runs first, being an argument, and tells whether a record follows. Without one Game is
    /// null, so subscribers must test it before use.
    /// </summary>
    public override void Sync(Wire w) => w.Record(ref Game, w.Has(Game));
}

public sealed class S2C_FG_GetTeams : Reply
{
    public int CurIndex;

    /// <summary>The number of all rooms; the reply holds one page of them.</summary>
    public int MaxNum;
    public List<FightGame.TeamInfo> Teams = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CurIndex);
        // The count of this page comes before MaxNum, its entries after it. For a page of 10 out
        // of 57 rooms, from 20 on, the wire holds 20, 10, 57 and then ten teams. Both numbers are
        // 32 bits wide, so swapping these lines would still run, but with the wrong number of
        // teams.
        var teams = w.Count32(Teams);
        w.Int32(ref MaxNum);
        w.List(Teams, teams);
    }
}

public sealed class S2C_FG_GetTeam : Reply
{
    public FightGame.TeamInfo? Team;

    public override void Sync(Wire w) => w.Record(ref Team, w.Has(Team));
}

public sealed class S2C_FG_GetCurTeam : Reply
{
    /// <summary>
    /// Null has to be expected as a normal answer, as a player can ask without being in a team.
    /// </summary>
    public FightGame.TeamInfo? Team;

    public override void Sync(Wire w) => w.Record(ref Team, w.Has(Team));
}

public sealed class S2C_FG_CreateTeam : Reply
{
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Sent with a refusal as well, so look at Result before using the index.
    /// </summary>
    public int TeamIndex;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref TeamIndex);
    }
}

public sealed class S2C_FG_JoinTeam : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int TeamIndex;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref TeamIndex);
    }
}

public sealed class S2C_FG_LeaveTeam : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_FG_KickTeamMember : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_FG_SetCard : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

/// <summary>
/// Answers only the wish to queue. How the queue goes on is told by S2C_FG_NotifyQueuing, and its
/// end by S2C_FG_NotifyQueuingFinished.
/// </summary>
public sealed class S2C_FG_StartQueuing : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_FG_StopQueuing : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_FG_GetRankInfo : Reply
{
    public int StartIndex;
    public List<FightGame.RankInfo> RankInfos = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref StartIndex);
        var rankInfos = w.Count32(RankInfos);
        // Four bytes that the client doesn't keep lie between the count and the entries. Without
        // this step the first entry would be read four bytes too early, and all later ones with
        // it.
        w.Skip(4);
        w.List(RankInfos, rankInfos);
    }
}

public sealed class S2C_FG_QuickJoin : Reply
{
    /// <summary>
    /// Tells only whether it worked. Which team it led to has to be asked for, as with
    /// fgGetCurTeam.
    /// </summary>
    public bool Ok;

    public override void Sync(Wire w) => w.Bool(ref Ok);
}

/// <summary>
/// Brings the whole fighter, so a listener can add the newcomer without asking for the team again.
/// S2C_FG_NotifyLeaveTeam needs no more than the UUID to take one out.
/// </summary>
public sealed class S2C_FG_NotifyJoinTeam : Reply
{
    public FightGame.FighterInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_FG_NotifyLeaveTeam : Reply
{
    public string UUID = "";

    public override void Sync(Wire w) => w.Text8(ref UUID);
}

public sealed class S2C_FG_NotifyTeamMasterChanged : Reply
{
    public string UUID = "";

    public override void Sync(Wire w) => w.Text8(ref UUID);
}

public sealed class S2C_FG_NotifyCardChanged : Reply
{
    public string UUID = "";
    public int SlotIndex;
    public FightGame.CardInfo Card = new();

    public override void Sync(Wire w)
    {
        // The length of the UUID stands apart from its text, with the slot between them, so Text8
        // can't be used. For the UUID "ab" and slot 1 the wire holds 2, 1, the two letters and
        // then the card.
        var uuid = w.Length8(UUID);
        w.Byte(ref SlotIndex);
        w.Text(ref UUID, uuid);
        w.Record(ref Card);
    }
}

public sealed class S2C_FG_NotifyQueuing : Reply
{
    public FightGame.QueuingStatus Status;

    public override void Sync(Wire w) => w.Enum8(ref Status);
}

public sealed class S2C_FG_NotifyQueuingFinished : Reply
{
    public bool Ok;
    public int GameIndex;
    public string Hostname = "";
    public int Hostport;

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        // Only the length comes here; the port and the game index follow, and the text of the host
        // name is last. The length must wait in a local, or Text wouldn't know where the name
        // ends.
        var hostname = w.Length8(Hostname);
        w.Int32(ref Hostport);
        w.Int32(ref GameIndex);
        w.Text(ref Hostname, hostname);
    }
}

public sealed class S2C_FG_NotifyGameFinished : Reply
{
    public FightGame.GameResult Result = new();

    public override void Sync(Wire w) => w.Record(ref Result);
}

public sealed class S2C_FG_GetGameRewards : Reply
{
    public int GameID;
    public List<Reward> WinRewards = [];
    public List<Reward> LoseRewards = [];
    /// <summary>
    /// Keeps its entries in the order they were added, unlike a plain Dictionary, which promises no
    /// order to those who go through it.
    /// </summary>
    public OrderedDictionary<int, List<Reward>> SiegeRewards = [];
    public OrderedDictionary<int, List<Reward>> SeasonRewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref GameID);
        // The counts put lose before win, but the lists below put win before lose. With 1 reward
        // for losing and 2 for winning, the wire starts its counts with 1, 2, and then brings the
        // two for winning before the one for losing. All four counts come before the first list.
        var loseRewards = w.Count32(LoseRewards);
        var winRewards = w.Count32(WinRewards);
        var siegeRewards = w.Count32(SiegeRewards);
        var seasonRewards = w.Count32(SeasonRewards);
        w.List(WinRewards, winRewards, Reward.build);
        w.List(LoseRewards, loseRewards, Reward.build);
        SyncLists(w, SiegeRewards, siegeRewards);
        SyncLists(w, SeasonRewards, seasonRewards);
    }

    /// <summary>
    /// Syncs a set of reward lists, each under a number. The caller has already dealt with the
    /// count of pairs, but each list brings its own. Two pairs, key 1 with three rewards and key 5
    /// with none, go as 1, 3, the three rewards, 5, 0. The lambdas are static, so they use the w
    /// they are given and capture nothing.
    /// </summary>
    private static void SyncLists(Wire w, OrderedDictionary<int, List<Reward>> lists, int count) =>
        w.Pairs(lists, count, static (w, ref key) => w.Int32(ref key), static (w, ref rewards) =>
        {
            // There may be no list yet for a pair that is being read, and Count32 and List need
            // one to work on. A list that is already there is kept.
            rewards ??= [];
            w.List(rewards, w.Count32(rewards), Reward.build);
        });
}

public partial class Client
{
    public delegate void PFGGetGames(bool open, FightGame.PersonInfo personInfo, List<FightGame.OpenTime> times,
        List<FightGame.GameInfo> games);
    public delegate void PFGGetGame(FightGame.GameInfo? game);
    /// <summary>
    /// Here maxNum is the number of all rooms, while the maxNum given to fgGetTeams is the most
    /// that one page should hold.
    /// </summary>
    public delegate void PFGGetTeams(int curIndex, int maxNum, List<FightGame.TeamInfo> teams);
    public delegate void PFGGetTeam(FightGame.TeamInfo? team);
    public delegate void PFGGetCurTeam(FightGame.TeamInfo? team);
    public delegate void PFGCreateTeam(SysError result, int teamIndex);
    public delegate void PFGJoinTeam(SysError result, int teamIndex);
    public delegate void PFGLeaveTeam(SysError result);
    public delegate void PFGKickTeamMember(SysError result);
    public delegate void PFGSetCard(SysError result);
    public delegate void PFGStartQueuing(SysError result);
    public delegate void PFGStopQueuing(SysError result);
    /// <summary>
    /// Here maxNum is the number of entries in this reply, not a total as in PFGGetTeams.
    /// </summary>
    public delegate void PFGGetRankInfo(int startIndex, int maxNum, List<FightGame.RankInfo> rankInfos);
    public delegate void PFGQuickJoin(bool ok);
    public delegate void PFGNotifyJoinTeam(FightGame.FighterInfo info);
    public delegate void PFGNotifyLeaveTeam(string uuid);
    public delegate void PFGNotifyTeamMasterChanged(string uuid);
    public delegate void PFGNotifyCardChanged(string uuid, int slotIndex, FightGame.CardInfo card);
    public delegate void PFGNotifyQueuing(FightGame.QueuingStatus status);
    /// <summary>
    /// Takes the game index before the host and the port last, an order that differs from the wire.
    /// Both indices and ports are ints, so the compiler won't notice a swap.
    /// </summary>
    public delegate void PFGNotifyQueuingFinished(bool ok, int gameIndex, string hostname, int hostport);
    public delegate void PFGNotifyGameFinished(FightGame.GameResult result);
    public delegate void PFGGetGameRewards(int gameID, List<Reward> winRewards, List<Reward> loseRewards,
        OrderedDictionary<int, List<Reward>> siegeRewards, OrderedDictionary<int, List<Reward>> seasonRewards);

    public event PFGGetGames? OnFGGetGames;
    public event PFGGetGame? OnFGGetGame;
    public event PFGGetTeams? OnFGGetTeams;
    public event PFGGetTeam? OnFGGetTeam;
    public event PFGGetCurTeam? OnFGGetCurTeam;
    public event PFGCreateTeam? OnFGCreateTeam;
    public event PFGJoinTeam? OnFGJoinTeam;
    public event PFGLeaveTeam? OnFGLeaveTeam;
    public event PFGKickTeamMember? OnFGKickTeamMember;
    public event PFGSetCard? OnFGSetCard;
    public event PFGStartQueuing? OnFGStartQueuing;
    public event PFGStopQueuing? OnFGStopQueuing;
    public event PFGGetRankInfo? OnFGGetRankInfo;
    public event PFGQuickJoin? OnFGQuickJoin;
    /// <summary>
    /// From here to OnFGNotifyGameFinished the events come without a call to ask for them, so
    /// subscribe before joining or queuing, or early notices are missed.
    /// </summary>
    public event PFGNotifyJoinTeam? OnFGNotifyJoinTeam;
    public event PFGNotifyLeaveTeam? OnFGNotifyLeaveTeam;
    public event PFGNotifyTeamMasterChanged? OnFGNotifyTeamMasterChanged;
    public event PFGNotifyCardChanged? OnFGNotifyCardChanged;
    public event PFGNotifyQueuing? OnFGNotifyQueuing;
    public event PFGNotifyQueuingFinished? OnFGNotifyQueuingFinished;
    public event PFGNotifyGameFinished? OnFGNotifyGameFinished;
    public event PFGGetGameRewards? OnFGGetGameRewards;

    public bool fgGetGames() => Send(new C2S_FG_GetGames());
    public bool fgGetGame(int gameID) => Send(new C2S_FG_GetGame { GameID = gameID });
    /// <summary>
    /// The names change on the way: startIndex becomes CurIndex and maxNum becomes Num. To go on
    /// after a page of 10 from 0, call it with 10 and 10, until startIndex reaches the total that
    /// the event reports.
    /// </summary>
    public bool fgGetTeams(int gameID, int startIndex, int maxNum) =>
        Send(new C2S_FG_GetTeams { GameID = gameID, CurIndex = startIndex, Num = maxNum });
    public bool fgGetTeam(int teamIndex) => Send(new C2S_FG_GetTeam { TeamIndex = teamIndex });
    public bool fgGetCurTeam() => Send(new C2S_FG_GetCurTeam());
    public bool fgCreateTeam(int gameID, int para) => Send(new C2S_FG_CreateTeam { GameID = gameID, Para = para });
    public bool fgJoinTeam(int teamIndex) => Send(new C2S_FG_JoinTeam { TeamIndex = teamIndex });
    public bool fgLeaveTeam() => Send(new C2S_FG_LeaveTeam());
    public bool fgKickTeamMember(string uuid) => Send(new C2S_FG_KickTeamMember { UUID = uuid });
    public bool fgSetCard(int slotIndex, int cardIndex) =>
        Send(new C2S_FG_SetCard { SlotIndex = slotIndex, CardIndex = cardIndex });
    /// <summary>
    /// Takes no team or game, so the server has to go by the team the player is in.
    /// </summary>
    public bool fgStartQueuing() => Send(new C2S_FG_StartQueuing());
    public bool fgStopQueuing() => Send(new C2S_FG_StopQueuing());
    public bool fgGetRankInfo(int startIndex, int num) =>
        Send(new C2S_FG_GetRankInfo { StartIndex = startIndex, Num = num });
    public bool fgQuickJoin(int gameID) => Send(new C2S_FG_QuickJoin { GameID = gameID });
    public bool fgGetGameRewards(int gameID) => Send(new C2S_FG_GetGameRewards { GameID = gameID });

    private void onFGGetGames(S2C_FG_GetGames m) => Tell(OnFGGetGames, on => on(m.Open, m.PersonInfo, m.Times, m.Games));
    private void onFGGetGame(S2C_FG_GetGame m) => Tell(OnFGGetGame, on => on(m.Game));
    private void onFGGetTeams(S2C_FG_GetTeams m) => Tell(OnFGGetTeams, on => on(m.CurIndex, m.MaxNum, m.Teams));
    private void onFGGetTeam(S2C_FG_GetTeam m) => Tell(OnFGGetTeam, on => on(m.Team));
    private void onFGGetCurTeam(S2C_FG_GetCurTeam m) => Tell(OnFGGetCurTeam, on => on(m.Team));
    private void onFGCreateTeam(S2C_FG_CreateTeam m) => Tell(OnFGCreateTeam, on => on(m.Result, m.TeamIndex));
    private void onFGJoinTeam(S2C_FG_JoinTeam m) => Tell(OnFGJoinTeam, on => on(m.Result, m.TeamIndex));
    private void onFGLeaveTeam(S2C_FG_LeaveTeam m) => Tell(OnFGLeaveTeam, on => on(m.Result));
    private void onFGKickTeamMember(S2C_FG_KickTeamMember m) => Tell(OnFGKickTeamMember, on => on(m.Result));
    private void onFGSetCard(S2C_FG_SetCard m) => Tell(OnFGSetCard, on => on(m.Result));
    private void onFGStartQueuing(S2C_FG_StartQueuing m) => Tell(OnFGStartQueuing, on => on(m.Result));
    private void onFGStopQueuing(S2C_FG_StopQueuing m) => Tell(OnFGStopQueuing, on => on(m.Result));
    /// <summary>
    /// The second value is counted from the list that arrived: ten entries from 20 on are passed as
    /// 20, 10 and the list.
    /// </summary>
    private void onFGGetRankInfo(S2C_FG_GetRankInfo m) =>
        Tell(OnFGGetRankInfo, on => on(m.StartIndex, m.RankInfos.Count, m.RankInfos));
    private void onFGQuickJoin(S2C_FG_QuickJoin m) => Tell(OnFGQuickJoin, on => on(m.Ok));
    private void onFGNotifyJoinTeam(S2C_FG_NotifyJoinTeam m) => Tell(OnFGNotifyJoinTeam, on => on(m.Info));
    private void onFGNotifyLeaveTeam(S2C_FG_NotifyLeaveTeam m) => Tell(OnFGNotifyLeaveTeam, on => on(m.UUID));
    private void onFGNotifyTeamMasterChanged(S2C_FG_NotifyTeamMasterChanged m) =>
        Tell(OnFGNotifyTeamMasterChanged, on => on(m.UUID));
    private void onFGNotifyCardChanged(S2C_FG_NotifyCardChanged m) =>
        Tell(OnFGNotifyCardChanged, on => on(m.UUID, m.SlotIndex, m.Card));
    private void onFGNotifyQueuing(S2C_FG_NotifyQueuing m) => Tell(OnFGNotifyQueuing, on => on(m.Status));
    /// <summary>
    /// Passed on whether or not Ok is set, so subscribers check it before they use the host and
    /// port.
    /// </summary>
    private void onFGNotifyQueuingFinished(S2C_FG_NotifyQueuingFinished m) =>
        Tell(OnFGNotifyQueuingFinished, on => on(m.Ok, m.GameIndex, m.Hostname, m.Hostport));
    private void onFGNotifyGameFinished(S2C_FG_NotifyGameFinished m) => Tell(OnFGNotifyGameFinished, on => on(m.Result));
    /// <summary>
    /// The lists and dictionaries are those of the message itself, shared by all subscribers, so
    /// treat them as read-only or copy them first.
    /// </summary>
    private void onFGGetGameRewards(S2C_FG_GetGameRewards m) =>
        Tell(OnFGGetGameRewards, on => on(m.GameID, m.WinRewards, m.LoseRewards, m.SiegeRewards, m.SeasonRewards));
}
