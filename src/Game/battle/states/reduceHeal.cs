namespace Game;

/// <summary>Weakens heals.</summary>
public class reduceHeal : StateBase
{
    /// <summary>The fraction by which they are lowered.</summary>
    public float StateEffect { get; private set; }

    /// <param name="stateEffect">Per 10,000; a negative number strengthens them.</param>
    public void setState(float stateEffect, float stateTime)
    {
        StateEffect = stateEffect / 10000;
        Begin(StateKind.Debuff, stateTime);
    }
}
