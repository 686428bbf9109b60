/*
 * Draws the month's calendar from an activity answer and turns presses into requests. Show
 * rebuilds the cells and keeps what the buttons need: the request of the day that can be claimed,
 * the cell of a missed day with its price, and the request for the accumulated reward. The
 * handlers send only what was kept, through Ask, which ignores null. OpenWindow clears the three
 * kept requests, so what an earlier showing left isn't sent.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The calendar of the month: a present for each day on which the player comes, and more for many of them.</summary>
public sealed partial class UGUI_SignUI : ActivityWindow
{
    public Label accumulateText = null!;
    public Button accumulateBtn = null!;
    public GridLayout accumulateGrid = null!;
    public SceneObject accumulateItem = null!;
    public Button signBtn = null!;
    public Button buyBtn = null!;
    public Label buyCost = null!;
    public GridLayout grid = null!;
    public SceneObject rewardItem = null!;

    /// <summary>Shines on the day that can be claimed.</summary>
    public SceneObject selectEffect = null!;

    private Json? today;
    /// <summary>
    /// The first missed day in the server's order. The cell is kept, not just its request, because
    /// the question before paying also needs its day and present.
    /// </summary>
    private UGUI_SignRewardItem? missed;
    private Json? accumulated;
    private int gemsCost;

    protected override int ActivityID => EventID.SignIn;

    public override void OpenWindow()
    {
        base.OpenWindow();
        GameUpdate.Instance.EndOffer();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        (today, missed, accumulated, WasOpen) = (null, null, null, true);
    }

    public void ClickSign()
    {
        GuideStepBase.TryComplete("GuideSign.TryCompleteStep3");
        Ask(today);
    }

    public void GetSignAddUPReward() => Ask(accumulated);

    public void ClickBuy()
    {
        if (missed is not null)
            Message.Instance.Ask($"Do you want to spend {gemsCost:N0} Diamonds for retroactive sign in? Day {missed.day.Text} brings {missed.Present}.", PayForMissed);
    }

    /// <summary>Leads to the news when these were not seen yet, else back.</summary>
    public void ClickExit() => LeadTo(UGUI_SystemNoticeUI.IsFirstLogin && SceneManager.HasNews ? "SystemNoticeUI" : "MainUI");

    protected override void Show(Json activity)
    {
        ShowAccumulated(activity["AccRewards"]);
        // The effect may still hang in a cell of the last answer, so it is taken back to the
        // window before the grid is cleared. It stays hidden unless a day can be claimed.
        selectEffect.SetParent(Object, keepWorldPose: false);
        selectEffect.SetActive(false);
        List<UGUI_SignRewardItem> days = [];
        UIManager.Instance.ClearNoActiveChildElment(grid);
        foreach (var entry in activity["Rewards"])
        {
            var day = UIManager.Instance.AddChildElementByTemplete(rewardItem, entry[0].Text).Get<UGUI_SignRewardItem>()!;
            day.Attach(entry);
            days.Add(day);
            if (day.CanSign)
                SetSelectFrame(day);
        }

        today = days.Find(static day => day.CanSign)?.Data;
        missed = days.Find(static day => day.CanBuyRewards);
        gemsCost = activity["Price"].Int;
        buyCost.Text = $"x{gemsCost:N0}";
        signBtn.IsInteractable = today is not null;
        buyBtn.IsInteractable = missed is not null;
        // No day left to claim counts as having been here today. The flag keeps later answers from
        // writing the record again.
        if (today is null && !IsSignedToday)
        {
            IsSignedToday = true;
            DayRecord.Write(RecordFile);
        }
    }

    protected override void ShowNothing() => ClickExit();

    private void Ask(Json? action)
    {
        if (action is not null)
            Do(action);
    }

    private void PayForMissed()
    {
        // Having exactly the price is enough. Without a player the comparison with null is false,
        // so that case ends in the message about gems too.
        if (Global.player?.Gems >= gemsCost)
        {
            Ask(missed?.Data);
            return;
        }

        BuyResourcesMessage.Instance.NoEnoughGems(null);
    }

    private void ShowAccumulated(Json goal)
    {
        accumulateText.Text = $"{goal["Day"].Int}/{goal["NextDay"].Int}";
        accumulateBtn.IsInteractable = goal["Status"].Int == 1;
        // The request names the goal, not the days reached: with Day 3 and NextDay 5 the label
        // reads 3/5 and the request carries 5.
        accumulated = Json.Object(("Action", "accreward"), ("Day", goal["NextDay"].Int));
        UIManager.Instance.Fill(accumulateGrid, accumulateItem, "reward", UIManager.Instance.ParseRewards(goal["Rewards"]),
            static (UGUI_SignRewardItem cell, Reward reward) => cell.SetAccumulateItem(reward));
    }

    private void SetSelectFrame(UGUI_SignRewardItem day)
    {
        selectEffect.SetParent(day.effectParent, keepWorldPose: false);
        selectEffect.SetActive(true);
    }
}
