namespace Game;

/// <summary>Changes how long skills rest.</summary>
public class ArcaneAura : StateBase
{
    /// <summary>The factor on the time that a skill rests.</summary>
    public float mPercent => 1;
}
