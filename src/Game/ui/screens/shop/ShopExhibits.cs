/*
 * Builds gallery exhibits of the shop windows, filled with fixed goods in place of a server's
 * answer. Each exhibit sets up a player, opens its window, and then calls the handlers that
 * answers and clicks would reach, so the real pages do the drawing. Showing goods comes first in
 * each exhibit, since questions and shelves need a stock to work on. The lists of goods are built
 * anew at each use, so exhibits share none of them.
 */
using ClientCore;
using Engine;
using static ClientCore.AttributeType;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>Shops with some of all that they can sell.</summary>
public sealed class ShopExhibits : IExhibits
{
    /// <summary>
    /// The limits 6, 12 and 40 lie on both sides of the 15 that ShowCrusade passes along with them.
    /// OneTime marks the first as sold out.
    /// </summary>
    internal static List<DisposableShop.Commodity> OneTimeArticles =>
    [
        OneTime(1, 6, Item(T_Material, 30001, 10)),
        OneTime(2, 12, Item(T_Fragment, 1001024, 20)),
        OneTime(3, 40, new NReward(AT_Card, 100021)),
    ];

    /// <summary>
    /// Nothing here lies on shelf 0, where a page with tabs starts, so ShopModel.Take moves such a
    /// page to the shelf of the first article, 1. The order matters: an exhibit presses place 2,
    /// the one for 50 gems.
    /// </summary>
    private static List<Shop.Commodity> Articles =>
    [
        Article(AT_Gold, 2400, Item(T_Experience, 1001001, 10)),
        Article(AT_Gold, 1500, Item(T_Material, 30001, 5), soldOut: true),
        Article(AT_Gems, 50, Item(T_Material, 10010030, 5)),
        Article(AT_Gems, 40, Item(T_Fragment, 1001024, 5)),
        Article(AT_Honours, 200, Item(T_Material, 30012, 3), shelf: 2),
    ];

