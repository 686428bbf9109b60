/*
 * Carries the Vesmar search traffic: info, tasks, bases, levels, dungeons, tickets and
 * technologies. Client's public methods fill a C2S message and give it to Send, and the S2C answer
 * reaches subscribers when its on-method passes the fields through Tell to an event. Sync defines
 * the layout of a message by the order of its Wire calls. Several messages put all their counts
 * ahead of the contents, so the counts wait in locals until the lists are handled. Some replies
 * leave out a part when their result or validity flag says there is nothing to deliver.
 */
namespace ClientCore;

public sealed class C2S_GetVesmarSearchInfo : Inquiry;

public sealed class C2S_GetVesmarSearchTaskInfo : Inquiry;

public sealed class C2S_GetVesmarSearchBaseInfo : Inquiry
{
    public int BaseID;

    public override void Sync(Wire w) => w.Int32(ref BaseID);
}

public sealed class C2S_GetVesmarSearchLevelInfo : Inquiry;

public sealed class C2S_StartVesmarSearchDungeon : Request
{
    public int DungeonID;
    public List<int> CardIndex = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        // The 8-bit count goes out before the entries and cannot express more than 255 of them.
        w.List(CardIndex, w.Count8(CardIndex));
    }
}

public sealed class C2S_FinishVesmarSearchDungeon : Request
{
    public bool Win;

    /// <summary>The star conditions that were met, one bit each.</summary>
    public uint ConditionFlags;
    public string BattleUUID = "";
    public List<int> SceneObjDestroyed = [];
    /// <summary>
    /// Empty by default, not null, because Sync hands the array to Count32 even when there is no
    /// battle data.
    /// </summary>
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        // All 32 bits travel as one number. Conditions met on bits 0 and 2, for example, give
        // binary 101, which is 5.
        w.UInt32(ref ConditionFlags);
        w.FixedText(ref BattleUUID);
        // Both lengths precede both contents. With 2 destroyed objects and 500 bytes of battle
        // data the order is 2, 500, the two ids, then the bytes. Joining a count with its list
        // would change the format.
        var sceneObjDestroyed = w.Count32(SceneObjDestroyed);
        var battleData = w.Count32(BattleData);
        w.List(SceneObjDestroyed, sceneObjDestroyed);
        // The array is passed by ref because its size is fixed: reading needs a new array in the
        // field, whereas a list can be filled in place.
        w.Bytes(ref BattleData, battleData);
    }
}

public sealed class C2S_PutCardInVesmarSearchBase : Request
{
    public int BaseID;

    /// <summary>Hero ids.</summary>
    public List<int> CardIDs = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref BaseID);
        // Uses an 8-bit count, while the valid card ids in the base info reply use a 16-bit one.
        w.List(CardIDs, w.Count8(CardIDs));
    }
}

public sealed class C2S_ObtainVesmarSearchBaseRewards : Request
{
    public int BaseID;

    public override void Sync(Wire w) => w.Int32(ref BaseID);
}

public sealed class C2S_FinishVesmarSearchTask : Request
{
    public int TaskID;

    public override void Sync(Wire w) => w.Int32(ref TaskID);
}

public sealed class C2S_ObtainVesmarSearchLevelRewards : Request
{
    public int Level;

    public override void Sync(Wire w) => w.Int32(ref Level);
}

public sealed class C2S_GetVesmarSearchTicketPrice : Inquiry;

public sealed class C2S_BuyVesmarSearchTicket : Request;

public sealed class C2S_GetVesmarSearchTechnologies : Inquiry;

public sealed class C2S_GetPlayerVesmarSearchTechnologies : Inquiry;

public sealed class C2S_UpgradeVesmarSearchTechnology : Request
{
    public int TechID;

    public override void Sync(Wire w) => w.Int32(ref TechID);
}

