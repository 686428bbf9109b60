/*
 * Carries achievements, activities and tutorial progress between the player and the server. A
 * public method of Client fills a C2S message and gives it to Send; an S2C message ends in the
 * private handler that takes its type, which passes the fields to an event through Tell. A
 * message's Sync lists its fields in wire order, so it has to agree with the server. Answers come
 * through the events, and the bool of a sending method is only what Send reported.
 */
namespace ClientCore;

public sealed class C2S_GetAchievements : Inquiry
{
    public Achievement.MainType MainType;

    public override void Sync(Wire w) => w.Enum8(ref MainType);
}

/// <summary>
/// Derives from Request although its name begins with Get: it claims a reward, and its answer
/// brings a Result beside the rewards, whereas the inquiries here get plain data back.
/// </summary>
public sealed class C2S_GetAchievementReward : Request
{
    public int AchiID;

    public override void Sync(Wire w) => w.Int32(ref AchiID);
}

public sealed class C2S_GetAchiDailyReward : Request
{
    public int Point;

    public override void Sync(Wire w) => w.Int32(ref Point);
}

public sealed class C2S_GetActivityList : Inquiry;

public sealed class C2S_GetActivityInfo : Inquiry
{
    public int ActID;

    public override void Sync(Wire w) => w.Int32(ref ActID);
}

public sealed class C2S_DoActivityAction : Request
{
    public int ActID;

    /// <summary>What the player does, in the form that the activity expects.</summary>
    public string Action = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref ActID);
        w.Text32(ref Action);
    }
}

public sealed class C2S_GuideCompletes : Request
{
    public List<int> IDList = [];

    /// <summary>
    /// Count32 is an argument and so runs before List: the count comes first on the wire and the
    /// elements follow it.
    /// </summary>
    public override void Sync(Wire w) => w.List(IDList, w.Count32(IDList));
}

public sealed class S2C_GetAchievements : Reply
{
    public Achievement.MainType MainType;
    public int DailyPoint;
    public List<Achievement.DailyActiveReward> DailyRewards = [];
    public List<Achievement> Achievements = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref MainType);
        // This count stands ahead of DailyPoint, away from its elements, and so waits in a local
        // until the last call. With 2 achievements and 1 daily reward the order is MainType, 2,
        // DailyPoint, 1, the daily reward, the 2 achievements. Joining count and list in one call,
        // as the other messages here do, would break the layout.
        var achievements = w.Count32(Achievements);
        w.Int32(ref DailyPoint);
        w.List(DailyRewards, w.Count32(DailyRewards));
        w.List(Achievements, achievements);
    }
}

public sealed class S2C_GetAchievementReward : Reply
{
    public Achievement.MainType MainType;
    public int AchiID;
    public Achievement.Result Result;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref MainType);
        w.Int32(ref AchiID);
        w.Enum8(ref Result);
        // Rewards are counted with Count8, the other lists of these messages with Count32. The
        // choice is part of the layout, so the two can't be exchanged on one side alone.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetAchiDailyReward : Reply
{
    /// <summary>
    /// Holds E_Unknown until Sync has read the real result. Without it the field would begin as the
    /// enum's zero value.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public sealed class S2C_GetActivityList : Reply
{
    public List<Activity> Activities = [];

    public override void Sync(Wire w) => w.List(Activities, w.Count32(Activities));
}

public sealed class S2C_GetActivityInfo : Reply
{
    public int ActID;
    public string JsonString = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref ActID);
        w.Text32(ref JsonString);
    }
}

public sealed class S2C_DoActivityAction : Reply
{
    public int ActID;
    public string JsonString = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref ActID);
        w.Text32(ref JsonString);
    }
}

public sealed class S2C_GuideCompletes : Reply
{
    public List<int> IDList = [];

    public override void Sync(Wire w) => w.List(IDList, w.Count32(IDList));
}

public partial class Client
{
    public delegate void PGetAchievements(Achievement.MainType mainType, int dailyPoint,
        List<Achievement.DailyActiveReward> dailyRewards, List<Achievement> achievements);
    public delegate void PGetAchievementReward(Achievement.MainType mainType, int achiID, Achievement.Result result,
        List<Reward> rewards);
    public delegate void PGetAchiDailyReward(SysError result, List<Reward> rewards);
    public delegate void PGetActivityList(List<Activity> activities);
    public delegate void PGetActivityInfo(int actID, string jsonString);
    public delegate void PDoActivityAction(int actID, string jsonString);
    public delegate void PGetCompleteGuideID(List<int> IDList);

    public event PGetAchievements? OnGetAchievements;
    public event PGetAchievementReward? OnGetAchievementReward;
    public event PGetAchiDailyReward? OnGetAchiDailyReward;
    public event PGetActivityList? OnGetActivityList;
    public event PGetActivityInfo? OnGetActivityInfo;
    public event PDoActivityAction? OnDoActivityAction;
    public event PGetCompleteGuideID? OnGetCompleteGuideID;

    /// <summary>
    /// The cast doesn't check that the number is a named member of MainType, so an undefined one
    /// goes on to Send as it is.
    /// </summary>
    public bool getAchievements(int mainType) =>
        Send(new C2S_GetAchievements { MainType = (Achievement.MainType)mainType });
    public bool getAchievementReward(int achiID) => Send(new C2S_GetAchievementReward { AchiID = achiID });
    public bool getAchiDailyReward(int point) => Send(new C2S_GetAchiDailyReward { Point = point });
    public bool getActivityList() => Send(new C2S_GetActivityList());
    public bool getActivityInfo(int actID) => Send(new C2S_GetActivityInfo { ActID = actID });
    /// <summary>
    /// The text goes into Action unparsed; nothing here checks that it is JSON.
    /// </summary>
    public bool doActivityAction(int actID, string jsonString) =>
        Send(new C2S_DoActivityAction { ActID = actID, Action = jsonString });

    /// <summary>Stores the tutorials' progress; there is no answer.</summary>
    public bool sendGuideDataToServer(List<int> IDList) => Send(new C2S_GuideCompletes { IDList = IDList });

    private void onGetAchievements(S2C_GetAchievements m) =>
        Tell(OnGetAchievements, on => on(m.MainType, m.DailyPoint, m.DailyRewards, m.Achievements));
    private void onGetAchievementReward(S2C_GetAchievementReward m) =>
        Tell(OnGetAchievementReward, on => on(m.MainType, m.AchiID, m.Result, m.Rewards));
    private void onGetAchiDailyReward(S2C_GetAchiDailyReward m) => Tell(OnGetAchiDailyReward, on => on(m.Result, m.Rewards));
    private void onGetActivityList(S2C_GetActivityList m) => Tell(OnGetActivityList, on => on(m.Activities));
    private void onGetActivityInfo(S2C_GetActivityInfo m) => Tell(OnGetActivityInfo, on => on(m.ActID, m.JsonString));
    private void onDoActivityAction(S2C_DoActivityAction m) => Tell(OnDoActivityAction, on => on(m.ActID, m.JsonString));
    /// <summary>
    /// Delegate, event and handler are named after GetCompleteGuideID but the message is
    /// S2C_GuideCompletes, so a search for one name misses the other.
    /// </summary>
    private void onGetCompleteGuideID(S2C_GuideCompletes m) => Tell(OnGetCompleteGuideID, on => on(m.IDList));
}
