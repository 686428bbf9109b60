/*
 * Defines the world boss messages and the part of Client that sends and announces them. A sender
 * method wraps its arguments in a request and passes it to Send, which turns it into bytes through
 * Sync. An incoming reply is filled by its own Sync, goes through Raise to the private handler
 * that takes its type, and the handler hands the fields to the subscribers of the matching event.
 * Fields have no names or tags in Sync, so the order of its calls is the message layout and has to
 * match the server's.
 */
namespace ClientCore;

public sealed class C2S_GetWorldBossInfo : Inquiry;

public sealed class C2S_StartWorldBossFighting : Request
{
    public List<int> Members = [];

    /// <summary>
    /// The argument is evaluated before List runs, so the count precedes the elements. Counting
    /// takes the list itself because Sync has one form for both directions: a written count comes
    /// from the list, a read one from the message.
    /// </summary>
    public override void Sync(Wire w) => w.List(Members, w.Count8(Members));
}

public sealed class C2S_FinishWorldBossFighting : Request
{
    public int Hurt;
    public string BattleUUID = "";
    public byte[] BattleRecord = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Hurt);
        // Both sizes come before both contents, so neither size can be taken next to its own
        // content. With Hurt 1200, text "ab" and an empty record the order is 1200, the length of
        // "ab", 0, then the text and no record bytes. Pairing each size with its content would
        // shift everything after the first size.
        var battleUUID = w.Length32(BattleUUID);
        var battleRecord = w.Count32(BattleRecord);
        w.Text(ref BattleUUID, battleUUID);
        w.Bytes(ref BattleRecord, battleRecord);
    }
}

public sealed class C2S_WorldBossInspire : Request
{
    public WorldBossSystem.inspireType Type;

    public override void Sync(Wire w) => w.Enum8(ref Type);
}

public sealed class C2S_WorldBossClearColdDown : Request;

public sealed class C2S_GetLuckyHurtPlayersInfo : Inquiry;

public sealed class C2S_GetWorldBossHurtRanking : Inquiry;

public sealed class C2S_GetWorldBossHurtRankingReward : Request;

public sealed class C2S_GetWorldBossIntegralInfo : Inquiry;

public sealed class C2S_GetWorldBossIntegralReward : Request
{
    public int Index;

    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_SendBarrage : Request
{
    public string Barrage = "";

    public override void Sync(Wire w) => w.Text32(ref Barrage);
}

public sealed class C2S_GetWorldBossHurtRankRewardsInfo : Inquiry;

public sealed class S2C_GetWorldBossInfo : Reply
{
    public WorldBossSystem.WorldBossInfo WorldBossInfo = new();

    /// <summary>
    /// The record has no condition attached, so it is part of each such reply, and there is no
    /// result code to check first.
    /// </summary>
    public override void Sync(Wire w) => w.Record(ref WorldBossInfo);
}

public sealed class S2C_StartWorldBossFighting : Reply
{
    /// <summary>
    /// Starts as a failure, so a reply that Sync has not filled does not pass for a started fight.
    /// </summary>
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public int FightTimes;
    public int MapID;
    public int StartPoint;
    /// <summary>
    /// Stays null unless Result is R_Ok, since Sync returns before reading it.
    /// </summary>
    public BattleData? BattleData;
    public List<WorldBossSystem.WorldBossRobotData> Robots = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref FightTimes);
        w.Int32(ref MapID);
        w.Int32(ref StartPoint);
        // The robot count sits ahead of the battle data and is present even when the fight was
        // refused, so it must be taken before the return below. A refusal ends right after this
        // count; an accepted fight with two robots goes on with the battle data and then two robot
        // records.
        var robots = w.Count8(Robots);
        if (Result != WorldBossSystem.Result.R_Ok)
            return;
        // The true marks the record as present, which is why BattleData can be used without a null
        // check on the next line. This holds only past the R_Ok test.
        w.Record(ref BattleData, true);
        // Battle data that was cut off leaves the reading position short of the robots, so going
        // on would decode battle bytes as robots. The exception leaves Sync before Raise is
        // reached: onProxy reports it through Fail, the start event is not raised, the request is
        // not matched with this reply, and the connection stays open.
        if (BattleData!.IsCutOff)
            throw new WireException("The robots behind an unknown action cannot be read.");
        w.List(Robots, robots);
    }
}

