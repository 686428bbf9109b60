using ClientCore;
using Engine;

namespace Game;

/// <summary>Offers to sell at once all that is only worth its price.</summary>
public sealed partial class autoSellPage : Component
{
    public Label mAutoSellPriceLabel = null!;
    public GridLayout mAutoSellInfoGrid = null!;

    /// <summary>Copied for every item.</summary>
    public SceneObject mAutoSellElement = null!;

    /// <summary>Plays whenever the page opens.</summary>
    public TweenScale? mSelfOpenAnimation;

    /// <summary>What the player has that is good for nothing but its price.</summary>
    public static List<Item> Treasures => ClientData.BagData.GetAllItems().FindAll(static i => i.ItemType == Item.Type.T_Material && $"{i.ID}".StartsWith("600"));

    public void Show()
    {
        Object.SetActive(true);
        mSelfOpenAnimation?.ResetToBeginning();
        mSelfOpenAnimation?.PlayForward();
        Draw();
    }

    public void clickAgreeAutoSell()
    {
        foreach (var item in Treasures)
            GameUpdate.Instance.Client?.sellItem(item.Index, item.Num);
        clickClosePage();
    }

    public void clickClosePage() => Object.SetActive(false);

    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        if (!Object.IsSwitchedOn)
            return;
        UIManager.Instance.ShowRewards(mAutoSellInfoGrid, mAutoSellElement, Treasures.Select(static item => new IReward(AttributeType.AT_Item, item.ItemType, item.ID, item.Num)));
        mAutoSellPriceLabel.Text = $"{Treasures.Sum(static i => (long)i.SellPrice * i.Num):N0}";
    }
}
