/*
 * Carries one row of a ranking, with its place, points and games.
 */
namespace ClientCore;

public static partial class FightGame
{
    public sealed class RankInfo : IRecord
    {
        public string Name = "";
        public int Rank;
        public int Point;
        public int WinCount;
        public int PlayCount;

        public void Sync(Wire w)
        {
            // The length leads the record while its text comes last, so it is kept until then.
            var name = w.Length32(Name);
            w.Int32(ref Rank);
            w.Int32(ref Point);
            w.Int32(ref WinCount);
            w.Int32(ref PlayCount);
            w.Text(ref Name, name);
        }
    }
}
