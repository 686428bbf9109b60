/*
 * Carries purchases, activation keys, VIP rewards and invite codes between the client and the game
 * server. A public method fills a C2S object and returns the bool of Send; the outcome comes
 * separately, when an S2C object reaches its private handler, which unpacks it through Tell into
 * the matching event. Each Sync serves both directions, writing the fields or filling them by
 * reference, so the order of its calls is the wire format. The messages share no state, and no
 * handler here ties a reply to the call that caused it.
 */
namespace ClientCore;

public sealed class C2S_IAPGetAllProducts : Inquiry
{
    public PayType PayType;

    public override void Sync(Wire w) => w.Enum8(ref PayType);
}

public sealed class C2S_IAPPayForProduct : Request
{
    public PayType PayType;
    public string Receipt = "";
    public string OrderSerial = "";

    /// <summary>
    /// Both lengths come before both texts: pay type, receipt length, serial length, receipt,
    /// serial. The locals keep the lengths until the texts are due, because on reading the strings
    /// are still empty at that point. Merging this into two Text32 calls would put the receipt
    /// ahead of the serial's length and change the format.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref PayType);
        var receipt = w.Length32(Receipt);
        var orderSerial = w.Length32(OrderSerial);
        w.Text(ref Receipt, receipt);
        w.Text(ref OrderSerial, orderSerial);
    }
}

public sealed class C2S_IAPGetOrderSerial : Request
{
    public PayType PayType;
    public string ProductID = "";

    /// <summary>
    /// A single string needs no separate length step, so Text32 handles the length and the text in
    /// one go.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref PayType);
        w.Text32(ref ProductID);
    }
}

public sealed class C2S_IAPGetBalance : Request
{
    public PayType PayType;
    public string Receipt = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref PayType);
        w.Text32(ref Receipt);
    }
}

public sealed class C2S_UseActiveKey : Request
{
    public string ActiveKey = "";

    public override void Sync(Wire w) => w.Text32(ref ActiveKey);
}

/// <summary>
/// Adds no fields, so the kind of message is the whole question.
/// </summary>
public sealed class C2S_GetAllVipInfo : Inquiry;

public sealed class C2S_GetVipReward : Request
{
    public int VipLevel;

    /// <summary>
    /// The level is an int in memory but takes one byte on the wire, so it has to lie between 0 and
    /// 255.
    /// </summary>
    public override void Sync(Wire w) => w.Byte(ref VipLevel);
}

public sealed class C2S_GetVipCommodities : Inquiry;

public sealed class C2S_BuyVipCommodity : Request
{
    public int CommodityID;
    public int Num;

    /// <summary>
    /// Num goes out as a full Int32 here, whereas C2S_BuyCommodity sends its Num as a byte; the two
    /// formats are not interchangeable.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Int32(ref CommodityID);
        w.Int32(ref Num);
    }
}

public sealed class C2S_UseInviteCode : Request
{
    public string Code = "";

    public override void Sync(Wire w) => w.Text32(ref Code);
}

/// <summary>
/// Has no body, as it inherits the empty Sync of Request; sending it is the whole statement.
/// </summary>
public sealed class C2S_InviteFacebookSucceed : Request;

public sealed class C2S_GetMonthCardValidDays : Inquiry;

public sealed class S2C_IAPGetAllProducts : Reply
{
    public List<IAPProduct> Products = [];

    /// <summary>
    /// C# evaluates the arguments first, so Count16 writes or reads the number of products before
    /// List handles the first of them.
    /// </summary>
    public override void Sync(Wire w) => w.List(Products, w.Count16(Products));
}

public sealed class S2C_IAPPayForProduct : Reply
{
    /// <summary>
    /// Starts as a failure, so a reply that was never filled in cannot pass for a completed
    /// payment.
    /// </summary>
    public PayResult PayResult = PayResult.PT_DatabaseFailed;
    public string ProductID = "";
    public string OrderSerial = "";
    public int Gems;

    /// <summary>
    /// The wire order differs from the field order: result, gems, then both lengths and both texts,
    /// with the serial ahead of the product. Both strings have the same type, so a swap would
    /// compile and merely hand each value to the wrong field.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref PayResult);
        w.Int32(ref Gems);
        var orderSerial = w.Length32(OrderSerial);
        var productID = w.Length32(ProductID);
        w.Text(ref OrderSerial, orderSerial);
        w.Text(ref ProductID, productID);
    }
}

public sealed class S2C_IAPGetOrderSerial : Reply
{
    public string ProductID = "";
    public string OrderSerial = "";

    /// <summary>
    /// The product comes ahead of the serial here, the reverse of S2C_IAPPayForProduct, so the two
    /// bodies cannot share one routine. As there, both lengths precede both texts.
    /// </summary>
    public override void Sync(Wire w)
    {
        var productID = w.Length32(ProductID);
        var orderSerial = w.Length32(OrderSerial);
        w.Text(ref ProductID, productID);
        w.Text(ref OrderSerial, orderSerial);
    }
}

