namespace Game;

/// <summary>Forbids heals.</summary>
public class forbiddenHealState : StateBase;
