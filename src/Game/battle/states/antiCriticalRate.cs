namespace Game;

/// <summary>Makes critical hits rarer.</summary>
public class antiCriticalRate : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int mAntiNumber;
}
