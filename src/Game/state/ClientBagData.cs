using ClientCore;

namespace Game;

/// <summary>What the player has in the bag.</summary>
public sealed partial class ClientBagData
{
    /// <summary>All stacks.</summary>
    public List<Item> mItems { get; } = [];

    /// <summary>How many of an item the player has in all stacks.</summary>
    public int GetStuffNumInBag(Item.Type itemType, int itemID) =>
        mItems.Where(i => i.ItemType == itemType && i.ID == itemID).Sum(static i => i.Num);
}
