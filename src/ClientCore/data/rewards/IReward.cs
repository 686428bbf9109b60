namespace ClientCore;

/// <summary>A number of items of one kind.</summary>
public sealed class IReward : Reward
{
    public Item.Type ItemType;
    public int ItemID;
    public int ItemNum;
    public int ItemNumOwned;

    public IReward() => Type = AttributeType.AT_Item;

    public IReward(AttributeType kind, Item.Type itemType, int itemID, int itemNum)
    {
        Type = kind;
        ItemType = itemType;
        ItemID = itemID;
        ItemNum = itemNum;
    }

    /// <summary>What a hero leaves whom the player has already.</summary>
    public static IReward InPlaceOf(int hero) => new(AttributeType.AT_Item, Item.Type.T_Fragment, CardTemplate.ShardOf(hero), 20);

    /// <summary>Whether an item is of this kind.</summary>
    public bool IsOf(Item item) => ItemType == item.ItemType && ItemID == item.ID;

    public override int[] ToJson() => [(int)Type, (int)ItemType, ItemID, ItemNum];

    public override string ToString() =>
        $"{ItemTemplateSet.Instance.getItemTemplate(ItemType, ItemID).Name} x{ItemNum}/{ItemNumOwned}";

    protected override void SyncValue(Wire w)
    {
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
        w.Int32(ref ItemNum);
        w.Int32(ref ItemNumOwned);
    }
}
