/*
 * Describes one equipment slot, which Card keeps in a map keyed by SlotIndex.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>One equipment slot of a hero and what is worn there.</summary>
    public sealed class EquipInfo : IRecord
    {
        public int SlotIndex;
        public bool Equiped;
        public bool CanEquip;
        public bool CanUpgrade;
        public Item? item;
        public List<int> Skills = [];

        public void Sync(Wire w)
        {
            w.Byte(ref SlotIndex);
            w.Bool(ref Equiped);
            w.Bool(ref CanEquip);
            w.Bool(ref CanUpgrade);
            // The count comes before the item, the skills themselves after it.
            var skills = w.Count8(Skills);
            // The item travels only if Equiped is set, so that flag must be synced first.
            w.Record(ref item, Equiped);
            w.List(Skills, skills);
        }
    }
}
