namespace Game;

/// <summary>Makes immune to skills and states.</summary>
public class BKBState : StateBase;
