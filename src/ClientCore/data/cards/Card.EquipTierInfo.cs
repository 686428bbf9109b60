/*
 * Carries one equipment set's bonus with its texts and attribute values, as an element of
 * Card.Tiers.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>The bonus of a set of equipment.</summary>
    public sealed class EquipTierInfo : IRecord
    {
        public int TierID;
        public int SkillID;
        public string Name = "";
        public string Description = "";
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Int32(ref TierID);
            w.Int32(ref SkillID);
            // The attribute count comes first but its contents last, after both texts, so each
            // number must be kept for its own content.
            var attributes = w.Count8(Attributes);
            var name = w.Length32(Name);
            var description = w.Length32(Description);
            w.Text(ref Name, name);
            w.Text(ref Description, description);
            w.buildAttributes(Attributes, attributes);
        }
    }
}
