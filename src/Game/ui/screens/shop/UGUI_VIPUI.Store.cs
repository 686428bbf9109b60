using ClientCore;
using Engine;

namespace Game;

// What is sold for money.
public sealed partial class UGUI_VIPUI
{
    private const int ExtraRewards = 47;

    /// <summary>The blood stones are shown where so much is sold that they are part of it.</summary>
    private const int ProductsWithoutBlood = 10;

    public SceneObject mDiamondStorePage = null!;
    public SceneObject mBloodStorePage = null!;
    public SceneObject mDiamondStoreSelect = null!;
    public SceneObject mBloodStoreSelect = null!;
    public GridLayout rechargeGrid = null!;
    public GridLayout rechargeGridBlood = null!;

    /// <summary>The cells of both grids, in the order in which products fill them.</summary>
    public UGUI_VIPProduct[] vipProducts = [];
    public SceneObject[] mBloodTipsObjects = [];
    public Label currentLevel = null!;
    public Label nextLevel = null!;
    public Label nextLevelValue = null!;
    public Label? txt_mcDays;

    /// <param name="nPage">0 for diamonds, any other for blood stones.</param>
    public void onSelectStorePage(int nPage)
    {
        var isDiamonds = nPage == 0;
        mDiamondStorePage.SetActive(isDiamonds);
        mDiamondStoreSelect.SetActive(isDiamonds);
        mBloodStorePage.SetActive(!isDiamonds);
        mBloodStoreSelect.SetActive(!isDiamonds);
    }

    /// <summary>The root has kept the products and what their first purchase brings.</summary>
    [Hears]
    public void onIAPGetAllProducts(List<IAPProduct> products) => AttachProducts();

    /// <summary>What products bring on top for some days.</summary>
    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        if (actID != ExtraRewards || ActivityAnswer.Read(jsonString) is not { } activity)
            return;
        foreach (var entry in activity["Rewards"])
        {
            foreach (var cell in vipProducts.Where(cell => cell.ProductID == entry["ProductID"].Text))
                cell.ShowExtra(entry["Status"].Text == "1" ? UIManager.Instance.ParseRewards(entry["Rewards"]) : []);
        }
    }

    [Hears]
    public void onGetMonthCardValidDays(int days)
    {
        if (days <= 0)
            return;
        txt_mcDays.SetActive(true);
        txt_mcDays.Show($"Monthly Card Effective Days: {days}");
    }

    private void ShowStore()
    {
        mTitleText.Text = "Recharge";
        recharge.SetActive(true);
        privilege.SetActive(false);
        onSelectStorePage(0);
        currentLevelIndex = Math.Max(1, VipLevel);
        foreach (var grid in (ReadOnlySpan<GridLayout>)[rechargeGrid, rechargeGridBlood])
            Scroll(grid, 0);
        AttachProducts();
        SetVipLevel();
    }

    /// <summary>Cards have a window of their own.</summary>
    private void AttachProducts()
    {
        if (NtModule.Instance?.Products is not { } sold)
            return;
        Client?.getActivityInfo(ExtraRewards);
        var passed = 0;
        foreach (var cell in vipProducts)
        {
            IAPProduct? product = null;
            while (product is null && passed < sold.Count)
                product = GameUpdate.Instance.Products.GetValueOrDefault(sold[passed++]["ProductID"].Text) is { ProductType: IAPProduct.Type.Normal } found ? found : null;
            cell.Attach(product);
            cell.SetActive(product is not null);
        }

        foreach (var sign in mBloodTipsObjects)
            sign.SetActive(passed > ProductsWithoutBlood);
    }

    /// <summary>Shows the way to the next VIP level.</summary>
    private void SetVipLevel()
    {
        if (vipInfos is not [.., var last])
            return;
        var next = vipInfos.Find(static level => level.Experience > Bought) ?? last;
        if (next.NextVipLevel is -1 or > TopVipLevel && Bought >= next.Experience)
        {
            ShowTop(Bought);
            nextLevel.Text = nextLevelValue.Text = "";
            return;
        }

        ShowProgress(next.Experience);
        nextLevel.Text = $"Top up {next.Experience - Bought:N0} more diamonds to become ";
        nextLevelValue.Text = $"VIP {next.NextVipLevel}";
    }
}
