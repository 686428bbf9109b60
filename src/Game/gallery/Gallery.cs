namespace Game;

/// <summary>Everything that can be opened by name without playing up to it.</summary>
public sealed class Gallery(GalleryContent content)
{
    public IReadOnlyList<Exhibit> Exhibits { get; } =
    [
        .. typeof(Gallery).Assembly.GetTypes()
            .Where(static t => t.IsClass && t.IsAssignableTo(typeof(IExhibits)))
            .OrderBy(static t => t == typeof(WindowExhibits))
            .Select(static t => (IExhibits)Activator.CreateInstance(t)!)
            .SelectMany(e => e.List(content))
            .DistinctBy(static e => e.ToString())
            .OrderBy(static e => e.Kind, StringComparer.Ordinal).ThenBy(static e => e.Name, StringComparer.OrdinalIgnoreCase),
    ];

    /// <summary>The exhibit of that name in any case, else the first one whose name holds it.</summary>
    public Exhibit? Find(string name) =>
        Exhibits.FirstOrDefault(e => e.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? Exhibits.FirstOrDefault(e => e.ToString().Contains(name, StringComparison.OrdinalIgnoreCase));
}
