namespace ClientCore;

public partial class Item
{
    /// <summary>A notice that a stack in the bag was added or changed.</summary>
    public sealed class ModifiedInfo : IRecord
    {
        public Type ItemType;
        public int ItemID;
        public int ItemIndex;

        /// <summary>What was added to the stack, or its new count, depending on the notice.</summary>
        public int ItemNum;
        public int Star;
        public int EnchantLevel;
        public int RefiningLevel;
        public int Experience;
        public int CombineNeedNum;
        public bool CanCombine;
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Int32(ref ItemIndex);
            w.Int32(ref ItemNum);
            w.Int32(ref Star);
            w.Int32(ref EnchantLevel);
            w.Int32(ref RefiningLevel);
            w.Int32(ref Experience);
            w.Int32(ref CombineNeedNum);
            w.Bool(ref CanCombine);
            w.buildAttributes(Attributes, w.Count8(Attributes));
        }
    }
}
