using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Three teams of up to six heroes by their ids, −1 for an empty place. Those of the last attack are kept in a file of the player's:
/// a line a team, with bars between the ids.
/// </summary>
public sealed class SummitTeams
{
    public const int Places = 6;
    private const int Nobody = -1;

    private readonly int[][] teams = [.. Enumerable.Range(0, SummitArena.MAX_TEAM_NUM).Select(static _ => Enumerable.Repeat(Nobody, Places).ToArray())];

    /// <param name="text">What <see cref="ToString"/> gave; whatever is missing or no number is an empty place.</param>
    public SummitTeams(string text = "")
    {
        foreach (var (team, line) in text.Replace("\r", "").Split('\n').Take(teams.Length).Index())
        {
            foreach (var (place, item) in line.Split('|').Take(Places).Index())
                teams[team][place] = int.TryParse(item, CultureInfo.InvariantCulture, out var id) ? id : Nobody;
        }
    }

    public SummitTeams(IEnumerable<Team> known)
    {
        foreach (var (team, heroes) in known.Take(teams.Length).Index())
        {
            foreach (var (place, hero) in heroes.Cards.Take(Places).Index())
                teams[team][place] = hero.ID;
        }
    }

    private static string Path => $"{Utils.GetDocumentPath()}FeedingBattleTeam_{DataFolder.NameFor(Global.player?.UUID ?? "")}.txt";

    public bool IsComplete => teams.All(static team => team.Any(static id => id != Nobody));

    public int this[int team, int place]
    {
        get => teams[team][place];
        set => teams[team][place] = value;
    }

    /// <summary>The teams of the last attack.</summary>
    public static SummitTeams Load() => new(PlayerFile.ReadAt(Path) ?? "");

    public void Save() => PlayerFile.WriteAt(Path, ToString());

    /// <summary>The first team with a hero; −1 for none.</summary>
    public int TeamOf(int hero) => Array.FindIndex(teams, team => team.Contains(hero));

    /// <summary>The ids of each team, without its empty places.</summary>
    public List<List<int>> ToLists() => [.. teams.Select(static team => team.Where(static id => id != Nobody).ToList())];

    public override string ToString() => string.Concat(teams.Select(static team => string.Join('|', team) + "\n"));
}
