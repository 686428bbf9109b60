/*
 * Describes the guild shop's current offer: its type, refresh counts and cost, the player's funds
 * and the articles. Sync mixes the list counts in among the numbers, so locals carry them down to
 * the list calls.
 */
namespace ClientCore;

public static partial class GuildShop
{
    /// <summary>What the guild's shop offers.</summary>
    public sealed class Info : IRecord
    {
        public Shop.Type Type;
        public int RefreshCount;

        /// <summary>How much the player has of what the shop takes.</summary>
        public int OwnValue;
        public int RemainFreeRefreshCount;

        /// <summary>Minutes after midnight.</summary>
        public List<int> RefreshTime = [];
        public Reward RefreshCost = new NReward();
        public List<Commodity> Commodities = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref Type);
            var refreshTime = w.Count8(RefreshTime);
            w.Int32(ref RefreshCount);
            w.Int32(ref OwnValue);
            // The articles are counted with Count32, the refresh times with Count8, and the
            // refresh cost goes between the two lists.
            var commodities = w.Count32(Commodities);
            w.Int32(ref RemainFreeRefreshCount);
            w.List(RefreshTime, refreshTime);
            Reward.build(w, ref RefreshCost);
            w.List(Commodities, commodities);
        }
    }
}
