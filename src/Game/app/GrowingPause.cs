using Engine;

namespace Game;

/// <summary>The pauses between attempts at something that fails: each is twice as long as the one before.</summary>
public sealed class GrowingPause
{
    private const double Longest = 60;

    private double next = 1;

    /// <summary>To wait for after a failure.</summary>
    public Wait AfterFailure()
    {
        var wait = Wait.RealSeconds(next);
        next = Math.Min(next * 2, Longest);
        return wait;
    }

    /// <summary>Begins with short pauses again.</summary>
    public void Succeeded() => next = 1;
}
