using Engine;

namespace Game;

/// <summary>The advanced growth fund, with all that it pays.</summary>
public sealed class UGUI_GrowthFundItemNew : ActivityPage
{
    public GrowthFundView view = null!;

    public override void Attach(int actID, string jsonString)
    {
        var funds = GrowthFund.Read(Json.Parse(jsonString));
        view.Attach(funds);
        HintState = funds.Exists(static fund => fund.HasReward);
    }
}
