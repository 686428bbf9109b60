/*
 * Carries the gold and materials that refining a hero takes, the preview of aptitudes and the
 * change in main attributes.
 */
namespace ClientCore;

public static partial class CardRefinery
{
    /// <summary>What refining a hero costs and changes.</summary>
    public sealed class Info : IRecord
    {
        public int CardID;
        public bool CanRefining;
        public int Gold;
        public bool IsMax;
        public List<MaterialInfo> Materials = [];

        /// <summary>The aptitudes that refining can reach.</summary>
        public OrderedDictionary<float, float> RefiningPreviewInfo = [];
        /// <summary>
        /// Starts as an instance because Sync sends it without a presence flag or condition.
        /// </summary>
        public Card.AttrChangeInfo ChangeInfo = new();

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Bool(ref CanRefining);
            w.Int32(ref Gold);
            w.Bool(ref IsMax);
            // Both counts come before both collections, so they are held until the contents are
            // reached.
            var materials = w.Count8(Materials);
            var refiningPreviewInfo = w.Count8(RefiningPreviewInfo);
            w.List(Materials, materials);
            // Keys and values are both floats, and each gets its own delegate that syncs it by
            // reference.
            w.Pairs(RefiningPreviewInfo, refiningPreviewInfo,
                static (w, ref key) => w.Float(ref key), static (w, ref value) => w.Float(ref value));
            w.Record(ref ChangeInfo);
        }
    }
}
