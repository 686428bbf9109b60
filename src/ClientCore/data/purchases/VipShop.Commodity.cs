/*
 * Carries one thing sold in a VIP shop, with its limits, times and prices, through a Sync that
 * reads or writes in one fixed order.
 */
namespace ClientCore;

public static partial class VipShop
{
    public sealed class Commodity : IRecord
    {
        public int ID;
        public int VipLevel;

        /// <summary>How many may be bought; below 1 there is no limit.</summary>
        public int LimitNum;
        public int BoughtNum;
        public int OpenTime;
        public int CloseTime;
        public RefreshType RefreshType;
        public bool OnlyOne;
        public Reward Price = new NReward();
        public Reward DiscountPrice = new NReward();
        public Reward Reward = new NReward();

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Int32(ref VipLevel);
            w.Int32(ref LimitNum);
            w.Int32(ref BoughtNum);
            w.Int32(ref OpenTime);
            w.Int32(ref CloseTime);
            w.Enum8(ref RefreshType);
            w.Bool(ref OnlyOne);
            // Each reward sends its kind first, and the kind decides how many numbers follow, so
            // leaving one out would shift whatever is read after it.
            Reward.build(w, ref Price);
            Reward.build(w, ref DiscountPrice);
            Reward.build(w, ref Reward);
        }

        /// <summary>
        /// Names only what is bought, without price or limits.
        /// </summary>
        public override string ToString() => $"{Reward}";
    }
}
