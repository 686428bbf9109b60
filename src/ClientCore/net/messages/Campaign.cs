/*
 * Carries the client's traffic about dungeons: listing, starting, finishing, raiding and
 * refreshing them, and their star and box rewards. A public method of Client fills a C2S message
 * and passes it to Send; the answer comes back as an S2C message, which a private handler unpacks
 * into an event through Tell. The calls in a Sync set the order and width of the fields, so both
 * ends must agree on them step by step. Lookups by type and by group share one pair of messages,
 * told apart by the sign of Selector.
 */
namespace ClientCore;

/// <summary>
/// Derives from Inquiry as the other lookups here do, while messages that act derive from Request.
/// Claiming a star or box reward counts as acting, in spite of the Get in its name.
/// </summary>
public sealed class C2S_GetDungeonGroups : Inquiry
{
    public Dungeon.Type Type;

    public override void Sync(Wire w) => w.Enum8(ref Type);
}

public sealed class C2S_GetDungeons : Inquiry
{
    /// <summary>A type of dungeons, or the id of a chapter negated.</summary>
    public int Selector;

    /// <summary>
    /// Selector travels as a signed byte, which holds -128 to 127. Type 3 is sent as 3 and chapter
    /// 5 as -5, so one field serves both lookups.
    /// </summary>
    public override void Sync(Wire w) => w.SByte(ref Selector);
}

public sealed class C2S_GetDungeonInfo : Inquiry
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class C2S_StartDungeon : Request
{
    public int DungeonID;
    public List<int> CardIndex = [];

    /// <summary>Names a borrowed hero; empty without one.</summary>
    public string ExtraMemberUUID = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        // Both lengths go ahead of both contents. With three cards and no borrowed hero the
        // lengths are 3 and 0, then come the three cards and no text; moving a length next to its
        // own content would change the layout.
        var cardIndex = w.Count8(CardIndex);
        var extraMemberUUID = w.Length8(ExtraMemberUUID);
        w.List(CardIndex, cardIndex);
        w.Text(ref ExtraMemberUUID, extraMemberUUID);
    }
}

public sealed class C2S_FinishDungeon : Request
{
    public bool Win;

    /// <summary>One bit for each star condition that was met.</summary>
    public uint ConditionFlags;
    public List<int> SceneObjDestroyed = [];
    public string BattleUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.UInt32(ref ConditionFlags);
        // The UUID fills a fixed field of 63 bytes with no length before it, and the skipped byte
        // brings the slot to 64. IsBattleUUID accepts what fits here: at most 63 bytes of UTF-8,
        // counted in bytes and not in characters.
        w.FixedText(ref BattleUUID, 63);
        w.Skip(1);
        // The two 32-bit counts stand together ahead of the data. Two destroyed objects and 500
        // bytes of battle data give 2, 500, the two ids and then the 500 bytes.
        var sceneObjDestroyed = w.Count32(SceneObjDestroyed);
        var battleData = w.Count32(BattleData);
        w.List(SceneObjDestroyed, sceneObjDestroyed);
        w.Bytes(ref BattleData, battleData);
    }
}

public sealed class C2S_RaidsDungeon : Request
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class C2S_GetDungeonStarRewardInfo : Inquiry
{
    public Dungeon.Type Type;
    public int GroupID;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
    }
}

public sealed class C2S_GetDungeonStarReward : Request
{
    public Dungeon.Type Type;
    public int GroupID;
    public int Star;

    /// <summary>
    /// The reply repeats these three values in the same order, so a listener can tell which claim
    /// was answered.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        w.Int32(ref Star);
    }
}

public sealed class C2S_GetDungeonRefreshInfo : Inquiry
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class C2S_RefreshDungeon : Request
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public sealed class C2S_GetDungeonBoxRewardInfo : Inquiry
{
    public Dungeon.Type Type;
    public int GroupID;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
    }
}

public sealed class C2S_GetDungeonBoxReward : Request
{
    public Dungeon.Type Type;
    public int GroupID;
    /// <summary>
    /// Picks the box within the group, where a star reward is picked by its number of stars.
    /// </summary>
    public int DungeonID;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        w.Int32(ref DungeonID);
    }
}

/// <summary>The start of a battle in the campaign or the crusade.</summary>
public abstract class DungeonStart : Reply
{
    public Dungeon.StartResult Result;
    public int DungeonID;
    public int TimeLimitation;
    public List<Dungeon.StarCondition> Conditions = [];
    /// <summary>
    /// Null when Result is anything but SR_Ok, so test one of the two before use.
    /// </summary>
    public BattleData? BattleData;

