namespace Engine;

/// <summary>How a movement spreads over its time.</summary>
public enum Easing
{
    Linear,
    In,
    Out,
    InOut,
    BounceIn,
    BounceOut,
}
