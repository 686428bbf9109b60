namespace ClientCore;

public static partial class PillageSystem
{
    /// <summary>Whom the player may plunder for an item.</summary>
    public sealed class PillageInfo : IRecord
    {
        public Item.Type ItemType;
        public int ItemID;
        public int CurPillagePoint;
        public int MaxPillagePoint;

        /// <summary>Seconds until the next point comes back.</summary>
        public int PillagePointTime;

        /// <summary>From then on nobody may be plundered.</summary>
        public int ForbiddenBeginTime;
        public int ForbiddenEndTime;
        public List<Target> Targets = [];

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Int32(ref CurPillagePoint);
            w.Int32(ref MaxPillagePoint);
            w.Int32(ref PillagePointTime);
            w.Int32(ref ForbiddenBeginTime);
            w.Int32(ref ForbiddenEndTime);
            w.List(Targets, w.Count8(Targets));
        }
    }
}
