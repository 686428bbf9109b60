using Engine;

namespace Game;

/// <summary>The pauses between attempts at something that fails: each is twice as long as the one before.</summary>
/// <param name="first">Seconds of the shortest one.</param>
public sealed class Backoff(double first = 1)
{
    private const double Longest = 60;

    private double? next;

    /// <summary>To wait for after a failure.</summary>
    public Wait AfterFailure()
    {
        var seconds = next ?? first;
        next = Math.Min(seconds * 2, Longest);
        return Wait.RealSeconds(seconds);
    }

    /// <summary>Begins with short pauses again.</summary>
    public void Succeeded() => next = null;
}
