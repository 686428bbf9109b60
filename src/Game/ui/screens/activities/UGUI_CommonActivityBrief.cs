using ClientCore;
using Engine;

namespace Game;

/// <summary>An event in a list of events. A template may leave out any part.</summary>
public sealed class UGUI_CommonActivityBrief : Component
{
    private const int Day = 86_400;
    private const int Year = 365 * Day;

    public Label? activityName;
    public Image? hint;
    public Image? state;
    public Image? mImgFinished;

    /// <summary>The signs of events about goals, of all others, and of those that began today.</summary>
    public Picture[] stateIcons = [];

    /// <summary>Shines behind the event that is on show.</summary>
    public SceneObject? select;

    public int ActivityID { get; private set; } = -1;
    public string ActivityName { get; private set; } = "";
    public string ActivityTimeString { get; private set; } = "";

    /// <summary>Whether the event began less than a day ago.</summary>
    public static bool IsNew(Activity activity) => activity.CurStatus != Activity.Status.S_Incomming && activity.PassedTime is >= 0 and < Day;

    public void Attach(Activity activity)
    {
        RecordData(activity);
        SetActivityName(activity);
        if (activity.ID != EventID.FestivalBargains)
            SetHint(activity.HasReward);
    }

    public void RecordData(Activity activity)
    {
        ActivityID = activity.ID;
        ActivityName = activity.Name;
        ActivityTimeString = activity.CurStatus == Activity.Status.S_Incomming ? $"Begins on {activity.BeginTime.getFormatedTimeString(Global.hasServerZone)}"
            : activity.LeftTime > Year ? "Always here" : activity.getFormatedTimeString(Global.hasServerZone);
    }

    public void SetActivityName(Activity activity)
    {
        activityName.Show(ActivityName);
        state.SetActive(!UGUI_FestivalUI.IsFestivalAction(activity.ID));
        state.ShowOneOf(stateIcons, IsNew(activity) ? 2 : CentreEvent.Of(activity.ID) is { IsAboutGoals: true } ? 0 : 1);
    }

    public void SetHint(bool shown) => hint.SetActive(shown);

    public void setFinished(bool finished) => mImgFinished.SetActive(finished);
}
