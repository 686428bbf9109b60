namespace ClientCore;

public sealed class ActivityRuleSet() : TableMap<ActivityRuleSet, int, ActivityRule>(
    (table, row) => new ActivityRule(table, row), rule => rule.ActivityID)
{
    private static readonly ActivityRule mNull = new();

    public IReadOnlyDictionary<int, ActivityRule> ActivitiesRule => Map;

    /// <summary>The event's rules, or an empty row with the id -1.</summary>
    public ActivityRule GetActivityRule(int activityID) => Find(activityID) ?? mNull;
}
