/*
 * Carries the Herocraft feature between client and server: challenge fights, teams, the knockout
 * match with its bets, the ranks and the rewards. A public method of Client fills a C2S message
 * and gives it to Send; the answer is a separate S2C message. Sync passes a message's fields
 * through a Wire, and the order of its calls is the layout that both ends must share. A private
 * on... method takes one S2C message, the shape that Handlers looks up by parameter type, and
 * unpacks it into an event through Tell. Two replies end in empty methods and raise no event.
 */
namespace ClientCore;

/// <summary>
/// Messages here that only ask derive from Inquiry, while those that act, such as a rush, a fight
/// or a bet, derive from Request. With no fields to pass, it needs no Sync of its own.
/// </summary>
public sealed class C2S_GetHerocraftInfo : Inquiry;

public sealed class C2S_RushHerocraftChallengeTeams : Request;

public sealed class C2S_StartHerocraftFighting : Request
{
    public string HostileUUID = "";
    public List<int> CardIndexList = [];

    public override void Sync(Wire w)
    {
        // Both sizes pass before either body, so each is kept in a local until its body's turn.
        // With a 36-character UUID and three cards the order is 36, 3, the text, then the three
        // numbers.
        var hostileUUID = w.Length8(HostileUUID);
        var cardIndexList = w.Count8(CardIndexList);
        w.Text(ref HostileUUID, hostileUUID);
        w.List(CardIndexList, cardIndexList);
    }
}

public sealed class C2S_FinishHerocraftFighting : Request
{
    public bool Win;
    public string BattleUUID = "";
    public string HostileUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        // Only the length passes here; the text itself waits until after the battle's UUID and the
        // size of the record.
        var hostileUUID = w.Length8(HostileUUID);
        // FixedText is given no length, unlike the text of the hostile UUID, so this string must
        // have the size that both ends expect.
        w.FixedText(ref BattleUUID);
        // A null record stops the sync with a WireException, while an empty array passes as a
        // count of 0. finishHerocraftFighting hands its argument on as it is, so this is where a
        // null is caught.
        var battleData = w.Count32(BattleData ?? throw new WireException("The battle has no record."));
        // The bodies follow in the order of their sizes, text before record. Swapping these two
        // calls would make the other end cut both at the wrong place.
        w.Text(ref HostileUUID, hostileUUID);
        w.Bytes(ref BattleData, battleData);
    }
}

public sealed class C2S_SetHerocraftDefenseTeam : Request
{
    public List<int> CardIndexs = [];

    /// <summary>
    /// Arguments are evaluated before the call, so Count8 passes the number of cards ahead of the
    /// cards themselves. An empty team is a count of 0 with nothing after it.
    /// </summary>
    public override void Sync(Wire w) => w.List(CardIndexs, w.Count8(CardIndexs));
}

public sealed class C2S_GetHerocraftFightingLog : Inquiry;

public sealed class C2S_GetHerocraftKnockoutMatchInfo : Inquiry;

public sealed class C2S_SetHerocraftKnockoutMatchTeam : Request
{
    public List<int> CardIndexs = [];

    public override void Sync(Wire w) => w.List(CardIndexs, w.Count8(CardIndexs));
}

public sealed class C2S_GetHerocraftKnockoutMatchLotteryLog : Inquiry;

public sealed class C2S_BetHerocraftKnockoutMatch : Request
{
    public int GroupID;
    public int Type;
    public string UUID = "";

    public override void Sync(Wire w)
    {
        // GroupID and Type are ints in the class but pass through Byte, so a value must fit in one
        // byte, 0 to 255, to arrive whole.
        w.Byte(ref GroupID);
        w.Byte(ref Type);
        w.Text8(ref UUID);
    }
}

public sealed class C2S_GetHerocraftScoreRewardInfos : Inquiry;

/// <summary>
/// Claims a reward and so is a Request in spite of its Get, whereas
/// C2S_GetHerocraftScoreRewardInfos only lists the rewards and is an Inquiry.
/// </summary>
public sealed class C2S_GetHerocraftScoreReward : Request
{
    public int Para;

    public override void Sync(Wire w) => w.Int32(ref Para);
}

public sealed class C2S_GetHerocraftRank : Inquiry;

/// <summary>
/// An Inquiry with a field, so unlike the bare ones it has a Sync. The reply carries a GroupID as
/// well, which ties the answer to the group.
/// </summary>
public sealed class C2S_GetHerocraftKnockoutMatchGroupInfo : Inquiry
{
    public int GroupID;

