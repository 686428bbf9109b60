namespace ClientCore;

public static partial class ItemCombine
{
    /// <summary>A recipe that makes one item out of others.</summary>
    public sealed class Info : IRecord
    {
        public int CombineID;

        /// <summary>The level that the player needs.</summary>
        public int Level;
        public int Gold;
        public Item.Type DstItemType;
        public int DstItemID;
        public List<MaterialInfo> Materials = [];

        public void Sync(Wire w)
        {
            w.Int32(ref CombineID);
            w.Int32(ref Level);
            w.Int32(ref Gold);
            w.Enum32(ref DstItemType);
            w.Int32(ref DstItemID);
            w.List(Materials, w.Count32(Materials));
        }
    }
}
