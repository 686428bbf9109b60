namespace Game;

/// <summary>How a battle ends: the first decision stands. Where others go on after a defeat, the battle gets a new one.</summary>
public sealed class Ending
{
    /// <summary>None until the battle is decided.</summary>
    public bool? IsWon { get; private set; }

    /// <summary>Why it was lost, in a sentence; none when the heroes fell.</summary>
    public string? Reason { get; private set; }

    /// <summary>The victory is celebrated.</summary>
    public bool IsCelebrated { get; set; }

    /// <summary>Whoever asked for the battle knows.</summary>
    public bool IsReported { get; set; }

    public LastingQuestion Report { get; } = new();

    /// <returns>False when it was decided before.</returns>
    public bool Decide(bool isWon, string? reason = null)
    {
        if (IsWon is not null)
            return false;
        (IsWon, Reason) = (isWon, reason);
        return true;
    }
}
