/*
 * Covers the mines: looking at them and their slots, starting and finishing work with chosen
 * cards, upgrading, refreshing and buying slots. A client method fills a request and sends it,
 * Messages pairs it with the reply of the same name, and the handler hands the reply's fields to
 * the event. Sync is shared by writing and reading, so its call order is the wire layout and must
 * change on both sides together. Mine IDs travel as one byte, and the replies to actions on a mine
 * repeat the ID so that a subscriber can tell which mine is meant.
 */
namespace ClientCore;

public sealed class C2S_GetMines : Inquiry;

public sealed class C2S_GetMine : Inquiry
{
    public int MineID;

    /// <summary>
    /// The field is an int but the wire has one byte for it, so IDs must lie between 0 and 255.
    /// </summary>
    public override void Sync(Wire w) => w.Byte(ref MineID);
}

public sealed class C2S_GetMineScale : Inquiry;

public sealed class C2S_GetMineCards : Inquiry;

public sealed class C2S_StartMining : Request
{
    public int MineID;
    public int ScaleIndex;
    /// <summary>
    /// startMining puts the caller's own list here, so changing that list before the message is
    /// written changes what is sent.
    /// </summary>
    public List<int> Cards = [];

    public override void Sync(Wire w)
    {
        w.Byte(ref MineID);
        w.Byte(ref ScaleIndex);
        // Arguments are evaluated first, so the count is handled before List runs and stands right
        // ahead of the numbers: three cards give a 3 and then three numbers.
        w.List(Cards, w.Count8(Cards));
    }
}

public sealed class C2S_FinishMining : Request
{
    public int MineID;

    public override void Sync(Wire w) => w.Byte(ref MineID);
}

/// <summary>
/// Names no mine, and the answer is a single price without an ID. The same holds for
/// C2S_GetRefreshMinePrice.
/// </summary>
public sealed class C2S_GetUpgradeMinePrice : Inquiry;

public sealed class C2S_UpgradeMine : Request
{
    public int MineID;

    public override void Sync(Wire w) => w.Byte(ref MineID);
}

public sealed class C2S_GetMineProducts : Inquiry;

public sealed class C2S_GetRefreshMinePrice : Inquiry;

public sealed class C2S_RefreshMine : Request
{
    public int MineID;

    public override void Sync(Wire w) => w.Byte(ref MineID);
}

public sealed class C2S_BuyMineSlot : Request
{
    public int MineID;

    public override void Sync(Wire w) => w.Byte(ref MineID);
}

public sealed class S2C_GetMines : Reply
{
    public List<MineSystem.MineInfo> Mines = [];
    /// <summary>
    /// Looked up by slot ID, not by place in the list.
    /// </summary>
    public OrderedDictionary<int, MineSystem.MineSlotInfo> MineSlots = [];

    public override void Sync(Wire w)
    {
        // Both counts precede both collections, so they are fetched together before the first mine
        // is touched.
        var mines = w.Count8(Mines);
        var mineSlots = w.Count8(MineSlots);
        w.List(Mines, mines);
        // No separate key is passed for a slot; the selector takes it from the slot itself, so a
        // slot with ID 4 is found under 4. Code that fills the map for writing should use the same
        // key.
        w.Map(MineSlots, mineSlots, slot => slot.ID);
    }
}

public sealed class S2C_GetMine : Reply
{
    public int MineID;
    /// <summary>
    /// Null when the reply brings no mine, so subscribers to OnGetMine must check it. MineID is
    /// filled in either way.
    /// </summary>
    public MineSystem.MineInfo? Mine;

    public override void Sync(Wire w)
    {
        w.Byte(ref MineID);
        // Has is evaluated before Record and tells it whether a mine follows. The answer comes
        // from the wire when reading and from the field when writing.
        w.Record(ref Mine, w.Has(Mine));
    }
}

public sealed class S2C_GetMineScale : Reply
{
    public List<MineSystem.MineScaleInfo> Scales = [];

    public override void Sync(Wire w) => w.List(Scales, w.Count8(Scales));
}

public sealed class S2C_GetMineCards : Reply
{
    public List<Card> Cards = [];

    /// <summary>
    /// Cards are made through a build function, while the scales above need none.
    /// </summary>
    public override void Sync(Wire w) => w.List(Cards, w.Count8(Cards), Card.MetaData.build);
}

public sealed class S2C_StartMining : Reply
{
    /// <summary>
    /// Starts as E_Unknown, so a reply that was created but not yet read does not look like an
    /// answer.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public int MineID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Byte(ref MineID);
    }
}

public sealed class S2C_FinishMining : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int MineID;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Byte(ref MineID);
        // The reward count is handled whatever Result says. A failed finish must therefore still
        // carry a count, 0 if there is nothing to give, or the read runs past the message.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetUpgradeMinePrice : Reply
{
    public int Price;

    public override void Sync(Wire w) => w.Int32(ref Price);
}

public sealed class S2C_UpgradeMine : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int MineID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Byte(ref MineID);
    }
}

public sealed class S2C_GetMineProducts : Reply
{
    public List<ItemTemplate> Items = [];

    public override void Sync(Wire w)
    {
        w.List(Items, w.Count8(Items), ItemTemplate.build);
        // Entries with ID -1 are dropped after the whole list has been read, so they still use up
        // their share of the count and of the wire. IDs 7, -1, 9 leave 7 and 9. When writing, the
        // list stays as it is.
        if (w.Reading)
            Items.RemoveAll(item => item.ID == -1);
    }
}

public sealed class S2C_GetRefreshMinePrice : Reply
{
    public int Price;

