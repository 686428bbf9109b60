namespace ClientCore;

public static partial class Shop
{
    public sealed class Commodity : IRecord
    {
        public bool Soldout;

        /// <summary>The level, in some shops the points, that the player needs.</summary>
        public int LimitLevel;

        /// <summary>The group under which the shop shows it.</summary>
        public int FliterType;
        public Reward Price = new NReward();
        public Reward Reward = new NReward();

        /// <summary>What the exchange takes besides the price.</summary>
        public List<Reward> ExchangeMaterials = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Soldout);
            w.Int32(ref LimitLevel);
            w.Int32(ref FliterType);
            var exchangeMaterials = w.Count8(ExchangeMaterials);
            Reward.build(w, ref Price);
            Reward.build(w, ref Reward);
            w.List(ExchangeMaterials, exchangeMaterials, Reward.build);
        }

        public override string ToString()
        {
            var stock = Soldout ? Texts.SoldOut : Texts.Available;
            return $"{Reward} ({Texts.Price}: {Price}) ({stock}), {Texts.Needs} {LimitLevel}";
        }
    }
}
