using ClientCore;

namespace World.Tests;

/// <summary>Tries the world through the client of one player.</summary>
public abstract class PlayerTests : IDisposable
{
    protected PlayerTests()
    {
        client = run.SignIn();
        me = run.World.ResidentOf("me");
    }

    protected WorldRun run { get; } = new();

    protected Client client { get; }

    protected Resident me { get; }

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Sends a request and waits for its reply.</summary>
    protected T Ask<T>(Func<bool> request) where T : Reply => run.Ask<T>(client, request);
}
