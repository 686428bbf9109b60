/*
 * Describes one event and moves it over the wire through Sync, whose call order is the format.
 * Reading and copying both clear HasReward for the event EventID.ProductExtras, whatever the
 * source says.
 */
namespace ClientCore;

/// <summary>An event in the list of events.</summary>
public sealed partial class Activity : IRecord
{
    public Status CurStatus;
    public bool HasReward;
    public int ID;
    public TimeInfo BeginTime = new();
    public TimeInfo EndTime = new();

    /// <summary>Seconds since the beginning.</summary>
    public int PassedTime;

    /// <summary>Seconds until the end.</summary>
    public int LeftTime;
    public bool IsAllRewardsObtained;
    public string Name = "";

    public Activity()
    {
    }

    /// <summary>
    /// Both events share the same two TimeInfo objects afterwards, so a change inside one shows in
    /// the other.
    /// </summary>
    public Activity(Activity other)
    {
        CurStatus = other.CurStatus;
        HasReward = other.HasReward && other.ID != EventID.ProductExtras;
        ID = other.ID;
        BeginTime = other.BeginTime;
        EndTime = other.EndTime;
        PassedTime = other.PassedTime;
        LeftTime = other.LeftTime;
        IsAllRewardsObtained = other.IsAllRewardsObtained;
        Name = other.Name;
    }

    public void Sync(Wire w)
    {
        w.Enum8(ref CurStatus);
        w.Bool(ref HasReward);
        w.Int32(ref ID);
        w.Record(ref BeginTime);
        w.Record(ref EndTime);
        w.Int32(ref PassedTime);
        w.Int32(ref LeftTime);
        // The length goes before the flag and the characters after it, so these steps cannot be
        // joined.
        var name = w.Length32(Name);
        w.Bool(ref IsAllRewardsObtained);
        w.Text(ref Name, name);
        // The flag arrives before ID, so it can be masked only once both are read; writing leaves
        // it untouched.
        if (w.Reading)
            HasReward &= ID != EventID.ProductExtras;
    }

    public string getFormatedTimeString(bool showPST) =>
        $"{BeginTime.getFormatedTimeString(showPST)} - {EndTime.getFormatedTimeString(showPST)}";
}
