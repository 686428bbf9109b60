namespace Game;

// The opponent in the summit arena, and the rounds against them.
public sealed partial class ArenaManager
{
    /// <summary>The opponent's place.</summary>
    public int mSummitIndex { get; set; } = -1;

    public string mSummitChallengerUUID { get; set; } = "";

    /// <summary>True for a round that was won.</summary>
    public List<bool> mSummitRoundResult { get; } = [];
}
