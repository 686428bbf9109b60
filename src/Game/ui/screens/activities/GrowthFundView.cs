using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows a growth fund. A template may leave out any part.</summary>
public sealed class GrowthFundView : Component
{
    public Label? title;
    public Image? hint;
    public Label? price;

    /// <summary>What is there only until the fund is bought.</summary>
    public SceneObject? priceObject;
    public Label? earnings;
    public Label? limit;
    public Label? buyButton;
    public GridLayout? grid;
    public UGUI_GrowthFundRewardItem? element;

    /// <summary>Which of the two funds it is about.</summary>
    public bool isAdvanced;

    /// <summary>How the view tells what the fund pays in all, and at which level.</summary>
    public string earningsText = "{0}";
    public string levelText = "Claim at Lv.{0}";

    private GrowthFund? fund;

    public bool IsBought => fund?.IsBought == true;

    /// <summary>Shows the fund that the view is about.</summary>
    internal void Attach(List<GrowthFund> funds)
    {
        fund = funds.Find(one => one.IsAdvanced == isAdvanced);
        if (fund is null)
            return;
        title.Show(fund.Name);
        hint.SetActive(fund.HasReward);
        price.Show($"{fund.Price:N0}");
        priceObject?.SetActive(!fund.IsBought);
        earnings.Show(string.Format(earningsText, $"{fund.Earnings:N0}"));
        limit.Show(fund.VipLevel < 1 ? "" : $"Reach VIP {fund.VipLevel} or above to buy");
        buyButton.Show(fund.IsBought ? "Claim" : "Buy Fund");
        UIManager.Instance.Fill(grid, element?.Object, "level", fund.Goals, (UGUI_GrowthFundRewardItem row, GrowthFund.Goal goal) => Show(row, goal));
    }

    /// <summary>Asks the player, then buys the fund.</summary>
    internal void Buy()
    {
        if (fund is null)
            return;
        if (Global.player?.VipLevel < fund.VipLevel)
        {
            Message.Instance.sendNotice($"Reach VIP {fund.VipLevel} or above to buy");
            return;
        }

        if (!Purse.CanPay(new NReward(AttributeType.AT_Gems, fund.Price)))
            return;
        var action = fund.BuyAction;
        Message.Instance.Ask($"Do you want to spend {fund.Price:N0} Diamonds to buy {fund.Name}?", () => GameUpdate.Instance.Client?.doActivityAction(EventID.GrowthFunds, action));
    }

    private void Show(UGUI_GrowthFundRewardItem row, GrowthFund.Goal goal)
    {
        row.condition.Text = string.Format(levelText, goal.Level);
        row.number.Text = $"{goal.Gems:N0}";
        row.getButton.SetActive(goal.IsClaimable);
        row.gotImage.SetActive(goal.IsClaimed);
        row.JsonString = goal.Action;
    }
}
