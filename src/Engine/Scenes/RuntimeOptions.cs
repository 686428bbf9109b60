namespace Engine;

/// <summary>What a runtime is handed from outside.</summary>
public sealed record RuntimeOptions
{
    public int Seed { get; init; } = Environment.TickCount;

    /// <summary>Where chance comes from; none makes a source of the seed.</summary>
    public Random? Random { get; init; }

    /// <summary>Lets failures of game code through instead of logging them. Tests want that.</summary>
    public bool FailFast { get; init; }

    /// <summary>Where the game keeps its files; none keeps them for as long as the runtime lives.</summary>
    public string? DataFolder { get; init; }

    /// <summary>When the wall clock starts that then keeps step with the frames; none follows the machine's.</summary>
    public DateTimeOffset? StartTime { get; init; }
}
