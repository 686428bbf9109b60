namespace Game;

/// <summary>What the steps of the first battle wait for.</summary>
[Flags]
public enum GuideFightEvent
{
    /// <summary>The step before leads on by itself.</summary>
    None = 0,

    /// <summary>The player has read what was said.</summary>
    TalkOver = 1,

    /// <summary>The last enemy of a wave has fallen.</summary>
    WaveFallen = 2,

    /// <summary>The boss has lost enough of her life.</summary>
    BossWounded = 4,

    /// <summary>The player's hero has cast his ultimate.</summary>
    UltimateCast = 8,

    /// <summary>The player has taken another hero.</summary>
    HeroTaken = 16,
}
