using ClientCore;

namespace Game;

/// <summary>Which events the activity centre lists, and in which order.</summary>
public static class CentreOrder
{
    private const int VipGifts = 31;

    /// <summary>Those of a group stand together.</summary>
    private static readonly int[][] groups =
    [
        [44, 45, 201, 202, 203],
        [10, 11, 16, 17, 21, 24],
        [23],
        [7, 8, 9],
        [15, 43],
        [6, 31, 62, 70, 71],
        [3, 14, 18, 19, 20, 25, 26, 28, 32, 42, 46, 51, 52, 53, 54, 57, 58, 67],
    ];

    /// <summary>Their dots don't bring them to the top: they offer something for sale.</summary>
    private static readonly HashSet<int> offers = [70, 71];

    /// <summary>The first one is chosen when the window opens. Those with rewards follow, then those that began today.</summary>
    public static List<Activity> Arrange(List<Activity> activities)
    {
        List<Activity> known = [.. groups.SelectMany(group => activities.Where(activity => group.Contains(activity.ID)).OrderBy(static activity => activity.ID))];
        List<Activity> rewarding = [.. known.Where(static activity => activity.HasReward && !offers.Contains(activity.ID))];
        if ((rewarding.FirstOrDefault() ?? known.FirstOrDefault()) is not { } first)
            return [];
        List<Activity> fresh = [.. known.Except(rewarding).Where(static activity => UGUI_CommonActivityBrief.IsNew(activity) && activity.ID is not (GrowthFund.ActivityID or VipGifts))];

        // Each of these came to the top in its turn.
        return [first, .. rewarding.Skip(1).Reverse(), .. fresh.Except([first]).Reverse(), .. known.Except(rewarding).Except(fresh).Except([first])];
    }
}
