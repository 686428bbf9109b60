/*
 * Reports the outcome of raising a piece's star or quality, with the attributes and skills before
 * and after. Unlike UpgradeInfo, it starts with a result code and has no materials.
 */
namespace ClientCore;

public static partial class SpecialEquipmentSystem
{
    /// <summary>What another star or quality of a piece has changed.</summary>
    public sealed class UpgradeResult : IRecord
    {
        public SysError Result = SysError.E_Unknown;
        public int ItemID;
        public int CardID;
        public int Star;
        public int Quality;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public List<int> OldSkills = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];
        public List<int> NewSkills = [];

        public void Sync(Wire w)
        {
            // Takes one signed byte, so codes from -128 to 127 fit.
            w.EnumS8(ref Result);
            w.Int32(ref ItemID);
            w.Int32(ref CardID);
            w.Int32(ref Star);
            w.Int32(ref Quality);
            // Counts are grouped by kind, attributes before skills, but contents by age, old
            // before new; the locals carry each count across.
            var oldAttributes = w.Count8(OldAttributes);
            var newAttributes = w.Count8(NewAttributes);
            var oldSkills = w.Count8(OldSkills);
            var newSkills = w.Count8(NewSkills);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.List(OldSkills, oldSkills);
            w.buildAttributes(NewAttributes, newAttributes);
            w.List(NewSkills, newSkills);
        }
    }
}
