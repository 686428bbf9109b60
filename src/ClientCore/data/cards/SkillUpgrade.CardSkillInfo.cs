namespace ClientCore;

public static partial class SkillUpgrade
{
    /// <summary>The next level of one of a hero's skills.</summary>
    public sealed class CardSkillInfo : IRecord
    {
        public bool Actived;
        public bool CanUpgrade;
        public int Gold;

        /// <summary>The quality that the hero needs for the next level.</summary>
        public int Quality;
        public int SrcSkillID;
        public int DstSkillID;

        /// <summary>The quality from which on the hero has the skill.</summary>
        public int ActiveQuality;
        public List<MaterialInfo> Materials = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Actived);
            w.Bool(ref CanUpgrade);
            w.Int32(ref Gold);
            w.Int32(ref Quality);
            var materials = w.Count8(Materials);
            w.Int32(ref SrcSkillID);
            w.Int32(ref DstSkillID);
            w.Byte(ref ActiveQuality);
            w.List(Materials, materials);
        }
    }
}
