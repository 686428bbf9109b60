/*
 * Fills the page of an event that is only described: the server's "Rule" text where it isn't
 * empty, else the rule from ActivityRuleSet.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>An event that is only told of.</summary>
public sealed class ActivityTextPage : ActivityPage
{
    public Label activityText = null!;
    public Image mBrought = null!;

    public override void Attach(int actID, string jsonString)
    {
        var detail = Json.Parse(jsonString);
        // "ore" becomes "brought/ore"; an unlisted event, or one without Brings, passes null.
        mBrought.Show(CentreEvent.Of(actID) is { Brings: { } picture } ? $"brought/{picture}" : null);
        activityText.Text = detail["Rule"].Text is { Length: > 0 } told ? told : ActivityRuleSet.Instance.GetActivityRule(actID).RuleContent;
        if (actID == EventID.DoubleRewards)
            Global.doubleadrCache.OnGetActivityInfo(detail["multiple"].Int);
    }
}