    public override void Sync(Wire w)
    {
        // Result must come first, because the last step tests it to decide whether battle data
        // belongs to the message. A refused start still carries the id, the time limit and the
        // conditions.
        w.Enum8(ref Result);
        w.Int32(ref DungeonID);
        w.Int32(ref TimeLimitation);
        w.List(Conditions, w.Count8(Conditions));
        w.Record(ref BattleData, Result == Dungeon.StartResult.SR_Ok);
    }
}

public sealed class S2C_GetDungeonGroups : Reply
{
    public Dungeon.Type Type;
    public List<DungeonGroup> DungeonGroups = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.List(DungeonGroups, w.Count32(DungeonGroups));
    }
}

public sealed class S2C_GetDungeons : Reply
{
    /// <inheritdoc cref="C2S_GetDungeons.Selector"/>
    public int Selector;
    public List<Dungeon.MetaData> Dungeons = [];

    public override void Sync(Wire w)
    {
        // The selector comes back with the list because onGetDungeons needs its sign to choose
        // between the two events.
        w.SByte(ref Selector);
        w.List(Dungeons, w.Count32(Dungeons));
    }
}

public sealed class S2C_GetDungeonInfo : Reply
{
    public Dungeon.Detail Detail = new();

    public override void Sync(Wire w) => w.Record(ref Detail);
}

/// <summary>
/// Adds nothing to the layout of DungeonStart; a type of its own lets onStartDungeon receive just
/// this kind of start.
/// </summary>
public sealed class S2C_StartDungeon : DungeonStart;

public sealed class S2C_FinishDungeon : Reply
{
    public bool Ok;
    public bool Win;
    public string BattleUUID = "";
    public Dungeon.Settlement? Settlement;

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        w.Bool(ref Win);
        // Here the UUID has an 8-bit length before it, unlike the fixed slot in C2S_FinishDungeon.
        w.Text8(ref BattleUUID);
        // Presence depends on Ok and not on Win: a lost battle with Ok true and Win false still
        // has a settlement, while Ok false leaves it null even if Win is true.
        w.Record(ref Settlement, Ok);
    }
}

public sealed class S2C_RaidsDungeon : Reply
{
    public DungeonRaids.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetDungeonStarRewardInfo : Reply
{
    public Dungeon.Type Type;
    public int GroupID;
    public int CurStar;
    public int MaxStar;
    public List<Dungeon.StarReward> Infos = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        w.Int32(ref CurStar);
        w.Int32(ref MaxStar);
        w.List(Infos, w.Count32(Infos));
    }
}

public sealed class S2C_GetDungeonStarReward : Reply
{
    /// <summary>
    /// Holds E_Unknown until Sync fills it, so a message that was not read does not pass for a
    /// success.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public Dungeon.Type Type;
    public int GroupID;
    public int Star;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        // Result is declared first but travels fourth, after the three values that name the claim.
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        w.Int32(ref Star);
        w.EnumS8(ref Result);
        // Reward.build is handed to List to produce each element, where the other lists of records
        // here rely on List alone.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetDungeonRefreshInfo : Reply
{
    public int DungeonID;
    public int Price;
    public int Num;
    public int MaxNum;

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        w.Int32(ref Price);
        w.Int32(ref Num);
        w.Int32(ref MaxNum);
    }
}

public sealed class S2C_RefreshDungeon : Reply
{
    public Dungeon.RefreshResult Result;

    /// <summary>
    /// The result is the whole reply. It names no dungeon, so a listener that needs the id must
    /// remember what it passed to refreshDungeon.
    /// </summary>
    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetDungeonBoxRewardInfo : Reply
{
    public Dungeon.Type Type;
    public int GroupID;
    public List<Dungeon.BoxReward> Infos = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        // The count has 8 bits and so allows 255 boxes, whereas the star rewards are counted with
        // 32 bits.
        w.List(Infos, w.Count8(Infos));
    }
}

