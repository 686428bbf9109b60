namespace Game;

/// <summary>Makes blows land more often.</summary>
public class hitRateState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int Effect { get; protected set; }
}
