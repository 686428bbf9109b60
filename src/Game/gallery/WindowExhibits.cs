/*
 * Offers an exhibit for each "ui" text in which some node is a window.
 */
using Engine;

namespace Game;

/// <summary>All windows that nobody filled for the gallery, as they open without data.</summary>
public sealed class WindowExhibits : IExhibits
{
    /// <summary>
    /// Finds a window's declared spelling whatever the case of its text's name; names that differ
    /// only in case would throw here.
    /// </summary>
    private static readonly Dictionary<string, string> names =
        Windows.All.ToDictionary(static w => w.Name, static w => w.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Names without a declared window are cloned straight onto the canvas, if the resource exists.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("ui", "")
        .Where(name => NodeReader.Read(content.Read($"ui/{name}.txt")!, name).Any(static n => n.Kind == "window"))
        .Select(static name => names.TryGetValue(name, out var window)
            ? LiveWindow.Exhibit(window, () => UIManager.Instance.OpenUIAsync(window))
            : LiveWindow.Exhibit(name, () => Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/" + name)?.Clone(CanvasRoot.Current.Object)));
}
