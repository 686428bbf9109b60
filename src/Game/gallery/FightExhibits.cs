namespace Game;

/// <summary>Every unit that can fight, showing all that it can do to dummies around it.</summary>
public sealed class FightExhibits : IExhibits
{
    /// <summary>It lies among the units, because battles take it from where they take them.</summary>
    private const string Chest = "Chest";

    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("heroes", "").Where(static name => !name.Equals(Chest, StringComparison.OrdinalIgnoreCase))
        .Select(name => new Exhibit("unit", name + " fights", () => Sparring.Begin(content.Folder, name)));
}
