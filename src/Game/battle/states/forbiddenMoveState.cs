namespace Game;

/// <summary>Forbids steps.</summary>
public class forbiddenMoveState : StateBase;
