namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>How the player stands in the contest.</summary>
    public sealed class HerocraftInfo : IRecord
    {
        public int Rank;

        /// <summary>Challenges used.</summary>
        public int CurTimes;
        public int MaxTimes;

        /// <summary>How often the rivals were redrawn.</summary>
        public int CurRushTimes;
        public int MaxRushTimes;
        public int IsKnockoutMatch;

        public void Sync(Wire w)
        {
            w.Int32(ref Rank);
            w.Int32(ref CurTimes);
            w.Int32(ref MaxTimes);
            w.Int32(ref CurRushTimes);
            w.Int32(ref MaxRushTimes);
            w.Byte(ref IsKnockoutMatch);
        }
    }
}
