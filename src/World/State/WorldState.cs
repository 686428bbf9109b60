namespace World;

/// <summary>All that the world remembers.</summary>
public sealed class WorldState
{
    public List<Account> Accounts = [];

    /// <summary>By the account's name.</summary>
    public Dictionary<string, PlayerState> Players = [];

    public List<Order> Orders = [];

    /// <summary>Orders, mails and battles are numbered through.</summary>
    public int LastNumber;
}
