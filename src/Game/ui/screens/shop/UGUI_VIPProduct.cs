using ClientCore;
using Engine;
using static ClientCore.IAPProduct.Type;

namespace Game;

/// <summary>Something that is sold for money.</summary>
public sealed class UGUI_VIPProduct : Component
{
    public Label gemNum = null!;
    public Label? moneyNum;
    public Label? mDescribeText;

    /// <summary>Shown while the first purchase brings more, and when it doesn't.</summary>
    public Image? describeImg;
    public Image? noDescribeImg;

    /// <summary>What the first purchase brings on top.</summary>
    public SceneObject? mFirstInit;
    public Label? mFirstInitLabel;

    /// <summary>What any purchase brings on top for some days; a card has its name there.</summary>
    public SceneObject? mExtraReward;
    public Label? mExtraLabel;

    private bool isFirstPay;

    /// <summary>None before there is a product.</summary>
    public string? ProductID { get; private set; }

    public void Attach(IAPProduct? product)
    {
        if (product is null)
            return;
        ProductID = product.ProductID;
        isFirstPay = product.Gems > 0 && UGUI_VIPUI.productFirstPay.GetValueOrDefault(ProductID);
        describeImg.SetActive(isFirstPay);
        mFirstInit?.SetActive(isFirstPay);
        mFirstInitLabel.Show($"{product.Gems:N0}");
        noDescribeImg.SetActive(!isFirstPay);
        mExtraReward?.SetActive(product.ProductType != Normal);
        moneyNum.Show($"${product.Price / 100m:0.00} buy");
        if (product.ProductType is MonthCard or NewMonthCard)
        {
            mExtraLabel.Show(product.ProductType == MonthCard ? "Monthly Card" : "Adv. Monthly Card");
            gemNum.Text = $"Receive {product.Gems:N0}       On purchase";
        }
        else if (product.Gems > 0)
        {
            gemNum.Text = Texts.Count(product.Gems, "Diamond");
        }
        else if (product.ExtraRewards is [IReward item, ..])
        {
            gemNum.Text = Texts.Count(item.ItemNum, "Blood Stone");
        }
    }

    /// <summary>Shows the diamonds or, without any, the items that the product brings on top. A first purchase brings enough.</summary>
    public void ShowExtra(List<Reward> rewards)
    {
        var extra = rewards.Find(static reward => reward.Type == AttributeType.AT_Gems) ?? rewards.FindLast(static reward => reward is IReward);
        mExtraReward?.SetActive(extra is not null && !isFirstPay);
        if (extra is not null)
            mExtraLabel.Show($"{Purse.AmountOf(extra):N0}");
    }

    public void Recharge()
    {
        if (ProductID is not null)
            GameUpdate.Instance.Buy(ProductID);
    }
}
