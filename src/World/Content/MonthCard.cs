using ClientCore;

namespace World;

/// <summary>A card that brings something on every day for a while.</summary>
public sealed class MonthCard
{
    /// <summary>The number by which its window knows it.</summary>
    public int Type;

    /// <summary>For so many days a card is good, the day on which it begins among them.</summary>
    public int Days;

    /// <summary>The kind of product that is this card, and the item.</summary>
    public IAPProduct.Type Product;
    public List<Reward> Item = [];

    /// <summary>What each day brings.</summary>
    public List<Reward> Rewards = [];
}
