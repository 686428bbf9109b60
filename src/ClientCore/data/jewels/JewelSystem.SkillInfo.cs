namespace ClientCore;

public static partial class JewelSystem
{
    /// <summary>A jewel skill and the jewels that make it.</summary>
    public sealed class SkillInfo : IRecord
    {
        public int ID;

        /// <summary>The skill at each level.</summary>
        public OrderedDictionary<int, int> Skills = [];
        public List<int> Jewels = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            var skills = w.Count8(Skills);
            var jewels = w.Count8(Jewels);
            w.Pairs(Skills, skills, static (w, ref level) => w.Byte(ref level), static (w, ref id) => w.Int32(ref id));
            w.List(Jewels, jewels);
        }
    }
}
