namespace Game;

/// <summary>Fights that nobody steers, seen through the camera of battles.</summary>
public sealed class TeamFightExhibits : IExhibits
{
    public const string Small = "Two teams";
    public const string Large = "Forty units";

    private static readonly string[] heroes = ["axe", "chunli", "doom", "clinkz", "nessarosollitchristmas"];
    private static readonly string[] monsters = ["brute", "mon_01", "treant", "archer", "shaman", "bandit", "wolf", "bones", "warlord", "mon_nvgui"];

    public IEnumerable<Exhibit> List(GalleryContent content)
    {
        var known = content.List("heroes", "").ToHashSet();
        return
        [
            new Exhibit("fight", Small, () => new TeamFight(Known(heroes), Known(monsters), 5, 1).Begin(content.Folder)),
            new Exhibit("fight", Large, () => new TeamFight(Known(heroes), Known(monsters), 20, 100).Begin(content.Folder)),
        ];

        string[] Known(string[] names) => [.. names.Where(known.Contains).Select(static name => "heroes/" + name)];
    }
}
