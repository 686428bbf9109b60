namespace Game;

/// <summary>Which defence counts against a unit.</summary>
public enum ActorJob
{
    AJ_Physics = 0,
    AJ_Magic = 1,
}
