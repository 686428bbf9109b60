/*
 * Carries one row of the damage ranking, listed in WorldBossInfo.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>A place in the ranking of damage.</summary>
    public sealed class HurtRankPlayerInfo : IRecord
    {
        public int Level;
        public int Hurt;
        public int Rank;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Level);
            w.Int32(ref Hurt);
            // Rank travels as a single byte, unlike the Int32 of RankInfo, so places above 255 do
            // not fit.
            w.Byte(ref Rank);
            w.Text8(ref Name);
        }
    }
}
