namespace Game;

/// <summary>By which rules a unit accepts a state.</summary>
public enum StateKind
{
    Buff,
    Debuff,
    Stun,
}
