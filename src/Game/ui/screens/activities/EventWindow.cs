using ClientCore;
using Engine;

namespace Game;

/// <summary>A window about an event with days and rules of its own. When it is over, the player is back in the city.</summary>
public abstract partial class EventWindow : ActivityWindow
{
    /// <summary>When the event runs.</summary>
    public Label mActivityTimeText = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mRulePage.SiblingIndex = int.MaxValue;
        mRulePage.SetActive(false);
        mRuleText.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent;
        Client?.getActivityList();
    }

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        if (activities.Find(activity => activity.ID == ActivityID) is { } entry)
            ShowPeriod(entry);
    }

    public void onClickRuleBtn() => mRulePage.SetActive(true);

    public void onCloseRulePage() => mRulePage.SetActive(false);

    public virtual void onClickExit() => LeadTo("MainUI");

    /// <param name="entry">The event in the list of those that run.</param>
    protected abstract void ShowPeriod(Activity entry);

    protected override void ShowNothing() => onClickExit();
}
