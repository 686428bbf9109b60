namespace World;

/// <summary>Something that a player buys with money. It is kept by its serial number.</summary>
public sealed class Order
{
    public string Serial = "";
    public string Account = "";
    public string ProductID = "";
    public bool IsPaid;

    /// <summary>The diamonds that it brought.</summary>
    public int Gems;
}
