using ClientCore;
using Engine;

namespace Game;

/// <summary>What players get who buy diamonds on several days.</summary>
public sealed partial class UGUI_AccumulativeTopupUI : EventWindow
{
    /// <summary>Shows a picture from the web, else the hero whom the event is about.</summary>
    public Image mImage = null!;
    public UGUI_DownloadImageFromServer mDownloader = null!;
    public GridLayout mGrid = null!;
    public SceneObject mElement = null!;
    public Label mDayText = null!;

    protected override int ActivityID => EventID.TopUpDays;

    public void ClickGetRewards(DayGoalRow goal) => Do(Json.Object(("Day", goal.Number)));

    /// <summary>The way out of the store leads back here.</summary>
    public void onClickTopup() => UIManager.Instance.OpenUIAsync("VIPUI");

    protected override void ShowPeriod(Activity entry) => mActivityTimeText.Text = entry.getFormatedTimeString(Global.hasServerZone);

    protected override void Show(Json activity)
    {
        mDayText.Text = $"Completed Top-up Days: {activity["Days"].Int}";
        mDownloader.DownloadImage(mImage, activity["ImageUrl"].Text, HeroLook.BodyOf(activity["Icon"].Text, 0));
        var gems = activity["GemsPerDay"].Int;
        UIManager.Instance.Fill(mGrid, mElement, "", activity["Rewards"], (DayGoalRow row, Json goal) =>
            row.Show(goal[1]["Day"].Int, $"Accumulative Top-up {Texts.Count(goal[1]["Day"].Int, "Day")}", goal[1], gems));
    }
}
