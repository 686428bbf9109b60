namespace Desktop;

/// <summary>Finds the presses that the screen told of and the library never shows, because they were shorter than a look.</summary>
internal sealed class MissedPresses
{
    /// <summary>Seconds for which a press may still show: whoever manages the windows can hold it back for a moment.</summary>
    public const double Patience = 0.1;

    private int missing;
    private double last;
    private bool wasOver = true;

    /// <summary>What was heard so far counts no more.</summary>
    public void Forget() => missing = 0;

    /// <param name="heard">How many the screen has told of since the last look, in other windows, too.</param>
    /// <param name="isOver">Whether the mouse is over the game now, and no other window between them.</param>
    /// <param name="isShown">Whether the library shows one now.</param>
    /// <returns>True when one was missed.</returns>
    public bool Look(int heard, bool isOver, bool isShown, double now)
    {
        // A window that was closed by the press is gone by now.
        if (!isOver || !wasOver)
            heard = 0;
        wasOver = isOver;
        if (heard > 0 || isShown)
            last = now;
        missing += heard - (isShown ? 1 : 0);
        if (now - last < Patience)
            return false;
        var isMissed = missing > 0;
        missing = Math.Max(0, missing - 1);
        return isMissed;
    }
}