public sealed class S2C_FinishWorldBossFighting : Reply
{
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public WorldBossSystem.WorldBossSettlement? Settlement;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The condition uses the Result filled one line earlier, so these two calls cannot change
        // places. For any result but R_Ok no settlement is read and the field stays null.
        w.Record(ref Settlement, Result == WorldBossSystem.Result.R_Ok);
    }
}

public sealed class S2C_NotifyWorldBossGameOver : Reply
{
    public WorldBossSystem.gameOverType Type;
    /// <summary>
    /// Never conditional here, unlike the settlement in the reply to a finished fight, so
    /// subscribers get a record without checking a result.
    /// </summary>
    public WorldBossSystem.WorldBossSettlement Settlement = new();

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Record(ref Settlement);
    }
}

public sealed class S2C_SyncWorldBossHP : Reply
{
    public int SyncHP;

    public override void Sync(Wire w) => w.Int32(ref SyncHP);
}

public sealed class S2C_WorldBossInspire : Reply
{
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public WorldBossSystem.WorldBossInspireInfo? InspireInfo;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Inspire info follows only an R_Ok that was just read; otherwise InspireInfo remains null
        // and the message ends with the result.
        w.Record(ref InspireInfo, Result == WorldBossSystem.Result.R_Ok);
    }
}

public sealed class S2C_WorldBossClearColdDown : Reply
{
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public int ClearCount;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Read whatever the result is, so a refused request carries a count too.
        w.Int32(ref ClearCount);
    }
}

public sealed class S2C_GetLuckyHurtPlayersInfo : Reply
{
    public List<WorldBossSystem.LuckyHurtPlayerInfo> LuckyPlayers = [];

    public override void Sync(Wire w) => w.List(LuckyPlayers, w.Count32(LuckyPlayers));
}

public sealed class S2C_GetWorldBossHurtRanking : Reply
{
    public int Hurt;
    public int Rank;
    public List<WorldBossSystem.HurtRankPlayerInfo> HurtRankPlayers = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Hurt);
        w.Int32(ref Rank);
        w.List(HurtRankPlayers, w.Count32(HurtRankPlayers));
    }
}

public sealed class S2C_GetWorldBossHurtRankingReward : Reply
{
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public int Hurt;
    public int Rank;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Hurt);
        w.Int32(ref Rank);
        // Hurt, Rank and the reward count are part of the message for failures as well; there is
        // no early return as in the fight start. Reward.build is handed over to make the elements,
        // which the other record lists here do without.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetWorldBossIntegralInfo : Reply
{
    public int Integral;
    public List<WorldBossSystem.IntegralExchangeInfo> IntegralExchangeInfo = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Integral);
        w.List(IntegralExchangeInfo, w.Count32(IntegralExchangeInfo));
    }
}

public sealed class S2C_GetWorldBossIntegralReward : Reply
{
    public WorldBossSystem.Result Result = WorldBossSystem.Result.R_ActivityInactive;
    public int Index;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Index);
        // As with the ranking reward, the list is read for each result, so a refusal still has to
        // carry a count.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_SendBarrage : Reply
{
    public string Barrage = "";

    public override void Sync(Wire w) => w.Text32(ref Barrage);
}

public sealed class S2C_UpdateWorldBossCountDown : Reply
{
    public WorldBossSystem.bossStatus Status;
    public int CountDownTime;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Status);
        w.Int32(ref CountDownTime);
    }
}

public sealed class S2C_GetWorldBossHurtRankRewardsInfo : Reply
{
    public int BossID;
    public List<WorldBossSystem.WorldbossHurtRankRewardsInfo> RewardsdInfo = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref BossID);
        w.List(RewardsdInfo, w.Count32(RewardsdInfo));
    }
}