public sealed class S2C_GetVesmarSearchInfo : Reply
{
    public VesmarSearch.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetVesmarSearchTaskInfo : Reply
{
    public List<VesmarSearch.Task> Tasks = [];

    /// <summary>
    /// The count is evaluated as an argument, so it is on the wire ahead of the tasks.
    /// </summary>
    public override void Sync(Wire w) => w.List(Tasks, w.Count32(Tasks));
}

public sealed class S2C_GetVesmarSearchBaseInfo : Reply
{
    public bool Valid;
    /// <summary>
    /// Stays null in a reply whose Valid is false, so subscribers have to check Valid before using
    /// it.
    /// </summary>
    public VesmarSearch.SearchBase? SearchBase;
    public OrderedDictionary<int, int> CardQualificationAdditions = [];
    public OrderedDictionary<int, int> CardStartAdditions = [];
    public List<int> ValidCardIDs = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Valid);
        // The three counts are on the wire even when Valid is false. They must be taken before the
        // test below, or their four bytes would be left unread.
        var cardQualificationAdditions = w.Count8(CardQualificationAdditions);
        var cardStartAdditions = w.Count8(CardStartAdditions);
        var validCardIDs = w.Count16(ValidCardIDs);
        // For an invalid base the message ends after the counts. The collections of a new reply
        // stay empty and SearchBase stays null, whatever the counts were.
        if (!Valid)
            return;
        // A pair is a one-byte qualification followed by an Int32 bonus, so qualification 3 with
        // bonus 20 goes as the byte 3 and then the number 20. Both lambdas are needed because key
        // and value differ in width.
        w.Pairs(CardQualificationAdditions, cardQualificationAdditions,
            static (w, ref qualification) => w.Byte(ref qualification), static (w, ref bonus) => w.Int32(ref bonus));
        // Same pair layout as above, with the star as the one-byte key.
        w.Pairs(CardStartAdditions, cardStartAdditions,
            static (w, ref star) => w.Byte(ref star), static (w, ref bonus) => w.Int32(ref bonus));
        w.List(ValidCardIDs, validCardIDs);
        // The presence test is simply true, since the early return has already dealt with the
        // invalid case. The base comes last, although its field is declared before the
        // collections.
        w.Record(ref SearchBase, true);
    }
}

public sealed class S2C_GetVesmarSearchLevelInfo : Reply
{
    public int Level;
    public int Experience;
    public int MaxExperience;
    public float MvpRate;
    public List<int> MvpCardIDs = [];
    public List<VesmarSearch.LevelReward> LevelRewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Level);
        w.Int32(ref Experience);
        w.Int32(ref MaxExperience);
        // The count of MVP cards stands before MvpRate, but the ids themselves come only after the
        // reward count. Keeping the count in a local bridges that gap; reading the ids at once
        // would take the rate's bytes for an id.
        var mvpCardIDs = w.Count8(MvpCardIDs);
        w.Float(ref MvpRate);
        var levelRewards = w.Count32(LevelRewards);
        w.List(MvpCardIDs, mvpCardIDs);
        w.List(LevelRewards, levelRewards);
    }
}

public sealed class S2C_StartVesmarSearchDungeon : Reply
{
    /// <summary>
    /// Has no initializer, so until Sync runs it holds the zero value of StartResult, unlike the
    /// SysError replies, which start as E_Unknown.
    /// </summary>
    public Dungeon.StartResult Result;
    public int DungeonID;
    public int TimeLimitation;
    public List<Dungeon.StarCondition> Conditions = [];
    public OrderedDictionary<VesmarSearch.TechnologyType, int> Technologies = [];
    public BattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref DungeonID);
        w.Int32(ref TimeLimitation);
        // The ids, both counts and both collections are on the wire for a failed start too; only
        // the battle data depends on the result.
        var conditions = w.Count8(Conditions);
        var technologies = w.Count8(Technologies);
        w.List(Conditions, conditions);
        // The technology type is the key, written as an 8-bit enum, and its value follows as an
        // Int32. OrderedDictionary keeps the pairs in the order in which they were added.
        w.Pairs(Technologies, technologies,
            static (w, ref type) => w.Enum8(ref type), static (w, ref value) => w.Int32(ref value));
        // Battle data is present for SR_Ok only, so subscribers must expect null after another
        // result.
        w.Record(ref BattleData, Result == Dungeon.StartResult.SR_Ok);
    }
}

public sealed class S2C_FinishVesmarSearchDungeon : Reply
{
    public bool Ok;
    public bool Win;
    public string BattleUUID = "";
    public Dungeon.Settlement? Settlement;

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        w.Bool(ref Win);
        // The uuid goes through Text8 here but through FixedText in the finish request, so the two
        // layouts are not interchangeable.
        w.Text8(ref BattleUUID);
        // The settlement depends on Ok, not on Win: a lost battle that was accepted still brings
        // one, and a refused report brings none.
        w.Record(ref Settlement, Ok);
    }
}

