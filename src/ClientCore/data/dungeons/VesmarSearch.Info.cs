/*
 * Holds the state of the search event: its dates, remaining time, points, tickets, notice flags,
 * dungeons and search bases. Sync sends the scalar fields and both counts first, then the two
 * lists in the same order as their counts. The dungeons and bases bring their own layouts.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>The event as it stands for the player.</summary>
    public sealed class Info : IRecord
    {
        public bool Opened;
        public int BeginYear;
        public int BeginMonth;
        public int BeginDay;
        public int ValidYear;
        public int ValidMonth;
        public int ValidDay;
        public int EndYear;
        public int EndMonth;
        public int EndDay;

        /// <summary>In seconds.</summary>
        public int LeftTime;
        public int SearchPoint;
        public int SearchTicket;
        public int MaxSearchTicket;

        /// <summary>Seconds until the next ticket comes back.</summary>
        public int SearchTicketRecoverTimeLeft;
        public bool HasTaskFinished;
        public bool HasLevelRewards;
        public bool HasIdleBase;
        public bool HasTechnologyCanUpgrade;
        public List<Dungeon.MetaData> Dungeons = [];
        public List<SearchBase> Bases = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Opened);
            // Each of the three dates goes as an Int16 year followed by a byte each for month and
            // day, though all the fields are ints.
            w.Int16(ref BeginYear);
            w.Byte(ref BeginMonth);
            w.Byte(ref BeginDay);
            w.Int16(ref ValidYear);
            w.Byte(ref ValidMonth);
            w.Byte(ref ValidDay);
            w.Int16(ref EndYear);
            w.Byte(ref EndMonth);
            w.Byte(ref EndDay);
            w.Int32(ref LeftTime);
            w.Int32(ref SearchPoint);
            w.Int32(ref SearchTicket);
            w.Int32(ref MaxSearchTicket);
            w.Int32(ref SearchTicketRecoverTimeLeft);
            // Both counts go before the four flags, but the elements come after them. The locals
            // bridge that gap, so the counts can't be moved into the List calls without changing
            // the layout.
            var dungeons = w.Count32(Dungeons);
            var bases = w.Count32(Bases);
            w.Bool(ref HasTaskFinished);
            w.Bool(ref HasLevelRewards);
            w.Bool(ref HasIdleBase);
            w.Bool(ref HasTechnologyCanUpgrade);
            w.List(Dungeons, dungeons);
            // Bases come last, and each one holds lists of its own, so an error in SearchBase.Sync
            // would displace the bases after it.
            w.List(Bases, bases);
        }
    }
}
