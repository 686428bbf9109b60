/*
 * Shows the event games in a gallery, each in chosen states, from JSON written out here in place
 * of a server's answers. A page opens its window, gives it a list with one activity, then that
 * activity's information, and last runs the exhibit's own step, such as opening a shop or handing
 * over the result of a draw. The activity's number ties these together and has to be the same in
 * all of them. Two smaller pieces are shown without their window, on a stage that Show builds.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The games of the fair in the middle of an event.</summary>
public sealed class GamesExhibits : IExhibits
{
    /// <summary>
    /// The parts belong together: Rank 4 and Integral 120 match the fourth entry of RankInfo, whose
    /// name "You" is the one that Page gives the player. The shop has one entry for each Status
    /// from 0 to 2, and the last asks for 500 points, more than the 120 there are.
    /// </summary>
    private const string Wheel = """
        {"Rewards":[{"Rewards":[[0,5000]],"isPrizepool":0},{"Rewards":[[8,5,30005,2]],"isPrizepool":0},{"Rewards":[[1,10]],"isPrizepool":0},
        {"Rewards":[[8,6,1001004,1]],"isPrizepool":0},{"Rewards":[[1,2345]],"isPrizepool":1},{"Rewards":[[0,20000]],"isPrizepool":0},
        {"Rewards":[[8,5,30006,1]],"isPrizepool":0},{"Rewards":[[1,50]],"isPrizepool":0}],
        "FreeNum":1,"Once":20,"Ten":180,"Integral":120,"Rank":4,"Records":["Mara has won 50 Diamonds.","Ivo has won 5,000 Gold.","Ann has won 2 Deep Coral."],
        "Shop":{"Integral":120,"Rewards":[{"Index":1,"Price":[0,20000],"Reward":[[8,5,30006,2]],"Status":1,"IntegralLimit":100},
        {"Index":2,"Price":[1,60],"Reward":[[8,6,1001005,2]],"Status":0,"IntegralLimit":50},
        {"Index":3,"Price":[1,200],"Reward":[[25,5]],"Status":2,"IntegralLimit":500}]},
        "RankInfo":[[900,"Mara"],[640,"Ivo"],[300,"Tessa"],[120,"You"]],
        "RankRewards":[[1,[[1,500],[25,3]]],[2,[[1,300]]],[3,[[1,300]]],[4,[[1,100]]]]}
        """;

    /// <summary>
    /// The empty CurImages and ImageRewards must stay side by side and spelled just so, because the
    /// exhibit of a win replaces that very text. With a space between them nothing would be
    /// replaced and no win would show. Count 9 has passed the rewards at 3 and 7, which have Status
    /// 0 and 1, but not those at 15 and 30, which have 2.
    /// </summary>
    private const string Slots = """
        {"FreeNum":0,"Price":30,"FreeModifyNum":1,"ModifyPrice":15,"ResetLeftTime":12345,"CurSelected":1,
        "AllImages":[[0,"Icon_JewelFragment"],[1,"Icon_Gold"],[2,"Icon_Gem"],[3,"Icon_Vitality"],[4,"Icon_Exp"],[5,"orb_4"],[6,"ticket_3"],[7,"crystal_4"]],
        "CurImages":[],"ImageRewards":[],"Count":9,"RefreshPrice":20,
        "CountRewards":[
          [0,{"Count":3,"Rewards":[[0,10000]],"Status":0}],[1,{"Count":7,"Rewards":[[1,40],[0,5000]],"Status":1}],
          [2,{"Count":15,"Rewards":[[1,80]],"Status":2}],[3,{"Count":30,"Rewards":[[1,200]],"Status":2}]],
        "BigRewards":[[0,[[1,500]]],[1,[[8,5,103064,10]]],[2,[[25,4]]]],"AllBigRewards":[[1,500],[8,5,103064,10],[25,4],[0,500000],[15,4]]}
        """;

    /// <summary>
    /// Count 7 lies between the first reward, at 5, and the next, at 15, so one has Status 1 and
    /// two have Status 2. The sixteen prizes are numbered from 0 to 15.
    /// </summary>
    private const string Hunt = """
        {"Count":7,"CountRewards":[[0,{"Count":5,"Rewards":[[0,15000],[8,5,30070,3]],"Status":1}],[1,{"Count":15,"Rewards":[[1,50]],"Status":2}],[2,{"Count":30,"Rewards":[[1,100]],"Status":2}]],
        "FreeNum":1,"Once":20,"Ten":180,
        "Rewards":[[0,[[0,5000]]],[1,[[8,6,1001003,2]]],[2,[[8,5,30005,2]]],[3,[[1,10]]],[4,[[8,5,30070,10]]],[5,[[0,8000]]],[6,[[8,5,30010,3]]],[7,[[8,5,30006,1]]],
        [8,[[1,200]]],[9,[[8,5,30070,2]]],[10,[[3,5]]],[11,[[8,6,1001004,1]]],[12,[[15,1]]],[13,[[0,10000]]],[14,[[8,5,30071,1]]],[15,[[1,30]]]],
        "Shop":[[1,[[8,5,30070,3]],[[0,10000]],true],[2,[[8,5,30070,5]],[[8,5,30006,2]],false],[3,[[8,5,30070,8]],[[8,6,1001005,1]],true],[4,[[8,5,30070,90]],[[25,1]],true]]}
        """;

    /// <summary>
    /// Three of the eight cards are marked true, so both kinds can be seen. This text goes to
    /// CentreExhibits, not through Page.
    /// </summary>
    private const string Cards = """
        {"FlipCost":[8,5,30071,1],"FlipItemPrice":20,"ResetPrice":30,"FlipCount":5,
        "RandomRewards":[[false,[[0,10000]]],[true,[[1,40]]],[false,[[8,5,30005,3]]],[true,[[8,5,30010,5]]],[false,[[14,1]]],[false,[[8,6,1001004,2]]],[true,[[1,120]]],[false,[[8,5,30070,5]]]],
        "AccRewards":[{"Count":4,"Status":1,"Rewards":[[0,10000]]},{"Count":8,"Status":2,"Rewards":[[1,40]]},{"Count":16,"Status":2,"Rewards":[[1,80]]},{"Count":32,"Status":2,"Rewards":[[1,200]]}]}
        """;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        WheelPage("", static _ => { }),
        WheelPage(" shop", static wheel => wheel.ClickOpenShopPanel()),
        WheelPage(" ranking", static wheel => wheel.ClickOpenRankPanel()),
        WheelPage(" jackpot", static wheel => wheel.ClickOpenJackpotPanel()),
        WheelPage(" won", static wheel =>
        {
            // The click comes first, as in play, and the answer then brings ten rewards to match
            // the ten turns.
            wheel.ClickTenTimesReward();
            wheel.onDoActivityAction(27, """{"Error":0,"Index":[3,5],"Rewards":[[1,10],[1,2345],[0,5000],[0,5000],[8,5,30005,2],[1,10],[0,20000],[1,50],[8,5,30006,1],[0,5000]]}""");
        }),
        SlotsPage("", static _ => { }),
        SlotsPage(" offers", static slots => slots.onClickReSelect()),
        SlotsPage(" won", static slots =>
        {
            // The result of the start and the information after it name the same six pictures in
            // the same order; change them together.
            slots.onDoActivityAction(61, """{"Error":0,"type":"start","Images":[[0,"Icon_Gem"],[1,"Icon_JewelFragment"],[2,"Icon_Gold"],[3,"Icon_Gold"],[4,"orb_4"],[5,"Icon_JewelFragment"]]}""");
            slots.onGetActivityInfo(61, Slots.Replace("\"CurImages\":[],\"ImageRewards\":[]",
                "\"CurImages\":[[0,\"Icon_Gem\"],[1,\"Icon_JewelFragment\"],[2,\"Icon_Gold\"],[3,\"Icon_Gold\"],[4,\"orb_4\"],[5,\"Icon_JewelFragment\"]],"
                + "\"ImageRewards\":[[1,5],[26,10],[0,6000],[8,5,30050,1]]"));
        }),
        HuntPage("", static _ => { }),
        HuntPage(" shop", static hunt => hunt.onClickShop()),
        CentreExhibits.Centre(" lucky cards", 57, Cards),
        LiveWindow.Exhibit("prizes of a place", static () => LiveWindow.WithTables(static () =>
            Show("rank-rewards").Get<UGUI_FortuneRankRewards>()!.Attach([new NReward(AttributeType.AT_Gems, 500), new NReward(AttributeType.AT_VIPCardDrawTicket, 3)]))),
        LiveWindow.Exhibit("roller", static () =>
        {
            // The template has to carry this component, or the exhibit fails here.
            var roller = Show("roller").Get<mineCombieInfoContent>()!;
            // The cast gives the collection expression a type, which foreach can't infer. The
            // three columns are each started on their own, so they run side by side.
            foreach (var column in (Rect[][])[roller.mContent_Left, roller.mContent_Middle, roller.mContent_right])
                roller.Run(roller.slowDownToStopRotate(column, isClone: false));
        }),
    ];

    /// <summary>
    /// The number 27 is repeated in the exhibit of a win, as 61 is for the slot machine.
    /// </summary>
    private static Exhibit WheelPage(string name, Action<UGUI_WheelOfFortuneUI> then) => Page("WheelOfFortuneUI", name, 27, Wheel, then);

    private static Exhibit SlotsPage(string name, Action<UGUI_SlotMachineUI> then) => Page("SlotMachineUI", name, 61, Slots, then);

    private static Exhibit HuntPage(string name, Action<UGUI_WinTreasureUI> then) => Page("WinTreasureUI", name, 64, Hunt, then);

    /// <summary>
    /// Here name is the window to open and page the ending of the exhibit's title, so callers pass
    /// their own name second: "WheelOfFortuneUI" and " shop" give "WheelOfFortuneUI shop". T must
    /// be the class of that window, or the cast fails.
    /// </summary>
    private static Exhibit Page<T>(string name, string page, int id, string info, Action<T> then) where T : EventWindow => LiveWindow.Exhibit(name + page, () => LiveWindow.WithTables(() =>
    {
        // Set before the window opens, so that it finds a player from the start.
        Global.player = new Player { Level = 30, Name = "You", Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync(name, (_, opened) =>
        {
            var window = (T)opened;
            // The list comes before the information, and both carry the same id.
            window.onGetActivityList([new Activity { ID = id, LeftTime = 200_000, BeginTime = TimeInfo.Of(new DateTime(2026, 12, 21)), EndTime = TimeInfo.Of(new DateTime(2026, 12, 28)) }]);
            window.onGetActivityInfo(id, info);
            then(window);
        });
    }));

    /// <summary>
    /// Puts a copy of a template on a new canvas that fills the screen's root, and returns the
    /// copy, so the template itself stays unchanged. The template must exist under ui/games.
    /// </summary>
    private static SceneObject Show(string template)
    {
        var stage = new SceneObject("stage", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        stage.Add(new Canvas { SortingOrder = 100 });
        stage.Get<Rect>()!.Fill();
        return Runtime.Current.Single<Packages>().Resource<SceneObject>($"ui/games/{template}")!.Clone(stage);
    }
}
