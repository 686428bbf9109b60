using ClientCore;
using Engine;

namespace Game;

/// <summary>An article of the wheel's shop, which opens with so many points.</summary>
public sealed class UGUI_FortuneShopItem : Component
{
    public UGUI_BaseRewardTipsGrid item = null!;
    public SceneObject gold = null!;
    public SceneObject gem = null!;
    public Label itemPrice = null!;
    public Label limit = null!;
    public SceneObject buyBtn = null!;
    public SceneObject bought = null!;

    /// <summary>By which the window asks for it.</summary>
    public int Index { get; private set; }

    /// <summary>The currency, 0 for gold, and the amount.</summary>
    public Json Price { get; private set; } = Json.None;

    public void Attach(Json article)
    {
        (Index, Price) = (article["Index"].Int, article["Price"]);
        gold.SetActive(Price[0].Int == 0);
        gem.SetActive(Price[0].Int != 0);
        itemPrice.Text = $"{Price[1].Int:N0}";
        if (UIManager.Instance.ParseRewards(article["Reward"]) is [var first, ..])
            item.Attach(first);
        SetItemStatus(article);
    }

    public void SetItemStatus(Json article)
    {
        var status = article["Status"].Int;
        bought.SetActive(status == 0);
        buyBtn.SetActive(status == 1);
        limit.SetActive(status is not (0 or 1));
        limit.Text = $"{article["IntegralLimit"].Int:N0} points can buy";
    }
}
