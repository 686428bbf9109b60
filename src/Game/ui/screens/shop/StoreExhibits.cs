/*
 * Builds gallery exhibits of the windows for VIP levels, the VIP shop and month cards from fixed
 * products, levels and goods. Each exhibit first sets the global player, the products and the VIP
 * levels, then opens the window that the first word of its name stands for, and last feeds or
 * presses it as the server or a player would. The lists are made once and shared by all exhibits,
 * so a change to one of their entries would show in the others.
 */
using ClientCore;
using Engine;
using static ClientCore.AttributeType;
using static ClientCore.IAPProduct.Type;

namespace Game;

/// <summary>What is sold for money, and what comes with it.</summary>
public sealed class StoreExhibits : IExhibits
{
    /// <summary>
    /// Blood reads Global.bloodStoneID while this list is made, so the id has to be set before the
    /// class is first used. The rebate exhibit refers to the product "60" by its id.
    /// </summary>
    private static readonly List<IAPProduct> products =
    [
        Diamonds(60, 99), Diamonds(300, 499), Diamonds(980, 1499, isFirst: true), Diamonds(1980, 2999, isFirst: true), Diamonds(3280, 4999, isFirst: true), Diamonds(6480, 9999, isFirst: true),
        new() { ProductID = "card", ProductType = MonthCard, Gems = 300, Price = 499 },
        new() { ProductID = "adv", ProductType = NewMonthCard, Gems = 980, Price = 1499 },
        Blood(10, 499), Blood(32, 1499), Blood(66, 2999), Blood(230, 9999),
    ];

    /// <summary>
    /// Sixteen levels, 0 to 15, each at the index equal to its number. The experience grows with
    /// the square: 60 at level 0, 4110 at level 3. Levels 1 and 2 are marked as got, while the
    /// player of the exhibits has level 3.
    /// </summary>
    private static readonly List<VipInfo> levels =
    [
        .. Enumerable.Range(0, 16).Select(static level => new VipInfo
        {
            CurVipLevel = level,
            NextVipLevel = level + 1,
            Experience = 60 + level * level * 450,
            Got = level is 1 or 2,
            Price = 30 * level,
            OriginPrice = 120 * level,
            Description = "Buy stamina and gold 3 more times a day\nOpen used-up stages 2 times a day\nTurn fights down\nPlunder more often for diamonds\nNew goods at the VIP counter",
            Rewards = [.. Reward.ParseList("9,100060;8,9,2001004,2;8,8,2001004,2;0,120000")],
        }),
    ];

