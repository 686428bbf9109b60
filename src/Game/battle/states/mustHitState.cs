namespace Game;

/// <summary>Lets no blow miss.</summary>
public class mustHitState : StateBase;