public sealed class S2C_PutCardInVesmarSearchBase : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int BaseID;

    /// <summary>
    /// BaseID is sent back after a failure as well, so a subscriber can tell which base the answer
    /// concerns.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref BaseID);
    }
}

public sealed class S2C_ObtainVesmarSearchBaseRewards : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int BaseID;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref BaseID);
        // Reward lists give List the extra argument Reward.build for their entries. The count is
        // on the wire whatever Result says.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_FinishVesmarSearchTask : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int TaskID;
    public List<Reward> Rewards = [];

    /// <summary>
    /// TaskID and the reward count follow without regard to Result, so there is no early return
    /// after a failure.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref TaskID);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_ObtainVesmarSearchLevelRewards : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int Level;
    public List<Reward> Rewards = [];

    /// <summary>
    /// The layout equals that of the base and task rewards, with the level as the number that
    /// identifies the answer.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref Level);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetVesmarSearchTicketPrice : Reply
{
    public int Price;
    public int CurBuyNum;
    public int MaxBuyNum;

    /// <summary>
    /// There is no result code here; the three numbers are the whole answer.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Int32(ref Price);
        w.Int32(ref CurBuyNum);
        w.Int32(ref MaxBuyNum);
    }
}

public sealed class S2C_BuyVesmarSearchTicket : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int CurTickets;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref CurTickets);
    }
}

public sealed class S2C_GetVesmarSearchTechnologies : Reply
{
    public List<VesmarSearch.Technology> Technologies = [];

    /// <summary>
    /// An 8-bit count, whereas the player's own technologies below have a 32-bit one. The two
    /// layouts must not be merged.
    /// </summary>
    public override void Sync(Wire w) => w.List(Technologies, w.Count8(Technologies));
}

public sealed class S2C_GetPlayerVesmarSearchTechnologies : Reply
{
    public int SearchPoint;
    public List<VesmarSearch.PlayerTechnologyInfo> Technologies = [];

    public override void Sync(Wire w)
    {
        // The points come before the list, so they arrive even when the player has no technologies
        // and the count is 0.
        w.Int32(ref SearchPoint);
        w.List(Technologies, w.Count32(Technologies));
    }
}

public sealed class S2C_UpgradeVesmarSearchTechnology : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int TechID;

    /// <summary>
    /// Returns the technology's id but neither its new level nor the remaining points;
    /// getPlayerVesmarSearchTechnologies fetches the current points and technologies.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref TechID);
    }
}

public partial class Client
{
    public delegate void PGetVesmarSearchInfo(VesmarSearch.Info info);
    public delegate void PGetVesmarSearchTaskInfo(List<VesmarSearch.Task> tasks);
    public delegate void PGetVesmarSearchBaseInfo(bool valid, VesmarSearch.SearchBase? searchBase,
        OrderedDictionary<int, int> cardQualificationAdditions, OrderedDictionary<int, int> cardStartAdditions,
        List<int> validCardIDs);
    public delegate void PGetVesmarSearchLevelInfo(int level, int experience, int maxExperience, List<int> mvpCardIDs,
        float mvpRate, List<VesmarSearch.LevelReward> levelRewards);
    public delegate void PStartVesmarSearchDungeon(Dungeon.StartResult result, int dungeonID, int timeLimitation,
        List<Dungeon.StarCondition> conditions, OrderedDictionary<VesmarSearch.TechnologyType, int> technologies,
        BattleData? battleData);
    public delegate void PFinishVesmarSearchDungeon(bool ok, bool win, string uuid, Dungeon.Settlement? settlement);
    public delegate void PPutCardInVesmarSearchBase(SysError result, int baseID);
    public delegate void PObtainVesmarSearchBaseRewards(SysError result, int baseID, List<Reward> rewards);
    public delegate void PFinishVesmarSearchTask(SysError result, int taskID, List<Reward> rewards);
    public delegate void PObtainVesmarSearchLevelRewards(SysError result, int level, List<Reward> rewards);
    public delegate void PGetVesmarSearchTicketPrice(int price, int curBuyNum, int maxBuyNum);
    public delegate void PBuyVesmarSearchTicket(SysError result, int curTickets);
    public delegate void PGetVesmarSearchTechnologies(List<VesmarSearch.Technology> technologies);
    public delegate void PGetPlayerVesmarSearchTechnologies(int searchPoint,
        List<VesmarSearch.PlayerTechnologyInfo> technologies);
    public delegate void PUpgradeVesmarSearchTechnology(SysError result, int techID);