public sealed class S2C_GetDungeonBoxReward : Reply
{
    public Dungeon.BoxReward.Result Result;
    public Dungeon.Type Type;
    public int GroupID;
    public int DungeonID;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        // As with the star reward, the values naming the claim precede Result, but the rewards are
        // counted with 8 bits here and 32 there.
        w.Enum8(ref Type);
        w.Int32(ref GroupID);
        w.Int32(ref DungeonID);
        w.Enum8(ref Result);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetDungeonGroups(Dungeon.Type type, List<DungeonGroup> dungeonGroups);
    public delegate void PGetDungeonsByType(Dungeon.Type type, List<Dungeon.MetaData> dungeons);
    /// <summary>
    /// The group id arrives positive again; onGetDungeons has already undone the negation.
    /// </summary>
    public delegate void PGetDungeonsByGroupID(int groupID, List<Dungeon.MetaData> dungeons);
    public delegate void PGetDungeonInfo(Dungeon.Detail detail);
    /// <summary>
    /// The battle data is null unless the result is SR_Ok.
    /// </summary>
    public delegate void PStartDungeon(Dungeon.StartResult result, int dungeonID, int timeLimitation,
        List<Dungeon.StarCondition> conditions, BattleData? battleData);
    /// <summary>
    /// The settlement is null when ok is false, whatever win says.
    /// </summary>
    public delegate void PFinishDungeon(bool ok, bool win, string uuid, Dungeon.Settlement? settlement);
    public delegate void PRaidsDungeon(DungeonRaids.Info info);
    public delegate void PGetDungeonStarRewardInfo(Dungeon.Type type, int groupID, int curStar, int maxStar,
        List<Dungeon.StarReward> infos);
    public delegate void PGetDungeonStarReward(SysError result, Dungeon.Type type, int groupID, int star,
        List<Reward> rewards);
    public delegate void PGetDungeonRefreshInfo(int dungeonID, int price, int num, int maxNum);
    public delegate void PRefreshDungeon(Dungeon.RefreshResult result);
    public delegate void PGetDungeonBoxRewardInfo(Dungeon.Type type, int groupID, List<Dungeon.BoxReward> infos);
    public delegate void PGetDungeonBoxReward(Dungeon.BoxReward.Result result, Dungeon.Type type, int groupID,
        int dungeonID, List<Reward> rewards);

    public event PGetDungeonGroups? OnGetDungeonGroups;
    public event PGetDungeonsByType? OnGetDungeonsByType;
    public event PGetDungeonsByGroupID? OnGetDungeonsByGroupID;
    public event PGetDungeonInfo? OnGetDungeonInfo;
    public event PStartDungeon? OnStartDungeon;
    public event PFinishDungeon? OnFinishDungeon;
    public event PRaidsDungeon? OnRaidsDungeon;
    public event PGetDungeonStarRewardInfo? OnGetDungeonStarRewardInfo;
    public event PGetDungeonStarReward? OnGetDungeonStarReward;
    public event PGetDungeonRefreshInfo? OnGetDungeonRefreshInfo;
    public event PRefreshDungeon? OnRefreshDungeon;
    public event PGetDungeonBoxRewardInfo? OnGetDungeonBoxRewardInfo;
    public event PGetDungeonBoxReward? OnGetDungeonBoxReward;

