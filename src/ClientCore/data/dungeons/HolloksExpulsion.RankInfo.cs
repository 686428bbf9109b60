/*
 * Carries one ranking row, whose Value takes its meaning from the ranking that was asked for.
 */
namespace ClientCore;

public static partial class HolloksExpulsion
{
    /// <summary>A place in a ranking.</summary>
    public sealed class RankInfo : IRecord
    {
        public int Rank;

        /// <summary>Damage or score, depending on the ranking.</summary>
        public long Value;
        public int HeadIconID;
        public int BattlePoint;
        public int VipLevel;
        public int Level;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Rank);
            // Value is a long and needs Int64, while the other numbers take Int32; narrowing it
            // would cut off large damage totals.
            w.Int64(ref Value);
            w.Int32(ref HeadIconID);
            w.Int32(ref BattlePoint);
            w.Int32(ref VipLevel);
            w.Int32(ref Level);
            w.Text8(ref Name);
        }
    }
}
