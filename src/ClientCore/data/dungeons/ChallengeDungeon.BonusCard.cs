namespace ClientCore;

public static partial class ChallengeDungeon
{
    /// <summary>A hero that brings more in these dungeons.</summary>
    public sealed class BonusCard : IRecord
    {
        public int CardID;
        public int Percent;

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref Percent);
        }

        /// <summary>The order by bonus, the highest first.</summary>
        public static int SortCard(BonusCard a, BonusCard b) => b.Percent.CompareTo(a.Percent);
    }
}
