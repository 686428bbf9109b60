/*
 * Lets the player look for rivals, set the defending cards, fight or quickly plunder a rival, buy
 * time with protection and read the records. A fight takes two requests: startPillage brings the
 * battle data if the server agrees, and finishPillage then reports the outcome under the battle's
 * UUID and brings the rewards. As elsewhere, Sync is both writer and reader, requests and replies
 * are paired by name, and the handlers pass the fields on to the events. The reply to a start is
 * the one with an uneven layout, as parts of it are skipped and its last part depends on the
 * result.
 */
namespace ClientCore;

/// <summary>No inquiry: with <see cref="Refresh"/>, or for another piece than the last, it brings other rivals.</summary>
public sealed class C2S_GetPillageTargets : Request
{
    public Item.Type ItemType;
    public int ItemID;
    public bool Refresh;

    public override void Sync(Wire w)
    {
        // The three values have no lengths or marks between them, so a change of order or width
        // here shifts those that follow.
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
        w.Bool(ref Refresh);
    }
}

public sealed class C2S_GetPillageDefenseCards : Inquiry;

public sealed class C2S_SetPillageDefenseCards : Request
{
    /// <summary>
    /// Holds the caller's own list from setPillageDefenseCards until the message is written.
    /// </summary>
    public List<int> CardIndics = [];

    public override void Sync(Wire w) => w.List(CardIndics, w.Count8(CardIndics));
}

public sealed class C2S_StartPillage : Request
{
    /// <summary>
    /// Travels as one byte, so 0 to 255 fit. The reply brings a TargetIndex too, which lets a
    /// subscriber match it to the rival.
    /// </summary>
    public int TargetIndex;
    public List<int> CardIndics = [];

    public override void Sync(Wire w)
    {
        w.Byte(ref TargetIndex);
        w.List(CardIndics, w.Count8(CardIndics));
    }
}

public sealed class C2S_FinishPillage : Request
{
    public bool Win;
    public int TargetIndex;
    public string BattleUUID = "";

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Byte(ref TargetIndex);
        // Text8 handles length and characters in one step, which works because nothing stands
        // between them. C2S_BattleLotterySelect has to split the same kind of text in two.
        w.Text8(ref BattleUUID);
    }
}

public sealed class C2S_QuickPillageRobot : Request
{
    public int TargetIndex;

    public override void Sync(Wire w) => w.Byte(ref TargetIndex);
}

public sealed class C2S_GetPillageProtectInfo : Inquiry;

/// <summary>
/// A plain request and not an inquiry, though it has no fields, as it asks the server to do
/// something.
/// </summary>
public sealed class C2S_PillageProtect : Request;

public sealed class C2S_GetPillageRecords : Inquiry;

public sealed class S2C_GetPillageTargets : Reply
{
    /// <summary>
    /// Created with the message, so it is not null even before Sync has run.
    /// </summary>
    public PillageSystem.PillageInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetPillageDefenseCards : Reply
{
    public List<Card> Cards = [];

    public override void Sync(Wire w) => w.List(Cards, w.Count8(Cards), Card.MetaData.build);
}

public sealed class S2C_SetPillageDefenseCards : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_StartPillage : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int TargetIndex;
    /// <summary>
    /// Stays null unless the result is E_Ok, so a subscriber must look at the result before using
    /// it.
    /// </summary>
    public PVPBattleData? BattleData;

    public override void Sync(Wire w)
    {
        // This stretch is passed over and its content is not kept. It has to come first, since the
        // result is read from right behind it.
        w.Skip(14);
        w.EnumS8(ref Result);
        w.Byte(ref TargetIndex);
        // The byte tells how much more to pass over: 3 skips three further bytes, 0 none. The
        // local starts at 0, so a written message announces nothing to skip.
        var skipped = 0;
        w.Byte(ref skipped);
        w.Skip(skipped);
        // Result decides whether battle data follows, so it must have been read by now. With
        // another result nothing more is read, and asking for a record would run into the end of
        // the message.
        w.Record(ref BattleData, Result == SysError.E_Ok);
    }
}

