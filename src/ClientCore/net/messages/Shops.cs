/*
 * Handles the shops: listing, buying and refreshing goods, buying resources, exchanging items and
 * receiving system prices. Public methods turn plain ints into enum values, fill a request and
 * return the bool of Send; they do not wait for the purchase. Its outcome arrives as a reply,
 * which a private handler spreads over the arguments of an event. Widths and order in each Sync
 * are the wire format and vary between similar messages, so a request's layout says nothing
 * certain about that of its reply.
 */
namespace ClientCore;

public sealed class C2S_GetCommodities : Inquiry
{
    public Shop.Type ShopType;

    public override void Sync(Wire w) => w.Enum8(ref ShopType);
}

public sealed class C2S_BuyCommodity : Request
{
    public Shop.Type ShopType;
    public int Index;
    public int Num;

    /// <summary>
    /// Index takes four bytes but Num only one, so the number bought has to lie between 0 and 255.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref ShopType);
        w.Int32(ref Index);
        w.Byte(ref Num);
    }
}

public sealed class C2S_RefreshCommodities : Request
{
    public Shop.Type ShopType;

    public override void Sync(Wire w) => w.Enum8(ref ShopType);
}

public sealed class C2S_GetResShopInfo : Inquiry
{
    public ResShop.Type Type;

    public override void Sync(Wire w) => w.Enum8(ref Type);
}

public sealed class C2S_BuyRes : Request
{
    public ResShop.Type Type;
    public int Count;

    /// <summary>
    /// Count is an Int32 here, so the one-byte limit of C2S_BuyCommodity does not apply.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Int32(ref Count);
    }
}

public sealed class C2S_GetDisposableCommodities : Inquiry
{
    public DisposableShop.Type ShopType;

    public override void Sync(Wire w) => w.Enum8(ref ShopType);
}

public sealed class C2S_BuyDisposableCommodity : Request
{
    public DisposableShop.Type ShopType;
    public int CommodityID;

    /// <summary>
    /// The shop comes first and the commodity second; S2C_BuyDisposableCommodity answers with the
    /// two the other way round.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref ShopType);
        w.Int32(ref CommodityID);
    }
}

public sealed class C2S_GetItemExchangeInfo : Inquiry
{
    public Item.Type ItemType;
    public int ItemID;

    /// <summary>
    /// Item types take the 32-bit enum form, unlike the shop types, which use Enum8.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
    }
}

public sealed class C2S_ItemExchange : Request
{
    /// <summary>
    /// A flat list made from the nested dictionaries given to itemExchange. Type A with {5: 2, 7:
    /// 1} and type B with {5: 3} become (A, 5, 2), (A, 7, 1) and (B, 5, 3). It is built at once, so
    /// later changes to the dictionaries do not reach the message. Empty dictionaries give an empty
    /// list, which is still passed to Send.
    /// </summary>
    public List<Entry> Items = [];

    public override void Sync(Wire w) => w.List(Items, w.Count32(Items));

    /// <summary>
    /// One item id with its number. The type is repeated in each entry, because the same id may
    /// occur under several types.
    /// </summary>
    public sealed class Entry : IRecord
    {
        public Item.Type ItemType;
        public int ItemID;
        public int Num;

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Int32(ref Num);
        }
    }
}

public sealed class S2C_GetCommodities : Reply
{
    /// <summary>
    /// Starts as an empty object, so that it is not null before the reply is read.
    /// </summary>
    public Shop.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_BuyCommodity : Reply
{
    /// <summary>
    /// Starts as E_Unknown, so that success has to come from the server and is not the default.
    /// </summary>
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_RefreshCommodities : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetResShopInfo : Reply
{
    public ResShop.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_BuyRes : Reply
{
    public ResShop.Type Type;
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// The only 64-bit value among these messages; subscribers have to keep it as a long to avoid
    /// cutting it.
    /// </summary>
    public long TotalValue;
    public int BuyCount;
    public int CriticalCount;

    /// <summary>
    /// Result precedes Type on the wire, although the fields and the event have them the other way
    /// round. The remaining values follow whatever the result is, so a failed purchase has the same
    /// layout as a successful one.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Enum8(ref Type);
        w.Int64(ref TotalValue);
        w.Int32(ref BuyCount);
        w.Int32(ref CriticalCount);
    }
}

public sealed class S2C_NotifyBuyResCrit : Reply
{
    public ResShop.Type Type;
    public bool IsCrit;
    public int Value;

    /// <summary>
    /// Has no result code, as it reports an event and not the success of a call.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Bool(ref IsCrit);
        w.Int32(ref Value);
    }
}

public sealed class S2C_GetDisposableCommodities : Reply
{
    public DisposableShop.Type ShopType;
    public int CurPoint;
    public List<DisposableShop.Commodity> Commodities = [];

