namespace Game;

/// <summary>Makes blows miss.</summary>
public class BlingdingState : StateBase
{
    /// <summary>How often, per 10,000.</summary>
    public int mBlingdingNumber;
}
