namespace ClientCore;

public partial class Dungeon
{
    /// <summary>How far the player is in the crusade, where one level follows the other.</summary>
    public sealed class OstrevandCrusadeInfo : IRecord
    {
        public int CurLevel;
        public int MaxLevel;
        public bool Failed;

        /// <summary>How often the crusade was begun anew.</summary>
        public int RefreshNum;
        public int FreeRefreshNum;
        public int GoldPerDay;
        public int GoldMaxPerDay;
        public int ChallengeCoinPerDay;
        public int ChallengeCoinMaxPerDay;

        /// <summary>The highest level that can be swept.</summary>
        public int MaxRaidsLevel;
        public int CurDungeonID;
        public int RefreshPrice;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref CurLevel);
            w.Int32(ref MaxLevel);
            w.Bool(ref Failed);
            w.Int32(ref RefreshNum);
            w.Int32(ref FreeRefreshNum);
            w.Int32(ref GoldPerDay);
            w.Int32(ref GoldMaxPerDay);
            w.Int32(ref ChallengeCoinPerDay);
            w.Int32(ref ChallengeCoinMaxPerDay);
            w.Int32(ref MaxRaidsLevel);
            w.Int32(ref CurDungeonID);
            w.Int32(ref RefreshPrice);
            w.List(Rewards, w.Count32(Rewards), Reward.build);
        }
    }
}
