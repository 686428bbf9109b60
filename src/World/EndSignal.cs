using System.Runtime.InteropServices;

namespace World;

/// <summary>
/// Tells the program from outside to end: with Ctrl+C, with the terminal that it was started in, or with the whole system. So it
/// can put everything away first; a second Ctrl+C ends it at once.
/// </summary>
public sealed class EndSignal : IDisposable
{
    private readonly ManualResetEventSlim given = new();
    private readonly PosixSignalRegistration[] signals;

    public EndSignal() =>
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Hear))];

    public bool IsGiven => given.IsSet;

    public void Wait() => given.Wait();

    public void Dispose()
    {
        // Windows waits here until Hear has returned.
        if (OperatingSystem.IsWindows() && IsGiven)
            return;
        foreach (var signal in signals)
            signal.Dispose();
        given.Dispose();
    }

    private void Hear(PosixSignalContext signal)
    {
        // A closed terminal tells it twice, by itself and through its shell.
        signal.Cancel = !given.IsSet || signal.Signal != PosixSignal.SIGINT;
        given.Set();

        // Where the terminal or the whole system ends, Windows gives the program some seconds, but only until this returns.
        if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT)
            Thread.Sleep(Timeout.Infinite);
    }
}
