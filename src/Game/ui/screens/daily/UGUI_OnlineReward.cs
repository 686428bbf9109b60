/*
 * Draws the online-time chests along a bar and counts down to the next one. Show takes the
 * server's answer, places the chests and picks the time to wait for. OnFrame then advances the bar
 * and the countdown from the local clock, and at zero asks the server again, whose new answer
 * restarts the cycle. Chests call back into Open to claim and ShowDtailInfo to look inside.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Chests along a bar for the time that the player spends in the game. The bar grows while the window is open.</summary>
public sealed partial class UGUI_OnlineReward : ActivityWindow
{
    private const int Hour = 3600;
    private const float BarWidth = 740;

    public SceneObject gridItem = null!;
    public Label tipsContents = null!;
    public Image imageFillAmount = null!;

    /// <summary>What is in a chest that waits.</summary>
    public SceneObject getRewardObj = null!;
    public Label getRewardTimeTips = null!;
    public GridLayout mItemrGrid = null!;
    public SceneObject mItemTemplate = null!;

    /// <summary>The last chest, at which the bar is full.</summary>
    private int totalTime = 1;

    /// <summary>The player's seconds when the server last told them, and when that was.</summary>
    private int onlineTime;
    private double toldAt;

    /// <summary>The player's seconds at which the next chest opens; none when none waits.</summary>
    private int? nextTime;

    /// <summary>A chest can be opened now.</summary>
    private bool isReady;
    /// <summary>
    /// The seconds left that the text last showed; -1 makes the next frame write it anew.
    /// </summary>
    private int shownTime;

    protected override int ActivityID => EventID.OnlineTime;

    public override void OpenWindow()
    {
        // Stops the countdown of an earlier opening until a new answer sets it.
        nextTime = null;
        tipsContents.Text = "";
        getRewardObj.SetActive(false);
        base.OpenWindow();
    }

    public void onClickExit() => LeadTo("MainUI");

    public void ClickBlackBg() => getRewardObj.SetActive(false);

    internal void ShowDtailInfo(List<Reward> rewards, int timeSeconds)
    {
        UIManager.Instance.ShowRewards(mItemrGrid, mItemTemplate, rewards);
        // 1800 seconds read as 30 min, 7200 as hours alone, and 5400 as one hour and 30 min. The
        // cases with a zero must come before the general one.
        var wait = (timeSeconds / Hour, timeSeconds % Hour / 60) switch
        {
            (0, 0) => null,
            (0, var minutes) => $"{minutes} min",
            (var hours, 0) => Texts.Count(hours, "hour"),
            var (hours, minutes) => $"{Texts.Count(hours, "hour")} {minutes} min",
        };
        if (wait is not null)
            getRewardTimeTips.Text = $"Stay online for {wait} to claim rewards";
        getRewardObj.SetActive(true);
    }

    internal void Open(int time) => Do(Json.Object(("Time", time)));

    protected override void Show(Json activity)
    {
        var boxes = activity["Rewards"];
        // The appended 1 lets Max work on an empty list and keeps the divisor of the bar above
        // zero.
        totalTime = boxes.Select(static box => box["Time"].Int).Append(1).Max();
        (onlineTime, toldAt) = (activity["Online"].Int, Clock.RealTime);
        UIManager.Instance.ClearNoActiveChildElmentByTransform(gridItem.Parent!);
        foreach (var entry in boxes)
        {
            var box = UIManager.Instance.AddChildElementByTemplete(gridItem, "box").Get<UGUI_OnlineRewardItem>()!;
            // The bar's middle is 0, so chests stand between -370 and 370. With a last chest at
            // 7200, one at 1800 stands at 740 * 1800 / 7200 - 370 = -185.
            box.Object.Get<Rect>()!.Position = new Vector2(BarWidth * entry["Time"].Int / totalTime - BarWidth / 2, 5);
            box.Attach(this, entry);
        }

        isReady = boxes.Any(static box => box["Status"].Int == 1);
        var waiting = boxes.Where(static box => box["Status"].Int == 0).ToList();
        nextTime = waiting.Count == 0 ? null : waiting.Min(static box => box["Time"].Int);
        shownTime = -1;
        ShowBar();
        // A chest may still count as waiting though its time is reached. Taking at least one
        // second more than onlineTime keeps OnFrame from asking the server again at once: with
        // 1800 seconds online and a chest at 1800, it waits for 1801.
        if (nextTime is null)
            tipsContents.Text = isReady ? "There are unclaimed rewards." : "All rewards have been claimed.";
        else
            nextTime = Math.Max(nextTime.Value, onlineTime + 1);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (nextTime is not { } next)
            return;
        // The clock time at which the chest is due: told at 100 with 1500 seconds online, a chest
        // at 1800 is due at 400.
        var left = Clock.SecondsUntil(toldAt + next - onlineTime);
        if (left == shownTime)
            return;
        shownTime = left;
        ShowBar();
        if (left > 0)
        {
            tipsContents.Text = $"{(isReady ? "There are unclaimed rewards. More" : "Rewards")} will be claimable after {left / Hour:D2}:{left % Hour / 60:D2}:{left % 60:D2}.";
            return;
        }

        // Cleared before asking, or each frame until the answer would send another request.
        nextTime = null;
        Client?.getActivityInfo(ActivityID);
    }

    private void ShowBar() => imageFillAmount.FillAmount = (float)(onlineTime + Clock.RealTime - toldAt) / totalTime;
}
