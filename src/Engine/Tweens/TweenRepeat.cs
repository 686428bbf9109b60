namespace Engine;

/// <summary>What a tween does at its end.</summary>
public enum TweenRepeat
{
    Once,

    /// <summary>Begins again at the start.</summary>
    Loop,

    /// <summary>Goes back and forth.</summary>
    PingPong,
}
