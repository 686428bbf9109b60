namespace Bench;

/// <summary>Draws who fights whom: three against three.</summary>
public static class MixedTeams
{
    private const int Size = 3;

    /// <summary>Fights among the same heroes, in which everybody takes part equally often.</summary>
    /// <param name="fights">For each hero.</param>
    /// <returns>The two teams of each fight, one behind the other.</returns>
    public static IEnumerable<int[]> Among(IEnumerable<int> heroes, int fights, int seed)
    {
        Random random = new(seed);
        var counts = heroes.ToDictionary(static hero => hero, static _ => 0);
        while (counts.Values.Min() < fights)
        {
            int[] teams = [.. counts.OrderBy(static hero => hero.Value).ThenBy(_ => random.Next()).Take(2 * Size).Select(static hero => hero.Key)];
            random.Shuffle(teams);
            foreach (var hero in teams)
                counts[hero]++;
            yield return teams;
        }
    }

    /// <summary>Fights of some heroes against others.</summary>
    /// <inheritdoc cref="Among"/>
    public static IEnumerable<int[]> Between(IReadOnlyList<int> first, IReadOnlyList<int> second, int fights, int seed)
    {
        Random random = new(seed);
        return Enumerable.Range(0, fights).Select(_ => (int[])[.. Team(first), .. Team(second)]);

        IEnumerable<int> Team(IEnumerable<int> heroes) => heroes.OrderBy(_ => random.Next()).Take(Size);
    }
}
