namespace ClientCore;

public static partial class JewelSystem
{
    /// <summary>A hero's jewel slots of one kind and the jewels in them.</summary>
    public sealed class SlotGroup : IRecord
    {
        public SlotType Type;
        public int SpecialNum;
        public int OpenLevel;

        /// <summary>The jewel skill that is active, or -1.</summary>
        public int SkillID;

        /// <summary>The hero level that opens each slot.</summary>
        public List<int> CardLevelLimitations = [];
        public List<Card.EquipInfo> Jewels = [];
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref Type);
            var cardLevelLimitations = w.Count8(CardLevelLimitations);
            var jewels = w.Count8(Jewels);
            var attributes = w.Count8(Attributes);
            w.Byte(ref SpecialNum);
            w.Int16(ref OpenLevel);
            w.Int32(ref SkillID);
            w.List(CardLevelLimitations, cardLevelLimitations, static (w, ref level) => w.Int16(ref level));
            w.List(Jewels, jewels);
            w.buildAttributes(Attributes, attributes);
        }
    }
}
