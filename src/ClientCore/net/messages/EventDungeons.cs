/*
 * Handles two families of event dungeons, activity dungeons and challenge dungeons: listing them,
 * buying entry resources and claiming rewards. Client methods turn their arguments into C2S
 * messages for Send, and each S2C reply passes through a private handler and Tell to its event.
 * Replies differ in how much of the question they repeat, so a caller with several questions open
 * may have to remember them itself. Counts, enums and result codes have widths chosen per message,
 * and these must be kept along with the field order.
 */
namespace ClientCore;

public sealed class C2S_GetActivityDungeonTypeInfo : Inquiry;

/// <summary>
/// The ID goes out but is not among the reply's own fields, so the caller must remember which
/// activity it asked about.
/// </summary>
public sealed class C2S_GetActivityDungeons : Inquiry
{
    public int ID;

    public override void Sync(Wire w) => w.Int32(ref ID);
}

public sealed class C2S_BuyActivityDungeonRes : Request
{
    public ResShop.Type Type;
    public int ID;

    public override void Sync(Wire w)
    {
        // The resource type is a single 8-bit value ahead of the ID; the reply repeats the type
        // but not the ID.
        w.Enum8(ref Type);
        w.Int32(ref ID);
    }
}

public sealed class C2S_GetActivityDungeonFirstRewardInfo : Inquiry
{
    public int ActivityID;

    public override void Sync(Wire w) => w.Int32(ref ActivityID);
}

/// <summary>
/// Derives from Request although its name begins with Get: it claims a reward, and the reply brings
/// a result and the rewards. C2S_GetActivityDungeonFirstRewardInfo is the matching lookup and is an
/// Inquiry.
/// </summary>
public sealed class C2S_GetActivityDungeonFirstReward : Request
{
    public int ActivityID;
    public int DungeonID;

    public override void Sync(Wire w)
    {
        w.Int32(ref ActivityID);
        w.Int32(ref DungeonID);
    }
}

public sealed class C2S_GetChallengeDungeons : Inquiry;

/// <summary>
/// Needs both IDs, with the group first. Both are ints, so swapping the two lines in Sync would
/// compile and send the wrong pair.
/// </summary>
public sealed class C2S_ClaimChallengeDungeonPassReward : Request
{
    public int GroupID;
    public int DungeonID;

    public override void Sync(Wire w)
    {
        w.Int32(ref GroupID);
        w.Int32(ref DungeonID);
    }
}

public sealed class C2S_GetChallengeDungeonGroup : Inquiry
{
    public int GroupID;

    public override void Sync(Wire w) => w.Int32(ref GroupID);
}

public sealed class S2C_GetActivityDungeonTypeInfo : Reply
{
    public List<ActivityDungeon.Info> Infos = [];

    /// <summary>
    /// The 8-bit count is taken before the entries and limits the reply to 255 of them.
    /// </summary>
    public override void Sync(Wire w) => w.List(Infos, w.Count8(Infos));
}

public sealed class S2C_GetActivityDungeons : Reply
{
    public int ChallengeNum;
    public int MaxChallengeNum;
    public int Colddown;
    public int VitalityNeed;
    public List<ActivityDungeon.DungeonInfo> Infos = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ChallengeNum);
        w.Int32(ref MaxChallengeNum);
        w.Int32(ref Colddown);
        w.Int32(ref VitalityNeed);
        // The four numbers apply to the reply as a whole and come before the counted list, so they
        // are present even when Infos is empty.
        w.List(Infos, w.Count8(Infos));
    }
}

public sealed class S2C_BuyActivityDungeonRes : Reply
{
    public SysError Result = SysError.E_Unknown;
    public ResShop.Type Type;

    public override void Sync(Wire w)
    {
        // The result is a signed 8-bit enum and the type an unsigned-style Enum8, so the two calls
        // are not interchangeable.
        w.EnumS8(ref Result);
        w.Enum8(ref Type);
    }
}

public sealed class S2C_GetActivityDungeonFirstRewardInfo : Reply
{
    public int ActivityID;
    public List<ActivityDungeonExtraRewards.ActivityDungeonFirstReward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ActivityID);
        w.List(Rewards, w.Count8(Rewards));
    }
}

public sealed class S2C_GetActivityDungeonFirstReward : Reply
{
    /// <summary>
    /// Uses its own result enum, not SysError, and has no initial value, so before Sync it holds
    /// the enum's zero value instead of an E_Unknown marker.
    /// </summary>
    public ActivityDungeonExtraRewards.Result Result;
    public int ActivityID;
    public int DungeonID;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref ActivityID);
        w.Int32(ref DungeonID);
        // Rewards are counted in 8 bits here but in 32 bits in
        // S2C_ClaimChallengeDungeonPassReward, though both build their elements with Reward.build.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetChallengeDungeons : Reply
{
    public string BackgroundImageUrl = "";
    public List<ChallengeDungeon.Group> Groups = [];

    public override void Sync(Wire w)
    {
        // The group count comes before the image URL and the groups after it. For two groups the
        // order is 2, URL, group, group, so the count must wait in a local; merging it into the
        // List call would move it behind the URL.
        var groups = w.Count16(Groups);
        w.Text16(ref BackgroundImageUrl);
        w.List(Groups, groups);
    }
}

public sealed class S2C_ClaimChallengeDungeonPassReward : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetChallengeDungeonGroup : Reply
{
    /// <summary>
    /// Null means that the reply holds no group, so this field starts without an object, unlike the
    /// lists above.
    /// </summary>
    public ChallengeDungeon.Group? Group;

