using Engine;

namespace Game;

/// <summary>What a unit shoots with its common attacks.</summary>
/// <param name="Template">The shot.</param>
/// <param name="From">The place on the model that it leaves from.</param>
/// <param name="Impact">Shown where it arrives, unless it misses.</param>
public sealed record Shot(SceneObject Template, SceneObject From, SceneObject? Impact)
{
    /// <summary>Ten times the way of one physics step.</summary>
    public float Speed { get; init; } = 7;

    /// <summary>The factor on what a common blow deals.</summary>
    public float Share { get; init; } = 1;

    /// <summary>The name under which it rests afterwards, when it does not look like the common shots.</summary>
    public string? Pool { get; init; }

    public bool DamagesTowers { get; init; } = true;

    /// <summary>Lets the passive skills act that common attacks set off.</summary>
    public bool SetsOffPassives { get; init; } = true;

    /// <summary>Shakes the player's view when it arrives.</summary>
    public bool Shakes { get; init; } = true;

    public float HitBack { get; init; }

    /// <summary>The target does not flinch.</summary>
    public bool Falls { get; init; }
}