public partial class Client
{
    public delegate void PGetWorldBossInfo(WorldBossSystem.WorldBossInfo worldBossInfo);
    /// <summary>
    /// Check result first: battleData is null and robots is empty unless it is R_Ok, while the
    /// three numbers are filled in either case.
    /// </summary>
    public delegate void PStartWorldBossFighting(WorldBossSystem.Result result, int fightTimes, int mapID,
        int startPoint, BattleData? battleData, List<WorldBossSystem.WorldBossRobotData> robots);
    /// <summary>
    /// The settlement is null for any result other than R_Ok.
    /// </summary>
    public delegate void PFinishWorldBossFighting(WorldBossSystem.Result result,
        WorldBossSystem.WorldBossSettlement? settlement);
    public delegate void PNotifyWorldBossGameOver(WorldBossSystem.gameOverType type,
        WorldBossSystem.WorldBossSettlement settlement);
    public delegate void PSyncWorldBossHP(int syncHP);
    /// <summary>
    /// The inspireInfo is null for any result other than R_Ok.
    /// </summary>
    public delegate void PWorldBossInspire(WorldBossSystem.Result result,
        WorldBossSystem.WorldBossInspireInfo? inspireInfo);
    public delegate void PWorldBossClearColdDown(WorldBossSystem.Result result, int clearCount);
    public delegate void PGetLuckyHurtPlayersInfo(List<WorldBossSystem.LuckyHurtPlayerInfo> luckyPlayers);
    public delegate void PGetWorldBossHurtRanking(int hurt, int rank,
        List<WorldBossSystem.HurtRankPlayerInfo> hurtRankPlayers);
    public delegate void PGetWorldBossHurtRankingReward(WorldBossSystem.Result result, int hurt, int rank,
        List<Reward> rewards);
    public delegate void PGetWorldBossIntegralInfo(int integral,
        List<WorldBossSystem.IntegralExchangeInfo> integralExchangeInfo);
    public delegate void PGetWorldBossIntegralReward(WorldBossSystem.Result result, int index, List<Reward> rewards);
    public delegate void PSendBarrage(string barrage);
    public delegate void PUpdateWorldBossCountDown(WorldBossSystem.bossStatus status, int countDownTime);
    public delegate void PGetWorldBossHurtRankRewardsInfo(int bossID,
        List<WorldBossSystem.WorldbossHurtRankRewardsInfo> mRewardsdInfo);

    /// <summary>
    /// Subscribers to these events are called one at a time through Tell, so an exception in one
    /// goes to Fail and the next is still called. They all receive the same record and list objects
    /// from the reply, so a change made by one is seen by those after it.
    /// </summary>
    public event PGetWorldBossInfo? OnGetWorldBossInfo;
    public event PStartWorldBossFighting? OnStartWorldBossFighting;
    public event PFinishWorldBossFighting? OnFinishWorldBossFighting;
    public event PNotifyWorldBossGameOver? OnNotifyWorldBossGameOver;
    public event PSyncWorldBossHP? OnSyncWorldBossHP;
    public event PWorldBossInspire? OnWorldBossInspire;
    public event PWorldBossClearColdDown? OnWorldBossClearColdDown;
    public event PGetLuckyHurtPlayersInfo? OnGetLuckyHurtPlayersInfo;
    public event PGetWorldBossHurtRanking? OnGetWorldBossHurtRanking;
    public event PGetWorldBossHurtRankingReward? OnGetWorldBossHurtRankingReward;
    public event PGetWorldBossIntegralInfo? OnGetWorldBossIntegralInfo;
    public event PGetWorldBossIntegralReward? OnGetWorldBossIntegralReward;
    public event PSendBarrage? OnSendBarrage;
    public event PUpdateWorldBossCountDown? OnUpdateWorldBossCountDown;
    public event PGetWorldBossHurtRankRewardsInfo? OnGetWorldBossHurtRankRewardsInfo;

    /// <summary>
    /// The returned bool concerns sending only, and the answer arrives later through the event.
    /// False can mean that the request could not be encoded, or that it is held until the session
    /// is resumed and then goes out, so calling again after false may ask twice.
    /// </summary>
    public bool getWorldBossInfo() => Send(new C2S_GetWorldBossInfo());
    /// <summary>
    /// The caller's list is used without a copy. Send encodes it before returning, so later changes
    /// do not alter the bytes, even when they go out again after a reconnect, but they do show in
    /// the request that OnAnswered hands out.
    /// </summary>
    public bool startWorldBossFighting(List<int> members) => Send(new C2S_StartWorldBossFighting { Members = members });
    /// <summary>
    /// A null battleRecord is replaced by an empty array, so it goes out as a count of zero with no
    /// bytes behind it.
    /// </summary>
    public bool finishWorldBossFighting(int hurt, string BattleUUID, byte[]? battleRecord) =>
        Send(new C2S_FinishWorldBossFighting
        {
            Hurt = hurt,
            BattleUUID = BattleUUID,
            BattleRecord = battleRecord ?? [],
        });
    public bool worldBossInspire(WorldBossSystem.inspireType type) => Send(new C2S_WorldBossInspire { Type = type });
    public bool worldBossClearColdDown() => Send(new C2S_WorldBossClearColdDown());
    public bool getLuckyHurtPlayersInfo() => Send(new C2S_GetLuckyHurtPlayersInfo());
    public bool getWorldBossHurtRanking() => Send(new C2S_GetWorldBossHurtRanking());
    public bool getWorldBossHurtRankingReward() => Send(new C2S_GetWorldBossHurtRankingReward());
    public bool getWorldBossIntegralInfo() => Send(new C2S_GetWorldBossIntegralInfo());
    public bool getWorldBossIntegralReward(int index) => Send(new C2S_GetWorldBossIntegralReward { Index = index });
    public bool sendBarrage(string barrage) => Send(new C2S_SendBarrage { Barrage = barrage });
    public bool getWorldBossHurtRankRewardsInfo() => Send(new C2S_GetWorldBossHurtRankRewardsInfo());

