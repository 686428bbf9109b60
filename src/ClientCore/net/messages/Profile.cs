/*
 * Handles what a player shows and arranges: icon, name, main team and formations, statues and
 * worship, and the view of another player. It also takes in the server's notices about which
 * systems, features and modules are open. Client methods turn plain arguments into requests, and
 * replies reach the subscribers through handlers that raise one event each. Replies to requests
 * are paired with them by name, while the notices at the end come without a request here. Sync
 * serves both directions, so the order and width of its calls are the contract with the server.
 */
namespace ClientCore;

public sealed class C2S_SetHeadIconID : Request
{
    public int IconID;

    public override void Sync(Wire w) => w.Int32(ref IconID);
}

/// <summary>
/// Its answer also brings the current formation and their greatest number, so one call is enough to
/// show the team.
/// </summary>
public sealed class C2S_GetMainTeam : Inquiry;

public sealed class C2S_SetMainTeam : Request
{
    /// <summary>-1 empties the slot.</summary>
    public int CardIndex;
    /// <summary>
    /// Sent in full width like CardIndex, unlike the formation index, which has one byte.
    /// </summary>
    public int SlotIndex;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        w.Int32(ref SlotIndex);
    }
}

public sealed class C2S_GetStatueInfo : Inquiry
{
    /// <summary>
    /// The reply repeats this type, so answers for different statues can be told apart.
    /// </summary>
    public StatueSystem.StatueType SType;

    public override void Sync(Wire w) => w.Enum8(ref SType);
}

public sealed class C2S_Worship : Request
{
    public StatueSystem.StatueType SType;
    public StatueSystem.WorshipType WType;
    public int Ranking;

    public override void Sync(Wire w)
    {
        // The order is statue type, worship type, ranking. The two enumerations have the same
        // width, so swapping them would not fail but would send the wrong meaning.
        w.Enum8(ref SType);
        w.Enum8(ref WType);
        w.Int32(ref Ranking);
    }
}

public sealed class C2S_ViewPlayer : Inquiry
{
    public string UUID = "";

    public override void Sync(Wire w) => w.Text8(ref UUID);
}

public sealed class C2S_SwitchFormation : Request
{
    /// <summary>
    /// One byte on the wire, so it must lie between 0 and 255.
    /// </summary>
    public int CurFormationIndex;

    public override void Sync(Wire w) => w.Byte(ref CurFormationIndex);
}

public sealed class C2S_Rename : Request
{
    public string Name = "";

    /// <summary>
    /// The name goes through Text32, while the UUID of C2S_ViewPlayer goes through Text8. The two
    /// are not interchangeable, as their lengths differ in width.
    /// </summary>
    public override void Sync(Wire w) => w.Text32(ref Name);
}

public sealed class S2C_SetHeadIconID : Reply
{
    /// <summary>
    /// A plain yes or no, where the other setters here answer with a SysError. It is false until
    /// read.
    /// </summary>
    public bool Ok;

    public override void Sync(Wire w) => w.Bool(ref Ok);
}

/// <summary>
/// Has no request of its own here; the server sends it by itself or along with something else.
/// </summary>
public sealed class S2C_SendExtraHeadIconInfo : Reply
{
    public Player.ExtraHeadIconInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetMainTeam : Reply
{
    public List<Player.MainTeamSlotInfo> Infos = [];
    public int CurFormationIndex;
    public int MaxFormationNum;

    public override void Sync(Wire w)
    {
        // The slots come first, and the two formation numbers are found right behind the last one.
        // A slot read too short or too long would therefore spoil both.
        w.List(Infos, w.Count8(Infos));
        w.Byte(ref CurFormationIndex);
        w.Byte(ref MaxFormationNum);
    }
}

public sealed class S2C_SetMainTeam : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_SwitchFormation : Reply
{
    /// <summary>
    /// Stands before the result, and the event takes the two in the same order. Check the result
    /// before adopting the index.
    /// </summary>
    public int CurFormationIndex;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        w.Byte(ref CurFormationIndex);
        w.EnumS8(ref Result);
    }
}

public sealed class S2C_GetStatueInfo : Reply
{
    public StatueSystem.StatueType SType;
    public int WorshipNum;
    public int WorshipNumMax;
    public List<StatueSystem.StatueInfo> StatuesInfo = [];
    public List<StatueSystem.WorshipInfo> WorshipInfo = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref SType);
        w.Int32(ref WorshipNum);
        w.Int32(ref WorshipNumMax);
        // The counts are fetched together after the two numbers, as both precede the statues. With
        // counts 3 and 0, three statues follow and WorshipInfo stays empty.
        var statuesInfo = w.Count8(StatuesInfo);
        var worshipInfo = w.Count8(WorshipInfo);
        w.List(StatuesInfo, statuesInfo);
        w.List(WorshipInfo, worshipInfo);
    }
}

