using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.VipShop.RefreshType;

namespace Game;

/// <summary>Sells chests, materials and heroes for diamonds and blood stones, some of them to VIP players alone.</summary>
public sealed partial class UGUI_VIPShopUI : UGUI_UIBase
{
    private const int Noon = 12;

    private static readonly Vector2 alone = new(0, -62);
    private static readonly Vector2 besideTabs = new(-45, -62);

    /// <summary>Makes way for the tabs where there are several pages.</summary>
    public Rect mCenterWindow = null!;

    /// <summary>The tabs, by the numbers of their pages.</summary>
    public Image[] mTipsImage = [];
    public Picture mTipSelectSprite = null!;
    public SceneObject mItemElement = null!;
    public GridLayout mGroup = null!;

    /// <summary>When the limits of the page begin anew.</summary>
    public Label mRefreshTimeLabel = null!;
    public Label mBloodStoneOwnLabel = null!;
    public UGUI_VIPShopDetail mDetailPages = null!;

    private List<VipShop.Page> mVipPages = [];

    /// <summary>The page that is shown; none before the first answer.</summary>
    private int? mCurIndex;

    /// <summary>Whether it was morning on the server when the pages were asked for.</summary>
    private bool isMorning;

    private List<VipShop.Commodity> Articles => mVipPages.Find(page => page.ID == mCurIndex)?.Commodities ?? [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        (mVipPages, mCurIndex) = ([], null);
        foreach (var tab in mTipsImage)
            tab.SetActive(false);
        mCenterWindow.Position = alone;
        mDetailPages.SetActive(false);
        mRefreshTimeLabel.Text = "";
        updateBloodStoneNum();
        Ask();
    }

    public void onClickTips(int nIDx)
    {
        mCurIndex = nIDx;
        foreach (var (page, tab) in mTipsImage.Index())
            tab.OverridePicture = page == nIDx ? mTipSelectSprite : null;
        displayOnePage(Articles);
    }

    public void onClickShowDetail(SceneObject obj)
    {
        if (Articles.ElementAtOrDefault(int.Parse(obj.Name)) is { } article && !UGUI_VIPShopElement.IsGone(article))
            mDetailPages.Offer(article);
    }

    public void onClickCloseDetail() => mDetailPages.SetActive(false);

    public void onClickBuyCommodity() => mDetailPages.Buy();

    public void onClickClose() => LeadBack();

    /// <summary>At noon, the limits of the day begin anew.</summary>
    [Hears]
    public void onServerTime(int year, int month, int day, int hour, int minute, int second, int dst)
    {
        if (isMorning && hour >= Noon)
            Ask();
    }

    [Hears]
    public void onGetVipCommodities(List<VipShop.Page> pages)
    {
        mVipPages = pages;
        if (pages.Count > 1)
            mCenterWindow.Position = besideTabs;
        foreach (var page in pages)
            mTipsImage.ElementAtOrDefault(page.ID).SetActive(pages.Count > 1);
        if ((mCurIndex ?? pages.FirstOrDefault()?.ID) is { } shown)
            onClickTips(shown);
    }

    [Hears(nameof(Client.OnBuyVipCommodity))]
    public void onBuyVipCommondity(SysError result, Reward? reward)
    {
        if (Refusals.VipShop.Tell(result))
            return;
        Message.Instance.sendNotice("Purchased!");
        Ask();
        mDetailPages.SetActive(false);
    }

    private void Ask()
    {
        isMorning = Global.ServerHour < Noon;
        Client?.getVipCommodities();
    }

    private void displayOnePage(List<VipShop.Commodity> commodities)
    {
        if (commodities is [var first, ..])
        {
            mRefreshTimeLabel.Text = first.RefreshType switch
            {
                RT_Daily => "Items reset at 12:00 PM daily",
                RT_Weekly => "Items reset weekly",
                _ => "",
            };
        }

        mItemElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGroup);

        // What is sold out lies behind the rest.
        foreach (var (position, article) in commodities.Index().OrderBy(static entry => UGUI_VIPShopElement.IsGone(entry.Item) && !entry.Item.OnlyOne))
            UIManager.Instance.AddChildElementByTemplete(mItemElement, $"{position}").Get<UGUI_VIPShopElement>()!.Attach(article);
    }

    /// <summary>They may also come from the store, which opens above this window.</summary>
    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void updateBloodStoneNum() => mBloodStoneOwnLabel.Text = $"{ClientData.BagData.GetMaterialNumInBag(Item.Type.T_Material, Global.bloodStoneID)}";
}
