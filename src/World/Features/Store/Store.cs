using ClientCore;

namespace World;

/// <summary>Diamonds for money. The money is as real as the city.</summary>
public sealed class Store(Resident player) : Feature(player)
{
    /// <summary>No event looks further back.</summary>
    private static readonly TimeSpan Remembered = TimeSpan.FromDays(60);

    private List<IAPProduct> Products => World.Content.Get<List<IAPProduct>>("products");

    /// <summary>Delivers an order that was paid, and tells the player; each is delivered once.</summary>
    public void Deliver(Order order)
    {
        if (Book(order))
            Player.Push(Confirm(order));
    }

    private IEnumerable<Reply> List(C2S_IAPGetAllProducts request)
    {
        Player.Feature<MonthCards>().Tell();
        yield return new S2C_IAPGetAllProducts
        {
            Products =
            [
                .. Products.Select(product => new IAPProduct
                {
                    PayType = product.PayType,
                    FirstPay = HasBonus(product),
                    ProductType = product.ProductType,
                    Gems = product.Gems,
                    Price = product.Price,
                    ProductID = product.ProductID,
                    ExtraRewards = product.ExtraRewards
                })
            ]
        };
    }

    private S2C_IAPGetOrderSerial Order(C2S_IAPGetOrderSerial request)
    {
        if (!Products.Exists(product => product.ProductID == request.ProductID) || Player.Feature<Bargains>().IsSoldOut(request.ProductID))
            return new S2C_IAPGetOrderSerial();
        Order order = new() { Serial = World.NewUUID("order"), Account = Player.Account, ProductID = request.ProductID };
        World.State.Put(order.Serial, order);
        return new S2C_IAPGetOrderSerial { ProductID = order.ProductID, OrderSerial = order.Serial };
    }

    /// <summary>
    /// A receipt, which is the product's name. It comes again as long as the game has not heard that the order is over, also
    /// when somebody else plays on that computer by then.
    /// </summary>
    private S2C_IAPPayForProduct Pay(C2S_IAPPayForProduct request)
    {
        if (World.State.Find<Order>(request.OrderSerial) is not { } order || order.ProductID != request.Receipt)
            return new S2C_IAPPayForProduct { PayResult = PayResult.PT_NoOrderSerial, OrderSerial = request.OrderSerial };
        if (order.Account != Player.Account)
        {
            World.ResidentOf(order.Account).Feature<Store>().Deliver(order);
            return new S2C_IAPPayForProduct { PayResult = PayResult.PT_Processing, OrderSerial = request.OrderSerial };
        }
        Book(order);
        return Confirm(order);
    }

    private bool Book(Order order)
    {
        if (order.IsPaid || Products.Find(product => product.ProductID == order.ProductID) is not { } product)
            return false;
        order.IsPaid = true;
        var events = Player.Feature<WorldEvents>();
        var onTop = product.ExtraRewards.Concat(events.ExtrasOf(product.ProductID)).ToLookup(static reward => reward.Type == AttributeType.AT_Gems);
        order.Gems = events.Raise(EventID.Rebate, product.Gems) + (HasBonus(product) ? product.Gems : 0) + onTop[true].Sum(Resident.AmountOf);
        State.Claimed.Add(KeyOf(product));
        State.TopUps.RemoveAll(old => old.Time < World.Clock.Now - Remembered);
        State.TopUps.Add(new TopUp { Time = World.Clock.Now, ProductID = product.ProductID, Gems = product.Gems, Price = product.Price });
        Player.Change(AttributeType.AT_Gems, order.Gems);
        Player.Grant(onTop[false]);
        Player.Feature<MonthCards>().Begin(product.ProductType);

        // Windows ask for everything anew when they hear of these diamonds.
        Player.Feature<Vip>().Credit(product.Gems);
        return true;
    }

    /// <summary>Some products bring their diamonds twice the first time.</summary>
    private bool HasBonus(IAPProduct product) => product.FirstPay && !Player.HasClaimed(KeyOf(product));

    private static string KeyOf(IAPProduct product) => $"store {product.ProductID}";

    private static S2C_IAPPayForProduct Confirm(Order order) =>
        new() { PayResult = PayResult.PT_Ok, ProductID = order.ProductID, OrderSerial = order.Serial, Gems = order.Gems };

    private S2C_IAPGetBalance GetBalance(C2S_IAPGetBalance request) => new()
    {
        Balance = State.Player.Gems,
        BalanceGen = State.Player.GemsPurchased,
        First = State.Player.GemsPurchased == 0
    };
}
