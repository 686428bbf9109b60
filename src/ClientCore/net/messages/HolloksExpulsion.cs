/*
 * Does the messaging for the Holloks expulsion: boss battles and raids, rankings, bought
 * challenges, and the rewards for scores and killed bosses. Public methods of Client build the
 * requests, and only the one that ends a battle tests its input before sending. Replies go to
 * private on... methods, which spread their fields over the arguments of an event. A reply with a
 * result code still passes its other fields after a failure, so each Sync has to run through its
 * whole sequence; only the battle data of a start depends on the result. Nothing is stored here
 * between a request and its reply.
 */
namespace ClientCore;

public sealed class C2S_GetHolloksExpulsionInfo : Inquiry;

public sealed class C2S_StartHolloksExpulsionBattle : Request
{
    public List<int> CardIndex = [];

    public override void Sync(Wire w) => w.List(CardIndex, w.Count8(CardIndex));
}

public sealed class C2S_FinishHolloksExpulsionBattle : Request
{
    public bool Win;
    public long TotalDamage;
    public string BattleUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        // Kept until the damage and the record's size have passed. With a 36-character UUID and a
        // record of 500 bytes the order is the win flag, 36, the damage, 500, the text, then the
        // bytes.
        var battleUUID = w.Length8(BattleUUID);
        w.Int64(ref TotalDamage);
        // finishHolloksExpulsionBattle has already turned a missing record into an empty array, so
        // that case passes as a count of 0.
        var battleData = w.Count32(BattleData);
        // The text goes with a length of its own, where C2S_FinishHerocraftFighting uses FixedText
        // for its battle UUID, so the two layouts are not interchangeable.
        w.Text(ref BattleUUID, battleUUID);
        w.Bytes(ref BattleData, battleData);
    }
}

public sealed class C2S_GetHolloksExpulsionScoreRewardsInfo : Inquiry;

/// <summary>
/// Score says which reward is claimed; S2C_GetHolloksExpulsionScoreRewardsInfo lists the rewards by
/// score.
/// </summary>
public sealed class C2S_ObtainHolloksExpulsionScoreRewards : Request
{
    public int Score;

    public override void Sync(Wire w) => w.Int32(ref Score);
}

public sealed class C2S_GetHolloksExpulsionRankingInfo : Inquiry
{
    /// <summary>
    /// The reply has a RankType too, so a listener that asked for several rankings can tell the
    /// answers apart.
    /// </summary>
    public HolloksExpulsion.RankType RankType;

    public override void Sync(Wire w) => w.Enum8(ref RankType);
}

public sealed class C2S_GetHolloksExpulsionRankingRewardsInfo : Inquiry
{
    public HolloksExpulsion.RankType RankType;

    public override void Sync(Wire w) => w.Enum8(ref RankType);
}

public sealed class C2S_GetHolloksExpulsionChallengePrice : Inquiry;

/// <summary>
/// Has no fields, so it buys without naming an amount or a price.
/// </summary>
public sealed class C2S_BuyHolloksExpulsionChallengeNum : Request;

public sealed class C2S_GetHolloksExpulsionBossInfo : Inquiry;

public sealed class C2S_GetHolloksExpulsionBossKilledRewardsInfo : Inquiry;

/// <summary>
/// Level says which reward is claimed; S2C_GetHolloksExpulsionBossKilledRewardsInfo lists the
/// rewards by the level of the boss.
/// </summary>
public sealed class C2S_ObtainHolloksExpulsionBossKilledRewards : Request
{
    public int Level;

    public override void Sync(Wire w) => w.Int32(ref Level);
}

public sealed class C2S_HolloksExpulsionRaidsBoss : Request;