    public override void Sync(Wire w) => w.Byte(ref GroupID);
}

public sealed class C2S_GetHerocraftKnockoutMatchBetConfig : Inquiry;

public sealed class C2S_GetHerocraftKnockoutMatchRewards : Inquiry;

public sealed class S2C_GetHerocraftInfo : Reply
{
    public Herocraft.enumHerocraftErr Result;
    /// <summary>
    /// Stays null unless Result is Err_OK, as do the two lists below, so check the result before
    /// using them.
    /// </summary>
    public Herocraft.HerocraftInfo? Info;
    public List<Herocraft.TeamMemBaseInfo>? Team;
    public List<Herocraft.HerocraftChallengeTeamInfo>? ChallengeList;

    public override void Sync(Wire w)
    {
        // Has to come first, because its value decides whether anything else follows.
        w.Enum8(ref Result);
        if (Result != Herocraft.enumHerocraftErr.Err_OK)
            return;
        // The condition is a plain true, because failed results have already returned above.
        w.Record(ref Info, true);
        // Arguments run from left to right: the list is created first, so Count8 gets a list and
        // not null. With the arguments worked out the other way round, a new message would hand it
        // null.
        w.List(Team ??= [], w.Count8(Team));
        w.List(ChallengeList ??= [], w.Count8(ChallengeList));
    }
}

public sealed class S2C_RushHerocraftChallengeTeams : Reply
{
    public Herocraft.enumHerocraftErr Result;
    public List<Herocraft.HerocraftChallengeTeamInfo>? ChallengeList;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // A failed rush leaves ChallengeList null, which sets it apart from a success that brings
        // an empty list.
        if (Result == Herocraft.enumHerocraftErr.Err_OK)
            w.List(ChallengeList ??= [], w.Count8(ChallengeList));
    }
}

public sealed class S2C_StartHerocraftFighting : Reply
{
    public Herocraft.enumHerocraftErr Result;

    /// <summary>Told together with the battle.</summary>
    public string HostileUUID = "";
    /// <summary>
    /// Also serves as the sign of a started fight: onStartHerocraftFighting passes the opponent on
    /// only when this is not null.
    /// </summary>
    public PVPBattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // A refused start ends after the result, leaving HostileUUID as an empty string and
        // BattleData null.
        if (Result != Herocraft.enumHerocraftErr.Err_OK)
            return;
        w.Text8(ref HostileUUID);
        w.Record(ref BattleData, true);
    }
}

public sealed class S2C_FinishHerocraftFighting : Reply
{
    public Herocraft.enumHerocraftErr Result;
    public Herocraft.MsgFinishFighting? Msg;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // There is no early return: Record is called for every result and gets the success test as
        // its condition, which is why Msg is nullable.
        w.Record(ref Msg, Result == Herocraft.enumHerocraftErr.Err_OK);
    }
}

public sealed class S2C_SetHerocraftDefenseTeam : Reply
{
    public Herocraft.enumHerocraftErr Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

/// <summary>
/// Has no fields, so its arrival is all that it tells.
/// </summary>
public sealed class S2C_GetHerocraftFightingLog : Reply;

/// <summary>
/// Brings a rank without a result code, and no C2S message here shares its name, so do not tie it
/// to one particular call.
/// </summary>
public sealed class S2C_UpdateHerocraftRankPos : Reply
{
    public int Rank;

    public override void Sync(Wire w) => w.Int32(ref Rank);
}

public sealed class S2C_GetHerocraftKnockoutMatchInfo : Reply
{
    public Herocraft.enumHerocraftErr Result;
    public Herocraft.MsgKnockmatchBaseInfo? BaseInfo;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Record(ref BaseInfo, Result == Herocraft.enumHerocraftErr.Err_OK);
    }
}

public sealed class S2C_SetHerocraftKnockoutMatchTeam : Reply;

public sealed class S2C_GetHerocraftKnockoutMatchLotteryLog : Reply
{
    /// <summary>
    /// List takes the list itself and not a ref to the field, so a list must be there before Sync
    /// runs. The initialiser sees to that here; the nullable lists of other replies use ??=
    /// instead.
    /// </summary>
    public List<Herocraft.KnockoutMatchLotteryLog> Log = [];

    public override void Sync(Wire w) => w.List(Log, w.Count8(Log));
}

public sealed class S2C_BetHerocraftKnockoutMatch : Reply
{
    public Herocraft.enumHerocraftErr Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetHerocraftScoreRewardInfos : Reply
{
    public int Score;
    public List<Herocraft.MsgHerocraftRewardInfo> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Score);
        w.List(Rewards, w.Count8(Rewards));
    }
}

