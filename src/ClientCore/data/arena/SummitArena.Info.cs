namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>The arena as it stands for the player, with the challengers on offer.</summary>
    public sealed class Info : IRecord
    {
        public bool Opened;

        /// <summary>Attempts left.</summary>
        public int Point;
        public int MaxPoint;

        /// <summary>Counted from 0; -1 without a rank.</summary>
        public int Rank;

        /// <summary>The best rank so far, counted from 0.</summary>
        public int MaxRank;

        /// <summary>Seconds before the next fight.</summary>
        public int Colddown;
        public int ClearColddownPrice;
        public int WinCount;
        public List<PlayerInfo> Challengers = [];

        /// <summary>What the rank earns each hour.</summary>
        public List<Reward> HourlyRewards = [];
        public List<Reward> HourlyRewardsToObtain = [];

        /// <summary>The fights, the latest first.</summary>
        public List<BattleRecord> Records = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Opened);
            w.Int32(ref Point);
            w.Int32(ref MaxPoint);
            w.Int32(ref Rank);
            w.Int32(ref MaxRank);
            w.Int32(ref Colddown);
            w.Int32(ref ClearColddownPrice);
            w.Int32(ref WinCount);
            var challengers = w.Count8(Challengers);
            var hourlyRewards = w.Count8(HourlyRewards);
            var hourlyRewardsToObtain = w.Count8(HourlyRewardsToObtain);
            var records = w.Count8(Records);
            Challengers = SyncTexts(w, Challengers, challengers);
            w.List(HourlyRewards, hourlyRewards, Reward.build);
            w.List(HourlyRewardsToObtain, hourlyRewardsToObtain, Reward.build);
            Records = [.. SyncTexts(w, Enumerable.Reverse(Records), records).AsEnumerable().Reverse()];
        }

        /// <summary>Records that travel as JSON texts; an empty text is none.</summary>
        private static List<T> SyncTexts<T>(Wire w, IEnumerable<T> records, int count) where T : IJsonRecord, new()
        {
            List<string> texts = [.. records.Select(record => JsonWire.Write(record))];
            w.List(texts, count, static (w, ref text) =>
            {
                text ??= "";
                var length = w.Length32(text);
                if (length > 0)
                    w.Text(ref text, length);
            });
            return [.. texts.Where(text => text != "").Select(JsonWire.Read<T>)];
        }
    }
}
