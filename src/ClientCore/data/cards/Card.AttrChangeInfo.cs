/*
 * Carries four hero attributes as they were and as they become; CardRefinery.Info embeds one as
 * its ChangeInfo.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>A hero's main attributes before and after a step of growth.</summary>
    public sealed class AttrChangeInfo : IRecord
    {
        public int SrcLife;
        public int SrcAttack;
        public int SrcPhysicsDefense;
        public int SrcMagicDefense;
        public int DstLife;
        public int DstAttack;
        public int DstPhysicsDefense;
        public int DstMagicDefense;

        public void Sync(Wire w)
        {
            // The four old values come first, then the four new ones, not pair by pair. A swap
            // would still read without an error but show wrong numbers.
            w.Int32(ref SrcLife);
            w.Int32(ref SrcAttack);
            w.Int32(ref SrcPhysicsDefense);
            w.Int32(ref SrcMagicDefense);
            w.Int32(ref DstLife);
            w.Int32(ref DstAttack);
            w.Int32(ref DstPhysicsDefense);
            w.Int32(ref DstMagicDefense);
        }
    }
}
