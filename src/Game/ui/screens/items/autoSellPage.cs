using ClientCore;
using Engine;

namespace Game;

/// <summary>Offers to sell at once all that is only worth its price.</summary>
public sealed class autoSellPage : Component
{
    public Label mAutoSellPriceLabel = null!;
    public GridLayout mAutoSellInfoGrid = null!;

    /// <summary>Copied for every item.</summary>
    public SceneObject mAutoSellElement = null!;

    /// <summary>Plays whenever the page opens.</summary>
    public TweenScale? mSelfOpenAnimation;

    private List<Item> offered = [];

    /// <summary>What is good for nothing but its price.</summary>
    public static List<Item> TreasuresIn(List<Item> items) => items.FindAll(static i => i.ItemType == Item.Type.T_Material && $"{i.ID}".StartsWith("600"));

    public void Show(List<Item> items)
    {
        offered = items;
        Object.SetActive(true);
        mSelfOpenAnimation?.ResetToBeginning();
        mSelfOpenAnimation?.PlayForward();
        UIManager.Instance.ShowRewards(mAutoSellInfoGrid, mAutoSellElement, items.Select(static item => new IReward(AttributeType.AT_Item, item.ItemType, item.ID, item.Num)));
        mAutoSellPriceLabel.Text = $"{items.Sum(static i => (long)i.SellPrice * i.Num)}";
    }

    public void clickAgreeAutoSell()
    {
        foreach (var item in offered)
            GameUpdate.Instance.Client?.sellItem(item.Index, item.Num);
        clickClosePage();
    }

    public void clickClosePage() => Object.SetActive(false);
}
