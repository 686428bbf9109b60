using Engine;

namespace Game;

/// <summary>All windows as their templates describe them, before the game fills them.</summary>
public sealed class WindowExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("ui")
        .Where(name => content.ReadNodes($"ui/{name}.txt")!.Any(static n => n.Kind == "window"))
        .Select(name => new Exhibit("window", name, () => Show(content, name)));

    private static void Show(GalleryContent content, string name)
    {
        var runtime = Runtime.Current;
        runtime.Single<Pictures>().Source = content;
        var template = new TemplateReader(runtime, path => content.ReadNodes(path + ".txt")).Read("ui/" + name);
        template!.Clone(CanvasRoot.Current.Object).SetActive(true);
    }
}
