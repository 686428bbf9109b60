namespace ClientCore;

public static partial class Shop
{
    /// <summary>One page of a shop where things are exchanged for its currency.</summary>
    public sealed class Info : IRecord
    {
        public Type Type;
        public int RefreshCount;

        /// <summary>What the player has of the currency.</summary>
        public int OwnValue;

        /// <summary>When the goods change each day, in minutes after midnight.</summary>
        public List<int> RefreshTime = [];
        public Reward RefreshCost = new NReward();
        public List<Commodity> Commodities = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref Type);
            var refreshTime = w.Count8(RefreshTime);
            w.Int32(ref RefreshCount);
            w.Int32(ref OwnValue);
            var commodities = w.Count32(Commodities);
            w.List(RefreshTime, refreshTime);
            Reward.build(w, ref RefreshCost);
            w.List(Commodities, commodities);
        }
    }
}