public sealed class S2C_GetHolloksExpulsionInfo : Reply
{
    /// <summary>
    /// Starts as a new object and is passed without any condition or result code, so it is not
    /// nullable as the data of a refused battle is.
    /// </summary>
    public HolloksExpulsion.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_StartHolloksExpulsionBattle : Reply
{
    public Dungeon.StartResult Result;
    public int BossID;
    public int BossLevel;
    public int DungeonID;
    public int TimeLimitation;
    /// <summary>
    /// The one field here that hangs on the result, hence nullable.
    /// </summary>
    public BattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // These four numbers pass whatever the Result is. An early return on failure, as in
        // S2C_StartHerocraftFighting, would leave them unread and break the agreed layout.
        w.Int32(ref BossID);
        w.Int32(ref BossLevel);
        w.Int32(ref DungeonID);
        w.Int32(ref TimeLimitation);
        w.Record(ref BattleData, Result == Dungeon.StartResult.SR_Ok);
    }
}

public sealed class S2C_FinishHolloksExpulsionBattle : Reply
{
    /// <summary>
    /// Sync does not branch on it: the scores and the UUID pass even when it is false.
    /// </summary>
    public bool Ok;
    public bool Win;
    public int ChangedScore;
    public int CurScore;
    public string BattleUUID = "";

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        w.Bool(ref Win);
        // The length passes ahead of the two scores and the text after them, so the length has to
        // wait in a local.
        var battleUUID = w.Length8(BattleUUID);
        w.Int32(ref ChangedScore);
        w.Int32(ref CurScore);
        w.Text(ref BattleUUID, battleUUID);
    }
}

public sealed class S2C_GetHolloksExpulsionScoreRewardsInfo : Reply
{
    public int SelfScore;

    /// <summary>By the score that earns them.</summary>
    public OrderedDictionary<int, bool> RewardsGot = [];

    /// <inheritdoc cref="RewardsGot"/>
    public OrderedDictionary<int, List<Reward>> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref SelfScore);
        // One count, taken from Rewards, and one function for the score serve both dictionaries,
        // so they must hold the same scores. The functions follow the order of score, got flag and
        // reward list. For example, an entry may be 100, false and the rewards for 100 points.
        w.Pairs(RewardsGot, Rewards, w.Count8(Rewards),
            static (w, ref score) => w.Int32(ref score), static (w, ref got) => w.Bool(ref got), Reward.buildList);
    }
}

public sealed class S2C_ObtainHolloksExpulsionScoreRewards : Reply
{
    /// <summary>
    /// Starts as E_Unknown, so a reply that has not been synced reads as an error and not as a
    /// definite outcome.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The list passes even when Result is an error, so reading must not stop at the code.
        // Reward.build makes single rewards, where Reward.buildList is used for whole lists of
        // them.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetHolloksExpulsionRankingInfo : Reply
{
    public HolloksExpulsion.RankType RankType;
    public int SelfRank;
    public long SelfValue;
    public List<HolloksExpulsion.RankInfo> Ranks = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref RankType);
        // The count stands before the player's own rank and value, and the ranks come after them.
        // Moving this call into List, as other replies do, would shift it behind SelfValue and
        // every field from here on would be misread.
        var ranks = w.Count8(Ranks);
        w.Int32(ref SelfRank);
        w.Int64(ref SelfValue);
        w.List(Ranks, ranks);
    }
}

public sealed class S2C_GetHolloksExpulsionRankingRewardsInfo : Reply
{
    public HolloksExpulsion.RankType RankType;

    /// <summary>One list for each range of places.</summary>
    public List<List<Reward>> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref RankType);
        // No places pass along with the lists, so the position in Rewards is the only link between
        // a list and its range; keep the order.
        w.List(Rewards, w.Count8(Rewards), Reward.buildList);
    }
}

public sealed class S2C_GetHolloksExpulsionChallengePrice : Reply
{
    public int Price;

    public override void Sync(Wire w) => w.Int32(ref Price);
}

public sealed class S2C_BuyHolloksExpulsionChallengeNum : Reply
{
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// SysError passes through EnumS8 in these messages, while RankType and StartResult use Enum8.
    /// Keep to that pairing, as the other end relies on the same form.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetHolloksExpulsionBossInfo : Reply
{
    public HolloksExpulsion.BossInfo BossInfo = new();

    public override void Sync(Wire w) => w.Record(ref BossInfo);
}

public sealed class S2C_GetHolloksExpulsionBossKilledRewardsInfo : Reply
{
    /// <summary>By the level of the killed boss.</summary>
    public OrderedDictionary<int, int> RewardsGot = [];

