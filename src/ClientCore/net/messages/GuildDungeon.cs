/*
 * Carries guild dungeon traffic between client and server: C2S messages go out, S2C messages come
 * in, and the part of Client at the end ties both to the caller. A public method on Client fills a
 * C2S message and hands it to Send; the answer arrives as an S2C message, whose private handler
 * passes its fields to an event through Tell. The bool a request method returns is therefore only
 * what Send reports, not the outcome in the game. The order of calls in a Sync is the order of the
 * data on the wire, so moving a line there changes the format.
 */
namespace ClientCore;

/// <summary>
/// Adds no fields to its base, so the type of the message alone says what is asked.
/// </summary>
public sealed class C2S_GetGuildDungeonGroups : Inquiry;

public sealed class C2S_GetGuildDungeons : Inquiry;

public sealed class C2S_GetGuildDungeonInfo : Inquiry
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class C2S_StartGuildDungeon : Request
{
    public int DungeonID;
    /// <summary>
    /// startGuildDungeon stores the caller's own list here without copying it, so a change made to
    /// that list before Sync runs shows up in the message.
    /// </summary>
    public List<int> Members = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        // The argument is evaluated before List is entered, so the 8-bit count goes ahead of the
        // elements: three members give a count of 3 and then three entries. A count of this width
        // cannot express more than 255.
        w.List(Members, w.Count8(Members));
    }
}

public sealed class C2S_FinishGuildDungeon : Request
{
    public int DungeonID;
    public string BattleUUID = "";
    /// <summary>
    /// Starts as an empty array and is set to one when finishGuildDungeon is given null, so Count32
    /// gets an array either way.
    /// </summary>
    public byte[] BattleRecord = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        // Both sizes are taken before either content, giving the order dungeon ID, text length,
        // record length, text, record. Joining a size with its content in one call would put the
        // text ahead of the record's length and break that order.
        var battleUUID = w.Length32(BattleUUID);
        var battleRecord = w.Count32(BattleRecord);
        w.Text(ref BattleUUID, battleUUID);
        w.Bytes(ref BattleRecord, battleRecord);
    }
}

public sealed class C2S_LeaveGuildDungeon : Request
{
    public int DungeonID;
    public string BattleUUID = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        // With only one field of variable size, no other size has to come between its length and
        // its text, so the single call does here what C2S_FinishGuildDungeon splits in two.
        w.Text32(ref BattleUUID);
    }
}

public sealed class C2S_SyncBossLife : Request
{
    public int DungeonID;
    /// <summary>
    /// Goes out as syncBossLife received it; neither place checks its sign or range.
    /// </summary>
    public int KillHP;

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        w.Int32(ref KillHP);
    }
}

public sealed class C2S_ChooseGuildGroup : Request
{
    public int NewChoseGroupID;

    public override void Sync(Wire w) => w.Int32(ref NewChoseGroupID);
}

public sealed class C2S_GetGroupPassRanking : Inquiry;

public sealed class C2S_GetOnceHurtRanking : Inquiry;

public sealed class C2S_GetTotalHurtRanking : Inquiry;

public sealed class C2S_GetGroupPassReward : Inquiry;

public sealed class C2S_ClaimGroupPassReward : Request
{
    public int ID;

    public override void Sync(Wire w) => w.Int32(ref ID);
}

public sealed class S2C_GetGuildDungeonGroups : Reply
{
    public GuildSystem.Result Result;
    public int CurGroupID;
    public int CurChoseGroupID;
    public int HighestChoseGroupID;
    /// <summary>
    /// Begins as an empty list and is left so when the result is not R_Ok, so a listener gets a
    /// list with no entries rather than null.
    /// </summary>
    public List<GuildDungeon.GuildDungeonGroup> Groups = [];

    public override void Sync(Wire w)
    {
        // Must stay first, because the choice further down of whether the groups follow depends on
        // it.
        w.Enum8(ref Result);
        w.Int32(ref CurGroupID);
        w.Int32(ref CurChoseGroupID);
        w.Int32(ref HighestChoseGroupID);
        // The count belongs to the layout whatever the result is, so it is taken outside the
        // condition; otherwise a failed reply would leave those bytes unconsumed.
        var groups = w.Count32(Groups);
        // The entries are handled only on R_Ok. With another result the message ends after the
        // count, even if that count is not zero.
        if (Result == GuildSystem.Result.R_Ok)
            w.List(Groups, groups);
    }
}

