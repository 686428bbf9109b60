namespace Game;

/// <summary>Weakens heals.</summary>
public class reduceHeal : StateBase
{
    /// <summary>The fraction by which they are lowered.</summary>
    public float StateEffect { get; protected set; }

    /// <param name="stateEffect">Per 10,000.</param>
    public void setState(float stateEffect, float stateTime)
    {
    }
}