    /// <summary>
    /// The count is taken while the arguments of List are evaluated, so it lands after the points
    /// and directly before the commodities.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref ShopType);
        w.Int32(ref CurPoint);
        w.List(Commodities, w.Count32(Commodities));
    }
}

public sealed class S2C_BuyDisposableCommodity : Reply
{
    public DisposableShop.Type ShopType;
    public int CommodityID;
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// CommodityID leads here, ahead of the shop type. Putting the calls in field order would make
    /// the reader take the first byte of the id for the shop.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Int32(ref CommodityID);
        w.Enum8(ref ShopType);
        w.EnumS8(ref Result);
    }
}

public sealed class S2C_GetItemExchangeInfo : Reply
{
    public Item.Type ItemType;
    public int ItemID;
    public List<Reward> Rewards = [];

    /// <summary>
    /// Type and id repeat those of the question, so a subscriber can tell which item the rewards
    /// belong to even when several questions are open.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_ItemExchange : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    /// <summary>
    /// The list is handled whatever the result is, so a failed exchange still needs a count, which
    /// is 0 when there are no rewards.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_SystemPrices : Reply
{
    public Dictionary<SystemPriceType, int> Prices = [];

    /// <summary>
    /// One Count8 covers the pairs, and each pair is a price type followed by its price. The two
    /// lambdas handle key and value; being static they capture nothing and work only with the wire
    /// and slot they are given.
    /// </summary>
    public override void Sync(Wire w) => w.Pairs(Prices, w.Count8(Prices),
        static (w, ref type) => w.Enum32(ref type), static (w, ref price) => w.Int32(ref price));
}

public partial class Client
{
    public delegate void PGetCommodities(Shop.Info info);
    public delegate void PBuyCommodity(SysError result);
    public delegate void PRefreshCommodities(SysError result);
    public delegate void PGetResShopInfo(ResShop.Info info);
    /// <summary>
    /// buyCount and criticalCount are neighbours of the same type, so the handler must keep their
    /// order; a swap would compile.
    /// </summary>
    public delegate void PBuyRes(ResShop.Type type, SysError result, long totalValue, int buyCount, int criticalCount);
    public delegate void PNotifyBuyResCrit(ResShop.Type type, bool isCrit, int value);
    public delegate void PGetDisposableCommodities(DisposableShop.Type shopType, int curPoint,
        List<DisposableShop.Commodity> commodities);
    public delegate void PBuyDisposableCommodity(DisposableShop.Type shopType, int commodityID, SysError result);
    public delegate void PGetItemExchangeInfo(Item.Type itemType, int itemID, List<Reward> rewards);
    public delegate void PItemExchange(SysError result, List<Reward> rewards);
    public delegate void PSystemPrices(Dictionary<SystemPriceType, int> prices);

    public event PGetCommodities? OnGetCommodities;
    public event PBuyCommodity? OnBuyCommodity;
    public event PRefreshCommodities? OnRefreshCommodities;
    public event PGetResShopInfo? OnGetResShopInfo;
    public event PBuyRes? OnBuyRes;
    public event PNotifyBuyResCrit? OnNotifyBuyResCrit;
    public event PGetDisposableCommodities? OnGetDisposableCommodities;
    public event PBuyDisposableCommodity? OnBuyDisposableCommodity;
    public event PGetItemExchangeInfo? OnGetItemExchangeInfo;
    public event PItemExchange? OnItemExchange;
    public event PSystemPrices? OnSystemPrices;

