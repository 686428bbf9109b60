namespace World;

/// <summary>A round of a game of the fair, as a player has played it.</summary>
public class FairRound
{
    public int Number;
    public int Tries;

    /// <summary>The chests that were opened, by their tries, or what was bought once.</summary>
    public HashSet<int> Taken = [];
}
