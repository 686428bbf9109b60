using ClientCore;

namespace World;

/// <summary>Diamonds for money. The money is as real as the city.</summary>
public sealed class Store(Resident player) : Feature(player)
{
    /// <summary>No event looks further back.</summary>
    private static readonly TimeSpan Remembered = TimeSpan.FromDays(60);

    private List<IAPProduct> Products => World.Content.Get<List<IAPProduct>>("products");

    /// <summary>Delivers an order that was paid; each is delivered once.</summary>
    public void Deliver(Order order)
    {
        if (order.IsPaid || Products.Find(product => product.ProductID == order.ProductID) is not { } product)
            return;
        order.IsPaid = true;
        State.TopUps.RemoveAll(old => old.Time < World.Clock.Now - Remembered);
        State.TopUps.Add(new TopUp { Time = World.Clock.Now, ProductID = product.ProductID, Gems = product.Gems, Price = product.Price });
        var gems = Player.Feature<WorldEvents>().Raise(EventKinds.Rebate, product.Gems) + product.ExtraGems;
        Player.Change(AttributeType.AT_Gems, gems);
        Player.Feature<Vip>().Credit(product.Gems);
        Player.Grant(product.ExtraRewards);
        Player.Push(new S2C_IAPPayForProduct { PayResult = PayResult.PT_Ok, ProductID = order.ProductID, OrderSerial = order.Serial, Gems = gems });
    }

    private S2C_IAPGetAllProducts List(C2S_IAPGetAllProducts request) => new() { Products = Products };

    private S2C_IAPGetOrderSerial Order(C2S_IAPGetOrderSerial request)
    {
        if (!Products.Exists(product => product.ProductID == request.ProductID))
            return new S2C_IAPGetOrderSerial();
        Order order = new() { Serial = World.NewUUID("order"), Account = Player.Account, ProductID = request.ProductID };
        World.State.Put(order.Serial, order);
        return new S2C_IAPGetOrderSerial { ProductID = order.ProductID, OrderSerial = order.Serial };
    }

    /// <summary>A receipt that comes again after its order was delivered.</summary>
    private S2C_IAPPayForProduct Pay(C2S_IAPPayForProduct request)
    {
        var order = World.State.Find<Order>(request.OrderSerial) is { } known && known.Account == Player.Account ? known : null;
        return new S2C_IAPPayForProduct
        {
            PayResult = order is null ? PayResult.PT_NoOrderSerial : order.IsPaid ? PayResult.PT_AlreadyPurchased : PayResult.PT_NotPurchased,
            ProductID = order?.ProductID ?? "",
            OrderSerial = request.OrderSerial
        };
    }

    private S2C_IAPGetBalance GetBalance(C2S_IAPGetBalance request) => new()
    {
        Balance = State.Player.Gems,
        BalanceGen = State.Player.GemsPurchased,
        First = State.Player.GemsPurchased == 0
    };
}