    /// <summary>
    /// The first two lie on shelf 0 by default. The second stays locked while the model has fewer
    /// than 24 points. Both on shelf 3 take a material too, and an exhibit presses the first of
    /// them by its place, 3.
    /// </summary>
    private static List<Shop.Commodity> ForCoins =>
    [
        Article(AT_ChallengeCoin, 20, Item(T_Material, 30003, 2)),
        Article(AT_ChallengeCoin, 90, Item(T_Material, 30007, 2), points: 24),
        Article(AT_ChallengeCoin, 12, Item(T_Fragment, 1001062, 1), shelf: 1),
        Article(AT_ChallengeCoin, 50, Item(T_Material, 10010050, 1), shelf: 3, material: Item(T_Material, 1001012, 2)),
        Article(AT_ChallengeCoin, 20, Item(T_Jewel, 12, 1), shelf: 3, material: Item(T_Material, 1001007, 20)),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit<UGUI_ShopUI>("ShopUI", "ShopUI", static shop => Show(shop.mShop, Articles)),
        Exhibit<UGUI_ShopUI>("ShopUI question", "ShopUI", static shop => Press(Show(shop.mShop, Articles), 2)),
        Exhibit<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI", "OstrevandCrusadeShopUI", static shop => ShowCrusade(shop)),
        Exhibit<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI exchange", "OstrevandCrusadeShopUI", static shop => ShowExchange(shop)),
        Exhibit<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI several", "OstrevandCrusadeShopUI", static shop =>
        {
            ShowExchange(shop);
            // Place 3 has a cell only because ShowExchange has turned to shelf 3 before.
            Press(shop.mShop, 3);
        }),
        Exhibit<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI one", "OstrevandCrusadeShopUI", static shop =>
        {
            ShowCrusade(shop);
            // Goes through the window's own handler, where Press calls that of the page.
            shop.onArticleClick(shop.mShop.Object.GetInChildren<UGUI_Arena_ShopArticleTipsGrid>().First());
        }),
        Exhibit<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI stars", "OstrevandCrusadeShopUI", static shop =>
        {
            ShowCrusade(shop);
            // The tab is found by its object's name; without one called "honor", First throws.
            shop.Object.GetInChildren<Toggle>().First(static tab => tab.Object.Name == "honor").IsOn = true;
        }),
    ];

    private static Exhibit Exhibit<T>(string name, string window, Action<T> show) where T : UIBase =>
        LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(window, show)));

    private static void Open<T>(string window, Action<T> show) where T : UIBase
    {
        Global.player = new Player { Level = 30, Vitality = 60, MaxVitality = 65, Gold = 20000, Gems = 500, Honours = 820, EndlessTowerPoint = 340 };
        // The work on the window waits for the callback, as there is no window before it. The cast
        // fails if the name opens a window of another class than T.
        UIManager.Instance.OpenUIAsync(window, (_, opened) => show((T)opened));
    }

    private static void ShowCrusade(UGUI_OstrevandCrusadeShopUI shop)
    {
        shop.ongetEnddisposabelcommodity(DisposableShop.Type.T_OstrevandCrusade, 15, OneTimeArticles);
        shop.mhonorPanel.ongetdisposabelcommodity(DisposableShop.Type.T_OstrevandCrusade, 15, OneTimeArticles);
        Show(shop.mShop, ForCoins);
    }

    /// <summary>What costs a thing besides the coins.</summary>
    private static void ShowExchange(UGUI_OstrevandCrusadeShopUI shop)
    {
        ShowCrusade(shop);
        // Setting the shelf draws nothing by itself, hence the call of Draw after it. That also
        // puts the material of the first article there, 1001012, at the top.
        shop.mShop.Model.Shelf = 3;
        shop.mShop.Draw();
    }

    /// <summary>
    /// Gives the page a stock as the server would, and returns the page so that Press can follow.
    /// The type is taken from the page itself, because its model turns down the stock of any other
    /// shop.
    /// </summary>
    private static UGUI_Arena_ExchangeShopPage Show(UGUI_Arena_ExchangeShopPage page, List<Shop.Commodity> articles)
    {
        // Times are minutes after midnight: 540 is 9:00 and 1260 is 21:00. At 10 o'clock the page
        // names 21:00 today, at 22 o'clock 0:00 tomorrow. A count of 2 reads as 1 refresh used in
        // the question.
        page.OnGetCommodities(new Shop.Info
        {
            Type = page.mShopType,
            RefreshCount = 2,
            RefreshTime = [0, 540, 1260],
            RefreshCost = new NReward(AT_Gems, 20),
            Commodities = articles,
        });
        return page;
    }

    /// <summary>
    /// Draw names each cell after the article's place in the stock, not its place on the shelf, and
    /// makes cells just for the shelf that is shown.
    /// </summary>
    private static void Press(UGUI_Arena_ExchangeShopPage page, int position) =>
        page.onArticleClick(page.mArticleInfoGroup.Object.Child($"{position}")!.Get<UGUI_Arena_ShopArticleTipsGrid>()!);

    private static IReward Item(Item.Type type, int id, int count) => new(AT_Item, type, id, count);

    /// <summary>
    /// A shelf below 0 means the usual one: 0 for challenge coins, 1 for any other currency. Points
    /// become the limit that ShopModel.LockOf compares, so the default 0 leaves an article open to
    /// anyone with 0 points or more.
    /// </summary>
    private static Shop.Commodity Article(AttributeType currency, int price, Reward reward, int shelf = -1, int points = 0, bool soldOut = false, Reward? material = null) => new()
    {
        FliterType = shelf >= 0 ? shelf : currency == AT_ChallengeCoin ? 0 : 1,
        LimitLevel = points,
        Soldout = soldOut,
        Price = new NReward(currency, price),
        Reward = reward,
        ExchangeMaterials = material is null ? [] : [material],
    };

    private static DisposableShop.Commodity OneTime(int id, int points, Reward reward) =>
        new() { ID = id, PointLimitation = points, Soldout = id == 1, Price = new NReward(AT_Gems, 80), Reward = reward };
}
