/*
 * Carries a product sold for money between the two ends of the wire and describes it by price and
 * gems. Sync serves both directions, so its order is the format.
 */
namespace ClientCore;

/// <summary>Something sold for money.</summary>
public sealed class IAPProduct : IRecord
{
    public PayType PayType;

    /// <summary>Whether the first purchase still brings its bonus.</summary>
    public bool FirstPay;
    public Type ProductType;
    public int Gems;
    public int ExtraGems;

    /// <summary>In hundredths of the currency.</summary>
    public int Price;
    public int Channel;
    public string ProductID = "";
    public List<Reward> ExtraRewards = [];

    public void Sync(Wire w)
    {
        w.Enum8(ref PayType);
        w.Bool(ref FirstPay);
        w.Enum8(ref ProductType);
        // The length goes here, but the text itself only after the plain numbers, so it is kept
        // until then.
        var productID = w.Length32(ProductID);
        w.Int32(ref Gems);
        w.Int32(ref ExtraGems);
        w.Int32(ref Price);
        w.Int32(ref Channel);
        var extraRewards = w.Count8(ExtraRewards);
        w.Text(ref ProductID, productID);
        w.List(ExtraRewards, extraRewards, Reward.build);
    }

    /// <summary>
    /// A Price of 499 shows as 4.99, followed by the gems; ExtraGems and ExtraRewards are left out.
    /// </summary>
    public override string ToString() => $"{Price / 100f:0.00}: {new NReward(AttributeType.AT_Gems, Gems)}";

    public enum Type
    {
        Normal = 0,
        MonthCard = 1,
        NewMonthCard = 2,
        HalfYearCard = 3,
    }
}