public sealed class S2C_GetHerocraftScoreReward : Reply
{
    public Herocraft.enumHerocraftErr Result;
    public Herocraft.MsgHerocraftRewardInfo? Info;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Record(ref Info, Result == Herocraft.enumHerocraftErr.Err_OK);
    }
}

public sealed class S2C_GetHerocraftRank : Reply
{
    public List<Herocraft.HerocraftRank> Ranks = [];

    public override void Sync(Wire w) => w.List(Ranks, w.Count8(Ranks));
}

public sealed class S2C_GetHerocraftKnockoutMatchGroupInfo : Reply
{
    public int GroupID;
    public Herocraft.enumHerocraftErr Result;
    public List<Herocraft.KnockmatchPlayerInfo>? ListPlayer;

    public override void Sync(Wire w)
    {
        // GroupID passes ahead of Result, so a failed answer still tells which group it is about.
        w.Byte(ref GroupID);
        w.Enum8(ref Result);
        // A group without players comes as an empty list, a failed answer as null.
        if (Result == Herocraft.enumHerocraftErr.Err_OK)
            w.List(ListPlayer ??= [], w.Count8(ListPlayer));
    }
}

public sealed class S2C_GetHerocraftKnockoutMatchBetConfig : Reply
{
    public List<Herocraft.GuessingConfig> Configs = [];

    public override void Sync(Wire w) => w.List(Configs, w.Count8(Configs));
}

public sealed class S2C_GetHerocraftKnockoutMatchRewards : Reply
{
    /// <summary>By stage.</summary>
    public OrderedDictionary<int, List<Reward>> Rewards = [];

    /// <summary>
    /// The count passes first, then Pairs gets one function for the stage and one for its list of
    /// rewards. The static lambda captures nothing and works on the w it is handed, not on the
    /// parameter of Sync.
    /// </summary>
    public override void Sync(Wire w) =>
        w.Pairs(Rewards, w.Count8(Rewards), static (w, ref stage) => w.Int32(ref stage), Reward.buildList);
}

public partial class Client
{
    /// <summary>
    /// The events hand out a result as a plain int, cast from enumHerocraftErr, so a listener has
    /// to cast before comparing with the enum. Nullable arguments are those that may be missing
    /// after a failure.
    /// </summary>
    public delegate void POnGetHerocraftInfo(int result, Herocraft.HerocraftInfo? info,
        List<Herocraft.TeamMemBaseInfo>? team, List<Herocraft.HerocraftChallengeTeamInfo>? challengeList);
    public delegate void POnRushHerocraftChallengeTeams(int result,
        List<Herocraft.HerocraftChallengeTeamInfo>? challengeList);
    public delegate void POnStartHerocraftFighting(int result, string? hostileUUID, PVPBattleData? battleData);
    public delegate void POnFinishHerocraftFighting(int result, Herocraft.MsgFinishFighting? msg);
    public delegate void POnSetHerocraftDefenseTeam(int result);
    public delegate void POnUpdateHerocraftRankPos(int rank);
    public delegate void POnGetHerocraftKnockoutMatchInfo(int result, Herocraft.MsgKnockmatchBaseInfo? baseInfo);
    public delegate void POnGetHerocraftKnockoutMatchLotteryLog(List<Herocraft.KnockoutMatchLotteryLog> list);
    public delegate void POnBetHerocraftKnockoutMatch(int result);
    public delegate void POnGetHerocraftScoreRewardInfos(int score, List<Herocraft.MsgHerocraftRewardInfo> list);
    public delegate void POnGetHerocraftScoreReward(int result, Herocraft.MsgHerocraftRewardInfo? info);
    public delegate void POnGetHerocraftRank(List<Herocraft.HerocraftRank> list);
    /// <summary>
    /// The result comes before the group here, the reverse of their order in the message. Both are
    /// ints, so the compiler will not notice a swap.
    /// </summary>
    public delegate void POnGetHerocraftKnockoutMatchGroupInfo(int result, int groupID,
        List<Herocraft.KnockmatchPlayerInfo>? listPlayer);
    public delegate void POnGetHerocraftKnockoutMatchBetConfig(List<Herocraft.GuessingConfig> configs);
    public delegate void POnGetHerocraftKnockoutMatchRewards(OrderedDictionary<int, List<Reward>> dic);

