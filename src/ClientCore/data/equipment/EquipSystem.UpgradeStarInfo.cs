/*
 * Describes the next star of a piece: the copies and materials it takes, the attributes before and
 * after, and the skills tied to stars. Sync handles the plain values, then four counts, then the
 * contents; a skill entry has a Sync of its own.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>What the next star of a piece costs and changes.</summary>
    public sealed class UpgradeStarInfo : IRecord
    {
        public bool Max;
        public int ItemIndex;

        /// <summary>How many of the same piece it takes.</summary>
        public int SelfCost;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];
        public List<MaterialInfo> Materials = [];
        public List<SkillInfo> Skills = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Max);
            w.Int32(ref ItemIndex);
            w.Int32(ref SelfCost);
            // Materials are counted first, yet their contents follow both attribute maps. Moving a
            // call in either group would make a reader take one collection's count for another's.
            var materials = w.Count32(Materials);
            var oldAttributes = w.Count32(OldAttributes);
            var newAttributes = w.Count32(NewAttributes);
            var skills = w.Count32(Skills);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.buildAttributes(NewAttributes, newAttributes);
            w.List(Materials, materials);
            w.List(Skills, skills);
        }

        /// <summary>A skill that comes with a star.</summary>
        public sealed class SkillInfo : IRecord
        {
            public int Star;
            public bool Enabled;
            public int SkillID;

            public void Sync(Wire w)
            {
                // The star takes a single byte although the field is an int, so only 0 to 255
                // fits.
                w.Byte(ref Star);
                w.Bool(ref Enabled);
                w.Int32(ref SkillID);
            }
        }
    }
}
