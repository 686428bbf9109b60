namespace Game;

/// <summary>Fights that nobody steers, seen through the camera of battles.</summary>
public sealed class TeamFightExhibits : IExhibits
{
    private static readonly string[] heroes = ["Axe", "Chunli", "Doom", "Clinkz", "NessaroSollitChristmas"];
    private static readonly string[] monsters = ["brute", "mon_01", "treant", "archer", "shaman", "bandit", "wolf", "bones", "warlord", "mon_nvgui"];

    /// <param name="size">How many fight on each side.</param>
    /// <param name="lives">How many times their own life they have.</param>
    public static TeamFight Fight(int size, int lives, bool hasNumbers) =>
        new([.. heroes.Select(static name => "heroes/" + name)], [.. monsters.Select(static name => "heroes/" + name)], size, lives) { HasNumbers = hasNumbers };

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        new Exhibit("fight", "Two teams", () => Fight(5, 1, hasNumbers: true).Begin(content.Folder)),
        new Exhibit("fight", "Forty units", () => Fight(20, 3, hasNumbers: true).Begin(content.Folder)),
    ];
}
