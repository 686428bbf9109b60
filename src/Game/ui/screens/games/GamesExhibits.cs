using ClientCore;
using Engine;

namespace Game;

/// <summary>The games of the fair in the middle of an event.</summary>
public sealed class GamesExhibits : IExhibits
{
    private const string Wheel = """
        {"Rewards":[{"Rewards":[[0,5000]],"isPrizepool":0},{"Rewards":[[8,5,30005,2]],"isPrizepool":0},{"Rewards":[[1,10]],"isPrizepool":0},
        {"Rewards":[[8,6,1001004,1]],"isPrizepool":0},{"Rewards":[[1,2345]],"isPrizepool":1},{"Rewards":[[0,20000]],"isPrizepool":0},
        {"Rewards":[[8,5,30006,1]],"isPrizepool":0},{"Rewards":[[1,50]],"isPrizepool":0}],
        "FreeNum":1,"Once":20,"Ten":180,"Integral":120,"Rank":4,"Records":["Mara has won 50 Diamonds.","Ivo has won 5000 Gold.","Ann has won 2 Deep Coral."],
        "Shop":{"Integral":120,"Rewards":[{"Index":1,"Price":[0,20000],"Reward":[[8,5,30006,2]],"Status":1,"IntegralLimit":100},
        {"Index":2,"Price":[1,60],"Reward":[[8,6,1001005,2]],"Status":0,"IntegralLimit":50},
        {"Index":3,"Price":[1,200],"Reward":[[25,5]],"Status":2,"IntegralLimit":500}]},
        "RankInfo":[[900,"Mara"],[640,"Ivo"],[300,"Tessa"],[120,"You"]],
        "RankRewards":[[1,[[1,500],[25,3]]],[2,[[1,300]]],[3,[[1,300]]],[4,[[1,100]]]]}
        """;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        WheelPage("", static _ => { }),
        WheelPage(" shop", static wheel => wheel.ClickOpenShopPanel()),
        WheelPage(" ranking", static wheel => wheel.ClickOpenRankPanel()),
        WheelPage(" jackpot", static wheel => wheel.ClickOpenJackpotPanel()),
        WheelPage(" won", static wheel =>
        {
            wheel.ClickTenTimesReward();
            wheel.onDoActivityAction(27, """{"Error":0,"Index":[3,5],"Rewards":[[1,10],[1,2345],[0,5000],[0,5000],[8,5,30005,2],[1,10],[0,20000],[1,50],[8,5,30006,1],[0,5000]]}""");
        }),
    ];

    private static Exhibit WheelPage(string name, Action<UGUI_WheelOfFortuneUI> then) => Page("WheelOfFortuneUI", name, 27, Wheel, then);

    private static Exhibit Page<T>(string window, string name, int id, string info, Action<T> then) where T : EventWindow =>
        LiveWindow.Exhibit(window + name, () => GameUpdate.Instance.Run(Open(window, id, info, then)));

    private static IEnumerator<Wait?> Open<T>(string name, int id, string info, Action<T> then) where T : EventWindow
    {
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        Global.player = new Player { Level = 30, Name = "You", Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync(name, (_, opened) =>
        {
            var window = (T)opened;
            window.onGetActivityList([new Activity { ID = id, LeftTime = 200_000, BeginTime = TimeInfo.Of(new DateTime(2026, 12, 21)), EndTime = TimeInfo.Of(new DateTime(2026, 12, 28)) }]);
            window.onGetActivityInfo(id, info);
            then(window);
        });
    }
}
