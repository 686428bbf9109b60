namespace Game;

/// <summary>Lets the unit gain life from its blows.</summary>
public class stealLife : StateBase
{
    /// <summary>Per 10,000 of the damage dealt.</summary>
    public int StateEffect { get; protected set; }
}
