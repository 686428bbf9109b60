using ClientCore;
using Engine;

namespace Game;

/// <summary>Keeps the multiplier of the rewards while an activity raises them.</summary>
public sealed class DoubleadrCache
{
    private const double Freshness = 900;

    private int nDoubleadrValue;
    private double? DoubleadrRecordTime;

    /// <summary>The multiplier as it was told last; 0 without one. An old value is asked for anew.</summary>
    public int GetDoubleadr()
    {
        if (DoubleadrRecordTime is null || Now - DoubleadrRecordTime > Freshness)
            GameUpdate.Instance.Client?.getActivityInfo(EventID.DoubleRewards);
        return nDoubleadrValue;
    }

    public void OnGetActivityInfo(int value) => (nDoubleadrValue, DoubleadrRecordTime) = (value, Now);

    /// <summary>Without the activity there is no multiplier.</summary>
    public void CheckIsOver(List<Activity> activities)
    {
        if (!activities.Exists(static a => a.ID == EventID.DoubleRewards))
            OnGetActivityInfo(0);
    }

    private static double Now => Runtime.Current.Clock.Time;
}
