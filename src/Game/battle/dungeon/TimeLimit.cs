namespace Game;

/// <summary>What it means for a battle that its time is over.</summary>
public enum TimeLimit
{
    /// <summary>Whoever was too slow has lost.</summary>
    Loses,

    /// <summary>Whoever was to hold out has won.</summary>
    Wins,

    /// <summary>It goes on until a side has won, and its screen tells how long it has lasted.</summary>
    None,
}