    /// <summary>
    /// Handlers finds this method and those below by parameter type, so they have no direct
    /// callers, and changing a parameter type changes which reply is handled. They run inside
    /// Raise, where Question holds the request being answered, or null for a notice. With no
    /// subscribers Tell does nothing.
    /// </summary>
    private void onGetWorldBossInfo(S2C_GetWorldBossInfo m) => Tell(OnGetWorldBossInfo, on => on(m.WorldBossInfo));
    private void onStartWorldBossFighting(S2C_StartWorldBossFighting m) =>
        Tell(OnStartWorldBossFighting, on => on(m.Result, m.FightTimes, m.MapID, m.StartPoint, m.BattleData, m.Robots));
    /// <summary>
    /// Passes the result along with the settlement, because a refused finish also raises the event,
    /// with a null settlement.
    /// </summary>
    private void onFinishWorldBossFighting(S2C_FinishWorldBossFighting m) =>
        Tell(OnFinishWorldBossFighting, on => on(m.Result, m.Settlement));
    private void onNotifyWorldBossGameOver(S2C_NotifyWorldBossGameOver m) =>
        Tell(OnNotifyWorldBossGameOver, on => on(m.Type, m.Settlement));
    private void onSyncWorldBossHP(S2C_SyncWorldBossHP m) => Tell(OnSyncWorldBossHP, on => on(m.SyncHP));
    private void onWorldBossInspire(S2C_WorldBossInspire m) => Tell(OnWorldBossInspire, on => on(m.Result, m.InspireInfo));
    private void onWorldBossClearColdDown(S2C_WorldBossClearColdDown m) =>
        Tell(OnWorldBossClearColdDown, on => on(m.Result, m.ClearCount));
    private void onGetLuckyHurtPlayersInfo(S2C_GetLuckyHurtPlayersInfo m) =>
        Tell(OnGetLuckyHurtPlayersInfo, on => on(m.LuckyPlayers));
    private void onGetWorldBossHurtRanking(S2C_GetWorldBossHurtRanking m) =>
        Tell(OnGetWorldBossHurtRanking, on => on(m.Hurt, m.Rank, m.HurtRankPlayers));
    private void onGetWorldBossHurtRankingReward(S2C_GetWorldBossHurtRankingReward m) =>
        Tell(OnGetWorldBossHurtRankingReward, on => on(m.Result, m.Hurt, m.Rank, m.Rewards));
    private void onGetWorldBossIntegralInfo(S2C_GetWorldBossIntegralInfo m) =>
        Tell(OnGetWorldBossIntegralInfo, on => on(m.Integral, m.IntegralExchangeInfo));
    private void onGetWorldBossIntegralReward(S2C_GetWorldBossIntegralReward m) =>
        Tell(OnGetWorldBossIntegralReward, on => on(m.Result, m.Index, m.Rewards));
    private void onSendBarrage(S2C_SendBarrage m) => Tell(OnSendBarrage, on => on(m.Barrage));
    private void onUpdateWorldBossCountDown(S2C_UpdateWorldBossCountDown m) =>
        Tell(OnUpdateWorldBossCountDown, on => on(m.Status, m.CountDownTime));
    /// <summary>
    /// Values are passed by position, so the order here must follow the delegate's parameters; two
    /// neighbours of type int, as in the ranking handlers above, could be swapped without a compile
    /// error.
    /// </summary>
    private void onGetWorldBossHurtRankRewardsInfo(S2C_GetWorldBossHurtRankRewardsInfo m) =>
        Tell(OnGetWorldBossHurtRankRewardsInfo, on => on(m.BossID, m.RewardsdInfo));
}