public sealed class S2C_GetGuildDungeons : Reply
{
    public GuildSystem.Result Result;
    public int GroupID;
    public string GroupImage = "";
    public string GroupName = "";
    public int ChallengeNum;
    public bool HasReward;
    public List<GuildDungeon.GuildDungeonPreviewInfo> Dungeons = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // ChallengeNum comes before GroupID on the wire, unlike the order of the fields above and
        // of the arguments of PGetGuildDungeons.
        w.Int32(ref ChallengeNum);
        w.Int32(ref GroupID);
        w.BoolNonZero(ref HasReward);
        // Three sizes in a row, two text lengths of 8 bits and a 32-bit entry count, come before
        // any of the contents they describe. They are kept in locals until those contents are
        // reached.
        var groupImage = w.Length8(GroupImage);
        var groupName = w.Length8(GroupName);
        var dungeons = w.Count32(Dungeons);
        // Both texts are handled for any result, since their lengths have been promised; only the
        // dungeon list below depends on success.
        w.Text(ref GroupImage, groupImage);
        w.Text(ref GroupName, groupName);
        if (Result == GuildSystem.Result.R_Ok)
            w.List(Dungeons, dungeons);
    }
}

public sealed class S2C_GetGuildDungeonInfo : Reply
{
    /// <summary>
    /// There is no result code in this reply. The record is created up front, so the field is not
    /// null even before Sync has run.
    /// </summary>
    public GuildDungeon.GuildDungeonInfo Dungeon = new();

    public override void Sync(Wire w) => w.Record(ref Dungeon);
}

public sealed class S2C_StartGuildDungeon : Reply
{
    public GuildSystem.Result Result;
    public int DungeonID;
    public int TimeLimitation;
    public List<Dungeon.StarCondition> Conditions = [];
    /// <summary>
    /// Stays null unless Result is R_Ok, so a listener has to check the result or test for null
    /// before using it.
    /// </summary>
    public BattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref DungeonID);
        w.Int32(ref TimeLimitation);
        // The conditions are not tied to Result: their count is on the wire for a refused start
        // too, and must be consumed before the battle data.
        w.List(Conditions, w.Count8(Conditions));
        // The second argument says whether the record is present, which is why Result has to be
        // synced before this line.
        w.Record(ref BattleData, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_FinishGuildDungeon : Reply
{
    public GuildSystem.Result Result;
    /// <summary>
    /// Null unless the result is R_Ok, as the condition in Sync decides.
    /// </summary>
    public GuildDungeon.GuildDungeonSettlement? Settlement;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Record(ref Settlement, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_LeaveGuildDungeon : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_SyncBossLife : Reply
{
    /// <summary>
    /// The outcome is told as a boss status and not as a GuildSystem.Result, so there is no R_Ok to
    /// compare with here.
    /// </summary>
    public GuildDungeon.BossStatus Stat;
    public int BossHP;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Stat);
        w.Int32(ref BossHP);
    }
}

/// <summary>
/// Comes without being asked for: Client has an event for it but no method that requests it.
/// </summary>
public sealed class S2C_NotifyBossDied : Reply
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class S2C_ChooseGuildGroup : Reply
{
    public GuildSystem.Result Result;
    /// <summary>
    /// Present for any result, so its arrival does not prove that the choice was accepted; Result
    /// tells that.
    /// </summary>
    public int NewChoseGroupID;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref NewChoseGroupID);
    }
}

public sealed class S2C_GetGroupPassRanking : Reply
{
    public List<GuildDungeon.GroupPassInfo> GroupPass = [];

    /// <summary>
    /// The list is the whole message, and an empty ranking is simply a count of 0.
    /// </summary>
    public override void Sync(Wire w) => w.List(GroupPass, w.Count32(GroupPass));
}

public sealed class S2C_GetOnceHurtRanking : Reply
{
    public List<GuildDungeon.HurtRankInfo> OnceHurtRanking = [];

    public override void Sync(Wire w) => w.List(OnceHurtRanking, w.Count32(OnceHurtRanking));
}

public sealed class S2C_GetTotalHurtRanking : Reply
{
    /// <summary>
    /// Has the same entry type as the once-hurt ranking, so only the message and its event tell the
    /// two lists apart.
    /// </summary>
    public List<GuildDungeon.HurtRankInfo> TotalHurtRanking = [];

    public override void Sync(Wire w) => w.List(TotalHurtRanking, w.Count32(TotalHurtRanking));
}

public sealed class S2C_GetGroupPassReward : Reply
{
    public GuildSystem.Result Result;
    public int ClaimTimes;

    /// <summary>Whether the group is cleared, so that its rewards are told.</summary>
    public bool IsPass;
    public List<GuildDungeon.GroupPassRewardDetail> GroupPassRewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // An int in memory but a single byte on the wire, so a value above 255 has no room.
        w.Byte(ref ClaimTimes);
        // Has to come before the list, because the lambda below reads IsPass while it handles each
        // entry.
        w.BoolNonZero(ref IsPass);
        // Entries need IsPass to know their own layout, so the list is given a lambda that passes
        // it on instead of the plain form used by the rankings.
        w.List(GroupPassRewards, w.Count32(GroupPassRewards), (w, ref reward) =>
        {
            // An entry may still be null when it reaches the lambda, and Sync needs an object to
            // work on, so one is created then; an existing entry is kept.
            reward ??= new();
            reward.Sync(w, IsPass);
        });
    }
}

