/*
 * Buys products through the client's shop calls and checks what the player receives. A purchase
 * takes two steps: the world hands out an order serial for a product, then a receipt is sent along
 * with that serial. Buy does both at once, while the receipt test calls Order and Pay separately
 * to mix up serials, receipts and payers. The month card is bought in the same way but claimed
 * through an event.
 */
using ClientCore;

namespace World.Tests;

/// <summary>What money buys, whatever is cut off in between.</summary>
public sealed class StoreTests : EventTests
{
    /// <summary>
    /// ID of the event that shows and pays out the month cards.
    /// </summary>
    private const int Cards = 56;

    [Fact]
    public void TheFirstTimeAProductBringsTwice()
    {
        Assert.True(Products().Find(static product => product.ProductID == "vesmar.gems.300")!.FirstPay);
        var gems = me.State.Player.Gems;
        Assert.Equal((PayResult.PT_Ok, 600), Buy("vesmar.gems.300"));
        Assert.Equal((PayResult.PT_Ok, 300), Buy("vesmar.gems.300"));
        // Gems rise by 600 + 300, yet GemsPurchased counts 300 for each purchase, without the
        // bonus.
        Assert.Equal((gems + 900, 600, 2), (me.State.Player.Gems, me.State.Player.GemsPurchased, me.State.Player.VipLevel));
        // Using up the double of one product must leave it in place for the other gem products.
        Assert.Equal(
            ["vesmar.gems.300"],
            Products().Where(static product => product is { ProductType: IAPProduct.Type.Normal, Gems: > 0, FirstPay: false }).Select(static product => product.ProductID));
        Assert.Equal((PayResult.PT_Ok, 0), Buy("vesmar.blood.10"));
        Assert.Equal(10, me.Has(new IReward(AttributeType.AT_Item, Item.Type.T_Material, 103064, 1)));
    }

    [Fact]
    public void AReceiptThatComesAgainIsConfirmedAndBookedOnce()
    {
        // Read before the first attempt, so the sum at the end covers all four: together they may
        // bring 120 just once.
        var gems = me.State.Player.Gems;
        var order = Order("vesmar.gems.60");
        // The receipt must name the product that was ordered, and the serial must be one the world
        // knows.
        Assert.Equal(PayResult.PT_NoOrderSerial, Pay(client, order, "vesmar.gems.6480").PayResult);
        Assert.Equal(PayResult.PT_NoOrderSerial, Pay(client, "order-99", "vesmar.gems.60").PayResult);

        // Somebody else plays on the computer that keeps the receipt.
        Assert.Equal(PayResult.PT_Processing, Pay(run.SignIn("Ben"), order, "vesmar.gems.60").PayResult);
        Assert.Equal((PayResult.PT_Ok, 120), Result(Pay(client, order, "vesmar.gems.60")));
        Assert.Equal(gems + 120, me.State.Player.Gems);
    }

    [Fact]
    public void AMonthCardIsClaimedOnceADayForThirtyDays()
    {
        Assert.Equal((0, 0), Card(1));
        Assert.NotEqual(0, Claim(1));
        Buy("vesmar.month");
        Assert.Equal((30, 1), Card(1));
        // Read after the purchase, so that the 3,000 below are daily claims alone, 30 at 100 gems.
        var gems = me.State.Player.Gems;
        var claims = 0;
        // Two days more than the card lasts, so claims on days 31 and 32 must fail.
        for (var day = 0; day < 32; day++)
        {
            claims += Claim(1) == 0 ? 1 : 0;
            // A second claim on the same day is refused, as is one after the card has run out.
            Assert.NotEqual(0, Claim(1));
            run.World.Commands.Run("next-day");
        }

        Assert.Equal((30, gems + 3000, (0, 0)), (claims, me.State.Player.Gems, Card(1)));
        Buy("vesmar.month.adv");
        Buy("vesmar.month.adv");
        // A second card bought while the first runs adds its days, 30 + 30.
        Assert.Equal((60, 1), Card(2));
    }

    private List<IAPProduct> Products() => Ask<S2C_IAPGetAllProducts>(() => client.iapGetAllProducts((int)PayType.PT_Internal)).Products;

    private string Order(string product) => Ask<S2C_IAPGetOrderSerial>(() => client.iapGetOrderSerial((int)PayType.PT_Internal, product)).OrderSerial;

    /// <summary>
    /// The payer is a parameter because a receipt can arrive from another player than the one who
    /// ordered. With the internal pay type the receipt is simply the product's ID.
    /// </summary>
    private S2C_IAPPayForProduct Pay(Client payer, string order, string receipt) =>
        run.Ask<S2C_IAPPayForProduct>(payer, () => payer.iapPayForProduct((int)PayType.PT_Internal, receipt, order));

    private (PayResult, int) Buy(string product) => Result(Pay(client, Order(product), product));

    private static (PayResult, int) Result(S2C_IAPPayForProduct reply) => (reply.PayResult, reply.Gems);

    /// <summary>
    /// Types count from 1 and the list from 0. Status is 1 while today's claim is open and 0
    /// without a valid card.
    /// </summary>
    private (int Days, int Status) Card(int type)
    {
        var card = Look(Cards).At("Rewards").At(type - 1);
        return (card.At("ValidDays").Int(), card.At("Status").Int());
    }

    /// <summary>
    /// Returns the error code, so 0 means the claim went through.
    /// </summary>
    private int Claim(int type) => Do(Cards, $$"""{"Type":{{type}}}""").At("Error").Int();
}
