namespace ClientCore;

public static partial class JewelSystem
{
    /// <summary>What the next enchant level of a jewel costs and changes.</summary>
    public sealed class EnchantInfo : IRecord
    {
        public bool Max;

        /// <summary>Whether it needs another star first.</summary>
        public bool NeedUpgradeStar;
        public int ItemIndex;
        public int Price;

        /// <summary>For as many levels as possible at once.</summary>
        public int OneClickPrice;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Max);
            w.Bool(ref NeedUpgradeStar);
            w.Int32(ref ItemIndex);
            w.Int32(ref Price);
            w.Int32(ref OneClickPrice);
            var oldAttributes = w.Count8(OldAttributes);
            var newAttributes = w.Count8(NewAttributes);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.buildAttributes(NewAttributes, newAttributes);
        }
    }
}