    /// <summary>
    /// These events are null while nobody listens, so the on-methods leave the invocation to Tell.
    /// </summary>
    public event PGetVesmarSearchInfo? OnGetVesmarSearchInfo;
    public event PGetVesmarSearchTaskInfo? OnGetVesmarSearchTaskInfo;
    public event PGetVesmarSearchBaseInfo? OnGetVesmarSearchBaseInfo;
    public event PGetVesmarSearchLevelInfo? OnGetVesmarSearchLevelInfo;
    public event PStartVesmarSearchDungeon? OnStartVesmarSearchDungeon;
    public event PFinishVesmarSearchDungeon? OnFinishVesmarSearchDungeon;
    public event PPutCardInVesmarSearchBase? OnPutCardInVesmarSearchBase;
    public event PObtainVesmarSearchBaseRewards? OnObtainVesmarSearchBaseRewards;
    public event PFinishVesmarSearchTask? OnFinishVesmarSearchTask;
    public event PObtainVesmarSearchLevelRewards? OnObtainVesmarSearchLeveLRewards;
    public event PGetVesmarSearchTicketPrice? OnGetVesmarSearchTicketPrice;
    public event PBuyVesmarSearchTicket? OnBuyVesmarSearchTicket;
    public event PGetVesmarSearchTechnologies? OnGetVesmarSearchTechnologies;
    public event PGetPlayerVesmarSearchTechnologies? OnGetPlayerVesmarSearchTechnologies;
    public event PUpgradeVesmarSearchTechnology? OnUpgradeVesmarSearchTechnology;

    public bool getVesmarSearchInfo() => Send(new C2S_GetVesmarSearchInfo());
    public bool getVesmarSearchTaskInfo() => Send(new C2S_GetVesmarSearchTaskInfo());
    /// <summary>
    /// Answered through OnGetVesmarSearchBaseInfo, whose first argument tells whether the rest
    /// holds data.
    /// </summary>
    public bool getVesmarSearchBaseInfo(int baseID) => Send(new C2S_GetVesmarSearchBaseInfo { BaseID = baseID });
    public bool getVesmarSearchLevelInfo() => Send(new C2S_GetVesmarSearchLevelInfo());
    /// <summary>
    /// The message refers to the caller's list itself, not to a copy.
    /// </summary>
    public bool startVesmarSearchDungeon(int dungeonID, List<int> cardIndex) =>
        Send(new C2S_StartVesmarSearchDungeon { DungeonID = dungeonID, CardIndex = cardIndex });
    /// <summary>
    /// The uuid is checked first: if IsBattleUUID rejects it, the &amp;&amp; stops there, no
    /// message is built and the method returns false. A false result can therefore come from the
    /// check or from Send. Null battle data is allowed and becomes an empty array, which Sync sends
    /// as length 0.
    /// </summary>
    public bool finishVesmarSearchDungeon(bool win, uint conditionFlags, List<int> sceneObjDestroyed,
        string battleUUID, byte[]? battleData) =>
        IsBattleUUID(battleUUID) && Send(new C2S_FinishVesmarSearchDungeon
        {
            Win = win,
            ConditionFlags = conditionFlags,
            SceneObjDestroyed = sceneObjDestroyed,
            BattleUUID = battleUUID,
            BattleData = battleData ?? [],
        });
    /// <summary>
    /// Passes the list on by reference; its length has to fit the 8-bit count in Sync.
    /// </summary>
    public bool putCardInVesmarSearchBase(int baseID, List<int> cardIDs) =>
        Send(new C2S_PutCardInVesmarSearchBase { BaseID = baseID, CardIDs = cardIDs });
    public bool obtainVesmarSearchBaseRewards(int baseID) =>
        Send(new C2S_ObtainVesmarSearchBaseRewards { BaseID = baseID });
    public bool finishVesmarSearchTask(int taskID) => Send(new C2S_FinishVesmarSearchTask { TaskID = taskID });
    public bool obtainVesmarSearchLevelRewards(int level) =>
        Send(new C2S_ObtainVesmarSearchLevelRewards { Level = level });
    public bool getVesmarSearchTicketPrice() => Send(new C2S_GetVesmarSearchTicketPrice());
    public bool buyVesmarSearchTicket() => Send(new C2S_BuyVesmarSearchTicket());
    public bool getVesmarSearchTechnologies() => Send(new C2S_GetVesmarSearchTechnologies());
    public bool getPlayerVesmarSearchTechnologies() => Send(new C2S_GetPlayerVesmarSearchTechnologies());
    public bool upgradeVesmarSearchTechnology(int techID) =>
        Send(new C2S_UpgradeVesmarSearchTechnology { TechID = techID });

