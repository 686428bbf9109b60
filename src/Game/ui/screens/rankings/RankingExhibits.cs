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
        UIManager.Instance.OpenUIAsync("rankingUI", static (_, window) => ((UGUI_rankingUI)window).UpdateCurPage(Json.Object(
            ("selfRank", Json.Object(("rank", 4))),
            ("ranks", Json.Array([.. Enumerable.Range(0, 12).Select(static i => Json.Object(("n", $"Player {i + 1}"), ("l", 60 - i), ("g", i % 3 == 0 ? "" : "Salt Watch"), ("hi", 100021 + i % 3),
                ("t", string.Join(';', Enumerable.Range(0, 6 - i % 4).Select(member => $"{100001 + member},{i % 9},{1 + i % 6},{60 - i}")))))])))));
    }
}
