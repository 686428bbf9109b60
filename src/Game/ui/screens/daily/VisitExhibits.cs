/*
 * Lists activity windows for the gallery, each filled with a canned server answer. The two centre
 * pages are built by CentreExhibits.Centre; the others go through Show, which prepares a player
 * and a background, opens the window and hands it the JSON once it is there. The rewards and rows
 * of days are spliced into that JSON as text.
 */
using ClientCore;

namespace Game;

/// <summary>What a short visit brings: chests for time and top-ups, packs of the day, goals of the first week.</summary>
public sealed class VisitExhibits : IExhibits
{
    /// <summary>
    /// Goes into the answers below without quotes, so it must stay one complete JSON array.
    /// </summary>
    private const string Things = "[[0,10000],[8,6,1001001,5],[15,1]]";

    private static readonly string packs = $$"""
        {"Rewards":[
        {"GiftId":1,"GiftType":0,"GiftNum":1,"GiftMaxNum":2,"GiftName":"Breakfast","VipLevel":0,"Price":20,"ProductId":"","GiftStatus":0,"Rewards":[[3,60]]},
        {"GiftId":2,"GiftType":1,"GiftNum":3,"GiftMaxNum":3,"GiftName":"Smith's Box","VipLevel":0,"Price":90,"ProductId":"","GiftStatus":-1,"Rewards":{{Things}}},
        {"GiftId":3,"GiftType":2,"GiftNum":0,"GiftMaxNum":2,"GiftName":"Invitations","VipLevel":2,"Price":400,"ProductId":"pack","GiftStatus":1,"Rewards":{{Things}}}]}
        """;

    /// <summary>
    /// The samples mix states on purpose of variety: with 2000 seconds online, the chests for 600
    /// and 1800 have Status 2 and 1, and those from 3600 on have 0.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        CentreExhibits.Centre(" daily top-up", 58, $$"""{"CurGems":60,"Rewards":[[50,5,[{{Days(1)}}]],[250,5,[{{Days(3)}}]]]}"""),
        CentreExhibits.Centre(" daily bargains", 70, packs),
        Show("OnlineReward", 33, $$"""
            {"Online":2000,"AllGot":false,"Rewards":[{"Time":600,"Status":2,"Rewards":{{Things}}},{"Time":1800,"Status":1,"Rewards":{{Things}}},
            {"Time":3600,"Status":0,"Rewards":{{Things}}},{"Time":5400,"Status":0,"Rewards":{{Things}}},{"Time":7200,"Status":0,"Rewards":{{Things}}}]}
            """),
        Show("SevenDaysGoalUI", 22, $$"""
            {"CurDay":1,"Rewards":{"0":{"25":[[100,"Reach level 6",0,{{Things}},6,6],[101,"Reach level 7",1,{{Things}},7,7],[102,"Reach level 8",2,{{Things}},7,8]],
            "1":[[110,"Clear 3 stages",2,{{Things}},1,3]],"16":[]},
            "1":{"0":[[200,"Enhance equipment by 5 levels",0,{{Things}},5,5],[201,"Enhance equipment by 15 levels",1,{{Things}},15,15],[202,"Enhance equipment by 30 levels",2,{{Things}},18,30]],
            "4":[],"20":[[220,"Buy 1 things in the shop",1,{{Things}},1,1]]} },
            "CurReward":[[15,2]],"NextReward":[],"LastReward":[],"AllFinishedNum":9,"AllNum":15}
            """),
    ];

    /// <summary>
    /// Days before next get Status 0, next itself 1 and later ones 2. Days(3) gives 0, 0, 1, 2, 2
    /// for days 1 to 5; Days(1) gives 1 and then only 2.
    /// </summary>
    private static string Days(int next) => string.Join(',', Enumerable.Range(1, 5).Select(day =>
        $$"""{"Day":{{day}},"Status":{{(day < next ? 0 : day == next ? 1 : 2)}},"Rewards":{{Things}} }"""));

    private static Exhibit Show(string window, int id, string json) => LiveWindow.Exhibit(window, () => LiveWindow.WithTables(() =>
    {
        // Set before the window opens, so that code reading Global.player finds these values and
        // not those of another exhibit.
        Global.player = new Player { Level = 12, Gold = 20000, Gems = 500 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync(window, (_, opened) => ((ActivityWindow)opened).onGetActivityInfo(id, json));
    }));
}
