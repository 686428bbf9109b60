/*
 * Carries the season standing as five plain numbers. Sync handles them in the order in which they
 * are declared, and that order is the wire layout, so a new field needs its matching place in both
 * ends of the exchange.
 */
namespace ClientCore;

public static partial class FightGame
{
    /// <summary>Where the player stands in the season.</summary>
    public sealed class PersonInfo : IRecord
    {
        public int PvPSeasonPoint;
        public int PvPSeasonTitle;
        public int PointToNextGroup;
        public int CurSeason;
        public int CurSeasonLeftTime;

        public void Sync(Wire w)
        {
            w.Int32(ref PvPSeasonPoint);
            w.Int32(ref PvPSeasonTitle);
            w.Int32(ref PointToNextGroup);
            w.Int32(ref CurSeason);
            w.Int32(ref CurSeasonLeftTime);
        }
    }
}
