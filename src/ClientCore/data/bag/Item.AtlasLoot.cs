/*
 * Tells for one item which shop, draws, modes and dungeons yield it, as a record whose Sync both
 * reads and writes. The flags travel one by one in a fixed order, followed by the counted dungeon
 * list.
 */
namespace ClientCore;

public partial class Item
{
    /// <summary>Where an item can be obtained.</summary>
    public sealed class AtlasLoot : IRecord
    {
        public Type ItemType;
        public int ItemID;
        public Shop.Type LootShop;
        public bool LootCardDraw;
        public bool LootEquipDraw;
        public bool LootMine;
        public bool LootPillage;
        public bool LootLimitDraw;
        public bool LootHolloksExpulsion;
        public List<LootDungeon> LootDungeons = [];

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            // The shop travels in 8 bits, unlike the item kind above, which takes 32.
            w.EnumS8(ref LootShop);
            w.Bool(ref LootCardDraw);
            w.Bool(ref LootEquipDraw);
            w.Bool(ref LootMine);
            w.Bool(ref LootPillage);
            w.Bool(ref LootLimitDraw);
            w.Bool(ref LootHolloksExpulsion);
            w.List(LootDungeons, w.Count32(LootDungeons));
        }
    }
}