public sealed class S2C_IAPCanMakePayments : Reply
{
    public bool CanMakePayments;

    public override void Sync(Wire w) => w.Bool(ref CanMakePayments);
}

public sealed class S2C_IAPGetBalance : Reply
{
    public int Balance;
    public int BalanceGen;
    public bool First;

    public override void Sync(Wire w)
    {
        w.Int32(ref Balance);
        w.Int32(ref BalanceGen);
        w.Bool(ref First);
    }
}

public sealed class S2C_UseActiveKey : Reply
{
    public ActiveKey.Result Result;
    public List<Reward> Rewards = [];

    /// <summary>
    /// The rewards go through Reward.build, which gets each one by reference and can therefore put
    /// an object into the slot. The count precedes them, after the result.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_ActiveKeyStatus : Reply
{
    public bool IsOpen;

    public override void Sync(Wire w) => w.Bool(ref IsOpen);
}

public sealed class S2C_GetAllVipInfo : Reply
{
    public int CurExperience;
    public List<VipInfo> Infos = [];

    /// <summary>
    /// The count stands apart from its list, with the experience between them, so it must be kept
    /// in a local. With 3 infos the order is 3, experience, info, info, info.
    /// </summary>
    public override void Sync(Wire w)
    {
        var infos = w.Count8(Infos);
        w.Int32(ref CurExperience);
        w.List(Infos, infos);
    }
}

public sealed class S2C_GetVipReward : Reply
{
    public int VipLevel;
    public VipInfo.Result Result;
    public List<Reward> Rewards = [];
    public List<Reward.ConvertedInfo> ConvertedInfos = [];

    /// <summary>
    /// Both counts come before either list. With 2 rewards and 1 converted info the body is level,
    /// result, 2, 1, reward, reward, converted info. Taking each count just before its own list
    /// would make the reader use part of a reward as the second count.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Byte(ref VipLevel);
        w.Enum8(ref Result);
        var rewards = w.Count8(Rewards);
        var convertedInfos = w.Count8(ConvertedInfos);
        w.List(Rewards, rewards, Reward.build);
        w.List(ConvertedInfos, convertedInfos);
    }
}

public sealed class S2C_GetVipCommodities : Reply
{
    public List<VipShop.Page> Pages = [];

    /// <summary>
    /// This list has a Count32 in front, unlike the Count8 and Count16 of its neighbours; the width
    /// belongs to the format of each message.
    /// </summary>
    public override void Sync(Wire w) => w.List(Pages, w.Count32(Pages));
}

public sealed class S2C_BuyVipCommodity : Reply
{
    /// <summary>
    /// Stays E_Unknown until Sync has read the real code, so an unread reply does not look like
    /// E_Ok.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Null unless a reward came along, so subscribers have to check it, or the result, before use.
    /// </summary>
    public Reward? Reward;

    /// <summary>
    /// Result must go first, because its value decides whether a reward follows. With E_Ok build
    /// gets true and handles the reward; with another code it gets false. In the opposite order the
    /// decision would rest on the initial E_Unknown.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        Reward.build(w, ref Reward, Result == SysError.E_Ok);
    }
}

public sealed class S2C_UseInviteCode : Reply
{
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// SysError codes go through EnumS8, not the Enum8 used for PayType; keep the pairing when
    /// adding a result.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetMonthCardValidDays : Reply
{
    public int Days;

    public override void Sync(Wire w) => w.Int32(ref Days);
}

public partial class Client
{
    public delegate void PIAPGetAllProducts(List<IAPProduct> products);
    /// <summary>
    /// The arguments are in another order than on the wire, and two adjacent ones are strings, so
    /// the compiler will not notice if they trade places.
    /// </summary>
    public delegate void PIAPPayForProduct(PayResult payResult, string productID, string orderSerial, int gems);
    public delegate void PIAPGetOrderSerial(string productID, string orderSerial);
    public delegate void PIAPCanMakePayments(bool canMakePayments);
    public delegate void PIAPGetBalance(int balance, int balanceGen, bool first);
    public delegate void PUseActiveKey(ActiveKey.Result result, List<Reward> rewards);
    public delegate void PActiveKeyStatus(bool isOpen);
    public delegate void PGetAllVipInfo(int curExperience, List<VipInfo> infos);
    public delegate void PGetVipReward(int vipLevel, VipInfo.Result result, List<Reward> rewards,
        List<Reward.ConvertedInfo> convertedInfos);
    public delegate void PGetVipCommodities(List<VipShop.Page> pages);
    public delegate void PBuyVipCommodity(SysError result, Reward? reward);
    public delegate void PUseInviteCode(SysError result);
    public delegate void PGetMonthCardValidDays(int days);

