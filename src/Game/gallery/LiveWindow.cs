using Engine;

namespace Game;

/// <summary>Windows as the game opens them, with something in them.</summary>
public static class LiveWindow
{
    /// <param name="name">The window's own name, for others of the same window with a word behind it.</param>
    /// <param name="show">Fills what the window reads and opens it.</param>
    public static Exhibit Exhibit(string name, Action show) => new("window", name, () =>
    {
        var runtime = Runtime.Current;
        Prepare(runtime, Path.Combine(AppContext.BaseDirectory, "content"));
        AddGround(runtime);
        UIManager.Instance.MakeStanding("TouchUI");
        show();
    });

    /// <summary>Makes the game's classes and content known to a runtime.</summary>
    /// <param name="content">The folder with the packages.</param>
    public static void Prepare(Runtime runtime, string content)
    {
        GameContent.Open(content);
        GameContent.ReadLibraries();
    }

    /// <summary>For windows that read the game's tables: shows them once these are there.</summary>
    public static void WithTables(Action show)
    {
        GameUpdate.Instance.Run(Show());

        IEnumerator<Wait?> Show()
        {
            for (var steps = LoadTables(); steps.MoveNext();)
                yield return steps.Current;
            show();
        }
    }

    /// <summary>Loads what is still missing of the game's tables.</summary>
    public static IEnumerator<Wait?> LoadTables()
    {
        for (var steps = Global.loadSettings(); !Global.settingsLoaded && steps.MoveNext();)
            yield return steps.Current;
    }

    private static void AddGround(Runtime runtime)
    {
        var ground = new SceneObject("ground", CanvasRoot.Current.Object);
        ground.Add(new Canvas { SortingOrder = -1000 });
        ground.Add(new Image { Picture = runtime.Single<Pictures>().Find("LoadingImg/0") });
        ground.Get<Rect>()!.Fill();
    }
}
