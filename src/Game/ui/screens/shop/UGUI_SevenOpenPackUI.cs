/*
 * Lists one row per day from the server's answer and sends back the number of the day whose reward
 * is taken. Days count from 0 in the data and from 1 on the screen.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A pack for each of the first days on which the player comes.</summary>
public sealed partial class UGUI_SevenOpenPackUI : ActivityWindow
{
    public GridLayout mGrid = null!;
    public SceneObject mElement = null!;
    public Label mDayText = null!;

    protected override int ActivityID => EventID.FirstDays;

    public void ClickGetRewards(DayGoalRow day) => Do(Json.Object(("Day", day.Number)));

    public void onClickExit() => LeadTo("MainUI");

    protected override void Show(Json activity)
    {
        UIManager.Instance.Fill(mGrid, mElement, "", activity["Rewards"], static (DayGoalRow row, Json day) =>
            row.Show(day[0].Int, $"Day {day[0].Int + 1}", day[1]));
        // The last day with Status 0 or 1 sets the text: number 2 is told as 3 days. Without such
        // a day it says 1.
        var open = activity["Rewards"].LastOrDefault(static day => day[1]["Status"].Int is 0 or 1);
        mDayText.Text = $"Log in <color=#FFE747>{(open is null ? 1 : open[0].Int + 1)}</color> days";
    }
}
