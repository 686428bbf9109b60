using ClientCore;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

// Which stage the window shows when it opens.
public partial class UGUI_DungeonInfoUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        public DungeonInfoType mDgnInfoType;
        public int mDungeonID = -1;

        /// <summary>Shows the details that it has, without asking again.</summary>
        public bool UseOldData;

        /// <summary>Which of the towers the stage belongs to.</summary>
        public WayOfTowerType mWayType;

        /// <summary>The event that the stage belongs to, which says who may enter.</summary>
        public ActivityDungeon.Info? mAtyDetailInfo;

        /// <summary>What the first victory over a stage of an event earns.</summary>
        public Reward? mReward;

        public ActivityDungeonFristRewardStatus mActivityRewardType;

        /// <summary>The stage of the event is a boss against the clock.</summary>
        public bool mIsShowBoosChallenging;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The details that came last; none before the first stage was looked at.</summary>
        public Dungeon.Detail? mDungeonDetailInfo;
    }
}
