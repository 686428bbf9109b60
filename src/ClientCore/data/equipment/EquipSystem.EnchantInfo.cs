/*
 * Describes the next enchant step of one piece: its prices, the attributes before and after, and
 * its tiers. Sync handles the plain values first, then all three counts, then the contents in the
 * same order as the counts.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>What the next enchant level of a piece costs and changes.</summary>
    public sealed class EnchantInfo : IRecord
    {
        public bool Max;
        public int ItemIndex;
        public int Price;

        /// <summary>For as many levels as possible at once.</summary>
        public int OneClickPrice;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];
        public List<Card.EquipTierInfo> Tiers = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Max);
            w.Int32(ref ItemIndex);
            w.Int32(ref Price);
            w.Int32(ref OneClickPrice);
            // The three counts stand together ahead of the contents, so each waits in a local
            // until its collection is due.
            var oldAttributes = w.Count32(OldAttributes);
            var newAttributes = w.Count32(NewAttributes);
            var tiers = w.Count8(Tiers);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.buildAttributes(NewAttributes, newAttributes);
            w.List(Tiers, tiers);
        }
    }
}
