using ClientCore;

namespace World;

/// <summary>What a player has done in the present round of the city's search.</summary>
public sealed class SearchLife
{
    public int Round = -1;

    /// <summary>Since when the next ticket has been on its way.</summary>
    public DateTimeOffset TicketSince;

    /// <summary>The bases that are being searched or were, until their finds are taken.</summary>
    public Dictionary<int, Party> Parties = [];

    /// <summary>How much of each task is done, and those that were claimed.</summary>
    public Dictionary<int, int> Done = [];
    public HashSet<int> Tasks = [];

    /// <summary>The levels whose rewards were claimed.</summary>
    public HashSet<int> Levels = [];

    /// <summary>Heroes on their way through a base.</summary>
    public sealed class Party
    {
        public DateTimeOffset Until;
        public List<Card.MetaData> Heroes = [];
    }
}
