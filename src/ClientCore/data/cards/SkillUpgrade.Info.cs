namespace ClientCore;

public static partial class SkillUpgrade
{
    /// <summary>What the next level of a skill costs and changes.</summary>
    public sealed class Info : IRecord
    {
        public bool CanUpgrade;
        public int Gold;

        /// <summary>The quality that the hero needs.</summary>
        public int Quality;
        public Skill SrcSkill = new();
        public Skill DstSkill = new();
        public List<MaterialInfo> Materials = [];

        public void Sync(Wire w)
        {
            w.Bool(ref CanUpgrade);
            w.Int32(ref Gold);
            w.Int32(ref Quality);
            var materials = w.Count8(Materials);
            w.Record(ref SrcSkill);
            w.Record(ref DstSkill);
            w.List(Materials, materials);
        }
    }
}