    /// <inheritdoc cref="RewardsGot"/>
    public OrderedDictionary<int, List<Reward>> Rewards = [];

    /// <summary>
    /// Here the got value is an int that passes through Byte, not a Bool as with the score rewards,
    /// so it can hold more than yes or no. Again one count from Rewards covers both dictionaries,
    /// which must share their levels.
    /// </summary>
    public override void Sync(Wire w) => w.Pairs(RewardsGot, Rewards, w.Count8(Rewards),
        static (w, ref level) => w.Int32(ref level), static (w, ref got) => w.Byte(ref got), Reward.buildList);
}

public sealed class S2C_ObtainHolloksExpulsionBossKilledRewards : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_HolloksExpulsionRaidsBoss : Reply
{
    public SysError Result = SysError.E_Unknown;
    public long TotalDamage;
    public int Score;
    public int CurScore;
    public List<Card> Cards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int64(ref TotalDamage);
        // Score passes before CurScore, while the event names them the other way round.
        w.Int32(ref Score);
        w.Int32(ref CurScore);
        // The count can stand inside the call because nothing lies between it and the cards. It
        // passes after a failed raid as well, and no cards then means a count of 0.
        w.List(Cards, w.Count8(Cards), Card.MetaData.build);
    }
}

public partial class Client
{
    /// <summary>
    /// Enums reach these listeners as they are, where the Herocraft events turn a result into an
    /// int.
    /// </summary>
    public delegate void PGetHolloksExpulsionInfo(HolloksExpulsion.Info info);
    public delegate void PStartHolloksExpulsionBattle(Dungeon.StartResult result, int bossID, int bossLevel,
        int dungeonID, int timeLimitation, BattleData? battleData);
    public delegate void PFinishHolloksExpulsionBattle(bool ok, bool win, int changedScore, int curScore,
        string battleUUID);
    /// <summary>
    /// Both dictionaries have the score as key, so looking up 100 in each gives the rewards for 100
    /// points and whether they have been taken.
    /// </summary>
    public delegate void PGetHolloksExpulsionScoreRewardsInfo(int selfScore, OrderedDictionary<int, bool> rewardsGot,
        OrderedDictionary<int, List<Reward>> rewards);
    public delegate void PObtainHolloksExpulsionScoreRewards(SysError result, List<Reward> rewards);
    public delegate void PGetHolloksExpulsionRankingInfo(HolloksExpulsion.RankType type, int selfRank, long selfValue,
        List<HolloksExpulsion.RankInfo> ranks);
    public delegate void PGetHolloksExpulsionRankingRewardsInfo(HolloksExpulsion.RankType type,
        List<List<Reward>> rewards);
    public delegate void PGetHolloksExpulsionChallengePrice(int price);
    public delegate void PBuyHolloksExpulsionChallengeNum(SysError result);
    public delegate void PGetHolloksExpulsionBossInfo(HolloksExpulsion.BossInfo bossInfo);
    public delegate void PGetHolloksExpulsionBossKilledRewardsInfo(OrderedDictionary<int, int> rewardsGot,
        OrderedDictionary<int, List<Reward>> rewards);
    public delegate void PObtainHolloksExpulsionBossKilledRewards(SysError result, List<Reward> rewards);
    /// <summary>
    /// curScore, score and totalDamage stand in the reverse of the message's order. The first two
    /// are both ints, so a listener that mixes them up still compiles.
    /// </summary>
    public delegate void PHolloksExpulsionRaidsBoss(SysError result, int curScore, int score, long totalDamage,
        List<Card> cards);

