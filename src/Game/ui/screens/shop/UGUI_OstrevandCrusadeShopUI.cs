using ClientCore;
using Engine;

namespace Game;

/// <summary>What the coins of the crusade buy, and what its stars open.</summary>
public sealed partial class UGUI_OstrevandCrusadeShopUI : UGUI_UIBase
{
    /// <summary>For coins.</summary>
    public UGUI_Arena_ExchangeShopPage mShop = null!;

    /// <summary>What is there once.</summary>
    public OneTimeGoods mhonorPanel = null!;

    /// <summary>Some of that can be had now.</summary>
    public Image mHonorHint = null!;
    public Label mBestScore = null!;
    public Label mLastAchieveTimes = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mShop.Listen(WhileOpen);
        mhonorPanel.Listen(WhileOpen);

        // The stars are there before the articles that they open.
        mhonorPanel.Ask();
        mShop.Open();
        onselectHonor(false);
    }

    /// <summary>For cells that sell one at a time.</summary>
    public void onArticleClick(UGUI_Arena_ShopArticleTipsGrid cell) => mShop.AskFor(cell, isSeveral: false);

    public void onselectHonor(bool isOn)
    {
        mhonorPanel.SetActive(isOn);
        mShop.mShopPanel.SetActive(!isOn);
        if (!isOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        mhonorPanel.Ask();
    }

    [Hears(nameof(Client.OnGetDisposableCommodities))]
    public void ongetEnddisposabelcommodity(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        if (shopType != mhonorPanel.mShopType)
            return;
        var count = commodities.Count(article => !article.Soldout && article.PointLimitation <= curPoint);
        mHonorHint.SetActive(count > 0);
        mBestScore.Text = $"{curPoint}";
        mLastAchieveTimes.Text = $"{Texts.Count(count, "item")} can be redeemed.";
        mShop.Model.Points = curPoint;
        mShop.Draw();
    }
}
