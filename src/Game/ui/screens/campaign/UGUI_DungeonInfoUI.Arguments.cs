using ClientCore;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

// Which stage the window shows when it opens.
public partial class UGUI_DungeonInfoUI
{
    public static int mDungeonID => Errand.Stage;

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>What is to be set out for, with the stage that is shown.</summary>
        public StageErrand Errand = new();

        /// <summary>Shows the details that it has, without asking again.</summary>
        public bool UseOldData;

        /// <summary>Which of the towers the stage belongs to.</summary>
        public WayOfTowerType mWayType;

        /// <summary>What the first victory over a stage of an event earns.</summary>
        public Reward? mReward;

        public ActivityDungeonFristRewardStatus mActivityRewardType;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The details that came last; none before the first stage was looked at.</summary>
        public Dungeon.Detail? mDungeonDetailInfo;

        /// <summary>How often its attempts can still be bought today.</summary>
        public int mBuyChallengeCurNum;
    }
}