public sealed class S2C_FinishPillage : Reply
{
    /// <summary>
    /// There is no SysError in this reply; the outcome and the rewards are what a subscriber has to
    /// go by.
    /// </summary>
    public bool Win;
    public int TargetIndex;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Byte(ref TargetIndex);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_QuickPillageRobot : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The count is handled for failures too, so a refusal has to carry a count of 0 and leaves
        // Rewards empty.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetPillageProtectInfo : Reply
{
    public PillageSystem.ProtectInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_PillageProtect : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetPillageRecords : Reply
{
    public List<PillageSystem.Record> Records = [];

    /// <summary>
    /// The count goes through Count32, unlike the card and reward lists above, which use Count8.
    /// </summary>
    public override void Sync(Wire w) => w.List(Records, w.Count32(Records));
}

public partial class Client
{
    public delegate void PGetPillageTargets(PillageSystem.PillageInfo info);
    public delegate void PGetPillageDefenseCards(List<Card> cards);
    public delegate void PSetPillageDefenseCards(SysError result);
    /// <summary>
    /// The nullable battle data is the sign that a start can be refused.
    /// </summary>
    public delegate void PStartPillage(SysError result, int targetIndex, PVPBattleData? battleData);
    public delegate void PFinishPillage(bool win, int targetIndex, List<Reward> rewards);
    public delegate void PQuickPillageRobot(SysError result, List<Reward> rewards);
    public delegate void PGetPillageProtectInfo(PillageSystem.ProtectInfo info);
    public delegate void PPillageProtect(SysError result);
    public delegate void PGetPillageRecords(List<PillageSystem.Record> records);

    public event PGetPillageTargets? OnGetPillageTargets;
    public event PGetPillageDefenseCards? OnGetPillageDefenseCards;
    public event PSetPillageDefenseCards? OnSetPillageDefenseCards;
    public event PStartPillage? OnStartPillage;
    public event PFinishPillage? OnFinishPillage;
    public event PQuickPillageRobot? OnQuickPillageRobot;
    public event PGetPillageProtectInfo? OnGetPillageProtectInfo;
    public event PPillageProtect? OnPillageProtect;
    public event PGetPillageRecords? OnGetPillageRecords;

    public bool getPillageTargets(Item.Type itemType, int itemID, bool refresh) =>
        Send(new C2S_GetPillageTargets { ItemType = itemType, ItemID = itemID, Refresh = refresh });
    public bool getPillageDefenseCards() => Send(new C2S_GetPillageDefenseCards());
    public bool setPillageDefenseCards(List<int> cardIndics) =>
        Send(new C2S_SetPillageDefenseCards { CardIndics = cardIndics });
    /// <summary>
    /// The cards are not copied, so the list must stay unchanged until the request is written.
    /// </summary>
    public bool startPillage(int targetIndex, List<int> cardIndics) =>
        Send(new C2S_StartPillage { TargetIndex = targetIndex, CardIndics = cardIndics });
    /// <summary>
    /// battleUUID names the battle being reported, and targetIndex should be the one the battle was
    /// started with.
    /// </summary>
    public bool finishPillage(bool win, int targetIndex, string battleUUID) =>
        Send(new C2S_FinishPillage { Win = win, TargetIndex = targetIndex, BattleUUID = battleUUID });
    public bool quickPillageRobot(int targetIndex) => Send(new C2S_QuickPillageRobot { TargetIndex = targetIndex });
    public bool getPillageProtectInfo() => Send(new C2S_GetPillageProtectInfo());
    public bool pillageProtect() => Send(new C2S_PillageProtect());
    public bool getPillageRecords() => Send(new C2S_GetPillageRecords());

    private void onGetPillageTargets(S2C_GetPillageTargets m) => Tell(OnGetPillageTargets, on => on(m.Info));
    private void onGetPillageDefenseCards(S2C_GetPillageDefenseCards m) => Tell(OnGetPillageDefenseCards, on => on(m.Cards));
    private void onSetPillageDefenseCards(S2C_SetPillageDefenseCards m) => Tell(OnSetPillageDefenseCards, on => on(m.Result));
    /// <summary>
    /// Raised for refusals as well, with battleData null, so the subscriber learns why no battle
    /// begins.
    /// </summary>
    private void onStartPillage(S2C_StartPillage m) => Tell(OnStartPillage, on => on(m.Result, m.TargetIndex, m.BattleData));
    private void onFinishPillage(S2C_FinishPillage m) => Tell(OnFinishPillage, on => on(m.Win, m.TargetIndex, m.Rewards));
    private void onQuickPillageRobot(S2C_QuickPillageRobot m) => Tell(OnQuickPillageRobot, on => on(m.Result, m.Rewards));
    private void onGetPillageProtectInfo(S2C_GetPillageProtectInfo m) => Tell(OnGetPillageProtectInfo, on => on(m.Info));
    private void onPillageProtect(S2C_PillageProtect m) => Tell(OnPillageProtect, on => on(m.Result));
    /// <summary>
    /// The records are the message's own list; a subscriber that sorts or trims it does so for the
    /// others too.
    /// </summary>
    private void onGetPillageRecords(S2C_GetPillageRecords m) => Tell(OnGetPillageRecords, on => on(m.Records));
}
