namespace Game;

/// <summary>Forbids common attacks.</summary>
public class disarmState : StateBase;