    private void onGetVesmarSearchInfo(S2C_GetVesmarSearchInfo m) => Tell(OnGetVesmarSearchInfo, on => on(m.Info));
    private void onGetVesmarSearchTaskInfo(S2C_GetVesmarSearchTaskInfo m) => Tell(OnGetVesmarSearchTaskInfo, on => on(m.Tasks));
    /// <summary>
    /// Raised for an invalid base too, then with valid false, a null base and empty collections.
    /// </summary>
    private void onGetVesmarSearchBaseInfo(S2C_GetVesmarSearchBaseInfo m) =>
        Tell(OnGetVesmarSearchBaseInfo, on => on(m.Valid, m.SearchBase, m.CardQualificationAdditions, m.CardStartAdditions,
            m.ValidCardIDs));
    /// <summary>
    /// The arguments follow the delegate, not the wire: the card ids come before the rate here, but
    /// after it in Sync.
    /// </summary>
    private void onGetVesmarSearchLevelInfo(S2C_GetVesmarSearchLevelInfo m) =>
        Tell(OnGetVesmarSearchLevelInfo, on => on(m.Level, m.Experience, m.MaxExperience, m.MvpCardIDs, m.MvpRate,
            m.LevelRewards));
    /// <summary>
    /// Raised for failed starts as well, so subscribers need to check the result before touching
    /// the battle data.
    /// </summary>
    private void onStartVesmarSearchDungeon(S2C_StartVesmarSearchDungeon m) =>
        Tell(OnStartVesmarSearchDungeon, on => on(m.Result, m.DungeonID, m.TimeLimitation, m.Conditions, m.Technologies,
            m.BattleData));
    /// <summary>
    /// A null settlement goes together with ok being false; win on its own does not tell whether
    /// there is one.
    /// </summary>
    private void onFinishVesmarSearchDungeon(S2C_FinishVesmarSearchDungeon m) =>
        Tell(OnFinishVesmarSearchDungeon, on => on(m.Ok, m.Win, m.BattleUUID, m.Settlement));
    private void onPutCardInVesmarSearchBase(S2C_PutCardInVesmarSearchBase m) =>
        Tell(OnPutCardInVesmarSearchBase, on => on(m.Result, m.BaseID));
    private void onObtainVesmarSearchBaseRewards(S2C_ObtainVesmarSearchBaseRewards m) =>
        Tell(OnObtainVesmarSearchBaseRewards, on => on(m.Result, m.BaseID, m.Rewards));
    private void onFinishVesmarSearchTask(S2C_FinishVesmarSearchTask m) =>
        Tell(OnFinishVesmarSearchTask, on => on(m.Result, m.TaskID, m.Rewards));
    private void onObtainVesmarSearchLevelRewards(S2C_ObtainVesmarSearchLevelRewards m) =>
        Tell(OnObtainVesmarSearchLeveLRewards, on => on(m.Result, m.Level, m.Rewards));
    private void onGetVesmarSearchTicketPrice(S2C_GetVesmarSearchTicketPrice m) =>
        Tell(OnGetVesmarSearchTicketPrice, on => on(m.Price, m.CurBuyNum, m.MaxBuyNum));
    private void onBuyVesmarSearchTicket(S2C_BuyVesmarSearchTicket m) =>
        Tell(OnBuyVesmarSearchTicket, on => on(m.Result, m.CurTickets));
    private void onGetVesmarSearchTechnologies(S2C_GetVesmarSearchTechnologies m) =>
        Tell(OnGetVesmarSearchTechnologies, on => on(m.Technologies));
    private void onGetPlayerVesmarSearchTechnologies(S2C_GetPlayerVesmarSearchTechnologies m) =>
        Tell(OnGetPlayerVesmarSearchTechnologies, on => on(m.SearchPoint, m.Technologies));
    private void onUpgradeVesmarSearchTechnology(S2C_UpgradeVesmarSearchTechnology m) =>
        Tell(OnUpgradeVesmarSearchTechnology, on => on(m.Result, m.TechID));
}
