/*
 * Holds a player's endless tower state: stage progress, daily gold and coin figures, costs,
 * attempts and friends' floors. Sync passes the scalar fields one by one in a fixed order and ends
 * with the only part of variable length, the friends.
 */
namespace ClientCore;

public static partial class EndlessTower
{
    /// <summary>Where the player stands in the endless tower.</summary>
    public sealed class Info : IRecord
    {
        /// <summary>Whether a run is under way.</summary>
        public bool IsStart;
        public int CurrentStage;
        public int HighestStage;
        public bool IsCompleteCurStage;
        public int MaxStage;
        public bool AllCleard;
        public int VitalityCost;
        public int DayGetGold;
        public int MaxDayGetGold;
        public int DayGetCoin;
        public int MaxDayGetCoin;
        public int ChangeMemberCostGold;
        public int ChangeMemberCostDiamond;

        /// <summary>Attempts left today.</summary>
        public int DayLastChallengeNum;
        public List<FriendFloorInfo> FriendsFloor = [];

        /// <summary>
        /// Nothing on the wire names a field, so adding, removing or moving a call shifts what
        /// follows unless the other end changes too.
        /// </summary>
        public void Sync(Wire w)
        {
            w.Bool(ref IsStart);
            w.Int32(ref CurrentStage);
            w.Int32(ref HighestStage);
            w.Bool(ref IsCompleteCurStage);
            w.Int32(ref MaxStage);
            w.Bool(ref AllCleard);
            w.Int32(ref VitalityCost);
            w.Int32(ref DayGetGold);
            w.Int32(ref MaxDayGetGold);
            w.Int32(ref DayGetCoin);
            w.Int32(ref MaxDayGetCoin);
            w.Int32(ref ChangeMemberCostGold);
            w.Int32(ref ChangeMemberCostDiamond);
            w.Int32(ref DayLastChallengeNum);
            // Count16 runs before List because it is an argument; each element then follows the
            // layout in FriendFloorInfo.Sync.
            w.List(FriendsFloor, w.Count16(FriendsFloor));
        }
    }
}
