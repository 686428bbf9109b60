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

    public void Show(List<Item> items)
    {
        Object.SetActive(true);
        mSelfOpenAnimation?.ResetToBeginning();
        mSelfOpenAnimation?.PlayForward();
        mAutoSellElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mAutoSellInfoGrid);
        foreach (var item in items)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mAutoSellElement).Get<UGUI_BaseRewardTipsGrid>()!;
            cell.Attach(new IReward(AttributeType.AT_Item, item.ItemType, item.ID, item.Num));
        }

        mAutoSellPriceLabel.Text = $"{items.Sum(static i => (long)i.SellPrice * i.Num)}";
    }

    public void clickClosePage() => Object.SetActive(false);
}
