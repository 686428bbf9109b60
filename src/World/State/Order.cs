namespace World;

/// <summary>Something that a player buys with money.</summary>
public sealed class Order
{
    public string Serial = "";
    public string Account = "";
    public string ProductID = "";
    public bool IsPaid;
}
