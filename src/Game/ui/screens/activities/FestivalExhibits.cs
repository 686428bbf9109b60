using ClientCore;

namespace Game;

/// <summary>The festival with goals on show, and the notice of it.</summary>
public sealed class FestivalExhibits : IExhibits
{
    private const string Goals = """
        {"Desc":"Whatever you do during the festival, somebody has made a game of it.","Rewards":[
        [13,"Clear 5 stages (5/5)",0,[[0,8000]]],[14,"Clear 20 stages (20/20)",1,[[8,5,30010,3]]],[15,"Clear 50 stages (23/50)",2,[[1,20]]],
        [20,"Spend 50 diamonds (50/50)",0,[[0,10000]]],[48,"Fight 3 times in the arena (1/3)",2,[[0,8000]]]]}
        """;

    private const string Crown = """
        {"GoalNum":15,"Rewards":[[5,{"GoalNum":5,"Status":0,"Rewards":[[0,30000]]}],[12,{"GoalNum":12,"Status":1,"Rewards":[[1,60],[14,3]]}],
        [20,{"GoalNum":20,"Status":2,"Rewards":[[1,100]]}],[40,{"GoalNum":40,"Status":2,"Rewards":[[1,300],[25,2]]}]]}
        """;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("FestivalUI", static () => LiveWindow.WithTables(static () =>
        {
            Prepare();
            UGUI_FestivalUI.setFestivalTargetData(Goals);
            UIManager.Instance.Open(new UGUI_FestivalUI.Arguments { expectSelectActivityID = 1061 }, static (_, opened) =>
            {
                var window = (UGUI_FestivalUI)opened;
                window.onGetActivityList([.. Running]);
                window.ShowGoals(106, Goals);
                window.ShowGoals(109, Crown);
            });
        })),
        LiveWindow.Exhibit("FestivalNoticeUI", static () => LiveWindow.WithTables(static () =>
        {
            Prepare();
            UIManager.Instance.OpenUIAsync("FestivalNoticeUI");
        })),
    ];

    private static IEnumerable<Activity> Running => new[] { (101, "Festival Stalls"), (102, "Ten Lanterns"), (104, "Patrons of the Festival"), (106, "Festival Games"), (109, "The Festival Crown") }
        .Select(static known => new Activity { ID = known.Item1, Name = known.Item2, HasReward = known.Item1 == 102, BeginTime = TimeInfo.Of(new DateTime(2027, 3, 1)), EndTime = TimeInfo.Of(new DateTime(2027, 3, 11)) });

    private static void Prepare()
    {
        Global.player = new Player { Level = 18, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
    }
}
