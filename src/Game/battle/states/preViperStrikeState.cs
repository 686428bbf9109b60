namespace Game;

/// <summary>Tells its caster when it ends.</summary>
public class preViperStrikeState : StateBase;
