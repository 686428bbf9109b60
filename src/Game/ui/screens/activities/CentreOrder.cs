using ClientCore;

namespace Game;

/// <summary>Which events the activity centre lists, and in which order.</summary>
public static class CentreOrder
{
    /// <summary>The first one is chosen when the window opens. Those with rewards follow, then those that began today.</summary>
    public static List<Activity> Arrange(List<Activity> activities)
    {
        List<Activity> known = [.. CentreEvent.Groups.SelectMany(group => activities.Where(activity => Array.Exists(group, known => known.ID == activity.ID)).OrderBy(static activity => activity.ID))];
        List<Activity> rewarding = [.. known.Where(static activity => activity.HasReward && CentreEvent.Of(activity.ID) is { IsForSale: false })];
        if ((rewarding.FirstOrDefault() ?? known.FirstOrDefault()) is not { } first)
            return [];
        List<Activity> fresh = [.. known.Except(rewarding).Where(static activity => UGUI_CommonActivityBrief.IsNew(activity) && CentreEvent.Of(activity.ID) is { IsNeverNew: false })];

        // Each of these came to the top in its turn.
        return [first, .. rewarding.Skip(1).Reverse(), .. fresh.Except([first]).Reverse(), .. known.Except(rewarding).Except(fresh).Except([first])];
    }
}