    /// <summary>
    /// Has is evaluated before Record runs, so the presence mark precedes the group's data, and
    /// Record is told whether a group is there.
    /// </summary>
    public override void Sync(Wire w) => w.Record(ref Group, w.Has(Group));
}

public partial class Client
{
    public delegate void PGetActivityDungeonTypeInfo(List<ActivityDungeon.Info> infos);
    public delegate void PGetActivityDungeons(int challengeNum, int maxChallengeNum, int colddown, int vitalityNeed,
        List<ActivityDungeon.DungeonInfo> infos);
    public delegate void PBuyActivityDungeonRes(SysError result, ResShop.Type type);
    public delegate void PGetActivityDungeonFirstRewardInfo(int activityID,
        List<ActivityDungeonExtraRewards.ActivityDungeonFirstReward> rewards);
    public delegate void PGetActivityDungeonFirstReward(ActivityDungeonExtraRewards.Result result, int activityID,
        int dungeonID, List<Reward> rewards);
    public delegate void PGetChallengeDungeons(string backgroundImageUrl, List<ChallengeDungeon.Group> groups);
    public delegate void PClaimChallengeDungeonPassReward(SysError result, List<Reward> rewards);
    /// <summary>
    /// group is null when the server sent none; subscribers must handle that case.
    /// </summary>
    public delegate void PGetChallengeDungeonGroup(ChallengeDungeon.Group? group);

    public event PGetActivityDungeonTypeInfo? OnGetActivityDungeonTypeInfo;
    public event PGetActivityDungeons? OnGetActivityDungeons;
    public event PBuyActivityDungeonRes? OnBuyActivityDungeonRes;
    public event PGetActivityDungeonFirstRewardInfo? OnGetActivityDungeonFirstRewardInfo;
    public event PGetActivityDungeonFirstReward? OnGetActivityDungeonFirstReward;
    public event PGetChallengeDungeons? OnGetChallengeDungeons;
    public event PClaimChallengeDungeonPassReward? OnClaimChallengeDungeonPassReward;
    public event PGetChallengeDungeonGroup? OnGetChallengeDungeonGroup;

    public bool getActivityDungeonTypeInfo() => Send(new C2S_GetActivityDungeonTypeInfo());
    public bool getActivityDungeons(int id) => Send(new C2S_GetActivityDungeons { ID = id });
    /// <summary>
    /// The reply names only the type, so after two purchases of the same type with different IDs,
    /// subscribers cannot tell from its fields which one was answered.
    /// </summary>
    public bool buyActivityDungeonRes(ResShop.Type type, int ID) =>
        Send(new C2S_BuyActivityDungeonRes { Type = type, ID = ID });
    public bool getActivityDungeonFirstRewardInfo(int activityID) =>
        Send(new C2S_GetActivityDungeonFirstRewardInfo { ActivityID = activityID });
    public bool getActivityDungeonFirstReward(int activityID, int dungeonID) =>
        Send(new C2S_GetActivityDungeonFirstReward { ActivityID = activityID, DungeonID = dungeonID });
    public bool getChallengeDungeons() => Send(new C2S_GetChallengeDungeons());
    public bool claimChallengeDungeonPassReward(int groupID, int dungeonID) =>
        Send(new C2S_ClaimChallengeDungeonPassReward { GroupID = groupID, DungeonID = dungeonID });
    public bool getChallengeDungeonGroup(int groupID) => Send(new C2S_GetChallengeDungeonGroup { GroupID = groupID });

    private void onGetActivityDungeonTypeInfo(S2C_GetActivityDungeonTypeInfo m) =>
        Tell(OnGetActivityDungeonTypeInfo, on => on(m.Infos));
    /// <summary>
    /// Four ints in a row are matched by position alone, so keep this order equal to that of
    /// PGetActivityDungeons.
    /// </summary>
    private void onGetActivityDungeons(S2C_GetActivityDungeons m) =>
        Tell(OnGetActivityDungeons, on => on(m.ChallengeNum, m.MaxChallengeNum, m.Colddown, m.VitalityNeed, m.Infos));
    private void onBuyActivityDungeonRes(S2C_BuyActivityDungeonRes m) =>
        Tell(OnBuyActivityDungeonRes, on => on(m.Result, m.Type));
    private void onGetActivityDungeonFirstRewardInfo(S2C_GetActivityDungeonFirstRewardInfo m) =>
        Tell(OnGetActivityDungeonFirstRewardInfo, on => on(m.ActivityID, m.Rewards));
    private void onGetActivityDungeonFirstReward(S2C_GetActivityDungeonFirstReward m) =>
        Tell(OnGetActivityDungeonFirstReward, on => on(m.Result, m.ActivityID, m.DungeonID, m.Rewards));
    private void onGetChallengeDungeons(S2C_GetChallengeDungeons m) =>
        Tell(OnGetChallengeDungeons, on => on(m.BackgroundImageUrl, m.Groups));
    private void onClaimChallengeDungeonPassReward(S2C_ClaimChallengeDungeonPassReward m) =>
        Tell(OnClaimChallengeDungeonPassReward, on => on(m.Result, m.Rewards));
    /// <summary>
    /// Passes a null group on unchanged instead of dropping the reply, so subscribers also learn
    /// that there was nothing to show.
    /// </summary>
    private void onGetChallengeDungeonGroup(S2C_GetChallengeDungeonGroup m) =>
        Tell(OnGetChallengeDungeonGroup, on => on(m.Group));
}
