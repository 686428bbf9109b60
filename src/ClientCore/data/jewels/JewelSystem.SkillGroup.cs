namespace ClientCore;

public static partial class JewelSystem
{
    /// <summary>The jewel skills of one kind of slot.</summary>
    public sealed class SkillGroup : IRecord
    {
        public SlotType slotType;
        public List<SkillInfo> Skills = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref slotType);
            w.List(Skills, w.Count8(Skills));
        }
    }
}
