/*
 * Hands the funds in the server's answer to the views, each of which picks its own, and sends
 * claims; purchases go through the view's checks.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Sells growth funds, and pays what they bring.</summary>
public abstract class GrowthFundPage : ActivityPage
{
    public GrowthFundView[] views = null!;

    public override void Attach(int actID, string jsonString)
    {
        var funds = GrowthFund.Read(Json.Parse(jsonString));
        foreach (var view in views)
            view.Attach(funds);
        // One claimable goal is enough; a fund not yet bought has none.
        HintState = funds.Exists(static fund => fund.HasReward);
    }

    public virtual void ClickFund(GrowthFundView view) => view.Buy();

    public void ClickRequestReward(UGUI_GrowthFundRewardItem item) => Client?.doActivityAction(EventID.GrowthFunds, item.JsonString);
}