    private static readonly List<VipShop.Page> pages =
    [
        new()
        {
            // Exhibits press by place, so the order counts. Place 0 has 4 of 10 bought; place 5
            // asks for VIP level 5, above the player's 3, and serves as the locked one. Place 3
            // has all 5 bought.
            Commodities =
            [
                Article("1,60", "8,9,2001004,1", 10, bought: 4), Article("1,90", "8,8,2001004,1", 10), Article("1,180", "8,9,8001004,1", 5, vip: 3),
                Article("1,260", "8,8,8001004,1", 5, bought: 5), Article("1,20", "8,5,30010,5", 0), Article("1,240", "25,1", 2, vip: 5),
            ],
        },
        new() { ID = 1, Commodities = [Article("1,120", "8,5,30006,4", 5)] },
        new() { ID = 2, Commodities = [Article("8,5,103064,4", "8,7,1001064,5", 0), Article("8,5,103064,200", "9,100071", 1, bought: 1, isOnlyOne: true)] },
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit<UGUI_VIPUI>("VIPUI", static _ => { }),
        Exhibit<UGUI_VIPUI>("VIPUI rebate", static window => window.onGetActivityInfo(47, """{"Rewards":[{"ProductID":"60","Status":"1","Rewards":[[1,12]]}]}""")),
        Exhibit<UGUI_VIPUI>("VIPUI blood", static window => window.onSelectStorePage(1)),
        Exhibit<UGUI_VIPUI>("VIPUI levels", static window => window.ClickPrivilege()),
        Exhibit<UGUI_VIPUI>("VIPUI top", static window =>
        {
            // The window was opened for the usual player, so it is closed and opened anew once the
            // player has changed, this time with arguments.
            window.CloseSelf();
            (Global.player!.VipLevel, Global.player.GemsPurchased) = (15, 250000);
            Global.features.Add(GameFeature.GF_VipUI);
            // 15 is the index of the last entry in levels.
            UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 15 });
        }),
        Exhibit<UGUI_VIPUI>("VIPUI risen", static window => window.onNotifyModified(ModifiedAttributeType.MAT_VipLevel, 1, 4)),
        Exhibit<UGUI_VIPShopUI>("VIPShopUI", static window => window.onGetVipCommodities(pages)),
        Exhibit<UGUI_VIPShopUI>("VIPShopUI blood", static window => { window.onGetVipCommodities(pages); window.onClickTips(2); }),
        Exhibit<UGUI_VIPShopUI>("VIPShopUI question", static window => { window.onGetVipCommodities(pages); Press(window, 0); }),
        Exhibit<UGUI_VIPShopUI>("VIPShopUI locked", static window => { window.onGetVipCommodities(pages); Press(window, 5); }),
        Exhibit<UGUI_MonthCardUI>("MonthCardUI", static window => ShowCards(window, 0, 12)),
        Exhibit<UGUI_MonthCardUI>("MonthCardUI claimed", static window => { ShowCards(window, 2, 30); window.onClickRule(); }),
    ];

    /// <summary>
    /// Everything is set before the window opens. The VIP levels are static members of the window's
    /// class, so they can be filled while no window exists yet.
    /// </summary>
    private static Exhibit Exhibit<T>(string name, Action<T> show) where T : UIBase => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() =>
    {
        Global.player = new Player { Level = 30, Vitality = 60, MaxVitality = 65, Gold = 123456, Gems = 2345, GemsPurchased = 2480, VipLevel = 3 };
        // Made by the first exhibit that needs it and kept for the later ones; the answer below
        // needs it to be there.
        GameUpdate.Instance.NtModule ??= new SceneObject("NtModule").Add<NtModule>();
        GameUpdate.Instance.onIAPGetAllProducts(products);
        // Answers with the ids of the same products, as {"Products":[{"ProductID":"60"}, ...]}, so
        // that both sources name the same goods.
        GameUpdate.Instance.NtModule._OnGetProductInfo(Json.Object(("Products", Json.Array(products.Select(static product => Json.Object(("ProductID", product.ProductID)))))).ToString());
        (UGUI_VIPUI.vipInfos, UGUI_VIPUI.isTheLatestVipRewardsData) = (levels, true);
        // "VIPUI blood" opens "VIPUI". A new exhibit's name therefore has to begin with the
        // window's name and a space, and that window has to be a T.
        UIManager.Instance.OpenUIAsync(name.Split(' ')[0], (_, window) => show((T)window));
    }));

    /// <summary>
    /// Finds the cell by its name, the place as text, so the goods have to be handed over before.
    /// </summary>
    private static void Press(UGUI_VIPShopUI window, int position) => window.onClickShowDetail(window.mGroup.Object.Child($"{position}")!);

    /// <summary>
    /// The doubled braces insert the days, while single ones belong to the JSON. The first number
    /// goes to the card of type 1, the second to that of type 2.
    /// </summary>
    private static void ShowCards(UGUI_MonthCardUI window, int days, int advancedDays) => window.onGetActivityInfo(56, $$"""
        {"Rewards":[{"Type":1,"ValidDays":{{days}},"Status":0,"Rewards":[[1,100]]},{"Type":2,"ValidDays":{{advancedDays}},"Status":1,"Rewards":[[1,200],[3,30],[8,5,30010,3]]}]}
        """);

    /// <summary>
    /// The id is just the number of gems, so two products with the same number would share one.
    /// </summary>
    private static IAPProduct Diamonds(int gems, int price, bool isFirst = false) => new() { ProductID = $"{gems}", Gems = gems, Price = price, FirstPay = isFirst };

    /// <summary>
    /// The prefix keeps these ids apart from the bare numbers of the diamonds. The stones come as
    /// an extra reward, and Gems stays unset.
    /// </summary>
    private static IAPProduct Blood(int stones, int price) =>
        new() { ProductID = $"blood {stones}", Price = price, ExtraRewards = [new IReward(AT_Item, Item.Type.T_Material, Global.bloodStoneID, stones)] };

    /// <summary>
    /// Price and reward are written as text for Reward.ParseList, which can hold several entries
    /// parted by semicolons; the first alone is used. A text that yields none throws while pages is
    /// made, and then the whole class can't be used.
    /// </summary>
    private static VipShop.Commodity Article(string price, string reward, int limit, int bought = 0, int vip = 0, bool isOnlyOne = false) => new()
    {
        VipLevel = vip,
        LimitNum = limit,
        BoughtNum = bought,
        OnlyOne = isOnlyOne,
        RefreshType = VipShop.RefreshType.RT_Daily,
        DiscountPrice = Reward.ParseList(price)[0],
        Reward = Reward.ParseList(reward)[0],
    };
}
