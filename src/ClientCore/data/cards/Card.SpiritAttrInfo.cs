/*
 * Carries one spirit attribute with its present and next value, as an element of
 * SpiritInfo.AttrInfo.
 */
namespace ClientCore;

public partial class Card
{
    public sealed class SpiritAttrInfo : IRecord
    {
        public SpiritAttrType Type;
        public int Value;

        /// <summary>The value at the next level.</summary>
        public int NextValue;
        public int CurLevel;

        public void Sync(Wire w)
        {
            // The numbers of SpiritAttrType are part of the format.
            w.Enum8(ref Type);
            w.Int32(ref Value);
            w.Int32(ref NextValue);
            w.Int32(ref CurLevel);
        }
    }
}
