namespace ClientCore;

public static partial class ResShop
{
    /// <summary>A resource that can be bought for gems a number of times a day.</summary>
    public sealed class Info : IRecord
    {
        public Type Type;

        /// <summary>Purchases left today.</summary>
        public int Num;

        /// <summary>Purchases a day.</summary>
        public int MaxNum;

        /// <summary>What one purchase gives.</summary>
        public int ResNum;
        public int Price;
        public int MaxBuyNum;
        public int MaxBuyPrice;

        public void Sync(Wire w)
        {
            w.Enum8(ref Type);
            w.Int32(ref Num);
            w.Int32(ref MaxNum);
            w.Int32(ref ResNum);
            w.Int32(ref Price);
            w.Int32(ref MaxBuyNum);
            w.Int32(ref MaxBuyPrice);
        }
    }
}
