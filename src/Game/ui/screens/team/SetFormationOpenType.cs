namespace Game;

/// <summary>What a hero is chosen for in the list of heroes.</summary>
public enum SetFormationOpenType
{
    /// <summary>A place in the main team.</summary>
    SFOT_Default = 0,

    /// <summary>A search in the city.</summary>
    SFOT_VesmarSearch = 1,
}
