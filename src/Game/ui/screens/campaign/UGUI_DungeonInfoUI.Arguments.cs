using ClientCore;
using Engine;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

// Which stage the window shows when it opens.
public partial class UGUI_DungeonInfoUI
{
    public static DungeonInfoType mDgnInfoType { get => Now.Type; set => Now.Type = value; }

    public static int mDungeonID { get => Now.DungeonID; set => Now.DungeonID = value; }

    /// <summary>Shows the details that it has, without asking again.</summary>
    public static bool UseOldData { get => Now.UseOldData; set => Now.UseOldData = value; }

    /// <summary>Closing leads back to the map of the chapter.</summary>
    public static bool backToDungeonMain { get => Now.BackToDungeonMain; set => Now.BackToDungeonMain = value; }

    /// <summary>Which of the towers the stage belongs to.</summary>
    public static WayOfTowerType mWayType { get => Now.Way; set => Now.Way = value; }

    /// <summary>The event that the stage belongs to, which says who may enter.</summary>
    public static ActivityDungeon.Info? mAtyDetailInfo { get => Now.Activity; set => Now.Activity = value; }

    /// <summary>What the first victory over a stage of an event earns.</summary>
    public static Reward? mReward { get => Now.Reward; set => Now.Reward = value; }

    public static ActivityDungeonFristRewardStatus mActivityRewardType { get => Now.RewardStatus; set => Now.RewardStatus = value; }

    /// <summary>The stage of the event is a boss against the clock.</summary>
    public static bool mIsShowBoosChallenging { get => Now.IsBossChallenge; set => Now.IsBossChallenge = value; }

    /// <summary>The details that came last; none before the first stage was looked at.</summary>
    public static Dungeon.Detail? mDungeonDetailInfo { get => Now.Details; private set => Now.Details = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public DungeonInfoType Type;
        public int DungeonID = -1;
        public bool UseOldData;
        public bool BackToDungeonMain;
        public WayOfTowerType Way;
        public ActivityDungeon.Info? Activity;
        public Reward? Reward;
        public ActivityDungeonFristRewardStatus RewardStatus;
        public bool IsBossChallenge;
        public Dungeon.Detail? Details;

        public Arguments() => GameUpdate.Instance.SignedOut += () => Details = null;
    }
}