    public override void Sync(Wire w) => w.Int32(ref Price);
}

public sealed class S2C_RefreshMine : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int MineID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Byte(ref MineID);
    }
}

public sealed class S2C_BuyMineSlot : Reply
{
    public int MineID;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        // The mine comes before the result here, the reverse of the start, finish, upgrade and
        // refresh replies. Lining it up with them would read the ID as the result and the result
        // as the ID.
        w.Byte(ref MineID);
        w.EnumS8(ref Result);
    }
}

public partial class Client
{
    public delegate void PGetMines(List<MineSystem.MineInfo> mines, OrderedDictionary<int,
        MineSystem.MineSlotInfo> mineSlots);
    public delegate void PGetMine(int mineID, MineSystem.MineInfo? mine);
    public delegate void PGetMineScale(List<MineSystem.MineScaleInfo> scales);
    public delegate void PGetMineCards(List<Card> cards);
    /// <summary>
    /// Takes the mine before the result although the wire has them the other way round. The handler
    /// passes the fields by name, so the two orders are independent.
    /// </summary>
    public delegate void PStartMining(int mineID, SysError result);
    public delegate void PFinishMining(int mineID, SysError result, List<Reward> rewards);
    public delegate void PGetUpgradeMinePrice(int price);
    public delegate void PUpgradeMine(int mineID, SysError result);
    public delegate void PGetMineProducts(List<ItemTemplate> items);
    public delegate void PGetRefreshMinePrice(int price);
    public delegate void PRefreshMine(int mineID, SysError result);
    public delegate void PBuyMineSlot(int mineID, SysError result);

    public event PGetMines? OnGetMines;
    public event PGetMine? OnGetMine;
    public event PGetMineScale? OnGetMineScale;
    public event PGetMineCards? OnGetMineCards;
    public event PStartMining? OnStartMining;
    public event PFinishMining? OnFinishMining;
    public event PGetUpgradeMinePrice? OnGetUpgradeMinePrice;
    public event PUpgradeMine? OnUpgradeMine;
    public event PGetMineProducts? OnGetMineProducts;
    public event PGetRefreshMinePrice? OnGetRefreshMinePrice;
    public event PRefreshMine? OnRefreshMine;
    public event PBuyMineSlot? OnBuyMineSlot;

    public bool getMines() => Send(new C2S_GetMines());
    /// <summary>
    /// The argument goes unchanged into MineID, so it must be a mine ID such as the other calls
    /// take, whatever its name suggests.
    /// </summary>
    public bool getMine(int index) => Send(new C2S_GetMine { MineID = index });
    public bool getMineScale() => Send(new C2S_GetMineScale());
    public bool getMineCards() => Send(new C2S_GetMineCards());
    /// <summary>
    /// The list is handed over, not copied; leave it alone until the request has been written.
    /// </summary>
    public bool startMining(int mineID, int scaleIndex, List<int> cards) =>
        Send(new C2S_StartMining { MineID = mineID, ScaleIndex = scaleIndex, Cards = cards });
    public bool finishMining(int mineID) => Send(new C2S_FinishMining { MineID = mineID });
    public bool getUpgradeMinePrice() => Send(new C2S_GetUpgradeMinePrice());
    public bool upgradeMine(int mineID) => Send(new C2S_UpgradeMine { MineID = mineID });
    public bool getMineProducts() => Send(new C2S_GetMineProducts());
    public bool getRefreshMinePrice() => Send(new C2S_GetRefreshMinePrice());
    public bool refreshMine(int mineID) => Send(new C2S_RefreshMine { MineID = mineID });
    public bool buyMineSlot(int mineID) => Send(new C2S_BuyMineSlot { MineID = mineID });

    /// <summary>
    /// Subscribers share the message's own list and map, so they should copy what they want to
    /// change.
    /// </summary>
    private void onGetMines(S2C_GetMines m) => Tell(OnGetMines, on => on(m.Mines, m.MineSlots));
    private void onGetMine(S2C_GetMine m) => Tell(OnGetMine, on => on(m.MineID, m.Mine));
    private void onGetMineScale(S2C_GetMineScale m) => Tell(OnGetMineScale, on => on(m.Scales));
    private void onGetMineCards(S2C_GetMineCards m) => Tell(OnGetMineCards, on => on(m.Cards));
    private void onStartMining(S2C_StartMining m) => Tell(OnStartMining, on => on(m.MineID, m.Result));
    private void onFinishMining(S2C_FinishMining m) => Tell(OnFinishMining, on => on(m.MineID, m.Result, m.Rewards));
    private void onGetUpgradeMinePrice(S2C_GetUpgradeMinePrice m) => Tell(OnGetUpgradeMinePrice, on => on(m.Price));
    private void onUpgradeMine(S2C_UpgradeMine m) => Tell(OnUpgradeMine, on => on(m.MineID, m.Result));
    /// <summary>
    /// May hand over an empty list, as the entries with ID -1 are already gone.
    /// </summary>
    private void onGetMineProducts(S2C_GetMineProducts m) => Tell(OnGetMineProducts, on => on(m.Items));
    private void onGetRefreshMinePrice(S2C_GetRefreshMinePrice m) => Tell(OnGetRefreshMinePrice, on => on(m.Price));
    private void onRefreshMine(S2C_RefreshMine m) => Tell(OnRefreshMine, on => on(m.MineID, m.Result));
    private void onBuyMineSlot(S2C_BuyMineSlot m) => Tell(OnBuyMineSlot, on => on(m.MineID, m.Result));
}
