/*
 * Carries the battle lottery, the lottery reward notice and the turntable broadcast between client
 * and server. The same Sync both writes and reads a message, so the order of calls in it is the
 * wire layout. MessageTable finds the id of a message by its class name, so a class renamed
 * without its protocol member keeps the table from being built. battleLotterySelect sends the
 * request, and the handlers at the end pass the fields of a reply to the matching event through
 * Tell.
 */
namespace ClientCore;

public sealed class C2S_BattleLotterySelect : Request
{
    public string BattleUUID = "";
    public int SlotIndex;

    public override void Sync(Wire w)
    {
        // The slot stands between the length and the characters, so the length waits in a local
        // until Text needs it.
        var battleUUID = w.Length8(BattleUUID);
        w.SByte(ref SlotIndex);
        w.Text(ref BattleUUID, battleUUID);
    }
}

public sealed class S2C_BattleLottery : Reply
{
    public string BattleUUID = "";
    public List<Reward> Rewards = [];
    public List<Reward> RewardsForView = [];

    public override void Sync(Wire w)
    {
        // The text length and both counts come first, then the contents in the same order, so none
        // of the three can be fetched just before its own content.
        var battleUUID = w.Length8(BattleUUID);
        var rewards = w.Count8(Rewards);
        var rewardsForView = w.Count8(RewardsForView);
        w.Text(ref BattleUUID, battleUUID);
        w.List(Rewards, rewards, Reward.build);
        w.List(RewardsForView, rewardsForView, Reward.build);
    }
}

public sealed class S2C_BattleLotterySelect : Reply
{
    /// <summary>
    /// Stays E_Unknown until Sync has read an answer, so an unfilled message does not pass for a
    /// definite result.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public int SlotIndex;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The mask turns a negative slot into an unsigned byte for writing, -1 into 255. After
        // Byte the value is turned back: 255 - 256 = -1, while 5 stays 5.
        var slot = SlotIndex & 0xff;
        w.Byte(ref slot);
        SlotIndex = slot > 128 ? slot - 256 : slot;
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_NotifyLotteryRewards : Reply
{
    public List<Reward> RealRewards = [];
    public List<Reward> FakeRewards = [];

    public override void Sync(Wire w)
    {
        // Counts go through Count32 here, not Count8 as in the battle lottery replies.
        var realRewards = w.Count32(RealRewards);
        var fakeRewards = w.Count32(FakeRewards);
        w.List(RealRewards, realRewards, Reward.build);
        w.List(FakeRewards, fakeRewards, Reward.build);
    }
}

public sealed class S2C_BroadcastTurntableRecord : Reply
{
    public string Msg = "";

    public override void Sync(Wire w) => w.Text32(ref Msg);
}

public partial class Client
{
    public delegate void PBattleLottery(string battleUUID, List<Reward> rewards, List<Reward> rewardsForView);
    public delegate void PBattleLotterySelect(SysError result, int slotIndex, List<Reward> rewards);
    public delegate void PNotifyLotteryRewards(List<Reward> realRewards, List<Reward> fakeRewards);
    public delegate void PBroadcastTurntableRecord(string msg);

    public event PBattleLottery? OnBattleLottery;
    public event PBattleLotterySelect? OnBattleLotterySelect;
    public event PNotifyLotteryRewards? OnNotifyLotteryRewards;
    public event PBroadcastTurntableRecord? OnBroadcastTurntableRecord;

    public bool battleLotterySelect(string battleUUID, int slotIndex) =>
        Send(new C2S_BattleLotterySelect { BattleUUID = battleUUID, SlotIndex = slotIndex });

    /// <summary>
    /// Subscribers get the message's own lists, so a change made by one is seen by the others.
    /// </summary>
    private void onBattleLottery(S2C_BattleLottery m) =>
        Tell(OnBattleLottery, on => on(m.BattleUUID, m.Rewards, m.RewardsForView));
    private void onBattleLotterySelect(S2C_BattleLotterySelect m) =>
        Tell(OnBattleLotterySelect, on => on(m.Result, m.SlotIndex, m.Rewards));
    private void onNotifyLotteryRewards(S2C_NotifyLotteryRewards m) =>
        Tell(OnNotifyLotteryRewards, on => on(m.RealRewards, m.FakeRewards));
    private void onBroadcastTurntableRecord(S2C_BroadcastTurntableRecord m) =>
        Tell(OnBroadcastTurntableRecord, on => on(m.Msg));
}