    /// <summary>
    /// An event is null while nobody has subscribed, and the on... methods pass it to Tell in that
    /// state too. Subscribe before calling the matching method, or the answer may be missed.
    /// </summary>
    public event POnGetHerocraftInfo? OnGetHerocraftInfo;
    public event POnRushHerocraftChallengeTeams? OnRushHerocraftChallengeTeams;
    public event POnStartHerocraftFighting? OnStartHerocraftFighting;
    public event POnFinishHerocraftFighting? OnFinishHerocraftFighting;
    public event POnSetHerocraftDefenseTeam? OnSetHerocraftDefenseTeam;
    public event POnUpdateHerocraftRankPos? OnUpdateHerocraftRankPos;
    public event POnGetHerocraftKnockoutMatchInfo? OnGetHerocraftKnockoutMatchInfo;
    public event POnGetHerocraftKnockoutMatchLotteryLog? OnGetHerocraftKnockoutMatchLotteryLog;
    public event POnBetHerocraftKnockoutMatch? OnBetHerocraftKnockoutMatch;
    public event POnGetHerocraftScoreRewardInfos? OnGetHerocraftScoreRewardInfos;
    public event POnGetHerocraftScoreReward? OnGetHerocraftScoreReward;
    public event POnGetHerocraftRank? OnGetHerocraftRank;
    public event POnGetHerocraftKnockoutMatchGroupInfo? OnGetHerocraftKnockoutMatchGroupInfo;
    public event POnGetHerocraftKnockoutMatchBetConfig? OnGetHerocraftKnockoutMatchBetConfig;
    public event POnGetHerocraftKnockoutMatchRewards? OnGetHerocraftKnockoutMatchRewards;

    /// <summary>
    /// The bool is Send's own and says nothing of the server's verdict, which comes in the Result
    /// of the reply.
    /// </summary>
    public bool getHerocraftInfo() => Send(new C2S_GetHerocraftInfo());
    public bool rushHerocraftChallengeTeams() => Send(new C2S_RushHerocraftChallengeTeams());
    /// <summary>
    /// The message holds the caller's own list and not a copy, so do not change the list while the
    /// message may still be in use.
    /// </summary>
    public bool startHerocraftFighting(string uuid, List<int> cardIndexList) =>
        Send(new C2S_StartHerocraftFighting { HostileUUID = uuid, CardIndexList = cardIndexList });
    /// <summary>
    /// Takes the opponent before the battle, while the message passes the battle's text first. Both
    /// are strings, so a mix-up would compile; the initialiser therefore matters as the place where
    /// each gets its field.
    /// </summary>
    public bool finishHerocraftFighting(bool win, string hostileUUID, string battleUUID, byte[] battleData) =>
        Send(new C2S_FinishHerocraftFighting
        {
            Win = win,
            HostileUUID = hostileUUID,
            BattleUUID = battleUUID,
            BattleData = battleData,
        });
    public bool setHerocraftDefenseTeam(List<int> cardIndexs) =>
        Send(new C2S_SetHerocraftDefenseTeam { CardIndexs = cardIndexs });
    public bool getHerocraftFightingLog() => Send(new C2S_GetHerocraftFightingLog());
    public bool getHerocraftKnockoutMatchInfo() => Send(new C2S_GetHerocraftKnockoutMatchInfo());
    /// <summary>
    /// The reply to this raises no event, so the caller has only the bool to go by. The same holds
    /// for getHerocraftFightingLog.
    /// </summary>
    public bool setHerocraftKnockoutMatchTeam(List<int> cardIndexs) =>
        Send(new C2S_SetHerocraftKnockoutMatchTeam { CardIndexs = cardIndexs });
    public bool getHerocraftKnockoutMatchLotteryLog() => Send(new C2S_GetHerocraftKnockoutMatchLotteryLog());
    public bool betHerocraftKnockoutMatch(int groupID, int type, string uuid) =>
        Send(new C2S_BetHerocraftKnockoutMatch { GroupID = groupID, Type = type, UUID = uuid });
    public bool getHerocraftScoreRewardInfos() => Send(new C2S_GetHerocraftScoreRewardInfos());
    public bool getHerocraftScoreReward(int para) => Send(new C2S_GetHerocraftScoreReward { Para = para });
    public bool getHerocraftRank() => Send(new C2S_GetHerocraftRank());
    /// <summary>
    /// Says Knockmatch where the message and the event say KnockoutMatch, so search for both
    /// spellings.
    /// </summary>
    public bool getHerocraftKnockmatchGroupInfo(int groupID) =>
        Send(new C2S_GetHerocraftKnockoutMatchGroupInfo { GroupID = groupID });
    public bool getHerocraftKnockoutMatchBetConfig() => Send(new C2S_GetHerocraftKnockoutMatchBetConfig());
    public bool getHerocraftKnockoutMatchRewards() => Send(new C2S_GetHerocraftKnockoutMatchRewards());

