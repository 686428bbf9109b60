/*
 * Describes the exchange of one artifact for another: the source and target items, the price in
 * gems and the attributes on either side. One Sync reads and writes it, with the order of calls as
 * the wire layout.
 */
namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What it costs to turn an artifact into another one.</summary>
    public sealed class TransformInfo : IRecord
    {
        public bool Valid;
        public int ItemIndex;
        public Item.Type SrcItemType;
        public int SrcItemID;
        public Item.Type DstItemType;
        public int DstItemID;
        public int Gems;
        public OrderedDictionary<MagicAttribute, int> SrcAttributes = [];
        public OrderedDictionary<MagicAttribute, int> DstAttributes = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Valid);
            w.Int32(ref ItemIndex);
            w.Enum32(ref SrcItemType);
            w.Int32(ref SrcItemID);
            w.Enum32(ref DstItemType);
            w.Int32(ref DstItemID);
            w.Int32(ref Gems);
            // The two counts are adjacent on the wire, ahead of all entries, so the second must be
            // taken before the first list is handled.
            var srcAttributes = w.Count8(SrcAttributes);
            var dstAttributes = w.Count8(DstAttributes);
            w.buildAttributes(SrcAttributes, srcAttributes);
            w.buildAttributes(DstAttributes, dstAttributes);
        }
    }
}
