namespace Game;

/// <summary>Every unit that can fight, so not the chest, showing all that it can do to dummies around it.</summary>
public sealed class FightExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("heroes", "")
        .Where(static name => name != "chest")
        .Select(name => new Exhibit("unit", name + " fights", () => Sparring.Begin(content.Folder, name)));
}
