namespace ClientCore;

public static partial class CardDraw
{
    /// <summary>One way to draw heroes or equipment.</summary>
    public sealed class Info : IRecord
    {
        public Option Option;

        /// <summary>Seconds until the next free draw.</summary>
        public int Colddown;

        /// <summary>Free draws left.</summary>
        public int FreeNum;
        public int Price;
        public int DrawNum;

        /// <summary>The price before a discount.</summary>
        public int OriginPrice;

        public void Sync(Wire w)
        {
            w.Enum8(ref Option);
            w.Int32(ref Colddown);
            w.Int32(ref FreeNum);
            w.Int32(ref Price);
            w.Int32(ref DrawNum);
            w.Int32(ref OriginPrice);
        }
    }
}
