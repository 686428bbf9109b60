using ClientCore;
using Engine;

namespace Game;

/// <summary>A sale: packs that cost less than elsewhere, each as often as it says.</summary>
public sealed class UGUI_SpecialOfferItem : ActivityPage
{
    private const int Sale = 21;

    public GridLayout grid = null!;
    public SceneObject templeteItem = null!;

    /// <summary>What is sold out comes last.</summary>
    public override void Attach(int actID, string jsonString)
    {
        var offers = (ActivityAnswer.Read(jsonString) ?? Json.None)["Rewards"];
        UIManager.Instance.Fill(grid, templeteItem, "", offers.OrderBy(static offer => UGUI_SpecialOfferRewardItem.IsSoldOut(offer[1])),
            static (UGUI_SpecialOfferRewardItem cell, Json offer) => cell.Attach(offer));
    }

    public void ClickBuy(UGUI_SpecialOfferRewardItem item)
    {
        if (Purse.CanPay(new NReward(AttributeType.AT_Gems, item.Price)))
            Client?.doActivityAction(Sale, item.JsonString);
    }
}