    public event PGetHolloksExpulsionInfo? OnGetHolloksExpulsionInfo;
    public event PStartHolloksExpulsionBattle? OnStartHolloksExpulsionBattle;
    public event PFinishHolloksExpulsionBattle? OnFinishHolloksExpulsionBattle;
    public event PGetHolloksExpulsionScoreRewardsInfo? OnGetHolloksExpulsionScoreRewardsInfo;
    public event PObtainHolloksExpulsionScoreRewards? OnObtainHolloksExpulsionScoreRewards;
    public event PGetHolloksExpulsionRankingInfo? OnGetHolloksExpulsionRankingInfo;
    public event PGetHolloksExpulsionRankingRewardsInfo? OnGetHolloksExpulsionRankingRewardsInfo;
    public event PGetHolloksExpulsionChallengePrice? OnGetHolloksExpulsionChallengePrice;
    public event PBuyHolloksExpulsionChallengeNum? OnBuyHolloksExpulsionChallengeNum;
    public event PGetHolloksExpulsionBossInfo? OnGetHolloksExpulsionBossInfo;
    public event PGetHolloksExpulsionBossKilledRewardsInfo? OnGetHolloksExpulsionBossKilledRewardsInfo;
    public event PObtainHolloksExpulsionBossKilledRewards? OnObtainHolloksExpulsionBossKilledRewards;
    public event PHolloksExpulsionRaidsBoss? OnHolloksExpulsionRaidsBoss;

    public bool getHolloksExpulsionInfo() => Send(new C2S_GetHolloksExpulsionInfo());
    /// <summary>
    /// The caller's list goes into the message itself, with no copy made, so leave it unchanged
    /// while the message may be in use.
    /// </summary>
    public bool startHolloksExpulsionBattle(List<int> cardIndex) =>
        Send(new C2S_StartHolloksExpulsionBattle { CardIndex = cardIndex });
    /// <summary>
    /// When IsBattleUUID turns the UUID down, &amp;&amp; stops there: no message is built or sent
    /// and the result is false. Send may also return false, so the caller cannot tell the two cases
    /// apart. A null record is allowed and becomes an empty array.
    /// </summary>
    public bool finishHolloksExpulsionBattle(bool win, long totalDamage, string battleUUID, byte[]? battleData) =>
        IsBattleUUID(battleUUID) && Send(new C2S_FinishHolloksExpulsionBattle
        {
            Win = win,
            TotalDamage = totalDamage,
            BattleUUID = battleUUID,
            BattleData = battleData ?? [],
        });
    public bool getHolloksExpulsionScoreRewardsInfo() => Send(new C2S_GetHolloksExpulsionScoreRewardsInfo());
    public bool obtainHolloksExpulsionScoreRewards(int score) =>
        Send(new C2S_ObtainHolloksExpulsionScoreRewards { Score = score });
    /// <summary>
    /// Has Challenge in its name, but the message and the event do not: the answer comes through
    /// OnGetHolloksExpulsionRankingInfo. The method below differs from its event in the same way.
    /// </summary>
    public bool getHolloksExpulsionChallengeRankingInfo(HolloksExpulsion.RankType rankType) =>
        Send(new C2S_GetHolloksExpulsionRankingInfo { RankType = rankType });
    public bool getHolloksExpulsionChallengeRankingRewardsInfo(HolloksExpulsion.RankType rankType) =>
        Send(new C2S_GetHolloksExpulsionRankingRewardsInfo { RankType = rankType });
    public bool getHolloksExpulsionChallengePrice() => Send(new C2S_GetHolloksExpulsionChallengePrice());
    /// <summary>
    /// Passes no price, so call getHolloksExpulsionChallengePrice beforehand if the player is to
    /// see the cost.
    /// </summary>
    public bool buyHolloksExpulsionChallengeNum() => Send(new C2S_BuyHolloksExpulsionChallengeNum());
    public bool getHolloksExpulsionBossInfo() => Send(new C2S_GetHolloksExpulsionBossInfo());
    public bool getHolloksExpulsionBossKilledRewardsInfo() => Send(new C2S_GetHolloksExpulsionBossKilledRewardsInfo());
    public bool obtainHolloksExpulsionBossKilledRewards(int level) =>
        Send(new C2S_ObtainHolloksExpulsionBossKilledRewards { Level = level });
    public bool holloksExpulsionRaidsBoss() => Send(new C2S_HolloksExpulsionRaidsBoss());

