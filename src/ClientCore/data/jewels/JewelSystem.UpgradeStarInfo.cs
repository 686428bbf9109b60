namespace ClientCore;

public static partial class JewelSystem
{
    /// <summary>What the next star of a jewel costs and changes.</summary>
    public sealed class UpgradeStarInfo : IRecord
    {
        public bool Max;

        /// <summary>Whether it needs a higher enchant level first.</summary>
        public bool NeedUpgradeEnchantLevel;
        public int ItemIndex;
        public int Price;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Max);
            w.Bool(ref NeedUpgradeEnchantLevel);
            w.Int32(ref ItemIndex);
            w.Int32(ref Price);
            var oldAttributes = w.Count8(OldAttributes);
            var newAttributes = w.Count8(NewAttributes);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.buildAttributes(NewAttributes, newAttributes);
        }
    }
}
