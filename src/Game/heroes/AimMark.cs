namespace Game;

/// <summary>What lies on the ground while a player holds the button of a skill.</summary>
public enum AimMark
{
    None,

    /// <summary>An arrow straight ahead.</summary>
    Line,

    /// <summary>Half a disc in front.</summary>
    Half,

    /// <summary>A disc all around.</summary>
    Circle,
}
