namespace Game;

/// <summary>What the button of a gift row does.</summary>
public enum GiftAction
{
    /// <summary>Asks the server for what the row promises.</summary>
    Claim,

    /// <summary>Asks the player, then pays the row's price in diamonds.</summary>
    Purchase,

    /// <summary>Asks the player how many times to exchange.</summary>
    Exchange,

    /// <summary>Buys the row's product in the store, or leads there.</summary>
    TopUp,

    /// <summary>Leads to where the row's goal is reached.</summary>
    Go,
}
