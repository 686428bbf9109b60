namespace Game;

/// <summary>
/// Sweeps that are asked for one after the other: the next one once the last was answered and its window has shown it. Whoever
/// presses again meanwhile begins nothing.
/// </summary>
internal sealed class SweepSeries
{
    private Action? ask;
    private bool isAwaited;

    /// <summary>Those that are still to be asked for.</summary>
    public int Left { get; private set; }

    public bool IsRunning => isAwaited || Left > 0;

    public void Begin(int times, Action sweep)
    {
        if (IsRunning)
            return;
        (Left, ask) = (times, sweep);
        GoOn();
    }

    /// <summary>An answer has come.</summary>
    public void Receive() => isAwaited = false;

    /// <summary>Asks for the next one.</summary>
    /// <returns>False when none is left, or an answer is still awaited.</returns>
    public bool GoOn()
    {
        if (isAwaited || Left == 0)
            return false;
        Left--;
        isAwaited = true;
        ask!();
        return true;
    }

    /// <summary>No more are asked for, and no answer comes any more.</summary>
    public void End() => (Left, isAwaited) = (0, false);
}
