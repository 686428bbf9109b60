/*
 * Describes a bonus tied to another item, whether it is enabled, and the attributes it gives.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>A bonus that a piece gives together with another one.</summary>
    public sealed class RelationInfo : IRecord
    {
        /// <summary>The other piece.</summary>
        public Item.Type ItemType;
        public int ItemID;
        public bool Enabled;
        public string Name = "";
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Bool(ref Enabled);
            // The attribute count goes before the name while the attributes follow it, so the
            // count is held across the text.
            var attributes = w.Count8(Attributes);
            w.Text32(ref Name);
            w.buildAttributes(Attributes, attributes);
        }
    }
}
