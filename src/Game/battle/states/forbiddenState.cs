namespace Game;

/// <summary>Forbids skills.</summary>
public class forbiddenState : StateBase;