public sealed class S2C_Worship : Reply
{
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Says which kind of worship the result is about. The statue type and ranking are not
    /// repeated, so a caller that needs them must remember them.
    /// </summary>
    public StatueSystem.WorshipType WType;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Enum8(ref WType);
    }
}

public sealed class S2C_ViewPlayer : Reply
{
    public string UUID = "";

    /// <summary>By their position in the team.</summary>
    public OrderedDictionary<int, Card> Cards = [];

    public override void Sync(Wire w)
    {
        // The text length and the number of cards both come before the UUID's characters, so both
        // wait in locals.
        var uuid = w.Length8(UUID);
        var cards = w.Count8(Cards);
        w.Text(ref UUID, uuid);
        // Here the key travels with the value: for each card first its position and then the card.
        // The map of mine slots differs, as it takes the key from the record. A card at position 2
        // arrives as 2 followed by the card and is found under 2.
        w.Pairs(Cards, cards, static (w, ref position) =>
            w.Int32(ref position), static (w, ref card) => w.Record(ref card));
    }
}

public sealed class S2C_Rename : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_SystemOnOffInfo : Reply
{
    public List<SystemOnOffManager.SOnOffInfo> Infos = [];
    public List<SystemOnOffManager.SOnOffInfo> Vipinfos = [];
    public List<SystemOnOffManager.SDungeonOpenInfo> DungeonInfos = [];

    public override void Sync(Wire w)
    {
        // Three counts in a row, then three lists in the same order. The first two lists have the
        // same element type, so mixing up their counts would compile and go wrong at run time.
        var infos = w.Count32(Infos);
        var vipinfos = w.Count32(Vipinfos);
        var dungeonInfos = w.Count32(DungeonInfos);
        w.List(Infos, infos);
        w.List(Vipinfos, vipinfos);
        w.List(DungeonInfos, dungeonInfos);
    }
}

public sealed class S2C_NotifyFeatureOpened : Reply
{
    public List<GameFeature> Features = [];

    /// <summary>
    /// The elements are enumeration values and not records, so a lambda says how one of them is
    /// handled, in both directions.
    /// </summary>
    public override void Sync(Wire w) =>
        w.List(Features, w.Count32(Features), static (w, ref feature) => w.Enum32(ref feature));
}

public sealed class S2C_NotifyNewModuleOpened : Reply
{
    /// <summary>
    /// An empty list is possible and is not passed on; see onNotifyNewMoudleOpened.
    /// </summary>
    public List<string> Moudles = [];

    public override void Sync(Wire w) =>
        w.List(Moudles, w.Count8(Moudles), static (w, ref name) => w.Text8(ref name));
}

public sealed class S2C_NotifyWhatCanDo : Reply
{
    /// <summary>Bits of <see cref="WhatCanDoType"/>.</summary>
    public int WcdType;

    /// <summary>
    /// Sent as a plain number because several bits may be set at once. Subscribers test it with a
    /// bitwise and, not by comparing it with a single value.
    /// </summary>
    public override void Sync(Wire w) => w.Int32(ref WcdType);
}

