/*
 * Carries what one spirit level adds over the wire; the same Sync reads and writes, so its call
 * order is the format.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>What a certain spirit level adds.</summary>
    public sealed class SpiritExtraInfo : IRecord
    {
        public int Level;
        public int SkillID;
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Level);
            w.Int32(ref SkillID);
            // The count is an argument, so it is synced before buildAttributes starts on the
            // entries.
            w.buildAttributes(Attributes, w.Count32(Attributes));
        }
    }
}
