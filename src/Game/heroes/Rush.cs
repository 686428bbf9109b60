namespace Game;

/// <summary>How a unit runs to a point without anyone stopping it.</summary>
public sealed record Rush
{
    /// <summary>Units a second.</summary>
    public float Speed { get; init; } = 20;

    /// <summary>Gives up after that time.</summary>
    public float Seconds { get; init; } = 2;

    /// <summary>How near to the point it ends.</summary>
    public float Arrival { get; init; } = 1;

    /// <summary>Leaves the height out of the distance.</summary>
    public bool IsLevel { get; init; }

    /// <summary>Ends with the movement of the skill at the latest.</summary>
    public bool EndsWithCast { get; init; }

    /// <summary>Nobody may choose the unit as a target on its way, so nothing stuns it either.</summary>
    public bool IsElusive { get; init; }

    /// <summary>The unit keeps looking where it looked before.</summary>
    public bool IsBackwards { get; init; }

    /// <summary>What happens to each enemy on the way, once.</summary>
    public Action<ActorBase>? Meets { get; init; }

    /// <summary>Takes along whoever is near, except towers and wrecks.</summary>
    public bool Drags { get; init; }

    /// <summary>How close to the way enemies are met.</summary>
    public float Reach { get; init; } = 3;

    /// <summary>Where enemies are met: all around or, with 180 degrees, in front.</summary>
    public float Angle { get; init; } = 360;

    /// <summary>However the rush ends, those within that angle in front are met whom it has not met yet.</summary>
    public float LastAngle { get; init; }

    /// <summary>Leads no further than to a barrier.</summary>
    public bool HeedsBarriers { get; init; }
}
