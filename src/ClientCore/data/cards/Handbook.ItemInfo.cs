/*
 * Names one collectable item by type and id together, the pair with which ToString looks up its
 * name.
 */
namespace ClientCore;

public partial class Handbook
{
    public sealed class ItemInfo : IRecord
    {
        public Item.Type ItemType;
        public int ItemID;

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
        }

        public override string ToString() => ItemTemplateSet.Instance.getItemTemplate(ItemType, ItemID).Name;
    }
}
