using Engine;

namespace Game;

// The activities show themselves once a day.
public partial class UGUI_MainUI
{
    private const string ActivityRecord = "_LocalRecordNewActivity.txt";

    /// <summary>The player has opened the activities today.</summary>
    public static bool HaveOpenedActivityUIToday => Runtime.Current.Single<ActivityDay>().HaveOpened;

    /// <summary>Looks that up for the player who signed in.</summary>
    public static void CheckIfHaveOpenedActivityUIToday() => Runtime.Current.Single<ActivityDay>().HaveOpened = DayRecord.IsToday(ActivityRecord);

    /// <summary>The player opens the activities.</summary>
    public static void WriteLocalActivityUIRecord()
    {
        DayRecord.Write(ActivityRecord);
        Runtime.Current.Single<ActivityDay>().HaveOpened = true;
    }

    private sealed class ActivityDay
    {
        public bool HaveOpened;
    }
}
