/*
 * Carries one thing on sale, with its limits and price, over the wire and describes it as text.
 */
namespace ClientCore;

public static partial class DisposableShop
{
    /// <summary>Something that can be bought once.</summary>
    public sealed class Commodity : IRecord
    {
        public int ID;
        public int LevelLimitation;
        public int PointLimitation;
        public bool Soldout;
        /// <summary>
        /// Starts as an object, not null, because Reward.build asks it for its Type when writing.
        /// </summary>
        public Reward Price = new NReward();
        public Reward Reward = new NReward();

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Int32(ref LevelLimitation);
            w.Int32(ref PointLimitation);
            w.Bool(ref Soldout);
            // When reading, this puts a new object in the field, of the class that fits the kind
            // read.
            Reward.build(w, ref Price);
            Reward.build(w, ref Reward);
        }

        public override string ToString() => $"{ID}. {Reward} ({Texts.Price}: {Price})";
    }
}
