namespace Game;

/// <summary>Makes critical hits more frequent.</summary>
public class criticalRateState : StateBase;
