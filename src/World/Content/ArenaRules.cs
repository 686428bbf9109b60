using ClientCore;

namespace World;

/// <summary>How often players fight in the arena, and for what. What places bring each morning is the table "arenarank".</summary>
public sealed class ArenaRules : PlaceRules
{
    /// <summary>What rivals use of their strength, in percent, against whoever has never won.</summary>
    public int ForBeginners = 100;

    public List<Reward> Victory = [];
    public List<Reward> Defeat = [];

    /// <summary>What each place is worth that nobody has ever brought the player: from which place on, counted from 1, and how many diamonds.</summary>
    public SortedDictionary<int, int> BestPlaces = [];

    /// <summary>The diamonds for a climb to a place never reached before.</summary>
    public int WorthOf(int newBest, int oldBest) =>
        Enumerable.Range(newBest + 1, Math.Max(0, oldBest - newBest)).Sum(place => BestPlaces.LastOrDefault(from => from.Key <= place).Value);
}