    /// <summary>
    /// An event is null while nobody has subscribed, which is why the handlers pass it to Tell
    /// instead of invoking it themselves.
    /// </summary>
    public event PIAPGetAllProducts? OnIAPGetAllProducts;
    public event PIAPPayForProduct? OnIAPPayForProduct;
    public event PIAPGetOrderSerial? OnIAPGetOrderSerial;
    public event PIAPCanMakePayments? OnIAPCanMakePayments;
    public event PIAPGetBalance? OnIAPGetBalance;
    public event PUseActiveKey? OnUseActiveKey;
    public event PActiveKeyStatus? OnActiveKeyStatus;
    public event PGetAllVipInfo? OnGetAllVipInfo;
    public event PGetVipReward? OnGetVipReward;
    public event PGetVipCommodities? OnGetVipCommodities;
    public event PBuyVipCommodity? OnBuyVipCommodity;
    public event PUseInviteCode? OnUseInviteCode;
    public event PGetMonthCardValidDays? OnGetMonthCardValidDays;

    /// <summary>
    /// The pay type arrives as a plain int, and the cast accepts a number that PayType does not
    /// define, so the caller must choose a valid one. The same holds for the other methods that
    /// take payType.
    /// </summary>
    public bool iapGetAllProducts(int payType) => Send(new C2S_IAPGetAllProducts { PayType = (PayType)payType });
    public bool iapPayForProduct(int payType, string receipt, string orderSerial) =>
        Send(new C2S_IAPPayForProduct { PayType = (PayType)payType, Receipt = receipt, OrderSerial = orderSerial });
    public bool iapGetOrderSerial(int payType, string productID) =>
        Send(new C2S_IAPGetOrderSerial { PayType = (PayType)payType, ProductID = productID });
    public bool iapGetBalance(int payType, string receipt) =>
        Send(new C2S_IAPGetBalance { PayType = (PayType)payType, Receipt = receipt });
    public bool useActiveKey(string activeKey) => Send(new C2S_UseActiveKey { ActiveKey = activeKey });
    public bool getAllVipInfo() => Send(new C2S_GetAllVipInfo());
    public bool getVipReward(int vipLevel) => Send(new C2S_GetVipReward { VipLevel = vipLevel });
    public bool getVipCommodities() => Send(new C2S_GetVipCommodities());
    public bool buyVipCommodity(int commodityID, int num) =>
        Send(new C2S_BuyVipCommodity { CommodityID = commodityID, Num = num });
    public bool useInviteCode(string code) => Send(new C2S_UseInviteCode { Code = code });
    public bool inviteFacebookSucceed() => Send(new C2S_InviteFacebookSucceed());
    public bool getMonthCardValidDays() => Send(new C2S_GetMonthCardValidDays());

    /// <summary>
    /// The lambda receives the subscriber as on and spreads the message's fields over its
    /// parameters. Subscribers get the message's own list, not a copy, so a change made by one is
    /// seen by the next.
    /// </summary>
    private void onIAPGetAllProducts(S2C_IAPGetAllProducts m) => Tell(OnIAPGetAllProducts, on => on(m.Products));
    private void onIAPPayForProduct(S2C_IAPPayForProduct m) =>
        Tell(OnIAPPayForProduct, on => on(m.PayResult, m.ProductID, m.OrderSerial, m.Gems));
    private void onIAPGetOrderSerial(S2C_IAPGetOrderSerial m) =>
        Tell(OnIAPGetOrderSerial, on => on(m.ProductID, m.OrderSerial));
    private void onIAPCanMakePayments(S2C_IAPCanMakePayments m) => Tell(OnIAPCanMakePayments, on => on(m.CanMakePayments));
    private void onIAPGetBalance(S2C_IAPGetBalance m) => Tell(OnIAPGetBalance, on => on(m.Balance, m.BalanceGen, m.First));
    private void onUseActiveKey(S2C_UseActiveKey m) => Tell(OnUseActiveKey, on => on(m.Result, m.Rewards));
    private void onActiveKeyStatus(S2C_ActiveKeyStatus m) => Tell(OnActiveKeyStatus, on => on(m.IsOpen));
    private void onGetAllVipInfo(S2C_GetAllVipInfo m) => Tell(OnGetAllVipInfo, on => on(m.CurExperience, m.Infos));
    private void onGetVipReward(S2C_GetVipReward m) =>
        Tell(OnGetVipReward, on => on(m.VipLevel, m.Result, m.Rewards, m.ConvertedInfos));
    private void onGetVipCommodities(S2C_GetVipCommodities m) => Tell(OnGetVipCommodities, on => on(m.Pages));
    private void onBuyVipCommodity(S2C_BuyVipCommodity m) => Tell(OnBuyVipCommodity, on => on(m.Result, m.Reward));
    private void onUseInviteCode(S2C_UseInviteCode m) => Tell(OnUseInviteCode, on => on(m.Result));
    private void onGetMonthCardValidDays(S2C_GetMonthCardValidDays m) => Tell(OnGetMonthCardValidDays, on => on(m.Days));
}
