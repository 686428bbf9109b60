/*
 * Describes the step to an artifact's next refining level: its price in gold, gems, copies and
 * materials, and the attributes and bonuses before and after. Sync serves both reading and
 * writing, and the order of its calls is the wire layout.
 */
namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What the next refining level of an artifact costs and changes.</summary>
    public sealed class RefiningInfo : IRecord
    {
        public int ItemIndex;
        public bool Max;
        public int Gold;
        public int Gems;

        /// <summary>How many of the same artifact it takes.</summary>
        public int SelfCost;
        public List<MaterialInfo> Materials = [];
        public OrderedDictionary<MagicAttribute, int> CurAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NextAttributes = [];
        public List<RefiningExtraInfo> ExtraInfo = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ItemIndex);
            w.Bool(ref Max);
            w.Int32(ref Gold);
            w.Int32(ref Gems);
            // Travels as 16 bits although the field is an int, so larger numbers do not fit.
            w.Int16(ref SelfCost);
            // All four counts come first, then the lists in the same order. The last count is 32
            // bits wide, the others 8.
            var materials = w.Count8(Materials);
            var curAttributes = w.Count8(CurAttributes);
            var nextAttributes = w.Count8(NextAttributes);
            var extraInfo = w.Count32(ExtraInfo);
            w.List(Materials, materials);
            w.buildAttributes(CurAttributes, curAttributes);
            w.buildAttributes(NextAttributes, nextAttributes);
            w.List(ExtraInfo, extraInfo);
        }
    }
}
