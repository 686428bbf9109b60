namespace World;

/// <summary>
/// How players fight in the summit arena, and for what. What places and held places bring stands in the tables whose names begin
/// with "summitarena".
/// </summary>
public sealed class SummitRules : PlaceRules
{
    /// <summary>What one more attempt costs: the first of a day, the second, and so on.</summary>
    public List<int> AttemptPrices = [];

    /// <summary>The coins that a place brings every hour: from which place on, counted from 1, and how many.</summary>
    public SortedDictionary<int, int> Hourly = [];

    /// <summary>So many hours are kept for a player who doesn't come.</summary>
    public int MostHours;

    /// <summary>How many held places are rewarded in a day.</summary>
    public int Defences;

    public int HourlyAt(int place) => Hourly.LastOrDefault(from => from.Key <= place + 1).Value;
}
