using Engine;

namespace Game;

/// <summary>All windows as their templates describe them, before the game fills them.</summary>
public sealed class WindowExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("ui", "")
        .Where(name => NodeReader.Read(content.Read($"ui/{name}.txt")!, name).Any(static n => n.Kind == "window"))
        .Select(name => new Exhibit("window", name, () => Show(content, name)));

    private static void Show(GalleryContent content, string name)
    {
        var runtime = Runtime.Current;
        runtime.Single<Kinds>().AddClasses(typeof(WindowExhibits).Assembly);
        var packages = runtime.Single<Packages>();
        packages.AddFolder(content.Folder);
        packages.Resource<SceneObject>("ui/" + name)?.Clone(CanvasRoot.Current.Object);
    }
}
