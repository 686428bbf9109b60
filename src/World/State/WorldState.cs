namespace World;

/// <summary>What the world itself remembers, beside its players and what these share.</summary>
public sealed class WorldState
{
    /// <summary>Orders, mails and battles are numbered through.</summary>
    public int LastNumber;

    /// <summary>The game server's port the last time.</summary>
    public int Port;

    /// <summary>The same of the web interface.</summary>
    public int WebPort;

    /// <summary>When the world was last awake.</summary>
    public DateTimeOffset Now;

    /// <summary>The day on which somebody came here first. Its people grow from then on.</summary>
    public DateOnly FirstDay;

    /// <summary>The last round of each star draw whose winners have been told.</summary>
    public Dictionary<int, int> EndedRounds = [];

    /// <summary>The day whose events are not over yet.</summary>
    public DateOnly EventDay;

    /// <summary>The long sleeps of late. Any of them may have been a clock that jumped ahead.</summary>
    public List<Sleep> Sleeps = [];

    /// <summary>The steps back that the clock has neither taken back nor caught up on, the last one at the end.</summary>
    public List<StepBack> StepsBack = [];

    public sealed record Sleep(DateTimeOffset From, DateTimeOffset Until)
    {
        public TimeSpan Length => Until - From;
    }

    /// <param name="To">What the clock said after it.</param>
    /// <param name="By">How far times have moved.</param>
    /// <param name="Days">How far days have moved.</param>
    /// <param name="Since">What was earlier has stayed; not set when all has moved.</param>
    /// <param name="KeepsAge">Whether the first day has moved.</param>
    public sealed record StepBack(DateTimeOffset To, TimeSpan By, int Days, DateTimeOffset Since, bool KeepsAge);
}
