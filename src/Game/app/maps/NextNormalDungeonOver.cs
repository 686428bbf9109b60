namespace Game;

/// <summary>What the player chose on the result page of a battle.</summary>
public enum NextNormalDungeonOver
{
    None = 0,
    Continue = 1,

    /// <summary>To fight the same battle again.</summary>
    Cycle = 2,
}
