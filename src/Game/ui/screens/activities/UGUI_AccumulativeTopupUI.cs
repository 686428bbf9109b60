using ClientCore;
using Engine;

namespace Game;

/// <summary>What players get who buy diamonds on several days.</summary>
public sealed partial class UGUI_AccumulativeTopupUI : ActivityWindow
{
    /// <summary>Shows a picture from the web, else the hero whom the event is about.</summary>
    public Image mImage = null!;
    public UGUI_DownloadImageFromServer mDownloader = null!;
    public GridLayout mGrid = null!;
    public SceneObject mElement = null!;
    public Label mActTimeText = null!;
    public Label mDayText = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    protected override int ActivityID => 65;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mRulePage.SetActive(false);
        mRuleText.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent;
        Client?.getActivityList();
    }

    public void ClickGetRewards(DayGoalRow goal) => Do(Json.Object(("Day", goal.Number)));

    public void onClickTopup()
    {
        Global.mCurrentMainUI = Object.Name;
        UIManager.Instance.OpenUIAsync("VIPUI");
    }

    public void onClickExit() => LeadTo("MainUI");

    public void onClickRule() => mRulePage.SetActive(true);

    public void onClickCloseRule() => mRulePage.SetActive(false);

    protected override void Show(Json activity)
    {
        mDayText.Text = $"Completed Top-up Days: {activity["Days"].Int} day";
        mDownloader.DownloadImage(mImage, activity["ImageUrl"].Text, HeroLook.BodyOf(activity["Icon"].Text, 0));
        var gems = activity["GemsPerDay"].Int;
        UIManager.Instance.Fill(mGrid, mElement, "", activity["Rewards"], (DayGoalRow row, Json goal) =>
            row.Show(goal[1]["Day"].Int, $"Accumulative Top-up {goal[1]["Day"].Int} Days", goal[1], gems));
        UIManager.Instance.ReCalculateGridRect(mGrid);
    }

    protected override void ShowNothing() => onClickExit();

    [Hears]
    private void onGetActivityList(List<Activity> activities)
    {
        if (activities.Find(activity => activity.ID == ActivityID) is { } entry)
            mActTimeText.Text = entry.getFormatedTimeString(true);
    }
}
