using Engine;

namespace Game;

/// <summary>The rankings, with some who are ahead.</summary>
public sealed class RankingExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("rankingUI", static () => GameUpdate.Instance.Run(Open())),
    ];

    private static IEnumerator<Wait?> Open()
    {
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        Global.player = new ClientCore.Player { Level = 36, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("rankingUI", static (_, window) =>
        {
            // Nobody is there whom it could ask.
            window.StopRoutines();
            ((UGUI_rankingUI)window).UpdateCurPage(Json.Object(("selfRank", Json.Object(("rank", 4))), ("ranks", Json.Array(Enumerable.Range(0, 12).Select(Player)))));
        });
    }

    private static Json Player(int place) => Json.Object(
        ("n", $"Player {place + 1}"), ("l", 60 - place), ("g", place % 3 == 0 ? "" : "Salt Watch"), ("hi", 100021 + place % 3),
        ("t", string.Join(';', Enumerable.Range(0, 6 - place % 4).Select(member => $"{100007 + member},{place % 9},{1 + place % 6},{60 - place}"))));
}