    private void onGetHolloksExpulsionInfo(S2C_GetHolloksExpulsionInfo m) => Tell(OnGetHolloksExpulsionInfo, on => on(m.Info));
    /// <summary>
    /// A refused start still raises the event, with the four numbers filled from the message and no
    /// battle data, so listeners should look at the result first.
    /// </summary>
    private void onStartHolloksExpulsionBattle(S2C_StartHolloksExpulsionBattle m) =>
        Tell(OnStartHolloksExpulsionBattle, on => on(m.Result, m.BossID, m.BossLevel, m.DungeonID, m.TimeLimitation,
            m.BattleData));
    private void onFinishHolloksExpulsionBattle(S2C_FinishHolloksExpulsionBattle m) =>
        Tell(OnFinishHolloksExpulsionBattle, on => on(m.Ok, m.Win, m.ChangedScore, m.CurScore, m.BattleUUID));
    /// <summary>
    /// Hands over the message's own dictionaries and not copies, so listeners share them and should
    /// treat them as read-only.
    /// </summary>
    private void onGetHolloksExpulsionScoreRewardsInfo(S2C_GetHolloksExpulsionScoreRewardsInfo m) =>
        Tell(OnGetHolloksExpulsionScoreRewardsInfo, on => on(m.SelfScore, m.RewardsGot, m.Rewards));
    /// <summary>
    /// Raised for failures as well: the rewards are then whatever list the message brought, never
    /// null by default, so only the result tells whether the claim worked.
    /// </summary>
    private void onObtainHolloksExpulsionScoreRewards(S2C_ObtainHolloksExpulsionScoreRewards m) =>
        Tell(OnObtainHolloksExpulsionScoreRewards, on => on(m.Result, m.Rewards));
    private void onGetHolloksExpulsionRankingInfo(S2C_GetHolloksExpulsionRankingInfo m) =>
        Tell(OnGetHolloksExpulsionRankingInfo, on => on(m.RankType, m.SelfRank, m.SelfValue, m.Ranks));
    private void onGetHolloksExpulsionRankingRewardsInfo(S2C_GetHolloksExpulsionRankingRewardsInfo m) =>
        Tell(OnGetHolloksExpulsionRankingRewardsInfo, on => on(m.RankType, m.Rewards));
    private void onGetHolloksExpulsionChallengePrice(S2C_GetHolloksExpulsionChallengePrice m) =>
        Tell(OnGetHolloksExpulsionChallengePrice, on => on(m.Price));
    private void onBuyHolloksExpulsionChallengeNum(S2C_BuyHolloksExpulsionChallengeNum m) =>
        Tell(OnBuyHolloksExpulsionChallengeNum, on => on(m.Result));
    private void onGetHolloksExpulsionBossInfo(S2C_GetHolloksExpulsionBossInfo m) =>
        Tell(OnGetHolloksExpulsionBossInfo, on => on(m.BossInfo));
    private void onGetHolloksExpulsionBossKilledRewardsInfo(S2C_GetHolloksExpulsionBossKilledRewardsInfo m) =>
        Tell(OnGetHolloksExpulsionBossKilledRewardsInfo, on => on(m.RewardsGot, m.Rewards));
    private void onObtainHolloksExpulsionBossKilledRewards(S2C_ObtainHolloksExpulsionBossKilledRewards m) =>
        Tell(OnObtainHolloksExpulsionBossKilledRewards, on => on(m.Result, m.Rewards));
    /// <summary>
    /// The arguments are put in the event's order here, not the message's. Change this line and the
    /// delegate together, because a swap of CurScore and Score would go unnoticed by the compiler.
    /// </summary>
    private void onHolloksExpulsionRaidsBoss(S2C_HolloksExpulsionRaidsBoss m) =>
        Tell(OnHolloksExpulsionRaidsBoss, on => on(m.Result, m.CurScore, m.Score, m.TotalDamage, m.Cards));
}
