namespace ClientCore;

public static partial class PillageSystem
{
    /// <summary>What protection from being plundered costs.</summary>
    public sealed class ProtectInfo : IRecord
    {
        public Item.Type ItemType;
        public int ItemID;
        public int ItemNumOwned;
        public int Price;

        /// <summary>Seconds of protection for the price.</summary>
        public int Time;

        /// <summary>Seconds of protection left; below 1 when there is none.</summary>
        public int CurTime;

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Int32(ref ItemNumOwned);
            w.Int32(ref Price);
            w.Int32(ref Time);
            w.Int32(ref CurTime);
        }
    }
}
