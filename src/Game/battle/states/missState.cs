namespace Game;

/// <summary>Makes blows miss more often.</summary>
public class missState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int Effect { get; protected set; }
}
