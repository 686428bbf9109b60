/*
 * Describes the step to an artifact's next enchant level: the experience it has and needs, and its
 * attributes before and after. Sync moves the fields in a fixed order in both directions, so
 * reordering its calls changes the wire format.
 */
namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What the next enchant level of an artifact takes and changes.</summary>
    public sealed class EnchantInfo : IRecord
    {
        public int ItemIndex;
        public bool Max;
        public int CurExperience;
        public int MaxExperience;
        public OrderedDictionary<MagicAttribute, int> CurAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NextAttributes = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ItemIndex);
            w.Bool(ref Max);
            w.Int32(ref CurExperience);
            w.Int32(ref MaxExperience);
            // Both counts travel before the entries of either list, so they are held here until
            // the lists are handled.
            var curAttributes = w.Count8(CurAttributes);
            var nextAttributes = w.Count8(NextAttributes);
            w.buildAttributes(CurAttributes, curAttributes);
            w.buildAttributes(NextAttributes, nextAttributes);
        }
    }
}
