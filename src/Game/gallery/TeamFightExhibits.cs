namespace Game;

/// <summary>Fights that nobody steers, seen through the camera of battles.</summary>
public sealed class TeamFightExhibits : IExhibits
{
    public const string Small = "Two teams";
    public const string Large = "Forty units";

    public IEnumerable<Exhibit> List(GalleryContent content)
    {
        string[] models = [.. content.List("heroes", "").Select(static name => "heroes/" + name)];
        return
        [
            new Exhibit("fight", Small, () => new TeamFight(models, 5, 8).Begin(content.Folder)),
            new Exhibit("fight", Large, () => new TeamFight(models, 20, 100).Begin(content.Folder)),
        ];
    }
}
