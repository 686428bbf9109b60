namespace ClientCore;

public partial class Card
{
    /// <summary>What the spirit levels of all heroes of one role bring together.</summary>
    public sealed class SpiritGraphAttrInfo : IRecord
    {
        public bool Enabled;
        public SubType SubType;
        public int TotalLevel;
        public OrderedDictionary<MagicAttribute, int> Attrs = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Enabled);
            w.EnumS8(ref SubType);
            w.Int32(ref TotalLevel);
            w.buildAttributes(Attrs, w.Count32(Attrs));
        }
    }
}
