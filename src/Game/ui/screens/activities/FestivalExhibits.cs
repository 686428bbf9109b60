/*
 * Builds exhibits of the festival window, one for each page in a table and one without a page's
 * answer, and of the festival notice. A festival exhibit prepares the globals and sets the goals
 * before it opens the window; the callback then hands over the running events, the page's answer
 * if there is one, and the goals of the crown. The numbers in the table have to be among those
 * that Running lists.
 */
using ClientCore;

namespace Game;

/// <summary>The festival with each kind of its pages, and the notice of it.</summary>
public sealed class FestivalExhibits : IExhibits
{
    /// <summary>
    /// Rows are bare arrays of number, text, state and rewards, so their order matters. The counts
    /// in the texts are written by hand to fit the states: 5/5 stands with 0, 20/20 with 1, 23/50
    /// with 2.
    /// </summary>
    private const string Goals = """
        {"Desc":"Whatever you do during the festival, somebody has made a game of it.","Rewards":[
        [13,"Clear 5 stages (5/5)",0,[[0,8000]]],[14,"Clear 20 stages (20/20)",1,[[8,5,30010,3]]],[15,"Clear 50 stages (23/50)",2,[[1,20]]],
        [20,"Spend 50 diamonds (50/50)",0,[[0,10000]]],[48,"Fight 3 times in the arena (1/3)",2,[[0,8000]]]]}
        """;

    /// <summary>
    /// The outer GoalNum is how far the player is: 15 covers the goals of 5 and 12, with states 0
    /// and 1, but not 20 and 40, which have 2. Each row's key repeats its own GoalNum, so change
    /// both together.
    /// </summary>
    private const string Crown = """
        {"GoalNum":15,"Rewards":[[5,{"GoalNum":5,"Status":0,"Rewards":[[0,30000]]}],[12,{"GoalNum":12,"Status":1,"Rewards":[[1,60],[14,3]]}],
        [20,{"GoalNum":20,"Status":2,"Rewards":[[1,100]]}],[40,{"GoalNum":40,"Status":2,"Rewards":[[1,300],[25,2]]}]]}
        """;

    /// <summary>
    /// Each answer has fields of its own beside "Desc" and "Rewards". In 103 the rows differ by
    /// what was bought: the first is used up with 2 of 2, the others stand at 0 of 2.
    /// </summary>
    private static readonly (int ID, string Name, string Detail)[] pages =
    [
        (101, "stalls", """
            {"Desc":"What you find during the festival is welcome at the stalls.","Rewards":[
              [1,{"Status":1,"CanBuy":3,"Rewards":[[0,8000]],"Exchanges":[[8,5,30001,5]]}],
              [4,{"Status":0,"CanBuy":0,"Rewards":[[14,1]],"Exchanges":[[8,5,30003,5],[8,5,30002,5]]}]]}
            """),
        (102, "lanterns", """
            {"Desc":"Under each lantern lies a present.","Rewards":[
              [1,{"Status":0,"Rewards":[[0,10000],[8,6,1001001,5]]}],
              [2,{"Status":1,"Rewards":[[1,20]]}],
              [3,{"Status":2,"Rewards":[[8,5,30010,5]]}]]}
            """),
        (103, "bargains", """
            {"Desc":"Every day another bargain comes to the stalls.","CurDay":2,"Rewards":[
              [1,{"Price":20,"OriginalPrice":40,"BuyMax":2,"Bought":2,"Total":9,"Rewards":[[8,6,1001003,5]]}],
              [2,{"Price":30,"OriginalPrice":60,"BuyMax":2,"Bought":0,"Total":9,"Rewards":[[8,5,30010,10]]}],
              [3,{"Price":75,"OriginalPrice":150,"BuyMax":2,"Bought":0,"Total":9,"Rewards":[[15,1]]}]]}
            """),
        (104, "patrons", """
            {"Desc":"Whoever buys enough diamonds at one time gets a present.","TotalDay":2,"Rewards":[
              [1,{"Gems":[60],"Status":1,"Rewards":[[0,30000]]}],
              [2,{"Gems":[60],"Status":2,"Rewards":[[8,5,30010,10]]}],
              [3,{"Gems":[300],"Status":2,"Rewards":[[14,5],[1,30]]}]]}
            """),
    ];

    /// <summary>
    /// The first exhibit chooses 1061, which is no number in Running, and has no detail, so
    /// onGetActivityInfo isn't called for it.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Festival("", 1061),
        .. pages.Select(static page => Festival($" {page.Name}", page.ID, page.Detail)),
        LiveWindow.Exhibit("FestivalNoticeUI", static () => LiveWindow.WithTables(static () =>
        {
            Prepare();
            UIManager.Instance.OpenUIAsync("FestivalNoticeUI");
        })),
    ];

    private static Exhibit Festival(string name, int chosen, string? detail = null) => LiveWindow.Exhibit($"FestivalUI{name}", () => LiveWindow.WithTables(() =>
    {
        Prepare();
        // Called on the type and not on a window, so it can run before the window is opened.
        UGUI_FestivalUI.setFestivalTargetData(Goals);
        UIManager.Instance.Open(new UGUI_FestivalUI.Arguments { expectSelectActivityID = chosen }, (_, opened) =>
        {
            var window = (UGUI_FestivalUI)opened;
            window.onGetActivityList([.. Running]);
            if (detail is not null)
                window.onGetActivityInfo(chosen, detail);
            // Runs for each festival exhibit, whichever page is chosen.
            window.ShowGoals(109, Crown);
        });
    }));

    /// <summary>
    /// Builds new activities each time it is read, so the exhibits share none. Only 102 is marked
    /// as having a reward.
    /// </summary>
    private static IEnumerable<Activity> Running =>
        new[] { (101, "Festival Stalls"), (102, "Seven Lanterns"), (103, "Festival Bargains"), (104, "Patrons of the Festival"), (106, "Festival Games"), (109, "The Festival Crown") }
        .Select(static known => new Activity
        {
            ID = known.Item1, Name = known.Item2, HasReward = known.Item1 == 102,
            BeginTime = TimeInfo.Of(new DateTime(2027, 3, 1)), EndTime = TimeInfo.Of(new DateTime(2027, 3, 11))
        });

    private static void Prepare()
    {
        Global.player = new Player { Level = 18, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
    }
}
