namespace Engine;

/// <summary>One reason for game time to run slowly or not at all.</summary>
internal sealed class TimeHold(Component owner, double scale) : IDisposable
{
    private bool isReleased;

    public double Scale { get; } = scale;

    public bool IsKept => !isReleased && !owner.IsDestroyed && owner.Object.IsActive;

    public void Dispose() => isReleased = true;
}
