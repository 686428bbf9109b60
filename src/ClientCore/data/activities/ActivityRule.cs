namespace ClientCore;

/// <summary>The rules of an event, as its window shows them.</summary>
public sealed class ActivityRule
{
    public ActivityRule()
    {
    }

    public ActivityRule(TabFile table, int row)
    {
        ActivityID = table.getInteger(row, 0);
        RuleContent = table.getString(row, 1).Replace(@"\n", "\n");
    }

    public int ActivityID { get; } = -1;
    public string RuleContent { get; } = "";
}
