using System.Runtime.InteropServices;

namespace World;

/// <summary>Hears when the program is told from outside to end, with Ctrl+C or by a system that shuts down. Told again, it is over at once.</summary>
public sealed class Ending : IDisposable
{
    private readonly ManualResetEventSlim told = new();
    private readonly PosixSignalRegistration interrupted;
    private readonly PosixSignalRegistration terminated;

    public Ending()
    {
        interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Hear);
        terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Hear);
    }

    public bool IsNear => told.IsSet;

    public void Wait() => told.Wait();

    public void Dispose()
    {
        interrupted.Dispose();
        terminated.Dispose();
        told.Dispose();
    }

    private void Hear(PosixSignalContext signal)
    {
        signal.Cancel = !told.IsSet;
        told.Set();
    }
}
