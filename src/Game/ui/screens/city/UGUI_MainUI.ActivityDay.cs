namespace Game;

// The activities show themselves once a day.
public partial class UGUI_MainUI
{
    private const string ActivityRecord = "_LocalRecordNewActivity.txt";

    /// <summary>Looks that up for the player who signed in.</summary>
    public static void CheckIfHaveOpenedActivityUIToday() => HaveOpenedActivityUIToday = DayRecord.IsToday(ActivityRecord);

    /// <summary>The player opens the activities.</summary>
    public static void WriteLocalActivityUIRecord()
    {
        DayRecord.Write(ActivityRecord);
        HaveOpenedActivityUIToday = true;
    }
}
