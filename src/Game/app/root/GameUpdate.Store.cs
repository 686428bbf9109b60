using System.Text;
using ClientCore;
using Engine;

namespace Game;

// Purchases with money: from the list of products to the order that everybody knows to be over.
public sealed partial class GameUpdate
{
    private const string TryLater = "The system is busy now. Please try again later.";

    private readonly Dictionary<string, IAPProduct> mProducts = [];

    /// <summary>What can be bought, by product id.</summary>
    public IReadOnlyDictionary<string, IAPProduct> Products => mProducts;

    private UnsentOrders Orders => Runtime.Single<UnsentOrders>();

    /// <summary>The way in which this account pays.</summary>
    internal static int PayChannel => (int)PayTypeConvertor.convertFromAuthType(Global.authType);

    /// <summary>Keeps the orders that the server has not confirmed.</summary>
    public void saveOrders() => Orders.Save();

    [Hears]
    public void onIAPGetAllProducts(List<IAPProduct> products)
    {
        mProducts.Clear();
        if (products.Count == 0)
            return;
        foreach (var product in products)
        {
            UGUI_VIPUI.productFirstPay[product.ProductID] =
                product.FirstPay && (product.ProductType != IAPProduct.Type.Normal || product.Gems > 0);
            mProducts[product.ProductID] = product;
        }

        if (NtModule is { Products: null } module)
        {
            module.getProductInfo(Json.Object(("data", Json.Array(products.Select(static p =>
                Json.Object(("ProductID", p.ProductID), ("GoldMoney", p.Gems), ("Price", p.Price)))))).ToString());
        }
    }

    /// <summary>Asks what is sold, and what the player has on account there.</summary>
    internal void AskStore()
    {
        if (NtModule is not { } module)
            return;
        Client?.iapGetAllProducts(PayChannel);
        Client?.iapGetBalance(PayChannel, module.getPayInfo());
    }

    /// <summary>Begins to buy a product. The player is asked for the payment when the server has an order for it.</summary>
    internal void Buy(string productID)
    {
        UIManager.Instance.showWaitingUI("Loading...", 0, this);
        Client?.iapGetOrderSerial(PayChannel, productID);
    }

    /// <summary>The server has an order ready to be paid.</summary>
    [Hears]
    public void onIAPGetOrderSerial(string productID, string orderSerial)
    {
        UIManager.Instance.closeWaitingUI(this);
        if (productID.Length == 0)
        {
            Message.Instance.sendNotice(TryLater);
            return;
        }

        if (Global.authType == AuthType.AT_Internal)
            AskForPayment(productID, orderSerial);
        else
            NtModule?.buyProduct(productID, orderSerial, Global.balance);
    }

    /// <summary>The store took the money: from now on the receipt is kept until the server confirms it.</summary>
    public void onBuyProduct(Json result)
    {
        var (serial, receipt) = (result["OrderSerial"].Text, result["Receipt"].Text);
        Orders.Add(serial, receipt);
        Client?.iapPayForProduct(PayChannel, receipt, serial);
    }

    /// <summary>Tells the attribution service of a purchase.</summary>
    public void onPurchased(string productID)
    {
        if (mProducts.TryGetValue(productID, out var product))
            Runtime.Single<Attribution>().Track("purchase", ("currency", "USD"), ("revenue", $"{product.Price / 100m:0.00}"), ("quantity", "1"));
    }

    [Hears]
    public void onIAPPayForProduct(PayResult result, string productID, string orderSerial, int gems)
    {
        if (result == PayResult.PT_Ok)
            ShowPurchase(productID, gems);
        else if (result == PayResult.PT_NotEnough)
            Message.Instance.sendNotice("Insufficient Balance");
        else if (result is PayResult.PT_DatabaseFailed or PayResult.PT_NotPurchased or PayResult.PT_AlreadyPurchased or PayResult.PT_NoOrderSerial)
            Message.Instance.sendNotice(TryLater);

        // The server could not write the purchase down: the receipt is sent again after the next sign-in.
        var isOpen = result == PayResult.PT_DatabaseFailed;
        if (!isOpen)
            Orders.Remove(orderSerial);
        if (NtModule is not { } module)
            return;
        Client?.iapGetBalance(PayChannel, module.getPayInfo());
        if (!isOpen)
            module.finishOrder(orderSerial, (int)result);
    }

    [Hears]
    public void onIAPGetBalance(int balance, int balanceGen, bool first) =>
        (Global.balance, Global.balanceGen, Global.firstRecharge) = (balance, balanceGen, first);

    partial void sendOrders()
    {
        foreach (var (serial, receipt) in Orders.All)
            Client?.iapPayForProduct(PayChannel, receipt, serial);
    }

    private void ShowPurchase(string productID, int gems)
    {
        if (gems > 0)
            Client?.iapGetAllProducts(PayChannel);
        List<Reward> rewards = gems > 0 ? [new NReward(AttributeType.AT_Gems, gems)] : [.. mProducts.GetValueOrDefault(productID)?.ExtraRewards ?? []];
        TellAtHome(() =>
        {
            if (rewards.Count > 0)
                Message.Instance.SendGetRewardPrompt(rewards, type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_BuyGem);
            else
                Message.Instance.sendNotice("Success!");
        });
    }

    /// <summary>The game's own accounts have no store, so the game stands in for one.</summary>
    private void AskForPayment(string productID, string orderSerial) => Message.Instance.Ask(
        $"No real money is asked for: this store is part of the game.\nDo you want to pay ${mProducts.GetValueOrDefault(productID)?.Price / 100m:0.00} of play money?",
        () =>
        {
            Orders.Add(orderSerial, productID);
            Run(TellPaid(productID, orderSerial));
        },
        "Pay");

    /// <summary>The web interface hears of the purchase; where it doesn't, the server gets the receipt as from any store.</summary>
    private IEnumerator<Wait?> TellPaid(string productID, string orderSerial)
    {
        var told = Json.Object(("OrderSerial", orderSerial), ("ProductID", productID)).ToString();
        var data = Uri.EscapeDataString(Convert.ToBase64String(Encoding.UTF8.GetBytes(told)));
        var request = Runtime.Single<Web>().Get($"{Global.webApiUrl}paynotify/0/?data={data}");
        yield return request;
        Log.Info($"The notice of a purchase: {(request.Error == WebError.None ? request.Text : request.ErrorText)}");
        if (request.Error != WebError.None)
            Client?.iapPayForProduct(PayChannel, productID, orderSerial);
    }
}