public sealed class S2C_ClaimGroupPassReward : Reply
{
    public GuildSystem.Result Result;
    public Reward? Reward;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Reward before the dot means the type and not the field of the same name, since build is
        // static. The call is therefore fine while the field is still null, and the last argument
        // limits the reward to R_Ok.
        Reward.build(w, ref Reward, Result == GuildSystem.Result.R_Ok);
    }
}

/// <summary>
/// Carries nothing but its type and, like S2C_NotifyBossDied, has no request method that asks for
/// it.
/// </summary>
public sealed class S2C_NotifyDungeonReset : Reply;

public partial class Client
{
    public delegate void PGetGuildDungeonGroups(GuildSystem.Result result, int curGroupID, int curChoseGroupID,
        int highestChoseGroupID, List<GuildDungeon.GuildDungeonGroup> groups);
    public delegate void PGetGuildDungeons(GuildSystem.Result result, int groupID, string groupImage, string groupName,
        int challengeNum, bool hasReward, List<GuildDungeon.GuildDungeonPreviewInfo> dungeons);
    public delegate void PGetGuildDungeonInfo(GuildDungeon.GuildDungeonInfo dungeon);
    /// <summary>
    /// battleData is null for any result other than R_Ok, while the conditions come as a list in
    /// both cases.
    /// </summary>
    public delegate void PStartGuildDungeon(GuildSystem.Result result, int dungeonID, int timeLimitation,
        List<Dungeon.StarCondition> conditions, BattleData? battleData);
    public delegate void PFinishGuildDungeon(GuildSystem.Result result,
        GuildDungeon.GuildDungeonSettlement? settlement);
    public delegate void PLeaveGuildDungeon(GuildSystem.Result result);
    public delegate void PSyncBossLife(GuildDungeon.BossStatus stat, int bossHP);
    public delegate void PNotifyBossDied(int dungeonID);
    public delegate void PChooseGuildGroup(GuildSystem.Result result, int newChoseGroupID);
    public delegate void PGetGroupPassRanking(List<GuildDungeon.GroupPassInfo> groupPass);
    public delegate void PGetOnceHurtRanking(List<GuildDungeon.HurtRankInfo> onceHurtRanking);
    public delegate void PGetTotalHurtRanking(List<GuildDungeon.HurtRankInfo> totalHurtRanking);
    /// <summary>
    /// IsPass is not among the arguments. It has done its work by then, having steered how the
    /// reward entries were synced.
    /// </summary>
    public delegate void PGetGroupPassReward(GuildSystem.Result result, int claimTimes,
        List<GuildDungeon.GroupPassRewardDetail> groupPassRewards);
    public delegate void PClaimGroupPassReward(GuildSystem.Result result, Reward? reward);
    public delegate void PNotifyDungeonReset();

    /// <summary>
    /// Is null while nobody has subscribed, and the handler passes it to Tell in that state too.
    /// </summary>
    public event PGetGuildDungeonGroups? OnGetGuildDungeonGroups;
    public event PGetGuildDungeons? OnGetGuildDungeons;
    public event PGetGuildDungeonInfo? OnGetGuildDungeonInfo;
    public event PStartGuildDungeon? OnStartGuildDungeon;
    public event PFinishGuildDungeon? OnFinishGuildDungeon;
    public event PLeaveGuildDungeon? OnLeaveGuildDungeon;
    public event PSyncBossLife? OnSyncBossLife;
    public event PNotifyBossDied? OnNotifyBossDied;
    public event PChooseGuildGroup? OnChooseGuildGroup;
    public event PGetGroupPassRanking? OnGetGroupPassRanking;
    public event PGetOnceHurtRanking? OnGetOnceHurtRanking;
    public event PGetTotalHurtRanking? OnGetTotalHurtRanking;
    public event PGetGroupPassReward? OnGetGroupPassReward;
    public event PClaimGroupPassReward? OnClaimGroupPassReward;
    public event PNotifyDungeonReset? OnNotifyDungeonReset;

