/*
 * Opens the sign-in window on made-up data for two exhibits, one with day 17 as the current day
 * and one with no current day, after setting a sample player and a backdrop.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The calendar in the middle of a month, and when all was claimed.</summary>
public sealed class DailyExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => [SignIn("", 17), SignIn(" claimed", 0)];

    private static Exhibit SignIn(string name, int today) => LiveWindow.Exhibit($"SignUI{name}", () =>
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345, VipLevel = 2 };
        UIManager.Instance.MakeStanding("UIBackGround");
        // With today = 17, day 17 gets status 1, days 18 to 31 get 2, days 6 and 12 get 3, and the
        // rest 0. With today = 0 no day gets 1, and day 17 falls to 0.
        var days = Enumerable.Range(1, 31).Select(day => $$"""
            [{{day}},{"Status":{{(day == today ? 1 : day > 17 ? 2 : day % 6 == 0 ? 3 : 0)}},"Vip":{{(day % 4 == 2 ? 3 : 0)}},"Day":"{{day}}",
            "Rewards":[[{{(day % 3 == 0 ? "1,20" : "0,5000")}}]]}]
            """);
        UIManager.Instance.OpenUIAsync("SignUI", (_, window) => ((UGUI_SignUI)window).onGetActivityInfo(13, $$"""
            {"AccRewards":{"Day":14,"NextDay":14,"Status":{{(today > 0 ? 1 : 0)}},"Rewards":[[1,80],[0,20000]]},"Rewards":[{{string.Join(',', days)}}],"Price":20}
            """));
    });
}