    /// <summary>
    /// The int is cast without a check against the defined shop types, so the caller has to pass a
    /// valid one. This applies to the other int types below as well.
    /// </summary>
    public bool getCommodities(int shopType) => Send(new C2S_GetCommodities { ShopType = (Shop.Type)shopType });
    /// <summary>
    /// num must fit into the single byte that C2S_BuyCommodity gives it; it is not checked here.
    /// </summary>
    public bool buyCommodity(int shopType, int index, int num) =>
        Send(new C2S_BuyCommodity { ShopType = (Shop.Type)shopType, Index = index, Num = num });
    public bool refreshCommodities(int shopType) => Send(new C2S_RefreshCommodities { ShopType = (Shop.Type)shopType });
    public bool getResShopInfo(int type) => Send(new C2S_GetResShopInfo { Type = (ResShop.Type)type });
    public bool buyRes(int type, int count) => Send(new C2S_BuyRes { Type = (ResShop.Type)type, Count = count });
    public bool getDisposableCommodities(int shopType) =>
        Send(new C2S_GetDisposableCommodities { ShopType = (DisposableShop.Type)shopType });
    /// <summary>
    /// Takes a DisposableShop.Type as an int, not a Shop.Type; since both arrive as int, the
    /// compiler cannot catch a mix-up.
    /// </summary>
    public bool buyDisposableCommodity(int shopType, int commodityID) =>
        Send(new C2S_BuyDisposableCommodity { ShopType = (DisposableShop.Type)shopType, CommodityID = commodityID });
    public bool getItemExchangeInfo(int itemType, int itemID) =>
        Send(new C2S_GetItemExchangeInfo { ItemType = (Item.Type)itemType, ItemID = itemID });

    /// <summary>Gives these items away: for each type of item the numbers by item id.</summary>
    public bool itemExchange(Dictionary<Item.Type, Dictionary<int, int>> items) => Send(new C2S_ItemExchange
    {
        Items =
        [
            .. from type in items
               from item in type.Value
               select new C2S_ItemExchange.Entry { ItemType = type.Key, ItemID = item.Key, Num = item.Value }
        ]
    });

    /// <summary>
    /// Passes on the Info object of the message itself, so subscribers share one instance.
    /// </summary>
    private void onGetCommodities(S2C_GetCommodities m) => Tell(OnGetCommodities, on => on(m.Info));
    private void onBuyCommodity(S2C_BuyCommodity m) => Tell(OnBuyCommodity, on => on(m.Result));
    private void onRefreshCommodities(S2C_RefreshCommodities m) => Tell(OnRefreshCommodities, on => on(m.Result));
    private void onGetResShopInfo(S2C_GetResShopInfo m) => Tell(OnGetResShopInfo, on => on(m.Info));
    private void onBuyRes(S2C_BuyRes m) =>
        Tell(OnBuyRes, on => on(m.Type, m.Result, m.TotalValue, m.BuyCount, m.CriticalCount));
    private void onNotifyBuyResCrit(S2C_NotifyBuyResCrit m) => Tell(OnNotifyBuyResCrit, on => on(m.Type, m.IsCrit, m.Value));
    private void onGetDisposableCommodities(S2C_GetDisposableCommodities m) =>
        Tell(OnGetDisposableCommodities, on => on(m.ShopType, m.CurPoint, m.Commodities));
    /// <summary>
    /// Restores the order shop, commodity, result for subscribers, whatever the order on the wire.
    /// </summary>
    private void onBuyDisposableCommodity(S2C_BuyDisposableCommodity m) =>
        Tell(OnBuyDisposableCommodity, on => on(m.ShopType, m.CommodityID, m.Result));
    private void onGetItemExchangeInfo(S2C_GetItemExchangeInfo m) =>
        Tell(OnGetItemExchangeInfo, on => on(m.ItemType, m.ItemID, m.Rewards));
    private void onItemExchange(S2C_ItemExchange m) => Tell(OnItemExchange, on => on(m.Result, m.Rewards));
    /// <summary>
    /// Subscribers get the message's own dictionary, and one that changes it changes it for the
    /// others too.
    /// </summary>
    private void onSystemPrices(S2C_SystemPrices m) => Tell(OnSystemPrices, on => on(m.Prices));
}