    public bool getGuildDungeonGroups() => Send(new C2S_GetGuildDungeonGroups());
    public bool getGuildDungeons() => Send(new C2S_GetGuildDungeons());
    public bool getGuildDungeonInfo(int dungeonID) => Send(new C2S_GetGuildDungeonInfo { DungeonID = dungeonID });
    public bool startGuildDungeon(int dungeonID, List<int> members) =>
        Send(new C2S_StartGuildDungeon { DungeonID = dungeonID, Members = members });
    /// <summary>
    /// The parameter BattleUUID has the same name as the message's field: in the initializer the
    /// left side is the field and the right side the parameter. A null record is sent as an empty
    /// one.
    /// </summary>
    public bool finishGuildDungeon(int dungeonID, string BattleUUID, byte[]? battleRecord) =>
        Send(new C2S_FinishGuildDungeon
        {
            DungeonID = dungeonID,
            BattleUUID = BattleUUID,
            BattleRecord = battleRecord ?? []
        });
    public bool leaveGuildDungeon(int dungeonID, string BattleUUID) =>
        Send(new C2S_LeaveGuildDungeon { DungeonID = dungeonID, BattleUUID = BattleUUID });
    public bool syncBossLife(int dungeonID, int killHP) =>
        Send(new C2S_SyncBossLife { DungeonID = dungeonID, KillHP = killHP });
    public bool chooseGuildGroup(int chooseGroupID) =>
        Send(new C2S_ChooseGuildGroup { NewChoseGroupID = chooseGroupID });
    public bool getGroupPassRanking() => Send(new C2S_GetGroupPassRanking());
    public bool getOnceHurtRanking() => Send(new C2S_GetOnceHurtRanking());
    public bool getTotalHurtRanking() => Send(new C2S_GetTotalHurtRanking());
    public bool getGroupPassReward() => Send(new C2S_GetGroupPassReward());
    public bool claimGroupPassReward(int ID) => Send(new C2S_ClaimGroupPassReward { ID = ID });

    /// <summary>
    /// Differs from its event only in the case of the first letter, so take care which of the two a
    /// change refers to. It passes the message's list on without copying, so subscribers share one
    /// list.
    /// </summary>
    private void onGetGuildDungeonGroups(S2C_GetGuildDungeonGroups m) =>
        Tell(OnGetGuildDungeonGroups, on => on(m.Result, m.CurGroupID, m.CurChoseGroupID, m.HighestChoseGroupID, m.Groups));
    /// <summary>
    /// Puts the values in the delegate's order, with the group before ChallengeNum, and not in the
    /// order they had on the wire.
    /// </summary>
    private void onGetGuildDungeons(S2C_GetGuildDungeons m) =>
        Tell(OnGetGuildDungeons, on => on(m.Result, m.GroupID, m.GroupImage, m.GroupName, m.ChallengeNum, m.HasReward,
            m.Dungeons));
    private void onGetGuildDungeonInfo(S2C_GetGuildDungeonInfo m) => Tell(OnGetGuildDungeonInfo, on => on(m.Dungeon));
    private void onStartGuildDungeon(S2C_StartGuildDungeon m) =>
        Tell(OnStartGuildDungeon, on => on(m.Result, m.DungeonID, m.TimeLimitation, m.Conditions, m.BattleData));
    private void onFinishGuildDungeon(S2C_FinishGuildDungeon m) => Tell(OnFinishGuildDungeon, on => on(m.Result, m.Settlement));
    private void onLeaveGuildDungeon(S2C_LeaveGuildDungeon m) => Tell(OnLeaveGuildDungeon, on => on(m.Result));
    private void onSyncBossLife(S2C_SyncBossLife m) => Tell(OnSyncBossLife, on => on(m.Stat, m.BossHP));
    private void onNotifyBossDied(S2C_NotifyBossDied m) => Tell(OnNotifyBossDied, on => on(m.DungeonID));
    private void onChooseGuildGroup(S2C_ChooseGuildGroup m) => Tell(OnChooseGuildGroup, on => on(m.Result, m.NewChoseGroupID));
    private void onGetGroupPassRanking(S2C_GetGroupPassRanking m) => Tell(OnGetGroupPassRanking, on => on(m.GroupPass));
    private void onGetOnceHurtRanking(S2C_GetOnceHurtRanking m) => Tell(OnGetOnceHurtRanking, on => on(m.OnceHurtRanking));
    private void onGetTotalHurtRanking(S2C_GetTotalHurtRanking m) => Tell(OnGetTotalHurtRanking, on => on(m.TotalHurtRanking));
    private void onGetGroupPassReward(S2C_GetGroupPassReward m) =>
        Tell(OnGetGroupPassReward, on => on(m.Result, m.ClaimTimes, m.GroupPassRewards));
    private void onClaimGroupPassReward(S2C_ClaimGroupPassReward m) =>
        Tell(OnClaimGroupPassReward, on => on(m.Result, m.Reward));
    private void onNotifyDungeonReset(S2C_NotifyDungeonReset m) => Tell(OnNotifyDungeonReset, on => on());
}
