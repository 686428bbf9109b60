namespace Game;

/// <summary>Fights that nobody steers, seen through the camera of battles.</summary>
public sealed class TeamFightExhibits : IExhibits
{
    private static readonly string[] heroes = Models("Axe", "Chunli", "Doom", "Clinkz", "NessaroSollitChristmas");
    private static readonly string[] monsters =
        Models("brute", "bear", "mon_01", "treant", "archer", "shaman", "bandit", "wolf", "bones", "warlord", "mon_nvgui");

    /// <param name="size">How many fight on each side.</param>
    /// <param name="lives">How many times their own life they have.</param>
    public static TeamFight Fight(int size, int lives, bool hasNumbers) =>
        new(heroes, monsters, size, lives) { HasNumbers = hasNumbers };

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        new Exhibit("fight", "Two teams", () => Fight(5, 1, hasNumbers: true).Begin(content.Folder)),
        new Exhibit("fight", "Forty units", () => Fight(20, 3, hasNumbers: true).Begin(content.Folder)),
    ];

    private static string[] Models(params string[] names) => [.. names.Select(static name => "heroes/" + name)];
}
