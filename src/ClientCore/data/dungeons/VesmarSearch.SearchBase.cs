namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>A place that heroes search for a while.</summary>
    public sealed class SearchBase : IRecord
    {
        public int BaseID;

        /// <summary>The dungeon that guards the base.</summary>
        public int DungeonID;

        /// <summary>In seconds.</summary>
        public int NeedTime;
        public SearchBaseStatus Status;

        /// <summary>Seconds until the running search ends; below 1 when none is running.</summary>
        public int EndTime;
        public int SearchPoint;
        public int IconPosX;
        public int IconPosY;

        /// <summary>The camps whose heroes may search here.</summary>
        public List<Card.CampType> LimitCardCampTypes = [];
        public List<Reward> Rewards = [];
        public List<Card.MetaData> Cards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref BaseID);
            w.Int32(ref DungeonID);
            w.Int32(ref NeedTime);
            w.Enum8(ref Status);
            w.Int32(ref EndTime);
            var limitCardCampTypes = w.Count8(LimitCardCampTypes);
            w.Int32(ref SearchPoint);
            w.Int32(ref IconPosX);
            w.Int32(ref IconPosY);
            var rewards = w.Count32(Rewards);
            var cards = w.Count32(Cards);
            w.List(LimitCardCampTypes, limitCardCampTypes, static (w, ref value) => w.Enum8(ref value));
            w.List(Rewards, rewards, Reward.build);
            w.List(Cards, cards);
        }
    }
}
