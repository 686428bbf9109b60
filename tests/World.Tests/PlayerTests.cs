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

    /// <summary>To a day of the next round of an event.</summary>
    protected void GoTo(string name, int day = 1)
    {
        Assert.Equal("ok", run.World.Commands.Run($"until {name}"));
        for (; day > 1; day--)
            run.World.Commands.Run("next-day");
    }

    /// <summary>Sends a request and waits for its reply.</summary>
    protected T Ask<T>(Func<bool> request) where T : Reply => run.Ask<T>(client, request);
}