    /// <summary>
    /// As in the other request methods, the bool is what Send returns and not the server's answer;
    /// that arrives through the event, so subscribe before calling.
    /// </summary>
    public bool getDungeonGroups(Dungeon.Type type) => Send(new C2S_GetDungeonGroups { Type = type });
    public bool getDungeonsByType(Dungeon.Type type) => Send(new C2S_GetDungeons { Selector = (int)type });
    /// <summary>
    /// Only a positive id can be told from a type once negated: 0 would stay 0 and be read as a
    /// type, and -2 would turn into type 2. Such ids return false and nothing is sent.
    /// </summary>
    public bool getDungeonsByGroupID(int groupID) =>
        groupID > 0 && Send(new C2S_GetDungeons { Selector = -groupID });
    public bool getDungeonInfo(int dungeonID) => Send(new C2S_GetDungeonInfo { DungeonID = dungeonID });
    /// <summary>
    /// Pass an empty string when no hero is borrowed. The message refers to the caller's own list
    /// and does not copy it at this point.
    /// </summary>
    public bool startDungeon(int dungeonID, List<int> cardIndex, string extraMemberUUID) =>
        Send(new C2S_StartDungeon { DungeonID = dungeonID, CardIndex = cardIndex, ExtraMemberUUID = extraMemberUUID });
    /// <summary>
    /// A null battleData becomes an empty array, so the message has a count of 0 and no bytes. The
    /// other arguments are passed on as they are.
    /// </summary>
    public bool finishDungeon(bool win, uint conditionFlags, List<int> sceneObjDestroyed, string battleUUID,
        byte[]? battleData) =>
        Send(new C2S_FinishDungeon
        {
            Win = win,
            ConditionFlags = conditionFlags,
            SceneObjDestroyed = sceneObjDestroyed,
            BattleUUID = battleUUID,
            BattleData = battleData ?? []
        });
    public bool raidsDungeon(int dungeonID) => Send(new C2S_RaidsDungeon { DungeonID = dungeonID });
    public bool getDungeonStarRewardInfo(Dungeon.Type type, int groupID) =>
        Send(new C2S_GetDungeonStarRewardInfo { Type = type, GroupID = groupID });
    public bool getDungeonStarReward(Dungeon.Type type, int groupID, int star) =>
        Send(new C2S_GetDungeonStarReward { Type = type, GroupID = groupID, Star = star });
    public bool getDungeonRefreshInfo(int dungeonID) => Send(new C2S_GetDungeonRefreshInfo { DungeonID = dungeonID });
    public bool refreshDungeon(int dungeonID) => Send(new C2S_RefreshDungeon { DungeonID = dungeonID });
    public bool getDungeonBoxRewardInfo(Dungeon.Type type, int groupID) =>
        Send(new C2S_GetDungeonBoxRewardInfo { Type = type, GroupID = groupID });
    public bool getDungeonBoxReward(Dungeon.Type type, int groupID, int dungeonID) =>
        Send(new C2S_GetDungeonBoxReward { Type = type, GroupID = groupID, DungeonID = dungeonID });

    private void onGetDungeonGroups(S2C_GetDungeonGroups m) => Tell(OnGetDungeonGroups, on => on(m.Type, m.DungeonGroups));
    /// <summary>
    /// Reverses the encoding of the two request methods. A selector of -5 raises the group event
    /// with id 5; 0 and above raise the type event, which is why type 0 still works as a selector.
    /// </summary>
    private void onGetDungeons(S2C_GetDungeons m)
    {
        if (m.Selector < 0)
            Tell(OnGetDungeonsByGroupID, on => on(-m.Selector, m.Dungeons));
        else
            Tell(OnGetDungeonsByType, on => on((Dungeon.Type)m.Selector, m.Dungeons));
    }

    private void onGetDungeonInfo(S2C_GetDungeonInfo m) => Tell(OnGetDungeonInfo, on => on(m.Detail));
    private void onStartDungeon(S2C_StartDungeon m) =>
        Tell(OnStartDungeon, on => on(m.Result, m.DungeonID, m.TimeLimitation, m.Conditions, m.BattleData));
    private void onFinishDungeon(S2C_FinishDungeon m) =>
        Tell(OnFinishDungeon, on => on(m.Ok, m.Win, m.BattleUUID, m.Settlement));
    private void onRaidsDungeon(S2C_RaidsDungeon m) => Tell(OnRaidsDungeon, on => on(m.Info));
    private void onGetDungeonStarRewardInfo(S2C_GetDungeonStarRewardInfo m) =>
        Tell(OnGetDungeonStarRewardInfo, on => on(m.Type, m.GroupID, m.CurStar, m.MaxStar, m.Infos));
    private void onGetDungeonStarReward(S2C_GetDungeonStarReward m) =>
        Tell(OnGetDungeonStarReward, on => on(m.Result, m.Type, m.GroupID, m.Star, m.Rewards));
    private void onGetDungeonRefreshInfo(S2C_GetDungeonRefreshInfo m) =>
        Tell(OnGetDungeonRefreshInfo, on => on(m.DungeonID, m.Price, m.Num, m.MaxNum));
    /// <summary>
    /// Listeners get only the result, since the message holds nothing else.
    /// </summary>
    private void onRefreshDungeon(S2C_RefreshDungeon m) => Tell(OnRefreshDungeon, on => on(m.Result));
    private void onGetDungeonBoxRewardInfo(S2C_GetDungeonBoxRewardInfo m) =>
        Tell(OnGetDungeonBoxRewardInfo, on => on(m.Type, m.GroupID, m.Infos));
    private void onGetDungeonBoxReward(S2C_GetDungeonBoxReward m) =>
        Tell(OnGetDungeonBoxReward, on => on(m.Result, m.Type, m.GroupID, m.DungeonID, m.Rewards));
}