    /// <summary>
    /// Handlers picks methods such as this by their single parameter, private ones included, and
    /// not by name. The message type is the key there, so a second method for the same message
    /// would clash with this one.
    /// </summary>
    private void onGetHerocraftInfo(S2C_GetHerocraftInfo m) =>
        Tell(OnGetHerocraftInfo, on => on((int)m.Result, m.Info, m.Team, m.ChallengeList));
    private void onRushHerocraftChallengeTeams(S2C_RushHerocraftChallengeTeams m) =>
        Tell(OnRushHerocraftChallengeTeams, on => on((int)m.Result, m.ChallengeList));
    /// <summary>
    /// The message's HostileUUID is never null by default, so null is put in its place when there
    /// is no battle. A refused start thus gives the code, null and null, and nobody takes an empty
    /// string for an opponent.
    /// </summary>
    private void onStartHerocraftFighting(S2C_StartHerocraftFighting m) =>
        Tell(OnStartHerocraftFighting, on => on((int)m.Result, m.BattleData is null ? null : m.HostileUUID, m.BattleData));
    private void onFinishHerocraftFighting(S2C_FinishHerocraftFighting m) =>
        Tell(OnFinishHerocraftFighting, on => on((int)m.Result, m.Msg));
    private void onSetHerocraftDefenseTeam(S2C_SetHerocraftDefenseTeam m) =>
        Tell(OnSetHerocraftDefenseTeam, on => on((int)m.Result));
    private void onUpdateHerocraftRankPos(S2C_UpdateHerocraftRankPos m) => Tell(OnUpdateHerocraftRankPos, on => on(m.Rank));
    private void onGetHerocraftKnockoutMatchInfo(S2C_GetHerocraftKnockoutMatchInfo m) =>
        Tell(OnGetHerocraftKnockoutMatchInfo, on => on((int)m.Result, m.BaseInfo));
    private void onGetHerocraftKnockoutMatchLotteryLog(S2C_GetHerocraftKnockoutMatchLotteryLog m) =>
        Tell(OnGetHerocraftKnockoutMatchLotteryLog, on => on(m.Log));
    private void onBetHerocraftKnockoutMatch(S2C_BetHerocraftKnockoutMatch m) =>
        Tell(OnBetHerocraftKnockoutMatch, on => on((int)m.Result));
    private void onGetHerocraftScoreRewardInfos(S2C_GetHerocraftScoreRewardInfos m) =>
        Tell(OnGetHerocraftScoreRewardInfos, on => on(m.Score, m.Rewards));
    private void onGetHerocraftScoreReward(S2C_GetHerocraftScoreReward m) =>
        Tell(OnGetHerocraftScoreReward, on => on((int)m.Result, m.Info));
    private void onGetHerocraftRank(S2C_GetHerocraftRank m) => Tell(OnGetHerocraftRank, on => on(m.Ranks));
    private void onGetHerocraftKnockoutMatchGroupInfo(S2C_GetHerocraftKnockoutMatchGroupInfo m) =>
        Tell(OnGetHerocraftKnockoutMatchGroupInfo, on => on((int)m.Result, m.GroupID, m.ListPlayer));
    private void onGetHerocraftKnockoutMatchBetConfig(S2C_GetHerocraftKnockoutMatchBetConfig m) =>
        Tell(OnGetHerocraftKnockoutMatchBetConfig, on => on(m.Configs));
    /// <summary>
    /// The dictionary keeps the stages in the order they were added. Listeners get the message's
    /// own object, so a change made by one is seen by the others.
    /// </summary>
    private void onGetHerocraftKnockoutMatchRewards(S2C_GetHerocraftKnockoutMatchRewards m) =>
        Tell(OnGetHerocraftKnockoutMatchRewards, on => on(m.Rewards));

    /// <summary>
    /// Does nothing with the reply, yet its presence counts: Handlers finds a method for this
    /// message type and Handle returns true, where without it the answer would be false.
    /// </summary>
    private void onGetHerocraftFightingLog(S2C_GetHerocraftFightingLog m)
    {
    }

    /// <summary>
    /// Accepts the reply and drops it, as above, so setting a knockout team is not confirmed by any
    /// event.
    /// </summary>
    private void onSetHerocraftKnockoutMatchTeam(S2C_SetHerocraftKnockoutMatchTeam m)
    {
    }
}
