/*
 * Checks how purchases are kept, sent, confirmed and told to the player. Buy acts as the store
 * reporting a paid order, and Answer as the server's reply to its receipt. In between, the order
 * lives in the preferences: OrderNum is the count, Order0 and so on hold the serials, and each
 * serial is itself the key of its receipt. Orders still there are sent again after a reconnection
 * or when the player's record arrives.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class StoreTests : IDisposable
{
    private readonly SessionStage stage = new();
    /// <summary>
    /// Must stay below the stage: initializers run in this order, and the stage creates the runtime
    /// that is current here.
    /// </summary>
    private readonly Preferences preferences = Runtime.Current.Single<Preferences>();

    /// <summary>
    /// Evaluated anew each time it is read, so a condition in Until sees requests that came in
    /// meanwhile.
    /// </summary>
    private IEnumerable<string> Receipts => stage.Requests.OfType<C2S_IAPPayForProduct>().Select(static r => r.Receipt);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AReceiptIsKeptUntilTheServerConfirmsIt()
    {
        Global.authType = AuthType.AT_AppStore;
        stage.SignIn();
        Buy("A", "paid-a");
        Buy("B", "paid-b");
        Assert.Equal((2, "A", "paid-a"), (preferences.Int("OrderNum"), preferences.Text("Order0"), preferences.Text("A")));

        // A failure of the server's database is no confirmation, so both orders stay. The Ok for B
        // then removes its slot and its receipt, and only B is reported to the host as finished.
        Answer(PayResult.PT_DatabaseFailed, "A");
        Assert.Equal(2, preferences.Int("OrderNum"));
        Answer(PayResult.PT_Ok, "B");
        Assert.Equal((1, "A", false, false), (preferences.Int("OrderNum"), preferences.Text("Order0"), preferences.Has("Order1"), preferences.Has("B")));
        Assert.Equal(["iapFinishOrder(B, 0)"], stage.Host.Calls.Where(static c => c.StartsWith("iapFinish", StringComparison.Ordinal)));

        stage.Root.onReconnected();
        // Two receipts were sent when they were bought. The reconnection adds only the one still
        // open, which makes three.
        stage.Until(() => Receipts.Count() == 3);
        Assert.Equal(["paid-a", "paid-b", "paid-a"], Receipts);
    }

    [Fact]
    public void OrdersOfTheLastRunAreSentWhenThePlayerIsBack()
    {
        // The count says three, but Order1 is missing and the serial in Order2 has no receipt.
        // Such gaps must be passed over without sending anything for them.
        preferences.Set("OrderNum", 3);
        preferences.Set("Order0", "A");
        preferences.Set("A", "paid-a");
        preferences.Set("Order2", "lost");
        stage.SignIn();
        stage.Send(new S2C_GetPlayer { Player = new Player { Index = 1, Name = "Me", UUID = "me", Level = 2 } });
        stage.Until(() => Receipts.Any());
        Assert.Equal(["paid-a"], Receipts);
    }

    [Theory]
    [InlineData(PayResult.PT_Ok, 300, "Topped up diamonds")]
    [InlineData(PayResult.PT_Ok, 0, "Success!")]
    [InlineData(PayResult.PT_NotEnough, 0, "Insufficient Balance")]
    [InlineData(PayResult.PT_NoOrderSerial, 0, "The system is busy now. Please try again later.")]
    [InlineData(PayResult.PT_Processing, 0, null)]
    public void ThePlayerIsToldHowAPurchaseWent(PayResult result, int gems, string? notice)
    {
        stage.Root.onIAPPayForProduct(result, "gems1", "A", gems);
        stage.Runtime.Advance(0.5);
        Assert.Equal(notice, stage.Texts.FirstOrDefault());
    }

    [Fact]
    public void TheStoreIsAskedOnceForItsWords()
    {
        // The second product sets neither gems nor price, and both go to the store as 0. Both are
        // marked FirstPay, but only the one with gems is listed as true.
        List<IAPProduct> products = [new() { ProductID = "gems1", Gems = 60, Price = 99, FirstPay = true }, new() { ProductID = "card", FirstPay = true }];
        stage.Root.onIAPGetAllProducts(products);
        Assert.Equal("""iapGetProductInfo({"data":[{"ProductID":"gems1","GoldMoney":60,"Price":99},{"ProductID":"card","GoldMoney":0,"Price":0}]})""", stage.Host.Calls[^1]);
        Assert.Equal((true, false), (UGUI_VIPUI.productFirstPay["gems1"], UGUI_VIPUI.productFirstPay["card"]));
        // Even an empty answer counts as one: the same products given again cause no second call
        // to the host.
        stage.Root.NtModule!._OnGetProductInfo("""{"Products":[]}""");
        stage.Root.onIAPGetAllProducts(products);
        Assert.Single(stage.Host.Calls);
        stage.Root.onIAPGetAllProducts([]);
        Assert.Empty(stage.Root.Products);
    }

    [Fact]
    public void TheGamesOwnAccountsPayThroughTheWebInterface()
    {
        using var web = new FakeWeb();
        Global.webApiUrl = web.Address;
        Global.authType = AuthType.AT_Internal;
        // The odd characters are there for the encoding. In the JSON below, the second "?" is byte
        // 24 and the second ">" byte 45, each the last of a group of three, so Base64 turns them
        // into "/" and "+". A bare "+" in a query can be read as a space, so it must arrive
        // escaped.
        stage.Root.onIAPGetOrderSerial("gems>>1", "serial??");
        stage.UntilText("No real money is asked for");
        // Nothing may be sent before the player has agreed to the notice.
        Assert.Empty(web.Requests);
        stage.Click("okBtn");
        stage.Until(() => !web.Requests.IsEmpty);
        Assert.Equal("gems>>1", preferences.Text("serial??"));
        var data = Uri.UnescapeDataString(web.Requests.Single().Split("paynotify/0/?data=")[1]);
        Assert.Equal("""{"OrderSerial":"serial??","ProductID":"gems>>1"}""", System.Text.Encoding.UTF8.GetString(Convert.FromBase64String(data)));
        Assert.DoesNotContain('+', web.Requests.Single());
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(1, 0)]
    [InlineData(2, 2)]
    [InlineData(47, 47)]
    [InlineData(48, 1)]
    [InlineData(49, 48)]
    [InlineData(50, 49)]
    [InlineData(51, -1)]
    public void EveryWayInHasItsWayToPay(int authType, int payType) =>
        Assert.Equal((PayType)payType, PayTypeConvertor.convertFromAuthType((AuthType)authType));

    private void Buy(string serial, string receipt) =>
        stage.Root.NtModule!._OnBuyProduct(Json.Object(("OrderSerial", serial), ("Receipt", receipt)).ToString());

    private void Answer(PayResult result, string serial) =>
        stage.Receive(new S2C_IAPPayForProduct { PayResult = result, OrderSerial = serial, ProductID = "gems1" });
}
