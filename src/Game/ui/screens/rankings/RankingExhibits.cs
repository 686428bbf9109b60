/*
 * Builds three views of the ranking window from made-up rows: a list of players, the details of
 * its first row, and the guilds. Each goes through Open, which sets up a player, opens the window
 * on the wanted list and then feeds it as an answer would.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The rankings, with some who are ahead.</summary>
public sealed class RankingExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("rankingUI", static () => LiveWindow.WithTables(static () => Open(RankSystem.RankType.RT_Level, static window =>
            window.UpdateCurPage(Json.Object(("selfRank", Json.Object(("rank", 4))), ("ranks", Json.Array(Enumerable.Range(0, 12).Select(Row)))))))),
        LiveWindow.Exhibit("rankingUI details", static () => LiveWindow.WithTables(static () => Open(RankSystem.RankType.RT_Level, static window =>
        {
            window.UpdateCurPage(Json.Object(("ranks", Json.Array(Enumerable.Range(0, 12).Select(Row)))));
            // The details are opened from a cell, so the list has to be filled before this.
            window.clickRankElement(window.mInfoScrollRect.Cells.First().Object.GetInChildren<rankingElementGrid>().First());
        }))),
        LiveWindow.Exhibit("rankingUI guilds", static () => LiveWindow.WithTables(static () => Open(RankSystem.RankType.RT_GuildLevel, static window =>
            window.OnGetGuildRankInfo(1, [.. Enumerable.Range(1, 8).Select(Guild)])))),
    ];

    /// <summary>
    /// The type must fit what fill delivers, since the window drops guilds while another list is
    /// shown. The player is set first because the rows compare themselves with it.
    /// </summary>
    private static void Open(RankSystem.RankType list, Action<UGUI_rankingUI> fill)
    {
        Global.player = new Player { Level = 36, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.Open(new UGUI_rankingUI.Arguments { sOpenRankType = list }, (_, window) =>
        {
            // Nobody is there whom it could ask.
            window.StopRoutines();
            fill((UGUI_rankingUI)window);
        });
    }

    /// <summary>
    /// Ranks start at 1, as the contribution is divided by them: rank 1 has 90,000 and rank 8 has
    /// 11,250.
    /// </summary>
    private static GuildSystem.GuildRankInfo Guild(int rank) => new()
    {
        Rank = rank, GuildLevel = 12 - rank, GuildContribution = 90_000 / rank, GuildHeadID = 100020 + rank, GuildName = "Harbour Watch", PresidentName = "HazelSwan",
    };

    /// <summary>
    /// Place 5 gets five heroes, the first written as "100007,5,6,55": id, quality, stars and
    /// level, as Rankings reads them.
    /// </summary>
    private static Json Row(int place) => Json.Object(
        ("n", $"Player {place + 1}"), ("l", 60 - place), ("g", place % 3 == 0 ? "" : "Salt Watch"), ("hi", 100021 + place % 3),
        ("t", string.Join(';', Enumerable.Range(0, 6 - place % 4).Select(member => $"{100007 + member},{place % 9},{1 + place % 6},{60 - place}"))));
}