public partial class Client
{
    public delegate void PSetHeadIconID(bool ok);
    public delegate void PSendExtraHeadIconInfo(Player.ExtraHeadIconInfo info);
    public delegate void PGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum);
    public delegate void PSetMainTeam(SysError result);
    public delegate void PSwitchFormation(int curFormationIndex, SysError result);
    public delegate void PGetStatueInfo(StatueSystem.StatueType sType, int worshipNum, int worshipNumMax,
        List<StatueSystem.StatueInfo> statuesInfo, List<StatueSystem.WorshipInfo> worshipInfo);
    public delegate void PWorship(SysError result, StatueSystem.WorshipType wType);
    public delegate void PViewPlayer(string uuid, OrderedDictionary<int, Card> cards);
    public delegate void PRename(SysError result);
    /// <summary>
    /// Named after a get, but its message is S2C_SystemOnOffInfo and there is no method here to ask
    /// for it.
    /// </summary>
    public delegate void PGetSystemOnOffInfo(List<SystemOnOffManager.SOnOffInfo> infos,
        List<SystemOnOffManager.SOnOffInfo> Vipinfos, List<SystemOnOffManager.SDungeonOpenInfo> dungeonInfos);
    public delegate void PNotifyFeatureOpened(List<GameFeature> features);
    public delegate void PNotifyNewModuleOpened(List<string> moudles);
    public delegate void PNotifyWhatCanDo(int wcdType);

    public event PSetHeadIconID? OnSetHeadIconID;
    public event PSendExtraHeadIconInfo? OnSendExtraHeadIconInfo;
    public event PGetMainTeam? OnGetMainTeam;
    public event PSetMainTeam? OnSetMainTeam;
    public event PSwitchFormation? OnSwitchFormation;
    public event PGetStatueInfo? OnGetStatueInfo;
    public event PWorship? OnWorship;
    public event PViewPlayer? OnViewPlayer;
    public event PRename? OnRename;
    public event PGetSystemOnOffInfo? OnGetSystemOnOffInfo;
    public event PNotifyFeatureOpened? OnNotifyFeatureOpened;
    public event PNotifyNewModuleOpened? OnNotifyNewMoudleOpened;
    public event PNotifyWhatCanDo? OnNotifyWhatCanDo;

    public bool setHeadIconID(int iconID) => Send(new C2S_SetHeadIconID { IconID = iconID });
    public bool getMainTeam() => Send(new C2S_GetMainTeam());
    /// <summary>
    /// Pass -1 as cardIndex to clear slotIndex.
    /// </summary>
    public bool setMainTeam(int cardIndex, int slotIndex) =>
        Send(new C2S_SetMainTeam { CardIndex = cardIndex, SlotIndex = slotIndex });
    /// <summary>
    /// The cast accepts whatever number it is given, so the caller must pass a defined statue type
    /// that fits in a byte.
    /// </summary>
    public bool getStatueInfo(int type) => Send(new C2S_GetStatueInfo { SType = (StatueSystem.StatueType)type });
    /// <summary>
    /// Both numbers are cast without a check, just as in getStatueInfo. Mind their order, since two
    /// ints are easily swapped.
    /// </summary>
    public bool worship(int sType, int wType, int ranking) =>
        Send(new C2S_Worship
        {
            SType = (StatueSystem.StatueType)sType,
            WType = (StatueSystem.WorshipType)wType,
            Ranking = ranking
        });
    public bool viewPlayer(string uuid) => Send(new C2S_ViewPlayer { UUID = uuid });
    public bool switchFormation(int formationIndex) =>
        Send(new C2S_SwitchFormation { CurFormationIndex = formationIndex });
    /// <summary>
    /// An empty name is refused on the spot: the method returns false, nothing is sent, and
    /// OnRename will not be raised for it.
    /// </summary>
    public bool rename(string name) => name != "" && Send(new C2S_Rename { Name = name });

    private void onSetHeadIconID(S2C_SetHeadIconID m) => Tell(OnSetHeadIconID, on => on(m.Ok));
    private void onSendExtraHeadIconInfo(S2C_SendExtraHeadIconInfo m) => Tell(OnSendExtraHeadIconInfo, on => on(m.Info));
    private void onGetMainTeam(S2C_GetMainTeam m) =>
        Tell(OnGetMainTeam, on => on(m.Infos, m.CurFormationIndex, m.MaxFormationNum));
    private void onSetMainTeam(S2C_SetMainTeam m) => Tell(OnSetMainTeam, on => on(m.Result));
    /// <summary>
    /// Raised for failures too, so the index alone does not prove that the formation was switched.
    /// </summary>
    private void onSwitchFormation(S2C_SwitchFormation m) => Tell(OnSwitchFormation, on => on(m.CurFormationIndex, m.Result));
    private void onGetStatueInfo(S2C_GetStatueInfo m) =>
        Tell(OnGetStatueInfo, on => on(m.SType, m.WorshipNum, m.WorshipNumMax, m.StatuesInfo, m.WorshipInfo));
    private void onWorship(S2C_Worship m) => Tell(OnWorship, on => on(m.Result, m.WType));
    /// <summary>
    /// Cards are handed over by position, and positions without an entry are simply missing, so use
    /// TryGetValue for a single one.
    /// </summary>
    private void onViewPlayer(S2C_ViewPlayer m) => Tell(OnViewPlayer, on => on(m.UUID, m.Cards));
    private void onRename(S2C_Rename m) => Tell(OnRename, on => on(m.Result));
    private void onGetSystemOnOffInfo(S2C_SystemOnOffInfo m) =>
        Tell(OnGetSystemOnOffInfo, on => on(m.Infos, m.Vipinfos, m.DungeonInfos));
    private void onNotifyFeatureOpened(S2C_NotifyFeatureOpened m) => Tell(OnNotifyFeatureOpened, on => on(m.Features));
    private void onNotifyNewMoudleOpened(S2C_NotifyNewModuleOpened m)
    {
        // Subscribers can count on at least one module name, as a notice with an empty list ends
        // here without a call to Tell.
        if (m.Moudles.Count > 0)
            Tell(OnNotifyNewMoudleOpened, on => on(m.Moudles));
    }

    /// <summary>
    /// Hands on the raw bits, including 0 when none is set, so a subscriber can also use it to
    /// clear earlier hints.
    /// </summary>
    private void onNotifyWhatCanDo(S2C_NotifyWhatCanDo m) => Tell(OnNotifyWhatCanDo, on => on(m.WcdType));
}
