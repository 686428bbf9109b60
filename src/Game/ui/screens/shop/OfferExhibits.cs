/*
 * Lists gallery exhibits of the offer windows, each fed a canned JSON answer in place of a
 * server's. List pairs a window name with an activity ID and its JSON, partly built from the
 * shared Pack and Gifts texts. Show defers the work to a lambda that sets up a player, opens the
 * window and passes the JSON to onGetActivityInfo. The special offers go through CentreExhibits
 * instead.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Packs that are offered for some time, and what bought diamonds bring.</summary>
public sealed class OfferExhibits : IExhibits
{
    private const string Pack = "[[25,1],[15,2],[8,9,8001004,1]]";

    /// <summary>
    /// Only the first row holds the text false,true, so the Replace for the second exhibit changes
    /// that row alone. Another row with the same pair would change along with it.
    /// </summary>
    private const string Gifts = """
        [[60,0,[[9,100008],[8,6,1001002,10],[0,20000]],false,true],
        [980,0,[[9,100063],[15,3],[0,100000]],false,false],
        [3280,0,[[9,100084],[25,5],[0,300000]],false,false]]
        """;

    /// <summary>
    /// The seven-day pack numbers days from 0, so days 0 and 1 get status 2, day 2 gets 1 and the
    /// rest 0. The top-up puts days 1, 2, 3, 5 and 7 through the same rule, so only day 1 gets 2.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("InitialRechargeUI", "", 5, $$"""{"GemsPurchased":60,"AllRewards":{{Gifts}}}"""),
        Show("InitialRechargeUI", " second", 5, $$"""{"GemsPurchased":360,"AllRewards":{{Gifts.Replace("false,true", "true,false")}}}"""),
        Show("TimeLimitCommodityUI", "", 41, $$"""
            {"Price":390,"Rewards":{{Pack}},"Desc1":"390 diamonds instead of 780","Desc2":"For everybody who has ever bought 60 diamonds.",
            "EndTime":200000,"CurRecharge":0,"NeedRecharge":60}
            """),
        Show("LevelTimeLimitUI", "", 55, $$"""{"IsValid":true,"LeftTime":100000,"Price":60,"CurGems":60,"Gems":300,"Rewards":{{Pack}}}"""),
        Show("RecommendCommodityUI", "", 35, """{"Price":120,"Rewards":[[8,6,1001004,5],[8,5,30010,20]]}"""),
        Show("SevenOpenPackUI", "", 12, $$"""
            {"Rewards":[{{string.Join(',', Enumerable.Range(0, 7).Select(static day => $$"""[{{day}},{"Rewards":{{Pack}},"Status":{{(day < 2 ? 2 : day == 2 ? 1 : 0)}}}]"""))}}]}
            """),
        Show("AccumulativeTopupUI", "", 65, $$"""
            {"Days":2,"GemsPerDay":60,"ImageUrl":"","Icon":"1049","Rewards":[{{string.Join(',', new[] { 1, 2, 3, 5, 7 }.Select(static day =>
                $$"""[0,{"Day":{{day}},"Rewards":{{Pack}},"Status":{{(day < 2 ? 2 : day == 2 ? 1 : 0)}}}]"""))}}]}
            """),
        CentreExhibits.Centre(" special offers", 21, """
            {"Rewards":[[1,{"Price":150,"Discount":99,"BuyMax":5,"Bought":5,"Total":0,"Rewards":[[15,1]]}],
            [2,{"Price":60,"Discount":40,"BuyMax":10,"Bought":2,"Total":8,"Rewards":[[8,9,2001004,1]]}],
            [3,{"Price":1350,"Discount":990,"BuyMax":1,"Bought":0,"Total":1,"Rewards":[[15,10]]}],
            [4,{"Price":120,"Discount":80,"BuyMax":3,"Bought":0,"Total":3,"Rewards":[[8,7,1001045,10]]}]]}
            """),
    ];

    private static Exhibit Show(string window, string name, int id, string json) => LiveWindow.Exhibit(window + name, () => LiveWindow.WithTables(() =>
    {
        Global.player = new Player { Level = 30, Vitality = 60, MaxVitality = 65, Gold = 20000, Gems = 500 };
        UIManager.Instance.MakeStanding("UIBackGround");
        (UGUI_LevelTimeLimitUI.mJsonString, UGUI_MainUI.mLevelTimeLimitTime) = (json, 100_000);
        // Works only for windows that derive from ActivityWindow; for others the cast throws.
        UIManager.Instance.OpenUIAsync(window, (_, opened) => ((ActivityWindow)opened).onGetActivityInfo(id, json));
    }));
}
