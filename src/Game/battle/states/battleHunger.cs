namespace Game;

/// <summary>Hurts until the unit kills somebody.</summary>
public class battleHunger : StateBase;
