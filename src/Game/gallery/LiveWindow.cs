using Engine;

namespace Game;

/// <summary>Windows as the game opens them, with something in them.</summary>
public static class LiveWindow
{
    /// <param name="show">Fills what the window reads and opens it.</param>
    public static Exhibit Exhibit(string name, Action show) => new("window", name, () =>
    {
        Prepare(Runtime.Current, Path.Combine(AppContext.BaseDirectory, "content"));
        show();
    });

    /// <summary>Makes the game's classes and content known to a runtime.</summary>
    /// <param name="content">The folder with the packages.</param>
    public static void Prepare(Runtime runtime, string content)
    {
        runtime.Single<Kinds>().AddClasses(typeof(LiveWindow).Assembly);
        runtime.Single<Packages>().AddFolder(content);
    }
}
