namespace ClientCore;

/// <summary>One material of a recipe or a step of growth, and where it can be obtained.</summary>
public sealed class MaterialInfo : IRecord
{
    public Item.Type ItemType;
    public int ItemID;

    /// <summary>How many are needed.</summary>
    public int ItemNum;
    public int ItemNumOwned;
    public bool CanCombine;
    public Shop.Type LootShop;
    public bool LootCardDraw;
    public bool LootEquipDraw;
    public bool LootMine;
    public bool LootPillage;
    public List<LootDungeon> LootDungeons = [];

    public void Sync(Wire w)
    {
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
        w.Int32(ref ItemNum);
        w.Int32(ref ItemNumOwned);
        w.Bool(ref CanCombine);
        w.EnumS8(ref LootShop);
        w.Bool(ref LootCardDraw);
        w.Bool(ref LootEquipDraw);
        w.Bool(ref LootMine);
        w.Bool(ref LootPillage);
        w.List(LootDungeons, w.Count32(LootDungeons));
    }

    public override string ToString() => ItemTemplateSet.Instance.getItemTemplate(ItemType, ItemID).Name;
}
