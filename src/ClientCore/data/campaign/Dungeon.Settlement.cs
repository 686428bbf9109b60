/*
 * Carries the outcome of a battle or sweep: experience, money, season points, level progress and
 * the items and rewards gained. Sync handles both directions in one pass. Counts are scattered
 * among the numbers and kept in locals until the lists follow at the end.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>What a finished battle or a sweep brought.</summary>
    public sealed class Settlement : IRecord
    {
        public int Experience;
        public int CardExperience;
        public int Gold;
        public int Honours;
        public int ChallengeCoin;
        public int CurSeasonPoint;
        public int CurSeasonPointChange;
        public int CurGroup;
        public int PointToNextGroup;
        public int PlayerLevelUpNum;

        /// <summary>How full the experience bar was before the battle, from 0 to 1.</summary>
        public float PlayerBeginExpPercent;
        /// <summary>
        /// Can be lower than the value before the battle if levels were gained: 0.9 may become 0.2
        /// with PlayerLevelUpNum at 1.
        /// </summary>
        public float PlayerEndExpPercent;
        public int GoldBySceneObj;
        public int GemsBySceneObj;
        public int CurHolloksExpulsionScore;
        public int CurHolloksExpulsionScoreChaged;
        public List<Item> Items = [];
        public List<Item> ItemsBySceneObj = [];
        public List<Card.ExperienceInfo> CardExpInfo = [];
        public List<Reward> RewardLottery = [];
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Experience);
            w.Int32(ref CardExperience);
            w.Int32(ref Gold);
            w.Int32(ref Honours);
            w.Int32(ref ChallengeCoin);
            w.Int32(ref CurSeasonPoint);
            w.Int32(ref CurSeasonPointChange);
            w.Int32(ref CurGroup);
            w.Int32(ref PointToNextGroup);
            w.Int32(ref PlayerLevelUpNum);
            w.Float(ref PlayerBeginExpPercent);
            w.Float(ref PlayerEndExpPercent);
            var items = w.Count32(Items);
            var cardExpInfo = w.Count32(CardExpInfo);
            // The one 8-bit count in this record; the other four lists use 32 bits.
            var rewardLottery = w.Count8(RewardLottery);
            w.Int32(ref GoldBySceneObj);
            w.Int32(ref GemsBySceneObj);
            // This count comes after that of CardExpInfo, yet its items come before that list's
            // entries.
            var itemsBySceneObj = w.Count32(ItemsBySceneObj);
            w.Int32(ref CurHolloksExpulsionScore);
            w.Int32(ref CurHolloksExpulsionScoreChaged);
            var rewards = w.Count32(Rewards);
            // The lists follow in an order of their own, not that of their counts, so each must be
            // given its own local. Reordering these calls breaks the format even though the counts
            // stay right.
            w.List(Items, items);
            w.List(ItemsBySceneObj, itemsBySceneObj);
            w.List(CardExpInfo, cardExpInfo);
            w.List(RewardLottery, rewardLottery, Reward.build);
            w.List(Rewards, rewards, Reward.build);
        }
    }
}
