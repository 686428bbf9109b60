/*
 * Describes one article of the guild shop, and ToString turns it into one line with reward, price,
 * stock and needed level.
 */
namespace ClientCore;

public static partial class GuildShop
{
    public sealed class Commodity : IRecord
    {
        public bool Soldout;
        /// <summary>
        /// Both rewards start as an NReward, so ToString has objects to print before Sync has run.
        /// </summary>
        public Reward Price = new NReward();
        public Reward Reward = new NReward();

        /// <summary>The guild's level that it takes.</summary>
        public int LevelLimitation;

        public void Sync(Wire w)
        {
            w.Bool(ref Soldout);
            Reward.build(w, ref Price);
            Reward.build(w, ref Reward);
            w.Int32(ref LevelLimitation);
        }

        public override string ToString()
        {
            var stock = Soldout ? Texts.SoldOut : Texts.Available;
            return $"{Reward} ({Texts.Price}: {Price}) ({stock}), {Texts.Needs} {LevelLimitation}";
        }
    }
}
