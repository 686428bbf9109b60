using ClientCore;

namespace World;

/// <summary>The slot machine as the player has left it.</summary>
public sealed class SlotRound : FairRound
{
    /// <summary>The grand rewards to choose from.</summary>
    public List<List<Reward>> Offers = [];

    /// <summary>The place of the chosen one among them; -1 for none.</summary>
    public int Chosen = -1;

    /// <summary>The symbols that the reels show, as long as the player has not claimed what they pay.</summary>
    public List<string> Reels = [];

    /// <summary>How often this result was changed.</summary>
    public int Changes;
}
