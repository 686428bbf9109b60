/*
 * Describes the next star or quality of a piece of special equipment: its materials, and the
 * attributes and skills before and after. Sync handles flags and numbers, then five counts, then
 * the contents.
 */
namespace ClientCore;

public static partial class SpecialEquipmentSystem
{
    /// <summary>What the next star or quality of a piece costs and changes.</summary>
    public sealed class UpgradeInfo : IRecord
    {
        public bool Valid;
        public bool Obtained;
        public bool MaxLevel;
        public int ItemID;
        public int CardID;
        public int Star;
        public int Quality;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public List<int> OldSkills = [];
        public List<Reward> Materials = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];
        public List<int> NewSkills = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Valid);
            w.Bool(ref Obtained);
            w.Bool(ref MaxLevel);
            w.Int32(ref ItemID);
            w.Int32(ref CardID);
            w.Int32(ref Star);
            w.Int32(ref Quality);
            // The counts run attributes old and new, skills old and new, materials; the contents
            // run everything old, then materials, then everything new. The locals bridge the two
            // orders, so keep both when adding a collection.
            var oldAttributes = w.Count8(OldAttributes);
            var newAttributes = w.Count8(NewAttributes);
            var oldSkills = w.Count8(OldSkills);
            var newSkills = w.Count8(NewSkills);
            var materials = w.Count8(Materials);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.List(OldSkills, oldSkills);
            w.List(Materials, materials, Reward.build);
            w.buildAttributes(NewAttributes, newAttributes);
            w.List(NewSkills, newSkills);
        }
    }
}
