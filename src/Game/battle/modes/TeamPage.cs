namespace Game;

/// <summary>What is peculiar to the page on which the player puts a team together for an errand.</summary>
/// <param name="Places">How many heroes it has room for.</param>
/// <param name="Button">What stands on its button; swords without it.</param>
/// <param name="Front">What stands at the first places.</param>
/// <param name="Middle">What stands at those behind them.</param>
public sealed record TeamPage(int Places = 3, string Button = "", string Front = "", string Middle = "")
{
    /// <summary>Somebody must stand in the first place, whom the player steers.</summary>
    public bool NeedsLeader { get; init; } = true;

    /// <summary>What whoever leaves places empty is told; none where they may.</summary>
    public string? TooFew { get; init; }

    /// <summary>Heroes who work in a mine can't come, and strong ones find more.</summary>
    public bool IsForMine { get; init; }
}
